import { expect, it } from 'vitest';
import type { AnyAction } from '#/core/base/reducer';
import { put, watcher, type Registration, type Workflow } from '#/core/base/workflows';
import type { Watcher } from './run-watchers';
import { createStore } from './store';

const nextTask = () => new Promise((resolve) => setTimeout(resolve, 0));

it('lets watchers that come later react to every action since the launch, once and in order', async () => {
  const seen: string[] = [];
  const note = (who: string, type: string, answer?: string): Registration => ({
    type,
    *work(): Workflow {
      seen.push(`${who} ${type}`);
      if (answer) yield* put({ type: answer });
    },
  });
  let arrive: (watchers: Watcher[]) => void = () => undefined;
  const script = new Promise<Watcher[]>((resolve) => (arrive = resolve));
  const { store } = createStore([watcher(note('early', 'ASK', 'ANSWER'))], script);

  store.dispatch<AnyAction>({ type: 'ASK' });
  store.dispatch<AnyAction>({ type: 'LEAVE' });
  await nextTask();
  expect(seen).toEqual(['early ASK']);

  arrive([
    watcher(note('late', 'ASK'), note('late', 'ANSWER', 'THANKS'), note('late', 'LEAVE')),
    watcher(note('other', 'THANKS')),
  ]);
  await nextTask();
  const missed = ['early ASK', 'late ASK', 'late ANSWER', 'late LEAVE', 'other THANKS'];
  expect(seen).toEqual(missed);

  store.dispatch<AnyAction>({ type: 'ASK' });
  expect(seen.slice(missed.length)).toEqual(['early ASK', 'late ASK', 'late ANSWER', 'other THANKS']);
});
