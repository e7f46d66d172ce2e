/*
 * Tests the contact parts mostly by drawing them and acting as a user would, with prepared answers
 * in place of a server. An answer is keyed by method and path, and `screen.sent` returns the
 * bodies that went to such a route. Two small components give the tenant actions a place to run,
 * one with a menu and one that creates right away. The tests at the end check the query defaults
 * and the assignee ids without drawing anything.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormGroup } from '@angular/forms';
import type { User } from '@app/core/user/user';
import { UserLandlordMode, UserRole } from '@app/core/user/user-role';
import { MenuBtnIconDirective } from '@app/ui/display/menu/menu-btn-icon.directive';
import { MenuHarness } from '@app/ui/display/menu/testing/menu.harness';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { SwitchHarness } from '@app/ui/forms/controls/testing/switch.harness';
import { ActionMenuComponent } from '@app/ui/patterns/actions/action-menu.component';
import { openScreen } from '@app/ui/testing/open-screen';
import { TenantListQuery } from '../../tenant/api/tenant-list-query';
import { TenantActionService } from '../../tenant/shared/tenant-action.service';
import { AssigneeFormHelper, AssigneeType } from '../api/assignee';
import { tenantFormLimits } from '../api/contact-form-limits';
import { ContactListQuery } from '../api/contact-list-query';
import { ContactStatus } from '../api/contact-status';
import type { ActedContact } from './address-book-action.service';
import { ContactAddressComponent } from './contact-address.component';
import { addressControls } from './contact-form.model';
import { ContactHeaderPageNavComponent } from './contact-header-page-nav.component';
import { ContactMessageAccessService } from './contact-message-access.service';

const [yes, no] = [{ allowed: true }, { allowed: false }];
/**
 * Unarchive, disconnect and reconnect are refused, and the menu is expected to have no entries for
 * them.
 */
const rules = { archive: yes, unarchive: no, connect: yes, disconnect: no, reconnect: no };
/**
 * The email is missing, so an invitation has to ask for one first. The record has an active lease
 * although its rules allow archiving, and the first test expects Archive to be listed but not
 * enabled.
 */
const tenant: ActedContact = { id: '7', name: 'Ann Lee', email: null, archived_at: null, rules, meta: { has_active_lease: true } };

/**
 * Draws nothing but the menu of one tenant, so the first menu that the harness finds is the right
 * one.
 */
@Component({
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ActionMenuComponent, MenuBtnIconDirective],
  template: '<action-menu [actions]="service.actionsFor(tenant())"><button menuBtnIcon></button></action-menu>',
})
class TenantMenuComponent {
  readonly tenant = input.required<ActedContact>();
  protected readonly service = inject(TenantActionService);
}

// The two lists differ by Archive alone: seven entries are shown and six of them can be chosen.
it('offers what the rules of a contact allow, and says what is held back', async () => {
  const menu = await (await openScreen(TenantMenuComponent, { inputs: { tenant } })).get(MenuHarness);
  expect(await menu.entries()).toEqual(['Edit', 'Invite to connect', 'Send notice', 'Add insurance', 'Move in', 'Archive', 'Delete']);
  expect(await menu.entries({ isEnabled: true })).toEqual([
    'Edit',
    'Invite to connect',
    'Send notice',
    'Add insurance',
    'Move in',
    'Delete',
  ]);
});

it('names whoever is about to be deleted', async () => {
  const screen = await openScreen(TenantMenuComponent, { inputs: { tenant } });
  await (await screen.get(MenuHarness)).choose('Delete');
  // Searches the whole document, so the dialog is found wherever it is attached. If there is none,
  // the `!` lets the test fail on reading null.
  expect(document.querySelector('[data-test=dialog-subject]')!.textContent).toContain(tenant.name);
});

it('asks for a missing address before it invites', async () => {
  // An invitation without an address takes two requests, one that stores the email and one that
  // asks for the connection, so both need an answer.
  const answers = { 'PUT /landlord/tenants/email/update': {}, 'POST /landlord/connections/request': { id: 7, status: 1 } };
  const screen = await openScreen(TenantMenuComponent, { inputs: { tenant }, answers });
  await (await screen.get(MenuHarness)).choose('Invite to connect');
  // The field is still empty at this first Save, and the next line shows that no update went out.
  await screen.click('Save');
  expect(screen.sent('PUT /landlord/tenants/email/update')).toEqual([]);
  // The field is labelled with the name of the tenant, not with the word email.
  await (await screen.get(InputHarness.with({ label: 'Ann Lee' }))).setValue('ann@new.test');
  await screen.click('Save');
  // The update carries the id as the number 7, while the connection request below carries it as
  // the text '7', as the record has it.
  expect(screen.sent('PUT /landlord/tenants/email/update')).toEqual([{ tenants: [{ id: 7, email: 'ann@new.test' }] }]);
  expect(screen.sent('POST /landlord/connections/request')).toEqual([{ id: '7' }]);
  expect(await screen.notices()).toEqual([expect.stringContaining('The invitation has been sent')]);
});

@Component({ changeDetection: ChangeDetectionStrategy.OnPush, template: '' })
class CreatingComponent {
  /**
   * `inject` works only in an injection context, which a constructor is. The dialog is thus asked
   * for as soon as the component exists, without a button to press.
   */
  constructor() {
    void inject(TenantActionService).create();
  }
}

