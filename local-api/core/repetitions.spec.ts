/*
 * Sends requests twice under the same `idempotency-key` and checks what comes of the second: the
 * first answer again, a change to the record that the first has added, or work of its own. The
 * small routes each behave in a way that some test needs, and `send` fills in the text and path
 * unless told otherwise. As the mark "a" returns from test to test, the store is emptied before
 * each.
 */
import { type TestClient, testApi } from '../testing/test-api';
import { invalid } from './errors';
import { routes, table } from './feature';
import { allOptional, text } from './fields';
import type { Row } from './store';
import { MINUTES_PER_DAY } from './time';

interface Note extends Row {
  text: string;
}

const notes = table<Note>('note');
const parts = [
  routes((api) => {
    api.get('/notes', ({ store }) => store.all(notes).length);
    api.get('/notes/all', ({ store }) => store.all(notes).map((note) => note.text));
    api.post('/notes', (call) => {
      const count = call.store.all(notes).length;
      const note = call.store.add(notes, call.body({ text: text(20) }));
      // `count` is taken before the note is added, so the note doesn't count itself, and the
      // refusal lasts until another note has been kept.
      if (note.text === 'Too early' && !count) throw invalid({ text: 'Somebody else has to begin.' });
      return note;
    });
    api.put('/notes/:id', (call) => {
      const change = call.body(allOptional({ text: text(20) }));
      // No other route refuses "Paid", so a 422 for a POST with it shows that the change went to
      // the record of the first try.
      if (change.text === 'Paid') throw invalid({ text: 'It is paid already.' });
      return call.store.change(notes, call.id, change);
    });
    api.post('/payments', (call) => call.store.add(notes, call.body({ text: text(20) })));
    api.post('/notes/only', (call) => {
      const [known] = call.store.all(notes);
      const sent = call.body({ text: text(20) });
      return known ? call.store.change(notes, known.id, sent) : call.store.add(notes, sent);
    });
    api.post('/notes/check', (call) => call.body({ text: text(20) }));
    // The pause lets two requests sent together overlap before either has added its note.
    api.post('/notes/slow', async (call) => {
      await new Promise((resolve) => setTimeout(resolve, 20));
      return call.store.add(notes, call.body({ text: text(20) }));
    });
  }),
];

const client = await testApi([], parts);
const send = (who: TestClient, mark: string, note = 'Keys', path = '/notes') =>
  who.ask('POST', path, { text: note }, { 'idempotency-key': mark });

let landlord: TestClient;
beforeEach(async () => {
  await client().delete('/dev/store');
  landlord = await client().signIn('landlord');
});

it.each<[how: string, count: number, sendAgain: () => Promise<unknown>]>([
  ['', 1, () => send(landlord, 'a')],
  ['under another mark', 2, () => send(landlord, 'b')],
  ['at another address', 2, () => send(landlord, 'a', 'Keys', '/payments')],
  ['from somebody else', 2, async () => send(await client().signIn('pm'), 'a')],
  [
    'a day later',
    2,
    async () => {
      await landlord.post('/dev/clock', { minutes: MINUTES_PER_DAY });
      // Replaces the shared `landlord`, because the count after the second request is asked with
      // it too, a day later on the clock.
      landlord = await client().signIn('landlord');
      return send(landlord, 'a');
    },
  ],
])('answers what comes again %s, and has carried out %i', async (_how, count, sendAgain) => {
  const { body } = await send(landlord, 'a');
  // One note means that the second answer is the first, id included. With two, only the text can
  // match, as the second note has an id of its own.
  expect(await sendAgain()).toMatchObject({ status: 200, body: count === 1 ? body : { text: 'Keys' } });
  expect((await landlord.get('/notes')).body).toBe(count);
});

describe('changed since', () => {
  const texts = async () => (await landlord.get('/notes/all')).body;

  it.each([
    ['is changed in the record of the first try', '/notes', 'Locks', 200, ['Locks']],
    ['stays as it was where the record refuses it', '/notes', 'Paid', 422, ['Keys']],
    ['is neither added nor changed where nothing can be changed', '/payments', 'Locks', 422, ['Keys']],
    ['is carried out where that adds nothing', '/notes/check', 'Locks', 200, []],
    ['is carried out where it takes the place of the former', '/notes/only', 'Locks', 200, ['Locks']],
  ])('%s', async (_what, path, changed, status, expected) => {
    const first = await send(landlord, 'a', 'Keys', path);
    const second = await send(landlord, 'a', changed, path);
    expect([second.status, await texts()]).toEqual([status, expected]);
    if (status === 200) expect(second.body).toEqual({ ...first.body, text: changed });
    // Once more, with what was entered first.
    expect((await send(landlord, 'a', 'Keys', path)).body).toEqual(first.body);
    // Each text is "Keys" again, and no note has been added: where the list was empty, it stays
    // so.
    expect(await texts()).toEqual(expected.map(() => 'Keys'));
  });

  it('waits for the first try as well', async () => {
    await Promise.all([send(landlord, 'a', 'Keys', '/notes/slow'), send(landlord, 'a', 'Locks', '/notes/slow')]);
    // Either may arrive first.
    expect(await texts()).toEqual([expect.stringMatching(/Keys|Locks/)]);
  });
});

it('waits for the first while that is under way', async () => {
  const [first, second] = await Promise.all([send(landlord, 'a', 'Keys', '/notes/slow'), send(landlord, 'a', 'Keys', '/notes/slow')]);
  expect(second.body).toEqual(first.body);
  expect((await landlord.get('/notes')).body).toBe(1);
});

it('tries again what it has refused', async () => {
  // The refusal isn't kept under its mark: once "b" has added a note, the same request under "a"
  // succeeds.
  expect((await send(landlord, 'a', 'Too early')).status).toBe(422);
  await send(landlord, 'b');
  expect((await send(landlord, 'a', 'Too early')).status).toBe(200);
});

it('gives the answer that was lost', async () => {
  await landlord.post('/dev/faults', { path: '/notes', method: 'POST', lost: true, times: 1 });
  const isAnswered = vi.fn();
  // Not awaited, since its answer doesn't arrive. The poll has to see the note before the second
  // try is sent, or that could come ahead of the first.
  void send(landlord, 'a').then(isAnswered);
  await expect.poll(async () => (await landlord.get('/notes')).body).toBe(1);
  expect((await send(landlord, 'a')).body).toMatchObject({ text: 'Keys' });
  expect((await landlord.get('/notes')).body).toBe(1);
  expect(isAnswered).not.toHaveBeenCalled();
});
