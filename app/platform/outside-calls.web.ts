/** What a phone would have told its analytics and marketing services, newest last; the browser tests read it. */
export interface OutsideCall {
  service: string;
  call: string;
  values: unknown[];
}
const calls: OutsideCall[] = [];
Object.assign(globalThis, { outsideCalls: calls });

export function recordOutsideCall(service: string, call: string, ...values: unknown[]) {
  calls.push({ service, call, values });
  if (calls.length > 500) calls.shift();
}
