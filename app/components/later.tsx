import { useEffect, useLayoutEffect, useReducer, useState, type ComponentType } from 'react';
import { fetchScript } from '#/core/fetch-script';
import { laterScript } from '#/core/store/late-scripts';
import { whenIdle } from '#/core/when-idle';
import { PageFrame } from './page-frame';

/**
 * Stands beside a page that opens by itself, and not within a tap. React would paint such a page before it listens to
 * the store: the page misses the loading that it has just asked for, and says that there is nothing. A second drawing
 * makes React finish the first one before it paints.
 */
function ListeningFirst() {
  const [, drawAgain] = useReducer(() => true, false);
  useLayoutEffect(drawAgain, [drawAgain]);
  return null;
}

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
    if (Ready)
      return (
        <>
          <Ready {...props} />
          <ListeningFirst />
        </>
      );
    return Frame ? <Frame /> : <PageFrame />;
  }
  return Object.assign(Later, { prepare });
}