it('adds a company by its name alone', async () => {
  const screen = await openScreen(CreatingComponent, { answers: { 'POST /landlord/tenants': { id: 8 } } });
  // Comes before Add because it lifts the requirement from first and last name, which stay empty
  // here.
  await (await screen.get(SwitchHarness)).toggle();
  await (await screen.get(InputHarness.with({ label: 'Company name' }))).setValue('Acme');
  await screen.click('Add');
  // `objectContaining` leaves the other fields of the body open. `firstName` is null because a
  // text control without a value holds null.
  expect(screen.sent('POST /landlord/tenants')).toEqual([expect.objectContaining({ company: 'Acme', isCompany: true, firstName: null })]);
});

it('shows an address once there is one, and sends nothing in its place once it is removed', async () => {
  // Starts without a contact, so all controls are null and the section is closed, which is why no
  // labels are found at first.
  const form = new FormGroup(addressControls(null, tenantFormLimits.address));
  const screen = await openScreen(ContactAddressComponent, { inputs: { parentFormGroup: form } });
  // A function rather than a value, since the fields come and go and have to be looked up anew
  // each time.
  const labels = async () => Promise.all((await screen.all(InputHarness)).map((field) => field.label()));
  expect(await labels()).toEqual([]);
  // The record arrives.
  form.patchValue({ zip: '787', address2: 'x'.repeat(31) } as object);
  expect(await labels()).toContain('Unit / suite');
  // '787' is too short for a zip and 31 characters are too many for the unit, so both are invalid.
  // The city is still empty and counts as valid.
  expect(['zip', 'address2', 'city'].map((key) => form.get(key)!.valid)).toEqual([false, false, true]);
  await screen.click('Remove address');
  // The six keys remain in the value, each with null, and no field is drawn any more.
  expect([form.value, await labels()]).toEqual([{ address1: null, address2: null, city: null, state: null, zip: null, country: null }, []]);
});

// Each row gives the contact, changes to the user, whether writing is off, and a part of the
// expected text. The first row expects a text even though writing is allowed, because
// `getMessageTooltip` does not look at the status.
it.each([
  ['connected', { status: ContactStatus.Accepted, archived_at: null }, {}, false, 'connected users'],
  ['not connected', { status: ContactStatus.Pending, archived_at: null }, {}, true, 'connected users'],
  ['archived', { status: ContactStatus.Accepted, archived_at: '2026-01-01 00:00:00' }, {}, true, 'Unarchive the contact'],
  [
    'connected, seen without the right',
    { status: ContactStatus.Accepted, archived_at: null },
    { role: UserRole.LandlordAdmin },
    true,
    'permissions',
  ],
])('lets somebody write to a contact who is %s, or says why not', async (_how, contact, user, isDisabled, tooltip) => {
  // `user` is spread last, so a row can replace the role. The list of permissions is empty in
  // every row, yet only the `LandlordAdmin` is refused for lack of the right.
  await openScreen(TenantMenuComponent, { inputs: { tenant }, user: { role: UserRole.Landlord, permissions: [], ...user } });
  const access = TestBed.inject(ContactMessageAccessService);
  expect(access.isDisabledMessage(contact)).toBe(isDisabled);
  expect(access.getMessageTooltip(contact)).toContain(tooltip);
});

// The second user has no mode of its own: it stands on `master`, and Owners is expected all the
// same.
it.each([
  ['a landlord', { mode: UserLandlordMode.Landlord }, ['Tenants', 'Service Pros']],
  [
    'a member of a property manager’s team',
    { role: UserRole.LandlordAdmin, master: { mode: UserLandlordMode.PM } },
    ['Tenants', 'Owners', 'Service Pros'],
  ],
])('leads %s to the other address books', async (_who, user, books) => {
  const options = { user: { role: UserRole.Landlord, ...user } as Partial<User>, inputs: { title: 'Tenants' } };
  const menu = await (await openScreen(ContactHeaderPageNavComponent, options)).get(MenuHarness);
  // Compares the order too: Owners stands between Tenants and Service Pros.
  expect(await menu.entries()).toEqual(books);
});

it('asks for open contacts, and for tenants, unless it is told otherwise', () => {
  // The cast makes it a tuple of one literal, which would otherwise widen to an array of strings.
  const include = ['avatar'] as ['avatar'];
  expect(new ContactListQuery({ include })).toMatchObject({ filter: { contact_type: 'active' }, include: [] });
  // A given filter is merged with the defaults instead of replacing them: `search` joins `roles`
  // and `exclude_system`. `toEqual` would fail on any further key with a value.
  expect(new TenantListQuery({ filter: { search: 'x' } }).filter).toEqual({ roles: ['tenant'], exclude_system: true, search: 'x' });
});

// An assignee id is the number followed by a word for its kind, so 15 becomes '15User' for a
// landlord and 7 becomes '7UserClient' for a professional.
it.each([
  [AssigneeType.Landlord, '15User', 15],
  [AssigneeType.Professional, '7UserClient', 7],
])('reads the number of a "%s" in %s', (type, id, number) => {
  // Checked in both directions, so that reading and writing undo each other: '15User' gives 15,
  // and 15 gives '15User' again.
  expect(AssigneeFormHelper.getId({ type, id })).toBe(number);
  expect(AssigneeFormHelper.transformId({ type, id: number })).toBe(id);
});
