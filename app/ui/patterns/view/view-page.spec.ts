/*
 * Opens the view page in a played application and checks its texts, the address and the number of
 * requests. The page is tried in two settings: as the target of a route, where the id comes from
 * the address, and inside a component that hands the id over, as beside a list. Answers are keyed
 * by method and path, and a function as answer lets a test change its reply between requests. Two
 * variables at module level carry results and promises between the components and the tests, and
 * are reset before each test.
 */
import { ChangeDetectionStrategy, Component, inject, input, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { ApiService } from '@app/core/http/api.service';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import type { Feature } from '@app/core/portals/feature';
import { refusal } from '@app/core/testing/played-host';
import { type EventName, SocketEvent } from '@app/core/realtime/socket-event';
import { SocketService } from '@app/core/realtime/socket.service';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { UserRole } from '@app/core/user/user-role';
import { UIRouter } from '@uirouter/core';
import { EMPTY, Subject, firstValueFrom } from 'rxjs';
import { ButtonHarness } from '../../buttons/testing/button.harness';
import { ActionEventService } from '../../display/menu/action-event.service';
import { MenuHarness } from '../../display/menu/testing/menu.harness';
import { openScreen } from '../../testing/open-screen';
import type { Action } from '../actions/action-menu.component';
import { ViewPage } from './view-page';
import { ViewPageModule } from './view-page.module';

interface Note {
  id: number;
  title: string;
}

/**
 * Collects two kinds of entries: titles handed to the after_add dialog, and types of the events
 * that reach the component around the page.
 */
const opened: string[] = [];
/**
 * Read when Decline is run, not when the page is made, so a test can still replace it after
 * opening the screen.
 */
let declined: Promise<boolean>;

/**
 * Serves both settings: as a route nobody sets its noteId, and beside a list NotesComponent does.
 */
@Component({
  selector: 'note-view',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ViewPageModule],
  template: `
    <view-page>
      <ng-template let-note [viewSide]="page">{{ note.title }}</ng-template>
      <ng-template tab="Profile" tabKey="profile"
        ><p>Profile of {{ page.record()?.title }}</p></ng-template
      >
      <ng-template tab="Costs" tabKey="costs"
        ><p>Costs of {{ page.record()?.title }}</p></ng-template
      >
      <ng-template viewMore><small>Kept since May</small></ng-template>
    </view-page>
  `,
})
class NoteViewComponent {
  readonly noteId = input<number>();
  private readonly api = inject(ApiService);
  /**
   * One action for each case: Edit is a button by its type, Done by its flag, Lend and Copy are
   * next steps, and Count would be one but for its refusal. Delete and Decline share a type and
   * differ in their answer, so that the answer alone decides whether the page is left.
   */
  private readonly actions: Action[] = [
    { label: 'Edit', link: '/notes/5/edit', right: { section: PermissionSection.Properties, action: PermissionAction.Edit }, type: 'edit' },
    { label: 'Archive', run: () => Promise.resolve(true), type: 'archive' },
    { label: 'Done', run: () => Promise.resolve(true), type: 'done', isButton: true },
    { label: 'Lend', run: () => Promise.resolve(true), type: 'lend', isNext: true },
    { label: 'Count', run: () => Promise.resolve(true), type: 'count', isNext: true, refusal: 'There are none.' },
    { label: 'Copy', link: '/notes/5/copy', type: 'copy', isNext: true },
    { label: 'Delete', run: () => Promise.resolve(true), type: 'delete' },
    { label: 'Decline', run: () => declined, type: 'delete' },
  ];
  protected readonly page = new ViewPage({
    id: this.noteId,
    load: (id) => this.api.get<Note>(`/notes/${id}`),
    kind: 'Note',
    list: { name: 'Notes', link: '/notes' },
    name: ({ title }) => title,
    actions: () => this.actions,
    dialogs: {
      // The length that push returns is at least 1, so this answers true, which stands for a
      // dialog that changed something.
      after_add: async ({ title }) => !!opened.push(title),
    },
  });
}

/** Two notes, and the one that is chosen. */
@Component({
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [NoteViewComponent],
  template: '<button type="button" (click)="chosen.set(7)">Next</button><note-view [noteId]="chosen()" />',
  providers: [ActionEventService],
})
class NotesComponent {
  protected readonly chosen = signal(5);

  /**
   * The view page provides an ActionEventService of its own and passes events on to the one above
   * it. This hears only what was passed on.
   */
  constructor() {
    inject(ActionEventService).action$.subscribe(({ type }) => opened.push(type));
  }
}

/**
 * Both parameters are dynamic, so a change of tab or the removal of after_add keeps the component
 * and its loaded record.
 */
const feature: Feature = {
  states: {
    landlord: [
      { name: 'notes', parent: 'app.root', url: '/notes', abstract: true },
      {
        name: 'notes.view',
        url: '/:id/view/:tab?after_add',
        params: { tab: { value: 'profile', dynamic: true }, after_add: { dynamic: true } },
        loadComponent: async () => NoteViewComponent,
      },
    ],
  },
};

