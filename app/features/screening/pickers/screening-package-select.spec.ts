/*
 * Tests the package select on a small host page, using harnesses that choose and toggle as a user
 * would. `open` builds the page with the prices from `packages` and returns the control too, so
 * that a test can compare the screen with the form value.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { FormControl, ReactiveFormsModule, Validators } from '@angular/forms';
import { APP_CONFIG } from '@app/core/config/app-config.token';
import { ControlCheckboxHarness } from '@app/ui/forms/checkbox/testing/control-checkbox.harness';
import { ChoiceGroupHarness } from '@app/ui/forms/choices/testing/choice-group.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { ScreeningPackageType as Type } from '../api/screening-package-type';
import { ScreeningPackageSelectComponent } from './screening-package-select.component';

/**
 * Only the package that the first test ends with costs 70. Were the tick for income insights lost,
 * the total would be 60.
 */
const packages = {
  [Type.TransUnionCredit]: { price: 25 },
  [Type.TazWorksBackgroundBasic]: { price: 20 },
  [Type.TazWorksBackgroundPremium]: { price: 40 },
  [Type.TransUnionTazWorksFullBasic]: { price: 40 },
  [Type.TransUnionTazWorksFullEssential]: { price: 50 },
  [Type.TransUnionTazWorksFullPremium]: { price: 60 },
  [Type.TransUnionTazWorksFullPlusEssential]: { price: 60 },
  [Type.TransUnionTazWorksFullPlusPremium]: { price: 70 },
};

@Component({
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ReactiveFormsModule, ScreeningPackageSelectComponent],
  template: '<screening-package-select [formControl]="control()" [requestableTypes]="requestable()" />',
})
class Page {
  readonly control = input.required<FormControl>();
  readonly requestable = input<Type[]>();
}

async function open(value: Type | null, requestable: Type[] = []) {
  const control = new FormControl(value, Validators.required);
  // The user's currency differs from the expected dollars on purpose: prices must not follow it.
  const screen = await openScreen(Page, {
    user: { currency: 'GBP' },
    inputs: { control, requestable },
    providers: [{ provide: APP_CONFIG, useValue: { organizations: {}, external_api_url: '', screenings: { packages } } }],
  });
  return { screen, control };
}

it('adds up in dollars what is chosen on a card', async () => {
  const { screen, control } = await open(null);
  await (await screen.get(ChoiceGroupHarness)).choose('Full Check');
  // The first group is the cards themselves, so it is skipped.
  const [, county] = await screen.all(ChoiceGroupHarness);
  await county!.choose('Premium');
  await (await screen.get(ControlCheckboxHarness)).toggle();
  expect(control.value).toBe(Type.TransUnionTazWorksFullPlusPremium);
  expect(await screen.texts('[data-test=package-total]')).toEqual(['Premium Full Check Plus $70.00']);
});

it.each([
  ['is no longer sold', Type.TransUnionFull, []],
  ['can’t be ordered there', Type.TransUnionCredit, [Type.TazWorksBackgroundBasic]],
])('chooses nothing for a package that %s, and asks for another one', async (_why, value, requestable) => {
  const { screen, control } = await open(value, requestable);
  expect(await (await screen.get(ChoiceGroupHarness)).chosen()).toEqual([]);
  // The control still holds the old type, which satisfies `Validators.required`: the error comes
  // from the component's own `validate`. Not being dirty shows that opening reported nothing back.
  expect([control.errors, control.dirty]).toEqual([{ required: true }, false]);
  await (await screen.get(ChoiceGroupHarness)).choose('Background Check');
  // No county search was chosen here; Basic is what `writeValue` had left waiting.
  expect([control.value, control.errors]).toEqual([Type.TazWorksBackgroundBasic, null]);
});
