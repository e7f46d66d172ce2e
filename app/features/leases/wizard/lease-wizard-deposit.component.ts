/*
 * Edits the account, amount and due date of the deposit that the wizard's form holds. The parent
 * owns the form group and passes it in; the fields write straight into it, so there is no output
 * to listen to. The account picker depends on a permission, while amount and date are there for
 * everyone.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { TransactionAccount, TransactionAccountSection } from '@app/features/accounting/transaction/api/transaction-account';
import { TransactionAccountSelectComponent } from '@app/features/accounting/transaction/shared/transaction-account-select.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { PermissionIfDirective } from '@app/ui/permissions/permission-if.directive';
import { setAccount } from '../form/models/charge';
import type { LeaseWizardForm } from './lease-wizard.form';

/**
 * The field names carry index 0 because LeaseWizardDataMapper puts this deposit first in
 * lease_transactions.deposits. Change the names and that order together.
 */
@Component({
  selector: 'lease-wizard-deposit',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PermissionIfDirective, PicklineFormsModule, TransactionAccountSelectComponent],
  template: `
    <div class="grid-form" [formGroup]="deposit()">
      <transaction-account-select
        *permissionIf="booksRight"
        class="g-col-md-8"
        formControlName="account_temp_id"
        i18n-label
        label="Account"
        name="lease_transactions.deposits.0.account_id"
        validationField
        [filter]="accounts"
        [onlyParent]="depositAccount"
        (accountChange)="setAccount(deposit(), $event)"
      />
      <pickline-amount
        class="g-col-12 g-col-md-8"
        data-test="deposit-amount"
        formControlName="amount"
        i18n-label
        label="Amount"
        name="lease_transactions.deposits.0.amount"
        placeholder="0.00"
        validationField
        [currency]="currency()"
      />
      <pickline-date-picker
        class="g-col-12 g-col-md-8"
        data-test="deposit-date"
        formControlName="invoice_date"
        i18n-label
        label="Due date"
        name="lease_transactions.deposits.0.invoice_date"
        validationField
      />
    </div>
  `,
})
export class LeaseWizardDepositComponent {
  readonly deposit = input.required<LeaseWizardForm['deposit']>();
  readonly currency = input<string>();

  /**
   * Only the account picker asks for this right. Without it the deposit keeps the account that its
   * form group already has.
   */
  protected readonly booksRight = { section: PermissionSection.Accounting, action: PermissionAction.View };
  /**
   * Together with depositAccount this narrows the picker: the filter names the deposits section,
   * and onlyParent names the deposit liability account.
   */
  protected readonly accounts = { section: TransactionAccountSection.Deposits };
  protected readonly depositAccount = TransactionAccount.LiabilityDeposit;
  /**
   * Templates can reach only members of the class, so the imported function is exposed as a field.
   * The template calls it with the deposit group and the account picked.
   */
  protected readonly setAccount = setAccount;
}
