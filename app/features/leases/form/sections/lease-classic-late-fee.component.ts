/*
 * Prepares what the late fee section shows: the value of its form, and from the lease the rent,
 * its invoice date and the amounts a fee would apply to. The rent may be missing, and the steps
 * below allow for that.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { lateFeeGracePeriodOptions } from '../../api/late-fee-labels';
import type { LandlordLease } from '../../api/lease-write';
import { LeaseLateFeeExplanationComponent } from '../../shared/lease-late-fee-explanation.component';
import { LeaseLateFeeFieldsComponent } from '../../shared/lease-late-fee-fields.component';
import type { LeaseClassicLateFeeForm } from '../models/lease-classic-late-fee.form';

/** What is charged when the rent comes late: once, every day, or both. */
@Component({
  selector: 'lease-classic-late-fee',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [LeaseLateFeeExplanationComponent, LeaseLateFeeFieldsComponent, PicklineFormsModule],
  templateUrl: './lease-classic-late-fee.component.html',
  styleUrl: './charge-section.css',
})
export class LeaseClassicLateFeeComponent {
  readonly currency = input.required<string>();
  readonly lease = input.required<LandlordLease>();
  readonly parentFormGroup = input.required<LeaseClassicLateFeeForm['formGroup']>();

  protected readonly value = controlValueSignal(this.parentFormGroup);
  protected readonly rent = computed(() => this.lease().lease_transactions.rent);
  /**
   * The next date of a posted rent goes before its first one. Without a rent this is undefined.
   */
  protected readonly invoiceDate = computed(() => this.rent()?.posted?.next.date ?? this.rent()?.invoice_date);
  /** The amounts of the rent's invoices: one for each tenant who pays alone. */
  protected readonly invoices = computed(() => {
    // The empty object lets a lease without rent through, with both parts undefined.
    const { amount, split } = this.rent() ?? {};
    // An empty array vanishes in flatMap, so shares without an amount or with 0 drop out.
    const shares = (split ?? []).flatMap((share) => share.amount || []);
    // Shares of 600, 0 and 400 give [600, 400]; a rent of 1000 without shares gives [1000], and no
    // rent [0].
    return shares.length ? shares : [amount ?? 0];
  });
  protected readonly gracePeriods = lateFeeGracePeriodOptions;
}
