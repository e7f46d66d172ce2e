/*
 * Edits the settings of one kind of late fee and its grace period, and explains beside them what
 * they lead to. The fields write into the late fee group of the wizard's form, whose value comes
 * back as a signal to feed the explanation. Start date, period and amounts come from the rent part
 * of the same form.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { lateFeeGracePeriodOptions } from '../api/late-fee-labels';
import { LeaseLateFeeExplanationComponent } from '../shared/lease-late-fee-explanation.component';
import { LeaseLateFeeFieldsComponent } from '../shared/lease-late-fee-fields.component';
import type { LeaseWizardForm } from './lease-wizard.form';

/** One kind of late fee, the grace period, and what they lead to. */
@Component({
  selector: 'lease-wizard-late-fee',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [LeaseLateFeeExplanationComponent, LeaseLateFeeFieldsComponent, PicklineFormsModule],
  template: `
    @let lateFee = group();
    <div class="fields">
      <lease-late-fee-fields [currency]="currency()" [kind]="kind()" [settings]="lateFee.controls.late_fee_settings" />
      <div class="grid-form">
        <pickline-select
          data-test="grace-period"
          i18n-label
          label="Grace period"
          name="late_fee_grace_period"
          validationField
          [formControl]="lateFee.controls.late_fee_grace_period"
          [options]="gracePeriods"
        />
      </div>
    </div>
    <lease-late-fee-explanation
      [currency]="currency()"
      [gracePeriod]="value().late_fee_grace_period"
      [invoiceDate]="form().rent.value.rent_from!"
      [period]="form().rent.value.period!"
      [invoices]="invoices()"
      [settings]="value().late_fee_settings"
    />
  `,
  styleUrl: './with-note.css',
})
export class LeaseWizardLateFeeComponent {
  readonly form = input.required<LeaseWizardForm>();
  readonly kind = input.required<'onetime' | 'daily'>();
  readonly currency = input<string>();

  /**
   * Computed, so that the fields and the value signal below move to the new group if the parent
   * passes another form.
   */
  protected readonly group = computed(() => this.form().lateFee.formGroup);
  protected readonly value = controlValueSignal(this.group);
  protected readonly gracePeriods = lateFeeGracePeriodOptions;
  /**
   * The amounts that the explanation works with. With separate invoicing these are the tenants'
   * shares, without empty or zero ones: 600, null and 400 give 600 and 400. If no share is left,
   * or invoicing is combined, the whole rent stands in, or 0 when it is empty, so the list has at
   * least one amount.
   */
  protected readonly invoices = computed(() => {
    const { isSeparated, rent, rentShares } = this.form();
    const shares = isSeparated ? rentShares.getRawValue().split.flatMap(({ amount }) => amount || []) : [];
    return shares.length ? shares : [rent.getRawValue().amount ?? 0];
  });
}
