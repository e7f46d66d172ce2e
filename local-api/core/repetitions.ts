import { isDeepStrictEqual } from 'node:util';
import type { FastifyRequest } from 'fastify';
import type { Call } from './call';
import { Refusal, invalid } from './errors';
import { table } from './feature';
import { isRecord } from './query';
import { seal, unseal } from './secret';
import type { Row } from './store';
import { mailTable } from './tables';
import { MILLISECONDS_PER_HOUR } from './time';
import { Work } from './work';

/** What was answered to a request that may come again: whoever has sent it can't know whether the answer was lost. */
interface GivenAnswer extends Row {
  userId: number;
  mark: string;
  /** Method and path: the same mark elsewhere is another request. */
  address: string;
  /** Sealed: passwords and keys are sent like everything else. */
  exchange: string;
  until: number;
}

interface Exchange {
  readonly sent: unknown;
  readonly body: unknown;
}

interface Answer {
  body: unknown;
  headers: Call['answerHeaders'];
}

type Keep = (answer: Answer) => void;

const givenAnswers = table<GivenAnswer>('given_answer');
const SIX_HOURS = 6 * MILLISECONDS_PER_HOUR;

const DONE = `This went through when you first sent it: only the answer was lost. What you have changed since is not in it. Please look it up before you send anything else.`;

/** What is left of it in the exchange. */
const plain = (body: unknown): unknown => JSON.parse(JSON.stringify(body ?? null));
const sealed = (work: Work, exchange: Exchange): string => seal(work, JSON.stringify(exchange));

const underWay = new Map<string, Promise<unknown>>();

/**
 * Carries out once what a user has marked as the same, and answers all of it alike. What was changed before it came again is changed in the
 * record of the first try. A refused request has changed nothing, so that it may be tried again. `keep` is called before the changes land:
 * neither is there without the other.
 */
export async function once(call: Call, request: FastifyRequest, carryOut: (keep: Keep) => Promise<Answer>): Promise<Answer> {
  const { asked, data, store, time, user } = call;
  const mark = asked.headers['idempotency-key'];
  // A sign-in is answered with tokens, which are for one request alone.
  if (!user || typeof mark !== 'string' || asked.path.startsWith('/auth/')) return carryOut(() => undefined);

  const sent = plain(asked.body);
  const address = `${asked.method} ${asked.path}`;
  const key = `${data.name} ${user.id} ${mark} ${address}`;
  while (underWay.has(key)) await underWay.get(key)!.catch(() => undefined);
  const given = store
    .by(givenAnswers, 'mark', mark)
    .find((each) => each.userId === user.id && each.address === address && each.until > time);
  const keep: Keep = ({ body, headers }) => {
    // Answers with headers hold a file, which changes nothing.
    if (Object.keys(headers).length) return;
    // Thrown before it lands, such as a second payment.
    if (given && asked.method === 'POST' && hasAdded(call)) throw invalid({ repetition: DONE });
    for (const { id } of store.all(givenAnswers).filter(({ until }) => until < time)) store.remove(givenAnswers, id);
    if (given) store.remove(givenAnswers, given.id);
    store.add(givenAnswers, { userId: user.id, mark, address, exchange: sealed(call, { sent, body }), until: time + SIX_HOURS });
  };
  const repeat = async ({ id, exchange }: GivenAnswer): Promise<Answer> => {
    const first = JSON.parse(unseal(call, exchange)) as Exchange;
    if (isDeepStrictEqual(first.sent, sent)) return { body: first.body, headers: {} };
    return (await changeFirst(call, request, id, first, sent)) ?? carryOut(keep);
  };
  const answer = (async () => (given ? repeat(given) : carryOut(keep)))().finally(() => underWay.delete(key));
  underWay.set(key, answer);
  return answer;
}

function hasAdded(call: Call): boolean {
  const tables = [...call.store.changes].filter(([type]) => type !== mailTable.type);
  return tables.some(([type, rows]) => [...rows].some(([id, row]) => row && !call.former({ type }, id)));
}

/** Changes the record that the first request has made, at the address below: "/notes/5" for "/notes". Nothing where there is none. */
async function changeFirst(
  { asked, data, registry }: Call,
  { server, routeOptions, headers }: FastifyRequest,
  givenId: number,
  first: Exchange,
  sent: unknown,
): Promise<Answer | undefined> {
  const id = idIn(first.body);
  const method = (['PATCH', 'PUT'] as const).find((each) => server.hasRoute({ method: each, url: `${routeOptions.url}/:id(^\\d+$)` }));
  if (asked.method !== 'POST' || id === undefined || !method) return undefined;
  const { 'idempotency-key': _mark, 'content-length': _length, ...others } = headers;
  const payload = changesSince(first.sent, sent) as object;
  const answer = await server.inject({ method, url: `${asked.path}/${id}`, headers: others, payload });
  const body: unknown = answer.json();
  if (answer.statusCode === 422) throw new Refusal(422, body);
  if (answer.statusCode !== 200) throw invalid({ repetition: DONE });

  const told = idIn(body) === id ? body : first.body;
  const work = new Work(registry, data);
  work.store.change(givenAnswers, givenId, { exchange: sealed(work, { sent, body: told }) });
  work.land();
  return { body: told, headers: {} };
}

/** The id of what was made, in a plain record or a JSON:API document. */
function idIn(answer: unknown): unknown {
  const { data = answer } = Object(answer);
  return Object(data).id;
}

/** The fields that differ. Of a document, those of its parts. */
function changesSince(before: unknown, now: unknown): unknown {
  if (!isRecord(now) || !isRecord(before)) return now;
  const { data } = now;
  if (isRecord(data) && isRecord(before['data'])) {
    const { attributes, relationships } = before['data'];
    return {
      data: {
        ...data,
        attributes: changesSince(attributes, data['attributes'] ?? {}),
        relationships: changesSince(relationships, data['relationships'] ?? {}),
      },
    };
  }
  return Object.fromEntries(Object.entries(now).filter(([key, value]) => !isDeepStrictEqual(value, before[key])));
}
