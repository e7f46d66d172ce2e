/*
 * Builds the menu of an invoice and carries out what is chosen there. Each entry joins three
 * things: a callback or link, the host's rule for this invoice, and the right the user needs.
 * Payments, deposits and discounts are handed to services of their own, while editing, voiding,
 * unvoiding and deleting are done here through dialogs or a confirmation. Those methods resolve to
 * a boolean, by which the caller knows whether to load the invoice again.
 */
import { Injectable, inject } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { rightsIn } from '@app/core/permissions/rights-in';
import { PayOnlineService } from '@app/features/payments/api/pay-online.service';
import { NavigationService } from '@app/shell/sidebar/navigation.service';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import { deleteAction, editAction } from '@app/ui/patterns/actions/common-actions';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { DialogActionService } from '@app/ui/patterns/actions/dialog-action.service';
import { firstValueFrom } from 'rxjs';
import { RecurringRoute } from '../../recurring/api/recurring-route';
import type { Transaction } from '../api/transaction';
import { InvoiceRoute } from '../api/transaction-route';
import { TransactionApi } from '../api/transaction.api';
import { TransactionStatus } from '../api/transaction-status';
import { PaymentActionService } from '../payments/payment-action.service';
import { LiabilityApplyModalService } from '../../deposits/apply/liability-apply-modal.service';
import { getCloneLink } from './clone-link';
import { DiscountModalService } from './discount-modal.service';
import { byRule } from './rule-action';

/**
 * Bound to the section once; each entry then names only its action, such as
 * `right(PermissionAction.Edit)`.
 */
const right = rightsIn(PermissionSection.Accounting);

/** Each tells whether it has happened, so that the caller can load anew. */
@Injectable({ providedIn: 'root' })
export class TransactionActionService {
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly dialogAction = inject(DialogActionService);
  private readonly discountModalService = inject(DiscountModalService);
  private readonly liabilityApplyModalService = inject(LiabilityApplyModalService);
  private readonly navigationService = inject(NavigationService);
  private readonly paymentActionService = inject(PaymentActionService);
  private readonly payOnlineService = inject(PayOnlineService);
  private readonly transactionApi = inject(TransactionApi);

  /** The menu of an invoice, read with its `meta` and `rules`. */
  actionsFor(transaction: Transaction): Action[] {
    // `rules` and `meta` may be absent, hence the optional chaining below. An invoice read without
    // `rules` gets entries that no rule restricts, and one without `meta` is worded as an ordinary
    // invoice, not as a late fee.
    const { meta, rules, status } = transaction;
    const isLateFee = !!meta?.is_latefee;
    const isVoid = status === TransactionStatus.Void;
    // Undefined when the invoice can't be cloned, which hides both the clone entry and the
    // recurring one.
    const cloneLink = getCloneLink(transaction);
    // Built for every invoice, but shown only if the clone link is the one `InvoiceRoute` gives
    // for the same id. A deposit, whose clone link comes from `DepositRoute`, can therefore be
    // cloned but not made recurring.
    const repeatLink = RecurringRoute.CloneTransaction(transaction.id);
    // Paying online is marked as next only where a rule expressly disallows recording a payment.
    // The comparison with `false` matters: without rules the value is undefined, and the mark
    // stays off.
    return [
      { ...this.payOnlineService.actionFor([transaction]), isNext: rules?.can_record_payment?.allowed === false },
      editAction({ run: () => this.edit(transaction), ...byRule(rules?.can_edit), right: right(PermissionAction.Edit) }),
      {
        label: $localize`Mark as paid`,
        icon: 'ri-check-line',
        // This entry carries the next mark whatever its rule says, so it's `isNext` on both
        // entries when recording is disallowed.
        run: () => this.paymentActionService.create(transaction),
        ...byRule(rules?.can_record_payment),
        right: right(PermissionAction.Edit),
        type: 'mark-as-paid',
        isNext: true,
      },
      {
        label: $localize`Apply deposit`,
        icon: 'ri-hand-coin-line',
        run: () => this.liabilityApplyModalService.apply(transaction),
        ...byRule(rules?.can_apply),
        right: right(PermissionAction.Edit),
        type: 'apply-deposit',
      },
      {
        label: $localize`Add discount`,
        icon: 'ri-discount-percent-line',
        run: () => this.discountModalService.add(transaction),
        ...byRule(rules?.can_add_discount),
        right: right(PermissionAction.Edit),
        type: 'add-discount',
      },
      isVoid
        ? {
            label: isLateFee ? $localize`Unwaive` : $localize`Unvoid`,
            icon: 'ri-arrow-go-back-line',
            // Void and unvoid share one place in the menu, chosen by the status, so an invoice
            // never shows both.
            run: () => this.unvoid(transaction),
            ...byRule(rules?.can_unvoid),
            right: right(PermissionAction.Edit),
            type: 'unvoid',
          }
        : {
            label: isLateFee ? $localize`Waive` : $localize`Void`,
            icon: 'ri-forbid-line',
            run: () => this.void(transaction),
            ...byRule(rules?.can_void),
            right: right(PermissionAction.Edit),
            type: 'void',
          },
      {
        label: $localize`Clone`,
        icon: 'ri-file-copy-line',
        link: cloneLink,
        isShown: !!cloneLink && this.navigationService.isOpen({ route: cloneLink }),
        right: right(PermissionAction.Create),
        type: 'clone',
      },
      {
        label: $localize`Make recurring`,
        icon: 'ri-loop-left-line',
        link: repeatLink,
        // Its form knows no other sections.
        isShown: cloneLink === InvoiceRoute.Clone(transaction.id) && this.navigationService.isOpen({ route: repeatLink }),
        right: right(PermissionAction.Create),
        type: 'make-recurring',
      },
      deleteAction({ run: () => this.delete(transaction), ...byRule(rules?.can_delete), right: right(PermissionAction.Delete) }),
    ];
  }

