import { expect, it, onTestFinished, vi } from 'vitest';
import type { Socket } from 'socket.io-client';
import { userLeft } from '#/core/base/slices';
import type { Id } from '#/core/records';
import { startApp } from '#/testing/app';
import { refusal } from '#/testing/server';
import { messages } from './chat-messages';
import type { ConversationMessage, OutgoingChatMessage } from './chat-records';
import { selectThread, SocketRootSelector } from './socket-selectors';
import { SocketActions } from './socket-slice';

/** Two people write to each other over lines that break at random, in minutes that pass at once. */

/** Numbers from 0 to 1 that are the same for the same seed. */
function dice(seed: number) {
  let state = seed;
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
}

const wait = (time: number) => new Promise<void>((done) => setTimeout(done, time));
const many = 75;

function startTrial(seed: number) {
  const random = dice(seed);
  const waitUpTo = (time: number) => wait(random() * time);
  const trial = { isCalm: false };

  const thread: ConversationMessage[] = [];
  const listeners = new Set<(message: ConversationMessage) => void>();
  const relay = ({ messagePayload }: OutgoingChatMessage) => {
    const message = { ...messagePayload, _id: `m${thread.length}`, createdAt: new Date().toISOString() };
    thread.push(message);
    listeners.forEach((hear) => hear(message));
  };
  async function answerThread() {
    const luck = trial.isCalm ? 1 : random();
    await waitUpTo(1500);
    if (luck < 0.15) throw new TypeError('offline');
    if (luck < 0.3) return refusal(502);
    if (luck < 0.4) return new Response('<html>', { status: 404 });
    const conversation = { _id: 'row', reference_id: 'a', buyer_id: 'u1', seller_id: 'u2' };
    const said = [...thread];
    await waitUpTo(1500);
    return { data: { conversation, messages: said } };
  }

  async function startPhone(id: Id) {
    const { store, read } = await startApp({
      user: { id },
      answers: { 'GET app/v1/conversations/a': answerThread, 'GET app/v1/conversations/b': refusal(502) },
    });
    onTestFinished(() => void store.dispatch(userLeft));
    const written: string[] = [];
    /** Counts the connections. `standing` is the one that still carries something: the phone notices a break later. */
    const line = { latest: 0, standing: 0, delay: 0 };
    const carry = (arrive: () => void) => {
      const { latest } = line;
      setTimeout(() => line.standing === latest && arrive(), line.delay);
    };
    const socket = {
      id: '',
      connected: false,
      emit: (_: string, message: OutgoingChatMessage) => carry(() => relay(message)),
    };
    listeners.add((message) => carry(() => store.dispatch(SocketActions.chatMessageArrived('a', message))));

    async function connect(): Promise<void> {
      line.delay = 10 + random() * 400;
      line.standing = line.latest += 1;
      Object.assign(socket, { connected: true, id: `${id} ${line.latest}` });
      store.dispatch(SocketActions.setSocket(socket as unknown as Socket));
      await wait(2);
      store.dispatch(SocketActions.connectionAnnounced(socket.id));
      await waitUpTo(12_000);
      if (trial.isCalm) return;
      line.standing = 0;
      await waitUpTo(5000);
      socket.connected = false;
      await waitUpTo(4000);
      await connect();
    }
    async function comeAndGo() {
      while (!trial.isCalm) {
        store.dispatch(SocketActions.getConversationDetail('a'));
        await waitUpTo(40_000);
        store.dispatch(SocketActions.leaveConversation('a'));
        await waitUpTo(2000);
      }
      store.dispatch(SocketActions.getConversationDetail('a'));
    }
    async function write() {
      // The thread of another conversation never comes.
      store.dispatch(SocketActions.sendChatMessage(messages.text('Hello?')('b', id), 'unclear'));
      while (written.length < many) {
        await waitUpTo(3000);
        const { openConversationId, chatThreadLoading, hasThreadFailed } = read(SocketRootSelector);
        if (hasThreadFailed) store.dispatch(SocketActions.getConversationDetail('a'));
        if (!openConversationId || chatThreadLoading || hasThreadFailed) continue;
        const text = random() < 0.3 ? 'ok' : `${written.length} of ${id}`;
        written.push(text);
        store.dispatch(SocketActions.sendChatMessage(messages.text(text)('a', id)));
      }
    }
    return {
      live: () => void Promise.all([connect(), comeAndGo(), write()]),
      written,
      arrived: () => thread.filter(({ user_id }) => user_id === id).map(({ message }) => message),
      shown: () => read(selectThread),
    };
  }
  return { trial, thread, startPhone };
}

it.each([2, 4, 53])('every message arrives once and in order over lines that break (%i)', async (seed) => {
  const { trial, thread, startPhone } = startTrial(seed);
  const phones = [await startPhone('u1'), await startPhone('u2')];
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'] });
  onTestFinished(() => void vi.useRealTimers());
  phones.forEach(({ live }) => live());
  const minute = () => vi.advanceTimersByTimeAsync(60_000);
  for (let minutes = 0; minutes < 60 && thread.length < 2 * many; minutes += 1) await minute();
  trial.isCalm = true;
  for (let minutes = 0; minutes < 5; minutes += 1) await minute();
  for (const { written, arrived, shown } of phones) {
    expect(written).toHaveLength(many);
    expect(arrived()).toEqual(written);
    expect(shown()).toEqual(thread);
  }
});
