import { useEffect, useState, type ComponentType } from 'react';
import { fetchScript } from '#/core/fetch-script';
import { laterScript } from '#/core/store/late-scripts';
import { PageFrame } from './page-frame';

/** Safari has no idle callbacks. */
const whenIdle = (work: () => void) =>
  typeof requestIdleCallback === 'function'
    ? requestIdleCallback(work, { timeout: 1000 })
    : setTimeout(work, 200);

/**
 * A screen whose script comes when it is first drawn: `later(() => import('#/features/…/sign-up-screen'))`. Until then
 * its `Frame` shows. What needs a heavy library comes later by itself, too. React's own `lazy` would keep the frame for
 * a third of a second, however soon the script is there.
 */
export function later<Props extends object>(
  load: () => Promise<{ default: ComponentType<Props> }>,
  Frame?: ComponentType,
) {
  let Screen: ComponentType<Props> | undefined;
  /** Makes the screen ready before anybody opens it. */
  const prepare = async () => {
    Screen ??= (await fetchScript(load)).default;
  };

  function Later(props: Props) {
    const [Ready, setReady] = useState(() => Screen);
    const [failure, setFailure] = useState<{ error: unknown }>();
    useEffect(() => {
      if (Ready) return;
      prepare().then(
        () => {
          setReady(() => Screen);
          whenIdle(laterScript.start);
        },
        (error: unknown) => setFailure({ error }),
      );
    }, [Ready]);
    if (failure) throw failure.error;
    if (Ready) return <Ready {...props} />;
    return Frame ? <Frame /> : <PageFrame />;
  }
  return Object.assign(Later, { prepare });
}
