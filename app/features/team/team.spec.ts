/*
 * Checks the team pages from two ends. The permission services and the form are run directly, to
 * see how stored actions become rows and how rows become actions again. Whole screens are opened
 * by address with played answers, and judged by what they show and what they have sent. Both share
 * one config with the actions of each section, and the screens start with one member and two
 * properties.
 */
import { TestBed } from '@angular/core/testing';
import { AppEnv } from '@app/core/config/api-config';
import { APP_CONFIG } from '@app/core/config/app-config.token';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { documentOf, refusal } from '@app/core/testing/played-host';
import { UserRole } from '@app/core/user/user-role';
import { SetAuthData } from '@app/core/user/user.state';
import { ControlCheckboxHarness } from '@app/ui/forms/checkbox/testing/control-checkbox.harness';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { PhoneHarness } from '@app/ui/forms/phone/testing/phone.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { Store } from '@ngxs/store';
import { allSectionKeys } from './api/section-keys';
import type { TeamMember } from './api/team-member';
import { PermissionCombinedValues } from './permissions/permission-combined-values';
import { TeamPermissionTransformService } from './permissions/team-permission-transform.service';
import { type PermissionRow, TeamPermissionsForm } from './permissions/team-permissions.form';
import { feature } from './team.lazy-states';

const { View, Create, Edit, Delete, EditMain, EditPersonal, EditBoth } = PermissionAction;
const basic = [View, Create, Edit, Delete];
/**
 * Later keys win over the spread, so messages and reports get their own lists while the other
 * sections keep the basic four.
 */
const sections = {
  ...Object.fromEntries(allSectionKeys.map((section) => [section, basic])),
  reports: [View],
  messages: [...basic, EditPersonal, EditMain, EditBoth],
};
const config = {
  app_version: '1',
  app_env: AppEnv.Local,
  external_api_url: 'http://api.test',
  organizations: {},
  team_management: { permissions: { sections } },
};
const providers = [{ provide: APP_CONFIG, useValue: config }];

/**
 * Her allowedProperties and the assignedAdmins of Linden House describe the same assignment from
 * both sides, so they have to be changed together. Only two sections have permissions, which
 * leaves leases and messages without any for the test of changes.
 */
const nina: TeamMember = {
  id: 3,
  name: 'Nina Castillo',
  firstName: 'Nina',
  lastName: 'Castillo',
  email: 'nina@demo.test',
  phone: '12125550103',
  office_phone: null,
  allowedProperties: [1],
  is_confirmed: true,
  permissions: [
    { section: 'calendar', actions: { view: true, create: false, edit: true, delete: false } },
    { section: 'keys_lock', actions: { view: true } },
  ],
};
const houses = [
  { id: 1, name: 'Linden House', fullAddress: '14 Linden Road', assignedAdmins: [{ id: 3, name: 'Nina Castillo' }] },
  { id: 2, name: 'Garden Cottage', fullAddress: '9 Willow Way', assignedAdmins: [] },
];

/**
 * Answers of a test come after the defaults and replace those with the same key, as `user` does
 * with the role, so a test names only what differs.
 */
const open = (path: string, answers = {}, user = {}) =>
  openScreen(path, {
    feature,
    providers,
    user: { role: UserRole.Landlord, ...user },
    answers: { 'GET /landlord/team': { list: [nina] }, 'GET /property': documentOf(houses), ...answers },
  });

