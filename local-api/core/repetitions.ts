import type { Call } from './call';
import { table } from './feature';
import type { Row } from './store';

/** What was answered to a request that may come again: whoever has sent it can't know whether the answer was lost. */
interface GivenAnswer extends Row {
  userId: number;
  mark: string;
  body: unknown;
  until: number;
}

interface Answer {
  body: unknown;
  headers: Call['answerHeaders'];
}

type Keep = (answer: Answer) => void;

const givenAnswers = table<GivenAnswer>('given_answer');
const SIX_HOURS = 6 * 3_600_000;

const underWay = new Map<string, Promise<Answer>>();

/**
 * Carries out once what a user has marked as the same, and answers all of it alike. A refused request has changed nothing, so that it may
 * be tried again. `keep` is called before the changes land: neither is there without the other.
 */
export async function once(call: Call, carryOut: (keep: Keep) => Promise<Answer>): Promise<Answer> {
  const { asked, data, store, time, user } = call;
  const mark = asked.headers['idempotency-key'];
  // A sign-in is answered with tokens, which are for one request alone.
  if (!user || typeof mark !== 'string' || asked.path.startsWith('/auth/')) return carryOut(() => undefined);
  const given = store.by(givenAnswers, 'mark', mark).find(({ userId, until }) => userId === user.id && until > time);
  if (given) return { body: given.body, headers: {} };

  const keep: Keep = ({ body, headers }) => {
    // Those with headers hold a file, which changes nothing.
    if (Object.keys(headers).length) return;
    for (const { id } of store.all(givenAnswers).filter(({ until }) => until < time)) store.remove(givenAnswers, id);
    store.add(givenAnswers, { userId: user.id, mark, body, until: time + SIX_HOURS });
  };
  const key = `${data.name} ${user.id} ${mark}`;
  const answer = underWay.get(key) ?? carryOut(keep).finally(() => underWay.delete(key));
  underWay.set(key, answer);
  return answer;
}
