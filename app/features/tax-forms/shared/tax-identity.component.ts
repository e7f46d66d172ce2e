/*
 * Edits a tax identity inside a form that belongs to somebody else: its kind, and the number that
 * goes with it. The host passes its form group and the name of the nested one; `group` finds that,
 * and `value` follows what is entered. The chosen kind decides which of two inputs is shown, each
 * with its own mask, though both write to the same `payer_id` control. Emptying the number and
 * changing its demanded length at a switch is the work of `taxIdentityGroup`.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import type { FormGroup } from '@angular/forms';
import { EinMaskDirective } from '@app/ui/forms/masks/ein-mask.directive';
import { InputModeMaskDirective } from '@app/ui/forms/masks/input-mode-mask.directive';
import { SsnMaskDirective } from '@app/ui/forms/masks/ssn-mask.directive';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import type { SelectOption } from '@app/ui/forms/options/select-option';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { TaxIdentityType } from '../api/tax-form';
import { taxIdentityTypeI18n } from '../api/tax-form-labels';
import type { taxIdentityGroup } from './tax-identity.form';

/**
 * Made once for all instances, in the order in which `TaxIdentityType` lists its values.
 */
const options: SelectOption<TaxIdentityType>[] = Object.values(TaxIdentityType).map((key) => ({ key, value: taxIdentityTypeI18n[key] }));

/** For `taxIdentityGroup`, which stands in a form under `formName`. */
@Component({
  selector: 'tax-identity',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [EinMaskDirective, InputModeMaskDirective, PicklineFormsModule, SsnMaskDirective],
  template: `
    <ng-container [formGroup]="group()">
      <pickline-select
        class="g-col-md-12"
        data-test="identity-type"
        formControlName="identity_type"
        i18n-label
        label="Tax identity type"
        validationField
        [filter]="false"
        [options]="options"
      />
      @if (value().identity_type === TaxIdentityType.SSN) {
        <pickline-input
          autocomplete="off"
          class="g-col-md-12"
          data-test="ssn"
          formControlName="payer_id"
          i18n-label
          inputModeMask="decimal"
          label="Taxpayer ID (SSN)"
          placeholder="xxx-xx-xxxx"
          ssnMask
          [name]="name()"
          [validationField]="messages"
        />
      } @else {
        <pickline-input
          autocomplete="off"
          class="g-col-md-12"
          data-test="ein"
          einMask
          formControlName="payer_id"
          i18n-label
          inputModeMask="decimal"
          label="Taxpayer ID (EIN)"
          placeholder="xx-xxxxxxx"
          [name]="name()"
          [validationField]="messages"
        />
      }
    </ng-container>
  `,
  host: { class: 'grid-form' },
})
export class TaxIdentityComponent {
  readonly parentFormGroup = input.required<FormGroup>();
  readonly formName = input('tax');
  /** Of the host's fields. */
  readonly namePrefix = input('sender');

  protected readonly options = options;
  /**
   * Templates reach members of the class but no imports, so the enum is handed through, like the
   * options above.
   */
  protected readonly TaxIdentityType = TaxIdentityType;
  /**
   * Replaces the text for the `minlength` error. The validator counts dashes too, 11 characters
   * for an SSN and 10 for an EIN; either way that makes nine digits.
   */
  protected readonly messages = { minlength: $localize`Must have nine digits.` };
  /**
   * The cast is a promise by the host: if its form has no group under `formName`, this is
   * undefined and the template fails.
   */
  protected readonly group = computed(() => this.parentFormGroup().controls[this.formName()] as ReturnType<typeof taxIdentityGroup>);
  /**
   * Passed as a function, because a required input cannot be read yet while the fields are
   * initialised.
   */
  protected readonly value = controlValueSignal(() => this.group());
  /**
   * With the defaults this gives `sender.tax.payer_id`. An empty part drops out together with its
   * dot.
   */
  protected readonly name = computed(() => [this.namePrefix(), this.formName(), 'payer_id'].filter(Boolean).join('.'));
}
