import type { FastifyReply, FastifyRequest } from 'fastify';
import type { Data } from './data';

/** Lets a request fail or wait, if a test or somebody who looks has asked for it. */
export async function disturb({ faults }: Data, { method, url }: FastifyRequest, reply: FastifyReply): Promise<unknown> {
  const fault = faults.find((one) => url.startsWith(one.path) && (one.method ?? method) === method);
  if (!fault) return undefined;
  if (fault.times !== undefined && --fault.times <= 0) faults.splice(faults.indexOf(fault), 1);
  if (fault.delay) await new Promise((resolve) => setTimeout(resolve, fault.delay));
  return fault.status ? reply.code(fault.status).send(fault.body ?? {}) : undefined;
}
