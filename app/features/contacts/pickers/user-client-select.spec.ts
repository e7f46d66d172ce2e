/*
 * Plays `user-client-select` inside a small page with a real form control and the creation
 * directive, against canned answers for two endpoints. `open` resets the shared state, builds a
 * fresh contact list and renders the page; each test then checks the ids in the control, and the
 * names from `clientChange` where the choice matters. Covered are the preselection of a sole
 * contact, the creation of an owner and the missing permission.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { documentOf } from '@app/core/testing/played-host';
import type { User } from '@app/core/user/user';
import { UserClientRole, UserRole } from '@app/core/user/user-role';
import { ButtonHarness } from '@app/ui/buttons/testing/button.harness';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { PickerHarness } from '@app/ui/patterns/picker/testing/picker.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { UserClientSelectCreateDirective } from './user-client-select-create.directive';
import { UserClientSelectComponent } from './user-client-select.component';

/**
 * Shared by the tests in this module, so `open` has to reset it before the page is rendered.
 */
const owners = new FormControl<number[] | null>(null);
const roles = [UserClientRole.Owner];
let clients: string[];

@Component({
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ReactiveFormsModule, UserClientSelectComponent, UserClientSelectCreateDirective],
  template: `
    <user-client-select
      label="Owners"
      type="multiple"
      userClientSelectCreate
      userClientSelectCreateRole="owner"
      [filter]="{ roles }"
      [formControl]="owners"
      (clientChange)="tell($event)"
    />
  `,
})
class PageComponent {
  protected readonly owners = owners;
  protected readonly roles = roles;
  /**
   * Keeps the names from the latest event alone, not a history of events.
   */
  protected readonly tell = (chosen: { name: string }[]) => (clients = chosen.map(({ name }) => name));
}

const grace = { id: 7, name: 'Grace Whitfield', role: UserClientRole.Owner, email: 'grace@mail.test' };
const henry = { ...grace, id: 8, name: 'Henry Lowell' };

/**
 * Null stands for an empty field and a single contact on offer; an array of ids makes both Grace
 * and Henry available.
 */
async function open(value: number[] | null, user: Partial<User> | 'pm' = 'pm') {
  owners.reset(value);
  clients = [];
  // Built anew for each call, so an owner pushed by one test does not reach the next.
  const list: object[] = value ? [grace, henry] : [grace];
  const screen = await openScreen(PageComponent, {
    user,
    answers: {
      'GET /contacts': () => documentOf(list),
      'POST /landlord/owners': () => {
        // The created owner has to be in the list too, so that a later `GET /contacts` can return
        // the record for id 9.
        list.push({ ...grace, id: 9, name: 'Ravi Menon' });
        return { id: 9, name: 'Ravi Menon' };
      },
    },
  });
  return { picker: await screen.get(PickerHarness), screen };
}

it('chooses the only contact there is, as one of several', async () => {
  const { screen } = await open(null);
  expect([owners.value, clients]).toEqual([[7], ['Grace Whitfield']]);
  // Matching against an array also fixes its length, so a second request would fail the test.
  expect(screen.sent('GET /contacts')).toMatchObject([{ 'filter[roles]': 'owner' }]);
});

it('adds a missing owner to those that are chosen', async () => {
  const { picker, screen } = await open([8]);
  await picker.open();
  await screen.click('Add owner');
  for (const [label, name] of [
    ['First name', 'Ravi'],
    ['Last name', 'Menon'],
  ] as const)
    await (await screen.get(InputHarness.with({ label }))).setValue(name);
  await screen.click('Add');
  // Henry, id 8, stays chosen and the new id 9 is appended after him.
  expect([owners.value, clients]).toEqual([
    [8, 9],
    ['Henry Lowell', 'Ravi Menon'],
  ]);
});

it('offers nothing to add to members without the right', async () => {
  // May view contacts but not create them, so `mayCreate` keeps the button away.
  const { picker, screen } = await open([8], {
    role: UserRole.LandlordAdmin,
    permissions: [{ section: 'contacts', actions: { view: true } }],
  });
  await picker.open();
  expect(await screen.all(ButtonHarness.with({ name: 'Add owner' }))).toEqual([]);
});
