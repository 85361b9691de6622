import { readFileSync } from 'node:fs';
import type { FastifyInstance } from 'fastify';
import type { Marketplace } from './marketplace';

/** Pages on which a person plays the part of an outside service: the phone that gets codes, a sign-in provider. */

export const escape = (text: string) => text.replace(/[&<>"']/g, (sign) => `&#${sign.charCodeAt(0)};`);

const page = (title: string, body: string) => `<!doctype html>
<html lang="en"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>${escape(title)}</title>
<style>
  body { font: 16px/1.5 system-ui, sans-serif; color: #404042; max-width: 26em; margin: 2em auto; padding: 0 1em }
  h1 { font-size: 1.3em } code { font-size: 1.6em; letter-spacing: .15em }
  li, button { display: block; width: 100%; margin: .6em 0; padding: .8em 1em; border: 1px solid #d8d8d8;
    border-radius: 8px; background: #fff; font: inherit; color: inherit; text-align: start; box-sizing: border-box }
  ul { padding: 0 } small { color: #7e7e7e }
</style>
<h1>${escape(title)}</h1>
${body}
</html>`;

const providers: Record<string, string> = { google: 'Google', facebook: 'Facebook', apple: 'Apple' };

export function serveOperatorPages(app: FastifyInstance, market: Marketplace) {
  app.get('/captcha/api.js', (_, reply) =>
    reply.type('text/javascript').send(readFileSync(new URL('./captcha-widget.js', import.meta.url))),
  );

  /** Stands in for the pages that the app only opens: the support chat and those on social networks. */
  app.get<{ Params: { page: string } }>('/outside/:page', (request, reply) =>
    reply
      .type('text/html')
      .send(page('Outside the app', `<p>Here opens the page of the setting ${escape(request.params.page)}.`)),
  );

  /** The codes that were sent, the latest first; as a page, or as JSON for tests. */
  app.get('/outbox', (request, reply) => {
    if (!request.headers.accept?.includes('text/html')) return market.outbox;
    const messages = market.outbox.map(
      ({ to, code, sentOn }) =>
        `<li>To ${escape(to)} <small>${sentOn.slice(11, 19)} UTC</small><br><code>${code}</code></li>`,
    );
    const body = `<ul>${messages.join('')}</ul><small>Reloads by itself.</small><meta http-equiv="refresh" content="3">`;
    return reply.type('text/html').send(page('One-time codes', body));
  });

  /**
   * Stands in for the window of a sign-in provider. It posts { token, user } to the page that opened it, whose
   * origin it takes from `origin`, or { cancelled: true }.
   */
  app.get<{ Params: { provider: string } }>('/signin/:provider', (request, reply) => {
    const { provider } = request.params;
    if (!Object.hasOwn(providers, provider)) return reply.callNotFound();
    const known = market.accounts.filter(({ identities }) =>
      identities.some((one) => one.startsWith(`${provider}:`)),
    );
    const people = known.map((account) => ({
      person: account.identities.find((one) => one.startsWith(`${provider}:`))?.split(':')[1] ?? '',
      label: `${account.firstName} ${account.lastName}`,
      user: { givenName: account.firstName, familyName: account.lastName, email: account.email },
    }));
    const newcomer = { givenName: 'Salma', familyName: 'Younis', email: `salma.${Date.now()}@example.com` };
    people.push({
      person: `new-${Date.now()}`,
      label: 'Salma Younis, who has no account yet',
      user: newcomer,
    });
    const data = JSON.stringify(people).replace(/</g, '\\u003c');
    const body = `<div id="people"></div><button id="cancel">Cancel</button>
<script>
  const opener = window.opener ?? window.parent;
  const origin = new URLSearchParams(location.search).get('origin') ?? location.origin;
  const answer = (message) => { opener.postMessage(message, origin); window.close(); };
  for (const { person, label, user } of ${data}) {
    const button = document.createElement('button');
    button.textContent = label;
    button.onclick = async () => {
      const headers = { 'content-type': 'application/json' };
      const issued = await fetch('/signin/${provider}/token', { method: 'POST', headers, body: JSON.stringify({ person }) });
      answer({ token: (await issued.json()).token, user });
    };
    document.getElementById('people').append(button);
  }
  document.getElementById('cancel').onclick = () => answer({ cancelled: true });
</script>`;
    return reply.type('text/html').send(page(`Sign in with ${providers[provider]} (stand-in)`, body));
  });
}
