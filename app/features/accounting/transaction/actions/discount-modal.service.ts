/*
 * Offers the actions on the discounts of an invoice and carries them out. Adding and editing share
 * one dialog, which is told apart by whether a discount is passed, and deleting asks for
 * confirmation first. The menu entries call the same public methods that other code can call
 * directly.
 */
import { Injectable, inject } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import { deleteAction, editAction } from '@app/ui/patterns/actions/common-actions';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { DialogActionService } from '@app/ui/patterns/actions/dialog-action.service';
import type { Transaction, TransactionDiscount } from '../api/transaction';
import { TransactionDiscountApi } from '../api/transaction-discount.api';
import { byRule } from './rule-action';

/**
 * One right covers both entries: even deleting a discount asks for the right to edit, as it
 * changes the invoice and doesn't remove it.
 */
const right = { section: PermissionSection.Accounting, action: PermissionAction.Edit };

/** Each tells whether the invoice has changed, so that the caller can load anew. */
@Injectable({ providedIn: 'root' })
export class DiscountModalService {
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly dialogAction = inject(DialogActionService);
  private readonly discountApi = inject(TransactionDiscountApi);

  /** The menu of one discount. */
  actionsFor(discount: TransactionDiscount, transaction: Transaction): Action[] {
    // The rules come from the discount and not from its invoice, so two discounts of one invoice
    // can have different menus.
    return [
      editAction({ run: () => this.edit(discount, transaction), ...byRule(discount.rules.can_edit), right, type: 'edit-discount' }),
      deleteAction({ run: () => this.delete(discount), ...byRule(discount.rules.can_delete), right, type: 'delete-discount' }),
    ];
  }

  add(transaction: Transaction): Promise<boolean> {
    return this.open({ transaction });
  }

  /**
   * The invoice is needed too, as its balance and currency set the limit of the amount.
   */
  edit(discount: TransactionDiscount, transaction: Transaction): Promise<boolean> {
    return this.open({ transaction, discount });
  }

  async delete({ id }: TransactionDiscount): Promise<boolean> {
    const done = await this.confirmAction.run({
      title: $localize`You're about to delete this discount`,
      description: $localize`The invoice will ask for its amount again. Are you sure you would like to delete it?`,
      btnCancelTitle: $localize`Cancel`,
      btnConfirmTitle: $localize`Delete`,
      success: $localize`Discount has been deleted`,
      // Runs as a callback of the confirmation, so calling `delete` sends nothing by itself.
      send: () => this.discountApi.delete(id),
    });
    // Whatever the confirmation gives back becomes a plain boolean, so an empty result counts as
    // no change.
    return !!done;
  }

  /**
   * The dialog's code is loaded on first use; a static import of the component here would pull it
   * into the main bundle.
   */
  private open(data: { transaction: Transaction; discount?: TransactionDiscount }): Promise<boolean> {
    return this.dialogAction.run(
      import('./discount-modal.component').then((file) => file.DiscountModalComponent),
      data,
    );
  }
}
