import { useState, type ComponentProps } from 'react';
import { EmbeddedPage } from '#/platform/embedded-page';
import { FailureNote } from './failure-note';

/** A web page that the user only looks at. Where there is none to see, they can try again. */
export function ShownPage(page: Omit<ComponentProps<typeof EmbeddedPage>, 'onFail'>) {
  const [hasFailed, setHasFailed] = useState(false);
  return hasFailed ? (
    <FailureNote onRetry={() => setHasFailed(false)} />
  ) : (
    <EmbeddedPage {...page} onFail={() => setHasFailed(true)} />
  );
}
