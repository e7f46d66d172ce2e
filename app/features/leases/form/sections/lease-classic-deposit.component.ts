import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { TransactionAccount, TransactionAccountSection } from '@app/features/accounting/transaction/api/transaction-account';
import { TransactionAccountSelectComponent } from '@app/features/accounting/transaction/shared/transaction-account-select.component';
import { PicklineInputStubComponent } from '@app/ui/forms/controls/pickline-input-stub.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { FormListComponent, FormListItemDirective } from '@app/ui/patterns/form/form-list.component';
import { PermissionIfDirective } from '@app/ui/permissions/permission-if.directive';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import { DateFormatPipe } from '@app/ui/services/dates/date-format.pipe';
import type { LandlordLease, LeaseTenant } from '../../api/lease-write';
import { LeaseWizardSplitListComponent } from '../../shared/lease-wizard-split-list.component';
import { setAccount } from '../models/charge';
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
    LeaseWizardSplitListComponent,
    PermissionIfDirective,
    PicklineFormsModule,
    PicklineInputStubComponent,
    TransactionAccountSelectComponent,
  ],
  templateUrl: './lease-classic-deposit.component.html',
  styleUrl: './charge-section.css',
})
export class LeaseClassicDepositComponent {
  readonly data = input.required<LandlordLease>();
  readonly clients = input.required<readonly LeaseTenant[]>();
  readonly currency = input.required<string>();
  readonly parentForm = input.required<LeaseClassicTransactionForm>();

  protected readonly deposits = computed(() => this.parentForm().formGroup.controls.deposits);
  protected readonly posted = computed(() => this.data().lease_transactions.deposits.filter(({ is_posted }) => is_posted));
  protected readonly create = () => this.parentForm().newDeposit();
  protected readonly booksRight = { section: PermissionSection.Accounting, action: PermissionAction.View };
  protected readonly accounts = { section: TransactionAccountSection.Deposits };
  protected readonly depositAccount = TransactionAccount.LiabilityDeposit;
  protected readonly setAccount = setAccount;
}
