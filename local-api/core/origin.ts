import type { IncomingHttpHeaders } from 'node:http';
import type { FastifyReply, FastifyRequest } from 'fastify';
import { readHost } from './host';

/**
 * Pages of the application may call with cookies; a page from elsewhere learns nothing. On a public page stands what others have written,
 * and on another port whatever a program likes: both ask as a visitor, whoever looks at them, and never below "/dev".
 */
export async function answerOrigin(request: FastifyRequest, reply: FastifyReply): Promise<unknown> {
  const { headers, method, url, routeOptions } = request;
  if (routeOptions.url?.startsWith('/dev/') && !isTrusted(headers)) {
    return reply.code(403).send({ message: 'Only the application’s own pages may ask here.' });
  }
  // What an element has shown, the browser keeps for the script that cuts it later: both get the same answer.
  const isFile = method === 'GET' && url.startsWith('/files/');
  const side = /\/\/phone\./.test(headers.origin ?? headers.referer ?? '') ? 'phone.' : 'app.';
  const origin = isFile ? `http://${headers.host?.replace(/^api\./, side)}` : headers.origin;
  if (!origin) return undefined;
  if (!URL.canParse(origin) || !readHost(new URL(origin).host).organization) {
    return reply.code(403).send({ message: `Pages of ${origin} may not ask here.` });
  }
  reply.headers({ 'access-control-allow-origin': origin, vary: 'origin' });
  if (isOwnPage(origin, headers)) reply.header('access-control-allow-credentials', 'true');
  else for (const name of ['authorization', 'cookie']) delete headers[name];
  if (method !== 'OPTIONS') return undefined;
  return reply
    .headers({
      'access-control-allow-methods': 'GET, POST, PUT, PATCH, DELETE',
      'access-control-allow-headers': headers['access-control-request-headers'] ?? '',
      'access-control-max-age': '600',
    })
    .code(204)
    .send();
}

function isOwnPage(address: string, { host }: IncomingHttpHeaders): boolean {
  if (!URL.canParse(address)) return false;
  const page = new URL(address);
  const { side = 'public' } = readHost(page.host);
  return side !== 'public' && page.port === new URL(`http://${host}`).port;
}

/** Programs tell no origin. Neither do browsers for links, scripts and frames, but they say in other ways where those stand. */
function isTrusted(headers: IncomingHttpHeaders): boolean {
  const { origin, referer, 'sec-fetch-site': site = 'none' } = headers;
  const from = origin ?? referer;
  return from ? isOwnPage(from, headers) : ['none', 'same-origin'].includes(String(site));
}
