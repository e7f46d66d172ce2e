import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { ApiService } from '@app/core/http/api.service';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import type { Feature } from '@app/core/portals/feature';
import { refusal } from '@app/core/testing/played-host';
import { UserRole } from '@app/core/user/user-role';
import { UIRouter } from '@uirouter/core';
import { ButtonHarness } from '../../buttons/testing/button.harness';
import { MenuHarness } from '../../display/menu/testing/menu.harness';
import { openScreen } from '../../testing/open-screen';
import type { Action } from '../actions/action-menu.component';
import { ViewPage } from './view-page';
import { ViewPageModule } from './view-page.module';

interface Note {
  title: string;
}

@Component({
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
    </view-page>
  `,
})
class NoteViewComponent {
  private readonly api = inject(ApiService);
  private readonly actions: Action[] = [
    { label: 'Edit', link: '/notes/5/edit', right: { section: PermissionSection.Properties, action: PermissionAction.Edit }, type: 'edit' },
    { label: 'Archive', run: () => Promise.resolve(true), type: 'archive' },
    { label: 'Delete', run: () => Promise.resolve(true), type: 'delete' },
    { label: 'Decline', run: () => Promise.resolve(false), type: 'delete' },
  ];
  protected readonly page = new ViewPage({
    load: (id) => this.api.get<Note>(`/notes/${id}`),
    kind: 'Note',
    list: { name: 'Notes', link: '/notes' },
    name: ({ title }) => title,
    actions: () => this.actions,
  });
}

const feature: Feature = {
  states: {
    landlord: [
      { name: 'notes', parent: 'app.root', url: '/notes', abstract: true },
      {
        name: 'notes.view',
        url: '/:id/view/:tab',
        params: { tab: { value: 'profile', dynamic: true } },
        loadComponent: async () => NoteViewComponent,
      },
    ],
  },
};

const open = (url = '/notes/5/view/profile', answer: unknown = { title: 'Keys' }, user?: object) =>
  openScreen(url, { feature, user, answers: { 'GET /notes/5': answer } });

it('opens the section that the address names, and names the one that is chosen', async () => {
  const screen = await open('/notes/5/view/costs');
  expect(await screen.texts('view-page p')).toEqual(['Costs of Keys']);
  await screen.click('Profile');
  expect([await screen.texts('view-page p'), screen.url]).toEqual([['Profile of Keys'], '/notes/5/view/profile']);
  await screen.goTo('/notes/5/view/costs');
  expect(await screen.texts('view-page p')).toEqual(['Costs of Keys']);
  expect(screen.sent('GET /notes/5')).toHaveLength(1);
});

it('keeps the section that the address names while the page refuses to leave it', async () => {
  const screen = await open();
  const release = TestBed.inject(UIRouter).transitionService.onBefore({}, () => false);
  await screen.click('Costs');
  expect([await screen.texts('view-page p'), await screen.texts('[aria-selected=true]')]).toEqual([['Profile of Keys'], ['Profile']]);
  release();
  await screen.click('Costs');
  expect(await screen.texts('view-page p')).toEqual(['Costs of Keys']);
});

it.each([
  ['after a deletion to the list', '/notes/5/view/profile', 'Delete', '/notes', 1],
  ['or back to where the user came from', '/notes/5/view/profile?redirectUrl=/notes/7/view/costs', 'Delete', '/notes/7/view/costs', 1],
  ['never elsewhere', '/notes/5/view/profile?redirectUrl=https://evil.test', 'Delete', '/notes', 1],
  ['nowhere after other actions: it loads anew', '/notes/5/view/profile', 'Archive', '/notes/5/view/profile', 2],
  ['nowhere when the answer was no', '/notes/5/view/profile', 'Decline', '/notes/5/view/profile', 1],
])('leads %s', async (_where, url, action, end, loads) => {
  const screen = await openScreen(url, { feature, answers: { 'GET /notes/5': { title: 'Keys' }, 'GET /notes/7': { title: 'Locks' } } });
  await (await screen.get(MenuHarness)).choose(action);
  await screen.texts();
  expect([screen.url, screen.sent('GET /notes/5').length]).toEqual([end, loads]);
});

it.each([
  [404, 'There is nothing at this address'],
  [403, 'No permission'],
])('says once why there is no record: %s', async (status, text) => {
  const screen = await open(undefined, refusal(status, { message: 'No.' }));
  expect([await screen.texts('placeholder-title'), await screen.notices()]).toEqual([[text], []]);
});

it('keeps a record that can not be brought up to date, and says so', async () => {
  const answers = [{ title: 'Keys' }, refusal(500, { message: 'Not now.' })];
  const screen = await open(undefined, () => answers.shift());
  await (await screen.get(MenuHarness)).choose('Archive');
  expect([await screen.texts('view-page p'), await screen.notices()]).toEqual([['Profile of Keys'], ['Not now.']]);
});

it('loads again when asked to', async () => {
  let isUp = false;
  const screen = await open(undefined, () => (isUp ? { title: 'Keys' } : refusal(500)));
  expect(await screen.texts('placeholder-title')).toEqual(['This page could not be loaded']);
  isUp = true;
  await screen.click('Try again');
  expect(await screen.texts('view-page p')).toEqual(['Profile of Keys']);
});

it('shows members what they may not do', async () => {
  const screen = await open(undefined, undefined, { role: UserRole.LandlordAdmin, permissions: [] });
  expect(await (await screen.get(ButtonHarness.with({ name: 'Edit' }))).isDisabled()).toBe(true);
});
