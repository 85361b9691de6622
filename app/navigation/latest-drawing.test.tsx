import { StrictMode, useEffect } from 'react';
import { render } from '@testing-library/react';
import { expect, it } from 'vitest';
import { LatestDrawing } from './latest-drawing';

it('empties a drawing as soon as there is a newer one, and never itself', () => {
  const open = new Set<string>();
  function Page({ name }: { name: string }) {
    useEffect(() => {
      open.add(name);
      return () => void open.delete(name);
    }, [name]);
    return name;
  }
  const draw = (name: string) =>
    render(
      // React runs all effects twice here.
      <StrictMode>
        <LatestDrawing>
          <Page name={name} />
        </LatestDrawing>
      </StrictMode>,
    );
  const first = draw('first');
  expect([...open]).toEqual(['first']);
  const second = draw('second');
  expect([...open]).toEqual(['second']);
  // Android ends the first one only now. Another time it does so before it draws anew.
  first.unmount();
  expect([...open]).toEqual(['second']);
  second.unmount();
  draw('third');
  expect([...open]).toEqual(['third']);
});
