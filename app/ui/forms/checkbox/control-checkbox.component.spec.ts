/*
 * Tests the checkbox in its two uses. In the first it is bound to a form control and to a model,
 * which differ in the type of value they receive. In the second it has no form: a directive saves
 * each change, and the box has to end up showing what is stored. Both run through the harness, so
 * clicks take the same way as a user's.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { TestbedHarnessEnvironment } from '@angular/cdk/testing/testbed';
import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl, FormsModule, ReactiveFormsModule } from '@angular/forms';
import { SaveAtOnceDirective } from '../controls/save-at-once.directive';
import { ValidationFieldDirective } from '../validation/validation-field.directive';
import { FormValidators } from '../validation/validators/form-validators';
import { ControlCheckboxComponent } from './control-checkbox.component';
import { ControlCheckboxHarness } from './testing/control-checkbox.harness';

@Component({
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ControlCheckboxComponent, FormsModule, ReactiveFormsModule, ValidationFieldDirective],
  template: `
    <control-checkbox [formControl]="terms" validationField i18n>I agree</control-checkbox>
    <control-checkbox isBoolean [(ngModel)]="isChosen" />
  `,
})
class TestBoxesComponent {
  /**
   * Starts at 0, which the validator refuses, so there is an error to show before the box is
   * ticked.
   */
  readonly terms = new FormControl(0, FormValidators.accepted);
  readonly isChosen = signal(true);
}

it('a checkbox writes 1 and 0, or true and false, and says that it must be accepted', async () => {
  const fixture = TestBed.createComponent(TestBoxesComponent);
  const { terms, isChosen } = fixture.componentInstance;
  const loader = TestbedHarnessEnvironment.loader(fixture);
  const consent = await loader.getHarness(ControlCheckboxHarness.with({ label: 'I agree' }));
  const choice = await loader.getHarness(ControlCheckboxHarness.with({ label: '' }));
  expect([await consent.isChecked(), await choice.isChecked()]).toEqual([false, true]);

  await choice.toggle();
  // `toBe` is strict: with `isBoolean` a 0 would fail here, just as `true` would for `terms`
  // below.
  expect(isChosen()).toBe(false);

  terms.triggerValidation();
  expect(await consent.getError()).toBe('Must be accepted');

  await consent.toggle();
  expect(terms.value).toBe(1);
  expect(await consent.getError()).toBeUndefined();

  // Reaches the box through `setDisabledState`, not through its `disabled` input.
  terms.disable();
  expect(await consent.isDisabled()).toBe(true);
});

@Component({
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ControlCheckboxComponent, SaveAtOnceDirective],
  template: `<control-checkbox [isOn]="isOn()" [saveAtOnce]="save">Cards</control-checkbox>`,
})
class TestAtOnceComponent {
  readonly isOn = signal(false);
  /**
   * Resolves to `undefined`, which does not count as a refusal: the box stays ticked after the
   * first toggle.
   */
  save = async (_isOn: boolean): Promise<unknown> => undefined;
}

it('a checkbox that saves at once follows what is stored, and goes back when nothing was saved', async () => {
  const fixture = TestBed.createComponent(TestAtOnceComponent);
  const screen = fixture.componentInstance;
  const box = await TestbedHarnessEnvironment.loader(fixture).getHarness(ControlCheckboxHarness);
  await box.toggle();
  expect(await box.isChecked()).toBe(true);
  // What is stored catches up with what the box shows, so the toggles that follow try to switch it
  // off.
  screen.isOn.set(true);
  // Two ways of not saving: an answer of `false` and a failed request. Each round begins and ends
  // with a ticked box, so the second starts from the same state as the first.
  for (const refuse of [async () => false, () => Promise.reject(new HttpErrorResponse({ status: 500 }))]) {
    screen.save = refuse;
    // `save` is a plain field, not a signal, so an `OnPush` page has to be marked before the
    // directive is given the new function.
    fixture.changeDetectorRef.markForCheck();
    await box.toggle();
    expect(await box.isChecked()).toBe(true);
  }
  // A change that did not come from a click moves the box as well.
  screen.isOn.set(false);
  expect(await box.isChecked()).toBe(false);
});
