import type { FastifyReply, FastifyRequest } from 'fastify';
import type { Data } from './data';

const KEPT = 1000;

/** What clients have asked, for people who look and for tests that count. */
export function logRequest({ log }: Data, request: FastifyRequest, reply: FastifyReply, refusal?: string): void {
  const { method, url: path } = request;
  const status = reply.statusCode;
  if (path.startsWith('/dev/')) return;
  log.push({ at: new Date().toISOString(), method, path, status, milliseconds: Math.round(reply.elapsedTime), refusal });
  if (log.length > KEPT) log.shift();
  if (status === 501) console.warn(`[local API] ${method} ${path}: ${refusal}`);
}
