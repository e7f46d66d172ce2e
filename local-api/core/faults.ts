import type { FastifyReply, FastifyRequest } from 'fastify';
import type { Data } from './data';

const lost = new WeakSet<FastifyRequest>();

/** Lets a request fail or wait, if a test or somebody who looks has asked for it. */
export async function disturb({ faults }: Data, request: FastifyRequest, reply: FastifyReply): Promise<unknown> {
  const { method, url } = request;
  const fault = faults.find((one) => isMeant(url, one.path) && (one.method ?? method) === method);
  if (!fault) return undefined;
  if (fault.times !== undefined && --fault.times <= 0) faults.splice(faults.indexOf(fault), 1);
  if (fault.delay) await new Promise((resolve) => setTimeout(resolve, fault.delay));
  if (fault.lost) lost.add(request);
  return fault.status ? reply.code(fault.status).send(fault.body ?? {}) : undefined;
}

/** A "*" stands for one part of the address. */
const isMeant = (url: string, path: string): boolean => {
  const parts = url.split(/(?=[/?])/);
  return path.includes('*')
    ? path.split(/(?=[/?])/).every((part, index) => (part === '/*' ? !!parts[index] : part === parts[index]))
    : url.startsWith(path);
};

/** Whoever has asked waits for an answer that never comes, until they give up. */
export async function lose(request: FastifyRequest): Promise<void> {
  if (lost.has(request)) await new Promise(() => undefined);
}
