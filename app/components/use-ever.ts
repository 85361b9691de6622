import { useState } from 'react';

/** Stays true once `flag` was: what has opened must stay to close gracefully, and what never does costs nothing. */
export function useEver(flag: boolean) {
  const [ever, setEver] = useState(flag);
  if (flag && !ever) setEver(true);
  return ever;
}
