import { expect, it } from 'vitest';
import { isNotTheirs, isUnknown, mayHaveArrived, nobodysAnswer, type ApiResponse } from './response';

const refused = (status: number): ApiResponse => ({
  ok: false,
  status,
  data: { error: { message: 'In words', statusCode: status } },
});

it.each<[string, ApiResponse, { arrived?: true; unknown?: true; notTheirs?: true }]>([
  ['no answer', { ok: false }, { arrived: true }],
  ['an answer to somebody who has left', nobodysAnswer, {}],
  ['a refusal', refused(422), {}],
  ['a breakdown, whatever its words', refused(500), { arrived: true }],
  ['a record that does not exist', refused(404), { unknown: true, notTheirs: true }],
  ['a record of somebody else', refused(403), { notTheirs: true }],
  ["a gateway's own page", { ok: false, status: 404 }, {}],
  ['a success', { ok: true, status: 200, data: {} }, {}],
])('tells what %s means', (_, answer, { arrived = false, unknown = false, notTheirs = false }) => {
  expect([mayHaveArrived(answer), isUnknown(answer), isNotTheirs(answer)]).toEqual([
    arrived,
    unknown,
    notTheirs,
  ]);
});
