/*
 * Offers what can be done with an owner: creating one in a dialog, and the actions that owners
 * have beyond those of other contacts. The common actions come from the base class, to which
 * `furtherActions` contributes the payments and the report permissions.
 */
import { Injectable, inject } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { UserClientRole } from '@app/core/user/user-role';
import { BulkPaymentRoute } from '@app/features/accounting/transaction/api/transaction-route';
import { ModalService } from '@app/ui/modal/modal.service';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import { type ActedContact, AddressBookActionService } from '../../contact/shared/address-book-action.service';
import type { Owner } from '../api/owner';
import { OwnerReportsPermissionActionService } from './owner-reports-permission-action.service';

@Injectable({ providedIn: 'root' })
export class OwnerActionService extends AddressBookActionService {
  readonly role = UserClientRole.Owner;

  private readonly modalService = inject(ModalService);
  private readonly ownerReportsPermissionActionService = inject(OwnerReportsPermissionActionService);

  /** In a few fields. Resolves with the new owner, and with nothing when the dialog is dismissed. */
  createOwner(): Promise<Owner | undefined> {
    // The dialog is imported on the first call, which keeps it out of the code that uses this
    // service. It takes no data, hence the `undefined`.
    return this.modalService.ask(
      import('../dialogs/owner-add-modal.component').then((file) => file.OwnerAddModalComponent),
      undefined,
    );
  }

  protected override furtherActions(owner: ActedContact): Action[] {
    // `meta` may be absent, in which case both payment actions are given undefined instead of a
    // flag.
    const { id, archived_at, meta } = owner;
    return [
      this.openInvoicesAction($localize`Receive payment`, BulkPaymentRoute.Income, owner, meta?.has_income_with_balance),
      this.openInvoicesAction($localize`Record payment`, BulkPaymentRoute.Expense, owner, meta?.has_transactions_with_balance),
      {
        label: $localize`Report permissions`,
        icon: 'ri-file-chart-line',
        type: 'reports_permission',
        // Opens the dialog through its own service when chosen. The entry is hidden for an
        // archived owner and needs the right to edit contacts.
        run: () => this.ownerReportsPermissionActionService.updateReportsPermission(id),
        isShown: !archived_at,
        right: { section: PermissionSection.Contacts, action: PermissionAction.Edit },
      },
    ];
  }
}