// The list is a constant that closures hold, so it is emptied in place. A declined action answers
// false unless a test says otherwise.
beforeEach(() => {
  opened.splice(0);
  declined = Promise.resolve(false);
});

/**
 * Passing undefined keeps the default of that argument, which is how tests change only the answer
 * or only the user.
 */
const open = (url = '/notes/5/view/profile', answer: unknown = { id: 5, title: 'Keys' }, user?: object) =>
  openScreen(url, { feature, user, answers: { 'GET /notes/5': answer } });

it('opens the section that the address names, and names the one that is chosen', async () => {
  const screen = await open('/notes/5/view/costs');
  expect(await screen.texts('view-page p')).toEqual(['Costs of Keys']);
  await screen.click('Profile');
  expect([await screen.texts('view-page p'), screen.url]).toEqual([['Profile of Keys'], '/notes/5/view/profile']);
  await screen.goTo('/notes/5/view/costs');
  expect(await screen.texts('view-page p')).toEqual(['Costs of Keys']);
  // Three changes of section share one record, hence a single request.
  expect(screen.sent('GET /notes/5')).toHaveLength(1);
});

it('keeps the section that the address names while the page refuses to leave it', async () => {
  const screen = await open();
  // A hook that returns false cancels each transition. The open tab is derived from the address,
  // so it must not move ahead of it; calling the returned function removes the hook again.
  const release = TestBed.inject(UIRouter).transitionService.onBefore({}, () => false);
  await screen.click('Costs');
  expect([await screen.texts('view-page p'), await screen.texts('[aria-selected=true]')]).toEqual([['Profile of Keys'], ['Profile']]);
  release();
  await screen.click('Costs');
  expect(await screen.texts('view-page p')).toEqual(['Costs of Keys']);
});

// The last two columns are the final address and how often note 5 was requested. Archive answers
// true without being a deletion, so it reads the record a second time; Delete leaves without
// another request, and Decline answers false, after which nothing follows.
it.each([
  ['after a deletion to the list', '/notes/5/view/profile', 'Delete', '/notes', 1],
  ['or back to where the user came from', '/notes/5/view/profile?redirectUrl=/notes/7/view/costs', 'Delete', '/notes/7/view/costs', 1],
  ['never elsewhere', '/notes/5/view/profile?redirectUrl=https://evil.test', 'Delete', '/notes', 1],
  ['nowhere after other actions: it loads anew', '/notes/5/view/profile', 'Archive', '/notes/5/view/profile', 2],
  ['nowhere when the answer was no', '/notes/5/view/profile', 'Decline', '/notes/5/view/profile', 1],
])('leads %s', async (_where, url, action, end, loads) => {
  const screen = await openScreen(url, {
    feature,
    answers: { 'GET /notes/5': { id: 5, title: 'Keys' }, 'GET /notes/7': { id: 7, title: 'Locks' } },
  });
  await (await screen.get(MenuHarness)).choose(action);
  // The texts are dropped: reading them waits until the page has settled.
  await screen.texts();
  expect([screen.url, screen.sent('GET /notes/5').length]).toEqual([end, loads]);
});

it.each([
  [404, 'There is nothing at this address'],
  [403, 'No permission'],
])('says once why there is no record: %s', async (status, text) => {
  const screen = await open(undefined, refusal(status, { message: 'No.' }));
  // The empty list of notices is the "once": the placeholder tells the reason, and no notice
  // repeats it.
  expect([await screen.texts('placeholder-title'), await screen.notices()]).toEqual([[text], []]);
});

it('keeps a record that can not be brought up to date, and says so', async () => {
  // The first answer is for the opening, the second for the reload that Archive causes.
  const answers = [{ id: 5, title: 'Keys' }, refusal(500, { message: 'Not now.' })];
  const screen = await open(undefined, () => answers.shift());
  await (await screen.get(MenuHarness)).choose('Archive');
  expect([await screen.texts('view-page p'), await screen.notices()]).toEqual([['Profile of Keys'], ['Not now.']]);
});

it('closes once the user has lost the right to it', async () => {
  const answers = [{ id: 5, title: 'Keys' }, refusal(403, { message: 'No.' })];
  const rights = new Subject<void>();
  // Plays the socket: whoever asks for the event about rights gets the subject, others a stream
  // that ends without a value.
  const news = (events: readonly EventName[]) => (events.includes(SocketEvent.UpdateSingleAuthData) ? rights : EMPTY);
  const screen = await openScreen('/notes/5/view/profile', {
    feature,
    answers: { 'GET /notes/5': () => answers.shift() },
    providers: [{ provide: SocketService, useValue: { news } }],
  });
  expect(await screen.texts('view-page p')).toEqual(['Profile of Keys']);
  rights.next();
  // The news comes from outside any click, so the test polls until the second answer, the 403, has
  // replaced the record.
  await vi.waitFor(async () => expect(await screen.texts('placeholder-title')).toEqual(['No permission']));
  expect([await screen.texts('view-page p'), await screen.notices()]).toEqual([[], []]);
});

