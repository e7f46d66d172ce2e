/*
 * Sends notes through two small APIs, one that speaks JSON:API documents and one that takes plain
 * records, and compares the requests with what the caller passed in. A test starts a call, catches
 * its request at `host`, answers it and only then awaits the result, because the promise can't
 * settle before the answer. Where the request alone matters, it is left unanswered.
 */
import { TestBed } from '@angular/core/testing';
import { firstValueFrom } from 'rxjs';
import { API, setUpCoreHttp } from '../testing/core-http-testing';
import type { UserRecord } from '../user/user';
import { RecordApi } from './record-api';
import { ResourceApi } from './resource-api';

interface NoteRecord {
  type: 'note';
  attributes: { title: string; text: string | null };
  relations: { author: UserRecord; readers: UserRecord[] };
  filters: { search: string };
  sorts: 'title';
}

class NoteApiConfig {
  static readonly TYPE = 'note';
  static readonly ENDPOINT = '/notes';
  static readonly ITEM = (id: number | string) => `/notes/${id}`;
}

class NoteApi extends ResourceApi<NoteRecord> {
  protected readonly config = NoteApiConfig;
  /**
   * `options()` makes a serialize entry of each name here, so a reader given as `{ id: 2 }` goes
   * out as `{ type: 'user', id: '2' }`.
   */
  protected override readonly written = { readers: 'user' } as const;
}

class PlainNoteApi extends RecordApi<NoteRecord> {
  protected readonly config = NoteApiConfig;
}

it('a resource travels as documents, with the ids of the records that it refers to', async () => {
  const { host } = setUpCoreHttp();
  const api = TestBed.runInInjectionContext(() => new NoteApi());
  const reference = { data: { type: 'user', id: '2' } };
  const note = { type: 'note', id: '1', attributes: { title: 'A' }, relationships: { author: reference } };

  // A read sends nothing until somebody subscribes. `firstValueFrom` does so at once, so the
  // request is there when `expectOne` looks for it.
  const list = firstValueFrom(api.getList({ include: ['author'], filter: { search: 'a' } }));
  const included = [{ ...reference.data, attributes: { name: 'Ann' } }];
  const answer = { data: [note], included, meta: { pagination: { total: 1 } } };
  // Compared as text, so order and encoding count: the filter stands before `include`, though the
  // query names them the other way round.
  host.expectOne(`${API}/notes?filter%5Bsearch%5D=a&include=author`).flush(answer);
  // The note itself only refers to user 2. The name comes from `included`, found by type and id.
  expect(await list).toMatchObject({ list: [{ id: '1', title: 'A', author: { name: 'Ann' } }], pagination: { total: 1 } });

  const saved = api.update('1', { title: 'A', readers: [{ id: 2 }] });
  const sent = host.expectOne({ method: 'PATCH', url: `${API}/notes/1` });
  // The id ends up beside the attributes and not among them. Only the relations that were passed
  // in are sent: `readers` takes the place of the note's `author`.
  expect(sent.request.body).toEqual({ data: { ...note, relationships: { readers: { data: [reference.data] } } } });
  sent.flush({ data: note });
  expect((await saved).title).toBe('A');
});

it('of a list of records that it refers to, a resource sends the changes alone', () => {
  const { host } = setUpCoreHttp();
  const api = TestBed.runInInjectionContext(() => new NoteApi());
  void api.update('1', { readers: { added: { 1: { id: 2 } }, removed: [3] } });
  const { relationships } = host.expectOne(`${API}/notes/1`).request.body.data;
  // An added entry keeps its key, 1, and becomes a reference with a type, while a removed one
  // stays the bare id 3.
  expect(relationships).toEqual({ readers: { data: { added: { 1: { type: 'user', id: '2' } }, removed: [3] } } });
});

it('what is written elsewhere, in another form, goes there', async () => {
  // `written` replaces attributes and references as the type of a write's body, so `people` is
  // accepted and `title` refused, although reads still give a title.
  type JobRecord = NoteRecord & { written: { people: number[] } };
  class JobApi extends ResourceApi<JobRecord> {
    /**
     * Without a `DELETE` of its own the config falls back to `ITEM`, which is why the deletion
     * below goes to `/notes/2` and the other writes to `/jobs`.
     */
    protected readonly config = { ...NoteApiConfig, CREATE: '/jobs', UPDATE: (id: number | string) => `/jobs/${id}` };
  }
  const { host } = setUpCoreHttp();
  const api = TestBed.runInInjectionContext(() => new JobApi());
  void api.create({ people: [1] });
  void api.update(2, { people: [] });
  void api.delete(2);
  // @ts-expect-error -- is read, and not written
  void api.update(2, { title: 'A' });
  // Takes the requests in the order in which they were sent. A deletion has no body, so its
  // attributes print as "undefined".
  const sent = host
    .match(() => true)
    .map(({ request }) => `${request.method} ${request.url} ${JSON.stringify(request.body?.data.attributes)}`);
  expect(sent).toEqual([
    `POST ${API}/jobs {"people":[1]}`,
    `PATCH ${API}/jobs/2 {"people":[]}`,
    `DELETE ${API}/notes/2 undefined`,
    `PATCH ${API}/jobs/2 {"title":"A"}`,
  ]);
});

it('a plain record travels as it is', async () => {
  const { host } = setUpCoreHttp();
  const api = TestBed.runInInjectionContext(() => new PlainNoteApi());
  const note = { id: 1, title: 'A', text: null };

  const list = firstValueFrom(api.getList({ search: 'a', sort: '-title', page: 2 }));
  host.expectOne(`${API}/notes?search=a&sort=-title&page=2`).flush({ list: [note], pagination: { total: 1 } });
  expect((await list).list).toEqual([note]);

  const saved = api.update(1, note);
  const sent = host.expectOne({ method: 'PUT', url: `${API}/notes/1` });
  // Nothing is wrapped or left out: the numeric id and the null text stay in the body, and the
  // whole record goes by PUT.
  expect(sent.request.body).toEqual(note);
  sent.flush(note);
  expect(await saved).toEqual(note);
});
