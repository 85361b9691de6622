import { position } from '#/platform/position';

const fixWithin = 20_000;
const freshFor = 1000;

/** The current position; fails when there is none in time. */
export function getGeoInfo() {
  let timer: ReturnType<typeof setTimeout>;
  const late = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error('No position in time')), fixWithin);
  });
  return Promise.race([position.current(freshFor), late]).finally(() => clearTimeout(timer));
}

export const requestAuth = position.authorise;
