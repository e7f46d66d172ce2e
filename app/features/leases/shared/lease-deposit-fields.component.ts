/*
 * Shows the account, due date and amount of a deposit as fields of a form group that the host owns
 * and hands in. Edits go straight into the controls of that group, so nothing is emitted and the
 * host reads the result from its own form. Choosing an account also runs `setAccount` on the same
 * group. The path is put before each field's name, while the control names stay fixed.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import type { FormGroup } from '@angular/forms';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { TransactionAccount, TransactionAccountSection } from '@app/features/accounting/transaction/api/transaction-account';
import { TransactionAccountSelectComponent } from '@app/features/accounting/transaction/shared/transaction-account-select.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { PermissionIfDirective } from '@app/ui/permissions/permission-if.directive';
import { setAccount } from '../form/models/charge';

/** A deposit that is still to be posted. */
@Component({
  selector: 'lease-deposit-fields',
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
        [filter]="accounts"
        [name]="path() + 'account_id'"
        [onlyParent]="depositAccount"
        (accountChange)="setAccount(deposit(), $event)"
      />
      <pickline-date-picker
        class="g-col-12 g-col-md-8"
        data-test="deposit-date"
        formControlName="invoice_date"
        i18n-label
        label="Due date"
        validationField
        [name]="path() + 'invoice_date'"
      />
      <pickline-amount
        class="g-col-12 g-col-md-8"
        data-test="deposit-amount"
        formControlName="amount"
        i18n-label
        label="Amount"
        placeholder="0.00"
        validationField
        [currency]="currency()"
        [name]="path() + 'amount'"
      />
    </div>
  `,
  styles: `
    :host {
      display: block;
    }
  `,
})
export class LeaseDepositFieldsComponent {
  /**
   * Needs the controls `account_temp_id`, `invoice_date` and `amount`, which the template binds by
   * name.
   */
  readonly deposit = input.required<FormGroup>();
  readonly currency = input<string>();
  /** Where the host finds it in what is sent. */
  readonly path = input('lease_transactions.deposits.0.');

  /**
   * Only the account select hangs on this right; the due date and the amount are shown without it.
   */
  protected readonly booksRight = { section: PermissionSection.Accounting, action: PermissionAction.View };
  protected readonly accounts = { section: TransactionAccountSection.Deposits };
  protected readonly depositAccount = TransactionAccount.LiabilityDeposit;
  /**
   * A template reaches only members of its class, so the imported function is held here.
   */
  protected readonly setAccount = setAccount;
}
