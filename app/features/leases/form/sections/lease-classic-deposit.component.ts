/*
 * Keeps a lease's deposits in two lists: the posted ones come as plain records from the lease, the
 * others as rows of the transaction form. That form leaves posted deposits out when it is filled,
 * so one deposit doesn't turn up in both.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { PicklineInputStubComponent } from '@app/ui/forms/controls/pickline-input-stub.component';
import { FormListComponent, FormListItemDirective } from '@app/ui/patterns/form/form-list.component';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import { DateFormatPipe } from '@app/ui/services/dates/date-format.pipe';
import type { LandlordLease, LeaseTenant } from '../../api/lease-write';
import { LeaseDepositFieldsComponent } from '../../shared/lease-deposit-fields.component';
import { LeaseWizardSplitListComponent } from '../../shared/lease-wizard-split-list.component';
import type { LeaseClassicTransactionForm } from '../models/lease-classic-transaction.form';

/** The deposits that are still to be posted, under those that are. */
@Component({
  selector: 'lease-classic-deposit',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    CurrencyFormatPipe,
    DateFormatPipe,
    FormListComponent,
    FormListItemDirective,
    LeaseDepositFieldsComponent,
    LeaseWizardSplitListComponent,
    PicklineInputStubComponent,
  ],
  templateUrl: './lease-classic-deposit.component.html',
  styleUrl: './charge-section.css',
})
export class LeaseClassicDepositComponent {
  readonly data = input.required<LandlordLease>();
  readonly clients = input.required<readonly LeaseTenant[]>();
  readonly currency = input.required<string>();
  /**
   * Should be filled from the same lease as data, or a deposit could be missing from both lists or
   * stand in both.
   */
  readonly parentForm = input.required<LeaseClassicTransactionForm>();

  protected readonly deposits = computed(() => this.parentForm().formGroup.controls.deposits);
  /**
   * Read from the lease, since the form has no rows for these.
   */
  protected readonly posted = computed(() => this.data().lease_transactions.deposits.filter(({ is_posted }) => is_posted));
}
