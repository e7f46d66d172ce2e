/*
 * Tests openScreen() with a small notes feature: a record type, its API, a component and lazily
 * loaded states. The screen is opened by its address, through the states of the user's role, or as
 * a bare component while the router goes to '/'. Requests are met by played answers, and one that
 * nothing answers makes the test fail.
 */
import { AsyncPipe } from '@angular/common';
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ResourceApi } from '@app/core/http/resource-api';
import type { Feature } from '@app/core/portals/feature';
import { lazyStates } from '@app/core/portals/lazy-states';
import { HybridActivatedRoute } from '@app/core/router/hybrid-activated-route';
import { localHost } from '@app/core/testing/local-host';
import { documentOf, refusal } from '@app/core/testing/played-host';
import { openScreen } from './open-screen';

interface NoteRecord {
  type: 'note';
  attributes: { title: string };
  relations: { author: NoteRecord; readers: NoteRecord[] };
}

class NoteApi extends ResourceApi<NoteRecord> {
  protected readonly config = { TYPE: 'note', ENDPOINT: '/notes', ITEM: (id: number | string) => `/notes/${id}` } as const;
}

@Component({
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AsyncPipe],
  providers: [NoteApi],
  template: `
    @if (note$ | async; as note) {
      <h1>{{ note.title }} by {{ note.author.title }} for {{ note.readers.length }}</h1>
    }
    <button type="button" (click)="save()">Save</button>
  `,
})
class NoteComponent {
  private readonly noteApi = inject(NoteApi);
  /**
   * A component opened alone has no id in its address, so it asks for GET /notes/1.
   */
  protected readonly note$ = this.noteApi.getItem(inject(HybridActivatedRoute).snapshot.params['id'] ?? 1, { include: ['author'] });

  protected save(): Promise<unknown> {
    return this.noteApi.create({ title: 'New' });
  }
}

/**
 * The child's address is added to its parent's, so /notes and /:id together match /notes/5.
 */
const states = [
  { name: 'notes', parent: 'app.root', url: '/notes', abstract: true },
  { name: 'notes.view', url: '/:id', loadComponent: async () => NoteComponent },
];
/**
 * Listed for landlords alone; for a tenant the same address falls to the catch-all state that
 * openScreen() registers.
 */
const feature: Feature = { states: { landlord: [lazyStates('notes', '/notes', async () => ({ states }))] } };
const note = { id: 5, title: 'Keys', author: { id: 1, title: 'Ann' }, readers: [{ id: 2 }, { id: 3 }] };

it('opens a screen by its address, for those who have it', async () => {
  const screen = await openScreen('/notes/5', { feature, answers: { 'GET /notes/5': documentOf(note) } });
  expect(await screen.texts('h1')).toEqual(['Keys by Ann for 2']);
  // A GET has no body, so sent() gives its query.
  expect(screen.sent('GET /notes/5')).toEqual([{ include: 'author' }]);
});

it('leaves the page empty for others', async () => {
  // No answers are played: NoteComponent isn't created for a tenant, so nothing is requested. A
  // request would make verify() throw.
  expect(await (await openScreen('/notes/5', { feature, user: 'tenant' })).texts('h1, button')).toEqual([]);
});

it('tells what was sent, and shows what the host refuses', async () => {
  // The user reads the 403 as a notice, while verify() passes over each HttpErrorResponse, so the
  // refusal doesn't fail the test.
  const answers = { 'GET /notes/1': documentOf(note), 'POST /notes': refusal(403, { message: 'Not today' }) };
  const screen = await openScreen(NoteComponent, { answers });
  await screen.click('Save');
  expect(screen.sent('POST /notes')).toMatchObject([{ data: { type: 'note', attributes: { title: 'New' } } }]);
  expect(await screen.notices()).toEqual(['Not today']);
});

it.each([
  ['that has no answer', async () => undefined, 'GET /notes/1?include=author'],
  ['that the local API does not know', () => localHost([], 'landlord'), /GET \/notes\/1\?include=author.*does not know/],
])('fails by the name of a request %s', async (_which, host, message) => {
  // openScreen() itself rejects, because its first goTo() settles and verifies before there is a
  // screen to return.
  await expect(openScreen(NoteComponent, { host: await host() })).rejects.toThrow(message);
});
