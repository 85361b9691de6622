import { useState } from 'react';

/**
 * True from the first time that `flag` was. A modal is drawn only when it is first needed, and then stays, so that it
 * can fade out.
 */
export function useEver(flag: boolean) {
  const [ever, setEver] = useState(flag);
  if (flag && !ever) setEver(true);
  return ever;
}