describe('rights', () => {
  const transform = () => {
    TestBed.configureTestingModule({ providers });
    return TestBed.inject(TeamPermissionTransformService);
  };
  // Other sections get rows as well, even without an entry in the list, so the one asked for is
  // picked out.
  const row = (section: 'calendar' | 'messages' | 'reports', actions: Record<string, boolean>) =>
    transform().getPermissions([{ section, actions }])[section];

  // Create without edit is not enough for manage in the first case. In the second, edit_both gives
  // manage and the message type at once. In the third, plain edit gives messages neither of them.
  // The row of reports has no manage at all, even when edit is sent.
  it.each([
    ['calendar', { view: true, edit: false, create: true }, { view: true, manage: false }],
    ['messages', { view: true, create: true, edit_main: false, edit_both: true }, { view: true, manage: true, message_type: EditBoth }],
    ['messages', { edit: true }, { view: false, manage: false, message_type: null }],
    ['reports', { view: true, edit: true }, { view: true }],
  ] as const)('of %s %o are read as %o', (section, actions, expected) => {
    expect(row(section, actions)).toEqual(expected);
  });

  it('are written for changed rows alone, and kept for sections without a row', () => {
    // The form starts from the same permissions that getChanges compares with later, so a section
    // nobody touched, such as calendar, must not turn up among the changes.
    const service = transform();
    const form = new TeamPermissionsForm(service.getPermissions(nina.permissions));
    const { leases, messages } = form.formGroup.controls;
    leases.controls.view.setValue(true);
    messages.controls.manage!.setValue(true);
    // Comes after manage, which picks EditMain by itself when no type is chosen. Of the three
    // variants only edit_personal may be true in the end.
    messages.controls.message_type!.setValue(EditPersonal);
    const changed = service.getChanges(nina.permissions, form.rows);
    const actionsOf = (name: string) => changed.find(({ section }) => section === name)?.actions;
    const all = { view: true, create: true, edit: true, delete: true };
    // "Manage" would grant others what was never given.
    expect(changed.map(({ section }) => section).sort()).toEqual(['leases', 'messages']);
    // Actions that were not given are written as false, not left out. Only view was set, so the
    // other three stay false.
    expect(actionsOf('leases')).toEqual({ view: true, create: false, edit: false, delete: false });
    // View is true although only manage was set, since manage brings view with it.
    expect(actionsOf('messages')).toEqual({ ...all, edit_personal: true, edit_main: false, edit_both: false });
  });

  it.each([
    ['view goes, and manage with it', { view: true, manage: true }, { view: false }, { view: false, manage: false }],
    ['manage comes, and view with it', { view: false, manage: false }, { manage: true }, { view: true, manage: true }],
    [
      'messages are managed: as the company first',
      { view: true, manage: false, message_type: null },
      { manage: true },
      { view: true, manage: true, message_type: EditMain },
    ],
    [
      'a chosen message type stays',
      { view: true, manage: false, message_type: EditBoth },
      { manage: true },
      { view: true, manage: true, message_type: EditBoth },
    ],
  ] as [string, PermissionRow, PermissionRow, PermissionRow][])('belong together: %s', (_what, before, change, after) => {
    // The other rows come from a call without permissions, so the case depends on messages alone.
    const form = new TeamPermissionsForm({ ...transform().getPermissions(), messages: before });
    // Only the changed control is patched. Whatever else differs afterwards was done by the form's
    // own rules, such as view going false and taking manage along.
    form.formGroup.controls.messages.patchValue(change);
    expect(form.rows.messages).toEqual(after);
  });

  it('of a group are all managed, whatever reports can', () => {
    const rows = Object.fromEntries(allSectionKeys.map((section) => [section, { view: true, manage: true }]));
    // The row of reports has view false and no manage. That takes view from the general group but
    // not manage: a section that can't be managed doesn't count against it. The settings group is
    // untouched.
    const combined = PermissionCombinedValues.getCombinedValues({ ...rows, reports: { view: false } } as never);
    expect(combined).toEqual({ settings: { view: true, manage: true }, general: { view: false, manage: true } });
  });
});