  /** Rows of a list lack the files, which would be lost. */
  async edit({ id }: Pick<Transaction, 'id'>): Promise<boolean> {
    // Started before the invoice is requested and not awaited here, so that code and data load
    // side by side.
    const dialog = import('../form/transaction-edit-modal.component').then((file) => file.TransactionEditModalComponent);
    // Reads the invoice afresh by its id, which is why a bare `{ id }` is enough for the caller.
    // If this fails, the promise rejects and no dialog opens.
    const transaction = await firstValueFrom(this.transactionApi.getItem(id, { include: ['meta', 'files', 'recurring'] }));
    return this.dialogAction.run(dialog, transaction);
  }

  /**
   * The dialog sends the request itself, as it also asks for a reason. It picks its wording from
   * `meta`, so pass the invoice with it.
   */
  void(transaction: Transaction): Promise<boolean> {
    return this.dialogAction.run(
      import('./transaction-void-modal.component').then((file) => file.TransactionVoidModalComponent),
      transaction,
    );
  }

  /**
   * Needs no reason, so a plain confirmation does instead of a dialog of its own. Late fees differ
   * in wording only; the request is the same.
   */
  async unvoid({ id, meta }: Transaction): Promise<boolean> {
    const isLateFee = !!meta?.is_latefee;
    const done = await this.confirmAction.run({
      title: isLateFee ? $localize`Unwaive transaction` : $localize`Unvoid transaction`,
      description: isLateFee
        ? $localize`Are you sure you want unwaive this transaction?`
        : $localize`Are you sure you want unvoid this transaction?`,
      btnConfirmColor: 'primary',
      send: () => this.transactionApi.unvoid(id),
    });
    // An empty result of the confirmation becomes `false`, to keep the promise a strict boolean.
    return !!done;
  }

  /**
   * The dialog asks how much of a recurrence goes too. Unlike the other dialogs opened here, this
   * one is given a message about its success.
   */
  delete(transaction: Transaction): Promise<boolean> {
    return this.dialogAction.run(
      import('./transaction-delete-modal.component').then((file) => file.TransactionDeleteModalComponent),
      transaction,
      $localize`Invoice has been deleted`,
    );
  }
}
