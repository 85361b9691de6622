import { useEffect, useMemo, useState } from 'react';

/** Sellers type on: the marketplace reckons with a price once everything that counts has stood still for so long. */
const typingPause = 1500;

/** What `terms` have been since their last pause. Null stands for nothing to reckon with. */
export function useSettled<Terms extends object>(terms: Terms | null) {
  const written = JSON.stringify(terms);
  const [settled, setSettled] = useState('null');
  useEffect(() => {
    const timer = setTimeout(() => setSettled(written), typingPause);
    return () => clearTimeout(timer);
  }, [written]);
  return useMemo(() => JSON.parse(settled) as Terms | null, [settled]);
}
