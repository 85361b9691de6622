import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { Server } from 'socket.io';
import { expect, it, onTestFinished, vi } from 'vitest';
import { openSocket } from './realtime';

async function connect() {
  const http = createServer();
  const service = new Server(http, { transports: ['websocket'], cors: { origin: '*' } });
  await new Promise<void>((done) => http.listen(0, done));
  const socket = openSocket(`http://localhost:${(http.address() as AddressInfo).port}`, () => ({}));
  onTestFinished(async () => {
    socket.off().disconnect();
    await service.close();
  });
  const connected = () => new Promise<void>((done) => socket.once('connect', done));
  await connected();
  return { service, socket, connected };
}

it('connects again after the service has ended or refused a connection, though the client gives up then', async () => {
  // Many phones lose their connection together. This one is the first to come back.
  vi.spyOn(Math, 'random').mockReturnValue(0);
  const { service, connected } = await connect();
  let refusals = 0;
  service.use((_, next) => next(refusals++ === 0 ? new Error('Not yet') : undefined));
  service.disconnectSockets();
  await connected();
  expect(refusals).toBe(2);
});

it('leaves what is sent after a long sleep to the app, which sends it again by itself', async () => {
  const { service, socket, connected } = await connect();
  const heard: string[] = [];
  service.on('connection', (phone) => phone.onAny((name: string) => heard.push(name)));
  // The service has given up the phone by then, and the phone doesn't know yet.
  const clock = vi.spyOn(Date, 'now').mockReturnValue(Date.now() + 3_600_000);
  socket.emit('typed at once');
  clock.mockRestore();
  await connected();
  socket.emit('typed later');
  await vi.waitFor(() => expect(heard).toContain('typed later'));
  expect(heard).toEqual(['typed later']);
});
