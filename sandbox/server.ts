import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import multipart from '@fastify/multipart';
import files from '@fastify/static';
import fastify, { type FastifyError, type FastifyInstance } from 'fastify';
import { addressRoutes } from './address-routes';
import { addressServices } from './address-services';
import { serveTiles } from './address-tiles';
import { authRoutes } from './auth-routes';
import { Call, languageOf, type Routes } from './call';
import { bringToLife } from './chat-people';
import { serveRealtime } from './chat-realtime';
import { chatRoutes } from './chat-routes';
import { seedTalks } from './chat-seed';
import { checkoutRoutes } from './checkout-routes';
import { sampleAccounts } from './data/people';
import { deskListingRoutes } from './desk-listings';
import { deskOrderRoutes } from './desk-orders';
import { editListingRoutes } from './edit-listing-routes';
import { identityRoutes } from './identity-routes';
import { openMarketplace } from './marketplace';
import { serveMedia } from './media-routes';
import { notificationRoutes } from './notification-routes';
import { offerRoutes } from './offers';
import { serveOperatorPages } from './operator-pages';
import { orderRoutes } from './order-routes';
import { servePaymentPage } from './payment-page';
import { productRoutes } from './product-routes';
import { profileRoutes } from './profile-routes';
import { purchaseRoutes } from './purchase-routes';
import { errorRecord, Refusal } from './refusals';
import { sellerRoutes } from './seller-routes';
import { sellingRoutes } from './selling-routes';
import { settingRoutes } from './setting-routes';
import { serveStorage } from './storage';
import { supportRoutes } from './support-routes';
import { userRoutes } from './user-routes';
import { walletRoutes } from './wallet-routes';

export { sampleAccounts };

const families: Routes[] = [
  settingRoutes,
  productRoutes,
  sellerRoutes,
  sellingRoutes,
  editListingRoutes,
  deskListingRoutes,
  deskOrderRoutes,
  userRoutes,
  profileRoutes,
  addressRoutes,
  addressServices,
  authRoutes,
  orderRoutes,
  checkoutRoutes,
  purchaseRoutes,
  notificationRoutes,
  supportRoutes,
  identityRoutes,
  walletRoutes,
  chatRoutes,
  offerRoutes,
];

export interface SandboxOptions {
  /** The folder of the browser build. Without it the server only answers calls. */
  webRoot?: string;
  /** Milliseconds by which every answer is held back, to see the loaders. */
  delay?: number;
  /** How many listings stand in Kuwait. */
  size?: number;
  /** Gets what the operator should see, one-time codes above all. */
  print?: (line: string) => void;
}

/** The marketplace, the browser build and stand-ins for outside services on one origin, with data of their own. */
export function createServer({ webRoot, delay = 0, size, print }: SandboxOptions = {}): FastifyInstance {
  const market = openMarketplace(size, print);
  const app = fastify({ routerOptions: { ignoreTrailingSlash: true }, bodyLimit: 60 * 1024 * 1024 });
  app.register(multipart, { limits: { fileSize: 50 * 1024 * 1024 } });

  // The phone and `npm run dev` call from other origins. Nothing here relies on cookies.
  app.addHook('onRequest', async (request, reply) => {
    reply.header('access-control-allow-origin', '*');
    if (request.method === 'OPTIONS') {
      reply.header('access-control-allow-methods', 'GET, POST, PUT, PATCH, DELETE');
      reply.header('access-control-allow-headers', request.headers['access-control-request-headers'] ?? '');
      return reply.code(204).send();
    }
    if (delay && request.url.startsWith('/api/')) await new Promise((wake) => setTimeout(wake, delay));
  });

  // Records hold the paths of their pictures; an answer carries whole addresses.
  app.addHook('onSend', async (request, reply, payload) =>
    typeof payload === 'string' && String(reply.getHeader('content-type')).startsWith('application/json')
      ? payload.replaceAll('"/media/', `"${request.protocol}://${request.host}/media/`)
      : payload,
  );

  for (const [name, answer] of families.flatMap((family) => Object.entries(family))) {
    const [method, url] = name.split(' ');
    app.route({
      method,
      url: `/${url}`,
      handler: async (request, reply) => {
        const data = await answer(new Call(market, request));
        if (Buffer.isBuffer(data)) return reply.type('application/pdf').send(data);
        return data === undefined
          ? reply.code(204).send()
          : reply.type('application/json').send(JSON.stringify(data));
      },
    });
  }
  seedTalks(market);
  bringToLife(market);
  serveRealtime(app, market);
  serveMedia(app, market);
  serveTiles(app);
  serveStorage(app, market);
  serveOperatorPages(app, market);
  servePaymentPage(app, market);

  app.setErrorHandler<FastifyError | Refusal>((error, request, reply) => {
    if (error instanceof Refusal) {
      const account = market.sessions.get(request.headers.authorization ?? '');
      return reply.code(error.statusCode).send(error.in(languageOf(request, account)));
    }
    const status = error.statusCode ?? 500;
    if (status >= 500) console.error(error);
    const message = status >= 500 ? 'Something went wrong on the server.' : error.message;
    return reply.code(status).send(errorRecord(status, error.code ?? 'INTERNAL_ERROR', message));
  });

  const hasBuild = webRoot && existsSync(webRoot);
  if (hasBuild) {
    app.register(files, {
      root: webRoot,
      cacheControl: false,
      setHeaders: (reply, path) => {
        // The names of scripts and assets change with their contents.
        const lasting = /^[\\/]?(_expo|assets)[\\/]/.test(path.slice(webRoot.length));
        reply.setHeader('cache-control', lasting ? 'public, max-age=31536000, immutable' : 'no-cache');
      },
    });
  }
  // Every other address that a browser opens is a route of the app.
  app.setNotFoundHandler((request, reply) => {
    const opensPage = request.method === 'GET' && request.headers.accept?.includes('text/html');
    if (hasBuild && opensPage && !/^\/(api|media)\//.test(request.url)) {
      return reply
        .type('text/html')
        .header('cache-control', 'no-cache')
        .send(readFileSync(join(webRoot, 'index.html')));
    }
    return reply
      .code(404)
      .send(errorRecord(404, 'NOT_FOUND', `There is no ${request.method} ${request.url}.`));
  });
  return app;
}

export interface StartOptions extends SandboxOptions {
  port?: number;
  /** Another host name than "localhost" lets phones in the same network in. */
  host?: string;
  quiet?: boolean;
}

const browserBuild = fileURLToPath(new URL('../dist/web', import.meta.url));

/** Starts the server and tells its operator where it is and who can log in. */
export async function startServer(options: StartOptions = {}) {
  const { port = 4000, host = 'localhost', quiet, webRoot = browserBuild } = options;
  const print = quiet ? () => undefined : (line: string) => console.log(line);
  const server = createServer({ print, ...options, webRoot });
  await server.listen({ port, host });
  if (!existsSync(webRoot)) print('There is no browser build yet: npm run build:web makes one.');
  const address = server.server.address();
  const url = `http://${host}:${typeof address === 'object' ? address?.port : port}`;
  print(`\n  Varko is open at ${url}\n`);
  for (const { about, email, mobileNumber, password } of sampleAccounts) {
    print(`  ${(email ?? mobileNumber).padEnd(20)} ${password.padEnd(14)} ${about}`);
  }
  print(`\n  One-time codes appear here and at ${url}/outbox\n`);
  return { server, url };
}
