/*
 * Tests the controls for choosing: radio and checkbox groups, chips, and the boxes for a
 * confirmation code. Groups and code boxes sit in small pages and are worked through harnesses,
 * with direct access to the page where a link or a key press is needed. The chips are tested by
 * calling the control's methods, because what matters there is which reports it makes and in what
 * order.
 */
import { TestbedHarnessEnvironment } from '@angular/cdk/testing/testbed';
import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl, ReactiveFormsModule, Validators } from '@angular/forms';
import { MediaService } from '../../services/viewport/media.service';
import { ValidationFieldDirective } from '../validation/validation-field.directive';
import type { SelectKey } from '../select/select-settings';
import type { ChipControlType } from './chip-item';
import { ChipControlBoxComponent } from './chip-control-box.component';
import { ControlCheckboxGroupComponent } from './control-checkbox-group.component';
import { ControlCheckboxItemComponent } from './control-checkbox-item.component';
import { ControlChoiceItemDirective } from './control-choice-item.directive';
import { ControlConfirmCodeComponent } from './control-confirm-code.component';
import { type ChoiceKey, ControlRadioGroupComponent } from './control-radio-group.component';
import { ControlRadioPointComponent } from './control-radio-point.component';
import { ChoiceGroupHarness } from './testing/choice-group.harness';
import { ConfirmCodeHarness } from './testing/confirm-code.harness';

@Component({
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ControlCheckboxGroupComponent,
    ControlCheckboxItemComponent,
    ControlChoiceItemDirective,
    ControlRadioGroupComponent,
    ControlRadioPointComponent,
    ReactiveFormsModule,
    ValidationFieldDirective,
  ],
  template: `
    <control-radio-group name="payer" validationField [deselect]="deselect()" [formControl]="payer">
      <control-radio-point key="landlord">Landlord</control-radio-point>
      <control-radio-point key="tenant" [disabled]="isTenantDisabled()">Tenant</control-radio-point>
      <a controlChoiceItem href="/elsewhere" key="nobody">Nobody</a>
    </control-radio-group>
    <control-checkbox-group name="periods" [formControl]="periods">
      <control-checkbox-item [key]="1">Morning</control-checkbox-item>
      <control-checkbox-item [key]="2">Evening</control-checkbox-item>
    </control-checkbox-group>
  `,
})
class TestChoicesComponent {
  /**
   * Required, so that clearing the choice also brings up an error.
   */
  readonly payer = new FormControl<ChoiceKey | null>('landlord', Validators.required);
  readonly periods = new FormControl<ChoiceKey[] | null>(null);
  readonly deselect = signal(false);
  readonly isTenantDisabled = signal(true);
}

async function setUpChoices() {
  const fixture = TestBed.createComponent(TestChoicesComponent);
  const loader = TestbedHarnessEnvironment.loader(fixture);
  // Found by name because the same harness serves both kinds of group.
  const group = (name: string) => loader.getHarness(ChoiceGroupHarness.with({ name }));
  const page = fixture.nativeElement as HTMLElement;
  // The spread copies references: the controls and signals are those of the page itself, so
  // setting one in a test changes what is shown.
  return { ...fixture.componentInstance, payers: await group('payer'), times: await group('periods'), page };
}

it('holds the one chosen key, and clears it only where it may', async () => {
  const { payer, deselect, isTenantDisabled, payers, page } = await setUpChoices();
  const changed = vi.fn();
  payer.valueChanges.subscribe(changed);
  await payers.choose('Landlord');
  // Choosing what is already chosen counts as a touch, but the form hears of no new value.
  expect([payer.touched, changed.mock.calls]).toEqual([true, []]);

  isTenantDisabled.set(false);
  await payers.choose('Tenant');
  expect([payer.value, await payers.chosen()]).toEqual(['tenant', ['Tenant']]);

  // From here on a second click on the chosen option clears it. The value becomes `null`, which
  // `required` refuses.
  deselect.set(true);
  await payers.choose('Tenant');
  expect([payer.value, await payers.chosen(), await payers.errorText()]).toEqual([null, [], 'Required field']);

  await payers.choose('Landlord');
  // A key event made by a script does not set off the browser's own action, so what clears the
  // choice is the handling of the space key in the controls.
  page.querySelector('input:checked')!.dispatchEvent(new KeyboardEvent('keyup', { key: ' ' }));
  expect([payer.value, await payers.chosen()]).toEqual([null, []]);

  // Any element with the directive can be a choice, here a link without an input.
  page.querySelector('a')!.click();
  expect(payer.value).toBe('nobody');
});

