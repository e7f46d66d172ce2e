import { Call } from './call';
import type { Query } from './query';
import { userTable } from './user';
import type { Work } from './work';

/** A call for work in the background, with the eyes and the rights of a user. `host` is the API's address, as that user's client has it. */
export function callAs(work: Work, { userId, host }: { userId: number; host: string }, query: Query = {}): Call {
  const asked = { method: 'GET', path: '', host, params: {}, query, body: undefined, headers: {} };
  return new Call(work.registry, work.data, asked, work.store.find(userTable, userId));
}
