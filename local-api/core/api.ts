import type { IncomingMessage } from 'node:http';
import type { Duplex } from 'node:stream';
import Fastify, { type FastifyInstance, type FastifyReply, type FastifyRequest } from 'fastify';
import { CompanyId } from '@frontend/global/company/company';
import { readBody } from './body';
import { Call } from './call';
import type { Data, DataFolder } from './data';
import { isDiskFull, isRefusal, notFound, unanswered } from './errors';
import { disturb, lose } from './faults';
import { type Part, routes, seeds } from './feature';
import { readHost } from './host';
import { passTime } from './jobs';
import { answerOrigin } from './origin';
import { parseQuery } from './query';
import { connect } from './realtime';
import { BROKEN_PAGE, type PublicPage } from './public-page';
import { Registry } from './registry';
import { logRequest } from './request-log';
import { type Access, Routes } from './routes';
import { SeededRows } from './seeded-rows';
import { FULL_ACCESS, readToken } from './session';
import type { Store } from './store';
import { organizationTable, sessionTable } from './tables';
import { toJson } from './time';
import { userTable } from './user';
import { Work } from './work';

export interface Api {
  readonly server: FastifyInstance;
  /** Whether there is such a brand. */
  knows(host: string | undefined): boolean;
  /** What "/config" hands out, whether or not requests are made to fail. */
  config(host: string, keys: string[]): Promise<unknown>;
  /** What stands on a public page. */
  page(host: string, path: string): Promise<{ status: number; page: PublicPage }>;
  /** A browser opens its realtime connection. */
  connect(request: IncomingMessage, stream: Duplex, head: Buffer): void;
  /** To be called every second or so: runs the jobs that have become due. */
  tick(): void;
}

/** Stands in for the API host: each host name works on a store of its own. */
export async function createApi(parts: readonly Part[], folder: DataFolder): Promise<Api> {
  const registry = new Registry(parts, folder);
  new SeededRows(registry.of(seeds), Date.now()).check();
  const server = Fastify({
    routerOptions: { querystringParser: parseQuery, maxParamLength: 2000, ignoreTrailingSlash: true },
  });

  server.setReplySerializer(toJson);
  server.removeAllContentTypeParsers();
  server.addContentTypeParser('*', { parseAs: 'buffer' }, readBody);
  server.addHook('onRequest', answerOrigin);
  server.addHook('onRequest', async (request, reply) => {
    const isExempt = request.ip === OURSELVES || /^\/(dev|brand)\//.test(request.url);
    return isExempt ? undefined : disturb(dataOf(folder, request), request, reply);
  });
  server.addHook('onSend', lose);
  server.setNotFoundHandler(({ method, url }) => {
    throw unanswered(`${method} ${url.split('?')[0]}`);
  });
  server.setErrorHandler(refuse);
  server.addHook('onResponse', async (request, reply) => {
    if (request.ip !== OURSELVES) logRequest(dataOf(folder, request), request, reply, refusals.get(request));
  });

  const api = new Routes(server, (request, access) => openCall(registry, request, access));
  for (const { add } of registry.of(routes)) {
    try {
      add(api);
    } catch (error) {
      console.error(`[local API] ${(error as Error).message}`);
    }
  }
  await server.ready();
  /** Why the jobs of a store can't run just now. */
  const troubles = new Map<Data, string>();
  const ask = (host: string, url: string, query = {}) => server.inject({ url, query, headers: { host }, remoteAddress: OURSELVES });
  return {
    server,
    knows: (host) => hasBrand(registry.storeOf(folder.get(readHost(host).store)), host),
    config: async (host, keys) => (await ask(host, '/config', { 'keys[]': keys })).json().data,
    page: async (host, path) => {
      const { site } = readHost(host);
      const { pathname, searchParams } = new URL(`http://page${path}`);
      const number = searchParams.get('page');
      // Whatever else follows the "?" is for scripts, or for those who count their visitors.
      const answer = await ask(
        host.replace(site, 'api'),
        `/pages/${site === 'www' ? site : `sites/${site}`}${pathname}`,
        number ? { page: number } : {},
      );
      // The page says of itself whether it is one that is gone.
      const page = answer.json();
      return { status: answer.statusCode, page: 'body' in page ? page : BROKEN_PAGE };
    },
    connect: (request, stream, head) => {
      const { store } = readHost(request.headers.host);
      try {
        connect(() => new Work(registry, folder.get(store)), request, stream, head);
      } catch (error) {
        console.error(`[local API] Nobody can connect to the store "${store}":`, error);
        stream.destroy();
      }
    },
    tick: () => {
      for (const data of folder.all()) {
        const tell = (error: unknown): void => {
          // Jobs are tried each second: the same fault is said once.
          if (troubles.get(data) !== String(error)) console.error(`[local API] The jobs of the store "${data.name}" can't run:`, error);
          troubles.set(data, String(error));
        };
        void passTime(registry, data).then(() => troubles.delete(data), tell);
      }
    },
  };
}

const OURSELVES = 'page server';

const dataOf = (folder: DataFolder, { headers }: FastifyRequest): Data => folder.get(readHost(headers.host).store);

function hasBrand(store: Store, host: string | undefined): boolean {
  const { organization = CompanyId.Keystead } = readHost(host);
  // The product's own is there even while its features can't be loaded.
  return organization === CompanyId.Keystead || store.all(organizationTable).some(({ key }) => key === organization);
}

function openCall(registry: Registry, request: FastifyRequest, access: Access): Call {
  const { method, url, headers, ip, params, query, body } = request;
  const data = dataOf(registry.folder, request);
  const asked = { method, path: url.split('?')[0], headers, ip, params, query, body, host: headers.host ?? '' } as Call['asked'];
  const token = headers.authorization?.replace(/^Bearer /, '');
  const store = registry.storeOf(data);
  // E-mails lead, with their codes, to the address that was asked.
  if (!hasBrand(store, headers.host)) throw notFound('Nobody is at this address.');
  if (readHost(headers.host).side === 'api') data.host = headers.host;
  const claims = token ? readToken(token, data.secret, Date.now() + data.clock) : undefined;
  const session = claims?.scopes.includes(FULL_ACCESS) ? store.find(sessionTable, claims.session) : undefined;
  const user = store.find(userTable, session?.userId);
  return new Call(registry, data, asked, user, access.backOffice, session);
}

/** Why a request was refused, for the log. */
const refusals = new WeakMap<FastifyRequest, string>();

function refuse(error: unknown, request: FastifyRequest, reply: FastifyReply): unknown {
  refusals.set(request, (error as Error).message);
  if (isRefusal(error)) return reply.code(error.status).send(error.body);
  const { statusCode = 500, message } = error as Error & { statusCode?: number };
  if (statusCode === 413) return reply.code(413).send({ message: 'This is too much to be sent at once. Please shorten it.' });
  if (statusCode >= 500) console.error(`[local API] ${request.method} ${request.url}`, error);
  return reply.code(statusCode).send({ message: isDiskFull(error) ? 'Nothing can be saved just now: the disk is full.' : message });
}