it('waits with news of the record until the user has answered whether to delete it', async () => {
  const rights = new Subject<void>();
  const news = (events: readonly EventName[]) => (events.includes(SocketEvent.UpdateSingleAuthData) ? rights : EMPTY);
  const screen = await openScreen('/notes/5/view/profile', {
    feature,
    answers: { 'GET /notes/5': { id: 5, title: 'Keys' } },
    providers: [{ provide: SocketService, useValue: { news } }],
  });
  let decline!: (isDeleted: boolean) => void;
  // The executor runs at once, so decline is set before the menu is used.
  declined = new Promise((resolve) => (decline = resolve));
  await (await screen.get(MenuHarness)).choose('Decline');
  rights.next();
  // That a request is held back shows only after giving it time to be sent.
  await new Promise((resolve) => setTimeout(resolve, 400));
  expect(screen.sent('GET /notes/5')).toHaveLength(1);
  // With the question answered, the news that waited leads to the second request.
  decline(false);
  await vi.waitFor(() => expect(screen.sent('GET /notes/5')).toHaveLength(2));
});

it('loads again when asked to', async () => {
  let isUp = false;
  // The flag is read at each request, so the same function fails first and succeeds on the retry.
  const screen = await open(undefined, () => (isUp ? { id: 5, title: 'Keys' } : refusal(500)));
  expect(await screen.texts('placeholder-title')).toEqual(['This page could not be loaded']);
  isUp = true;
  await screen.click('Try again');
  expect(await screen.texts('view-page p')).toEqual(['Profile of Keys']);
});

// A missing right disables the button and does not hide it.
it('shows members what they may not do', async () => {
  const screen = await open(undefined, undefined, { role: UserRole.LandlordAdmin, permissions: [] });
  expect(await (await screen.get(ButtonHarness.with({ name: 'Edit' }))).isDisabled()).toBe(true);
});

it('stands beside a list: the address stays as it is, and the list hears what happens', async () => {
  const answers = { 'GET /notes/5': { id: 5, title: 'Keys' }, 'GET /notes/7': { id: 7, title: 'Locks' } };
  const screen = await openScreen(NotesComponent, { answers });
  await screen.click('Costs');
  await screen.click('Next');
  // The chosen section outlasts the change from note 5 to note 7, because beside a list it is kept
  // in the component and not in the address.
  expect([await screen.texts('view-page p'), screen.url]).toEqual([['Costs of Locks'], '/']);
  await (await screen.get(MenuHarness)).choose('Delete');
  await screen.click('Done');
  // Delete goes up to the list without leading anywhere, and the page adds no crumb of its own.
  expect([opened, screen.url, TestBed.inject(BreadcrumbService).crumbs.length]).toEqual([['delete', 'done'], '/', 1]);
});

it('nobody works on the former record while the chosen one is on its way', async () => {
  const locks = new Subject<Note>();
  // The answer for note 7 stays open until the subject emits. A subject does not replay, so the
  // test first waits for the inert page and emits afterwards.
  const answers = { 'GET /notes/5': { id: 5, title: 'Keys' }, 'GET /notes/7': () => firstValueFrom(locks) };
  const screen = await openScreen(NotesComponent, { answers });
  // The screen's own readers would wait for the answer.
  const inert = () => document.querySelector('.view-page[inert] p')?.textContent;
  expect(inert()).toBeUndefined();
  document.querySelector('button')!.click();
  await expect.poll(inert).toBe('Profile of Keys');
  locks.next({ id: 7, title: 'Locks' });
  await expect.poll(() => screen.texts('.view-page:not([inert]) p')).toEqual(['Profile of Locks']);
});

it('opens a dialog that the address asks for once, and reads the record again after it', async () => {
  const screen = await open('/notes/5/view/profile?after_add=1');
  await screen.texts();
  // The title proves that the dialog got the loaded record. Its answer of true causes the second
  // request, and the parameter is gone from the address, so it will not open again.
  expect([opened, screen.url, screen.sent('GET /notes/5').length]).toEqual([['Keys'], '/notes/5/view/profile', 2]);
});

// The sibling selectors check the order as well: on desks the further text must come after the
// next steps.
it.each([
  ['Desks have the next step in the column, above what else it says', 1280, '.view-side next-steps', '.view-side next-steps ~ small'],
  ['Phones have it at the foot, and the rest behind the first tab', 375, '.view-page ~ next-steps.is-at-foot', '[role=tabpanel] small'],
])('%s', async (_where, width, steps, more) => {
  const screen = await openScreen('/notes/5/view/profile', { feature, width, answers: { 'GET /notes/5': { id: 5, title: 'Keys' } } });
  // Lend and Copy are picked in that order and then reversed, so the main one, Lend, stands last.
  expect([await screen.texts(`${steps} .m-button`), await screen.texts(more)]).toEqual([['Copy', 'Lend'], ['Kept since May']]);
  const menu = await (await screen.get(MenuHarness)).entries();
  // Lend has its own button and leaves the menu; Count is refused and stays there.
  expect([menu.includes('Lend'), menu.includes('Count')]).toEqual([false, true]);
  await screen.click('Lend');
  expect(screen.sent('GET /notes/5')).toHaveLength(2);
});
