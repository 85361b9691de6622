import { onConnection } from '#/platform/network';

/** Completes after a moment with a connection. */
const connection = () =>
  new Promise<void>((resolve) => {
    const stop = onConnection((connected) => {
      if (connected) setTimeout(() => resolve(stop()), 1000);
    });
  });

/**
 * Completes an `import()`. A browser fetches the script then, and may be offline just at that moment: it comes when the
 * connection does.
 */
export async function fetchScript<Module>(load: () => Promise<Module>, tries = 3): Promise<Module> {
  try {
    return await load();
  } catch (error) {
    if (tries === 1) throw error;
    await connection();
    return fetchScript(load, tries - 1);
  }
}
