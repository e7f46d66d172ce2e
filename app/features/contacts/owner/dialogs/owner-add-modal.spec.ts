/*
 * Plays the short owner dialog through `OwnerActionService.createOwner`, from a small host that
 * opens it at once. The host writes the name of the owner it gets back, or "nobody" when the
 * promise resolves with nothing, so the tests can read the dialog's result from the page.
 */
import { ChangeDetectionStrategy, Component, inject, signal } from '@angular/core';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { SwitchHarness } from '@app/ui/forms/controls/testing/switch.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { OwnerActionService } from '../shared/owner-action.service';

@Component({ changeDetection: ChangeDetectionStrategy.OnPush, template: '<output>{{ created() }}</output>' })
class CreatingComponent {
  protected readonly created = signal('');

  constructor() {
    void inject(OwnerActionService)
      .createOwner()
      .then((owner) => this.created.set(owner ? owner.name : 'nobody'));
  }
}

it('asks for both names of a person, and for that of a company alone', async () => {
  const screen = await openScreen(CreatingComponent, { answers: { 'POST /landlord/owners': { id: 8, name: 'Acme' } } });
  const type = async (label: string, value: string) => (await screen.get(InputHarness.with({ label }))).setValue(value);
  await type('Company name', ' Acme ');
  await screen.click('Add');
  await (await screen.get(SwitchHarness)).toggle();
  await type('Email', 'acme');
  await screen.click('Add');
  // This one has 119 + 10 = 129 characters and is refused, as "acme" was for lacking an @.
  await type('Email', `${'a'.repeat(119)}@acme.test`);
  await screen.click('Add');
  expect(screen.sent('POST /landlord/owners')).toEqual([]);
  await type('Email', 'office@acme.test');
  await screen.click('Add');
  // One body for four presses of Add: the first three were stopped by the form. The company name
  // arrives trimmed, and the person's names as null.
  expect(screen.sent('POST /landlord/owners')).toEqual([
    { firstName: null, lastName: null, company: 'Acme', isCompany: true, email: 'office@acme.test' },
  ]);
  expect(await screen.texts('output')).toEqual(['Acme']);
});

it('tells that nobody was added', async () => {
  // No answers are needed, because cancelling sends nothing.
  const screen = await openScreen(CreatingComponent);
  await screen.click('Cancel');
  expect(await screen.texts('output')).toEqual(['nobody']);
});
