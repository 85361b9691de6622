import { useState } from 'react';
import { useSelector } from 'react-redux';
import { selectSelectedFilterData } from '#/features/browse/state/filter-selectors';

const appliedFilter = selectSelectedFilterData();

/** The filter that was applied while the screen is open. One that another list has left behind is not its own. */
export function useOwnFilter() {
  const applied = useSelector(appliedFilter);
  const [found] = useState(applied);
  return applied === found ? null : applied;
}
