import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { Server } from 'socket.io';
import { expect, it, onTestFinished, vi } from 'vitest';
import { openSocket } from './realtime';

it('connects again after the service has ended or refused a connection, though the client gives up then', async () => {
  // Many phones lose their connection together. This one is the first to come back.
  vi.spyOn(Math, 'random').mockReturnValue(0);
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

  let refusals = 0;
  service.use((_, next) => next(refusals++ === 0 ? new Error('Not yet') : undefined));
  service.disconnectSockets();
  await connected();
  expect(refusals).toBe(2);
});