it('invites with name and rights in one request, and takes a refused address back to its field', async () => {
  // Turns false with the first answer, so the same handler refuses once and accepts the next
  // request.
  let isTaken = true;
  const screen = await open('/settings/team_management', {
    'POST /landlord/team': ({ body }: { body: object }) => {
      const answer = isTaken
        ? refusal(422, { errors: { email: ['There is an account with this email already.'] } })
        : { ...nina, ...body, id: 9 };
      isTaken = false;
      return answer;
    },
  });
  await screen.click('Invite team member');
  const fill = async (label: string, value: string) => (await screen.get(InputHarness.with({ label }))).setValue(value);
  await fill('First name', 'Ida');
  await fill('Last name', 'Novak');
  await fill('Email', 'ida@novak.test');
  await (await screen.get(PhoneHarness.with({ label: 'Phone' }))).setValue('2125550123');
  await screen.click('Next');
  // There is more than one box with this label, and the first is taken. It reaches the sections of
  // its own group alone.
  const [all] = await screen.all(ControlCheckboxHarness.with({ label: 'view all' }));
  await all!.toggle();
  await screen.click('Invite');
  // The refusal comes after the second step, yet its text must show in the form with the email
  // field. What was typed is kept, so "Next" and "Invite" are enough to send it again.
  expect(await screen.texts('form')).toEqual([expect.stringContaining('There is an account with this email already.')]);

  await screen.click('Next');
  await screen.click('Invite');
  // Skips the refused request and looks at the second. Both properties are in it although the test
  // picked none.
  const [, sent] = screen.sent('POST /landlord/team') as Partial<TeamMember>[];
  expect(sent).toMatchObject({ firstName: 'Ida', allowedProperties: [1, 2] });
  // Counts the sections with view: eleven, with reports among them and payments not, since only
  // one group was ticked.
  const seen = sent!.permissions!.filter(({ actions }) => actions['view']).map(({ section }) => section);
  expect([seen.length, seen.includes('reports'), seen.includes('payments')]).toEqual([11, true, false]);
  expect((await screen.texts('[data-test=success-invite-team-member]'))[0]).toContain('Team member invited');
});

it('invites nobody for staff who are signed in as the landlord', async () => {
  const screen = await open('/settings/team_management');
  // Dispatched once the screen is open, so the flag has to be respected at the click and not just
  // while loading.
  TestBed.inject(Store).dispatch(new SetAuthData({ is_admin_session: true }));
  await screen.click('Invite team member');
  // Without the field there is no invitation form, so nothing could be filled in or sent.
  expect(await screen.all(InputHarness.with({ label: 'First name' }))).toEqual([]);
});

it('leaves the properties of a member alone who is only renamed: there may be others by now', async () => {
  // The played answer is the old record, as only the request matters here.
  const screen = await open('/settings/team_management', { 'PUT /landlord/team/3': nina });
  await screen.click('Actions');
  await screen.click('Edit');
  await (await screen.get(InputHarness.with({ label: 'Last name' }))).setValue('Castello');
  await screen.click('Save');
  const [sent] = screen.sent('PUT /landlord/team/3');
  expect(sent).toMatchObject({ lastName: 'Castello' });
  // toMatchObject overlooks extra keys, so the absence of the list needs an expectation of its
  // own.
  expect(sent).not.toHaveProperty('allowedProperties');
});

it('loads the team once for both tabs, and changes who works with a property', async () => {
  const screen = await open('/settings/team_management/property', { 'PUT /team/members/property/2/assign': {} });
  expect(await screen.texts('[data-test=assigned]')).toEqual(['Nina Castillo', 'Nobody']);
  await screen.click('Roles & Permissions');
  // The property tab has fetched the team already, and the change of tab must not ask for it
  // again.
  expect(screen.sent('GET /landlord/team')).toHaveLength(1);

  await screen.goTo('/settings/team_management/property?q=garden&user_id=3');
  // The q of the address arrives at the API as filter[search]. The last request is taken, since
  // the first visit has sent one without it.
  expect(screen.sent('GET /property').at(-1)).toMatchObject({ 'filter[search]': 'garden' });
  // Found by the property's name. The clicks open the access twice: confirmed as it is the first
  // time, and with a member ticked the second time.
  const access = '[data-test="Garden Cottage"] button';
  // Nothing was changed the first time.
  for (const target of [access, '[data-test=confirm]', access, '[data-test=property-access] input', '[data-test=confirm]']) {
    // Looked up within the loop, because a dialog's buttons exist only after the click that opens
    // it.
    document.querySelector<HTMLElement>(target)!.click();
    await screen.texts();
  }
  // Two confirmations, one request: the unchanged one sends nothing. Nina's id 3 stands under
  // index 0 of the added ones, and no removed ones are sent.
  expect(screen.sent('PUT /team/members/property/2/assign')).toEqual([{ user_ids: { added: { 0: 3 } } }]);
});

it('is closed to members, who could raise their own rights', async () => {
  // The role given here replaces the landlord's. They end up at '/', and the team is not even
  // asked for, so the guard has to act before anything loads.
  const screen = await open('/settings/team_management', {}, { role: UserRole.LandlordAdmin });
  expect([screen.url, screen.sent('GET /landlord/team')]).toEqual(['/', []]);
});