it('lists the ticked keys', async () => {
  const { periods, times } = await setUpChoices();
  await times.choose('Evening');
  await times.choose('Morning');
  // The value keeps the order of ticking, so Evening, with key 2, comes first. The harness reads
  // the boxes in the order of the page.
  expect([periods.value, await times.chosen()]).toEqual([
    [2, 1],
    ['Morning', 'Evening'],
  ]);
  await times.choose('Evening');
  expect(periods.value).toEqual([1]);
});

it('a choice is disabled by itself or by its group', async () => {
  const { payer, isTenantDisabled, payers, page } = await setUpChoices();
  expect(await payers.disabled()).toEqual(['Tenant']);
  payer.disable();
  // Lifts the option's own block, so that whatever still disables Tenant comes from the group.
  isTenantDisabled.set(false);
  expect(await payers.disabled()).toEqual(['Landlord', 'Tenant']);
  await payers.choose('Tenant');
  // The link is not in the list of disabled choices above, so a click has to show that it does
  // nothing either.
  page.querySelector('a')!.click();
  expect(payer.value).toBe('landlord');
});

// Each row gives the type, the keys before, the key acted on and the keys after. `null` stands for
// a form without a value. The last row deletes a key that is not held: the list stays as it was,
// yet everything is still reported.
it.each<[ChipControlType | `${ChipControlType}`, SelectKey[] | null, SelectKey, SelectKey[]]>([
  ['select', [1], 2, [1, 2]],
  ['select', [1, 2], 1, [2]],
  ['select', null, 2, [2]],
  ['delete', [1, 2], 1, [2]],
  ['delete', [1], 2, [1]],
])('chips to %s, %o: an action on %o leaves %o', (type, before, key, after) => {
  const box = TestBed.createComponent(ChipControlBoxComponent);
  box.componentRef.setInput('type', type);
  // One list for all three reports, so their order is checked along with their content.
  const told: unknown[] = [];
  const { componentInstance } = box;
  componentInstance.registerOnTouched(() => told.push('touched'));
  componentInstance.registerOnChange((keys) => told.push(keys));
  componentInstance.action.subscribe((acted) => told.push(acted));
  componentInstance.writeValue(before);
  componentInstance.onAction(key);
  expect(told).toEqual(['touched', after, key]);
});

@Component({
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ControlConfirmCodeComponent, ReactiveFormsModule],
  template: '<control-confirm-code [formControl]="code" (codeComplete)="sent.push(code.value)" />',
})
class TestCodeComponent {
  /**
   * Full from the start, to show that a code written by the form is not announced as complete.
   */
  readonly code = new FormControl('123456');
  readonly sent: unknown[] = [];
}

it('a code is complete once, and only when the user completes it', async () => {
  // Replaced so that the result does not depend on the size of the test's window.
  TestBed.configureTestingModule({ providers: [{ provide: MediaService, useValue: { isMobile: () => true } }] });
  const fixture = TestBed.createComponent(TestCodeComponent);
  const { code, sent } = fixture.componentInstance;
  const boxes = await TestbedHarnessEnvironment.loader(fixture).getHarness(ConfirmCodeHarness);
  expect([await boxes.value(), sent]).toEqual(['123456', []]);

  code.reset();
  // The letter and the space are dropped. Five digits remain, so the last box stays empty and
  // nothing is sent.
  await boxes.type('98x 765');
  expect([await boxes.value(), code.value, sent]).toEqual(['98765_', '98765', []]);
  // Overwrites the first two boxes, giving '44765' with the last one still empty.
  await boxes.type('44');
  expect(sent).toEqual([]);
  // Positions count from 0, so 5 is the last box. The first 3 completes the code, and the second
  // neither lengthens it nor sends it again.
  await boxes.type('33', 5);
  expect([code.value, sent]).toEqual(['447653', ['447653']]);

  // The digits are picked out of the text. As they make up a whole code, they fill the boxes from
  // the first one, although the paste happened in the fourth.
  await boxes.paste('Your code: 123 456.', 3);
  expect([await boxes.value(), sent]).toEqual(['123456', ['447653', '123456']]);
  // Two digits are only part of a code, so they go in where they are pasted: '123456' becomes
  // '123412', which is complete again. The text without digits then changes nothing.
  await boxes.paste('12', 4);
  await boxes.paste('none', 0);
  expect([code.value, sent.at(-1)]).toEqual(['123412', '123412']);
});
