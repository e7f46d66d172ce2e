/*
 * Shows the fields of either the one-time or the daily late fee, out of one settings group that
 * holds both. The kind picks the texts and is also built into the control names, so one template
 * serves both. When the chosen type changes, the signal of the group's value leads to the amount
 * control that belongs to it.
 */
import { ChangeDetectionStrategy, Component, ViewEncapsulation, computed, input } from '@angular/core';
import type { FormControl } from '@angular/forms';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { transMapper } from '@app/ui/services/text/trans-mapper';
import { FeeOnetimeType } from '../api/late-fee';
import { feeDailyTypeI18n, feeOnetimeTypeI18n } from '../api/late-fee-labels';
import type { LeaseWizardLateFeeForm } from './late-fee.form';

/**
 * The keys are more than labels: they are the middle part of control names such as
 * `type_daily_type`, so renaming one breaks the lookup.
 */
const TEXTS = {
  onetime: {
    type: $localize`One-time late fee`,
    kinds: transMapper<string>(feeOnetimeTypeI18n),
    amount: $localize`Amount`,
    percentage: $localize`Percentage`,
  },
  daily: {
    type: $localize`Daily late fee`,
    kinds: transMapper<string>(feeDailyTypeI18n),
    amount: $localize`Amount per day`,
    percentage: $localize`Percentage per day`,
  },
};

/** One kind of late fee with its amounts, in the columns of a `grid-form`. */
@Component({
  selector: 'lease-late-fee-fields',
  changeDetection: ChangeDetectionStrategy.OnPush,
  encapsulation: ViewEncapsulation.None,
  imports: [PicklineFormsModule],
  templateUrl: './lease-late-fee-fields.component.html',
  host: { class: 'grid-form' },
})
export class LeaseLateFeeFieldsComponent {
  readonly kind = input.required<keyof typeof TEXTS>();
  readonly settings = input.required<LeaseWizardLateFeeForm['formGroup']['controls']['late_fee_settings']>();
  readonly currency = input<string | null>();
  /** Of the settings in what is sent. */
  readonly path = input('late_fee_settings.');

  private readonly value = controlValueSignal(this.settings);
  protected readonly texts = computed(() => TEXTS[this.kind()]);
  protected readonly type = computed(() => this.find(`type_${this.kind()}_type`));
  /** That of the chosen kind. */
  protected readonly amount = computed(() => {
    // A one-time type of `recurring` leads to `type_onetime_amount_recurring`. Without a type the
    // result is empty, and there is no amount to show. The check for a fixed amount serves the
    // daily kind too, so both enums need the same value for it.
    const type = this.value()[`type_${this.kind()}_type`];
    return type && { ...this.find(`type_${this.kind()}_amount_${type}`), isFixed: type === FeeOnetimeType.Fixed };
  });

  /**
   * The cast takes for granted that the group has a control of this name; `get` gives null for one
   * it doesn't have.
   */
  private find(name: string) {
    return { name, control: this.settings().get(name) as FormControl };
  }
}
