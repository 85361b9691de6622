import { renderHook } from '@testing-library/react';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { addresses } from '#/platform/addresses';
import { reportedErrors } from '#/platform/crash-reports.web';
import type { PushMessage } from '#/platform/types';
import { settled } from '#/testing/server';
import { useNotifications } from './use-notifications';

interface Shown {
  title: string;
  body?: string;
  onclick?: () => void;
}
let shown: Shown[] = [];
const open = vi.spyOn(addresses, 'open');

/** The browser's own notifications, with the user's answer. */
function allowNotifications(answer: NotificationPermission) {
  class Notification {
    static requestPermission = async () => answer;
    close = () => undefined;
    constructor(title: string, { body }: NotificationOptions) {
      shown.push(Object.assign(this, { title, body }));
    }
  }
  vi.stubGlobal('Notification', Notification);
}

async function receive(message: PushMessage) {
  const { result } = renderHook(useNotifications);
  await result.current.handleOnMessage(message);
}

const notification = { title: 'Sold', body: 'Your camera is sold' };
const messageData = (custom?: unknown) =>
  JSON.stringify({ title: 'Sale', message: 'Half the price', custom });
const link = 'varko://product/1';
const other = 'varko://product/2';

beforeEach(() => {
  shown = [];
  open.mockReset().mockResolvedValue(undefined);
  vi.spyOn(window, 'focus').mockReturnValue(undefined);
  allowNotifications('granted');
});
afterEach(() => vi.unstubAllGlobals());

describe('a push message while the app is open', () => {
  it.each<[string, PushMessage, Shown, string?]>([
    ['of its own', { notification, data: { link } }, notification, link],
    ['without data', { notification }, notification],
    [
      'of a marketing tool',
      { notification, data: { link, message_data: messageData([{ value: other }, { value: link }]) } },
      { title: 'Sale', body: 'Half the price' },
      other,
    ],
    [
      'of a marketing tool, without a link',
      { notification, data: { link, message_data: messageData([]) } },
      { title: 'Sale', body: 'Half the price' },
    ],
    ['with a link that would run', { notification, data: { link: 'javascript:alert(1)' } }, notification],
  ])('%s shows its texts and opens its link', async (_, message, texts, opened) => {
    await receive(message);
    expect(shown).toMatchObject([texts]);
    shown[0].onclick?.();
    await settled();
    expect(open.mock.calls).toEqual(opened ? [[opened]] : []);
  });

  it('reports a link that no app takes', async () => {
    open.mockRejectedValue(new Error('No app for this'));
    await receive({ notification, data: { link } });
    shown[0].onclick?.();
    await settled();
    expect(reportedErrors.at(-1)?.name).toBe('Opening an address');
  });

  it('is reported and not shown when it can not be read', async () => {
    const before = reportedErrors.length;
    await receive({ notification, data: { message_data: '{' } });
    expect(shown).toEqual([]);
    expect(reportedErrors).toHaveLength(before + 1);
  });

  it('is not shown to users who refuse notifications', async () => {
    allowNotifications('denied');
    await receive({ notification });
    expect(shown).toEqual([]);
  });
});
