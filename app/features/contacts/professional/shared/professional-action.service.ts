/*
 * Decides what can be done with a service pro from lists and pages. It builds on the address book
 * actions that contacts share, adds the two expense actions, and takes invitations away from
 * contacts that can't be edited. It also opens the dialog that adds a service pro.
 */
import { Injectable, inject } from '@angular/core';
import { UserClientRole } from '@app/core/user/user-role';
import { BulkPaymentRoute, InvoiceRoute } from '@app/features/accounting/transaction/api/transaction-route';
import { ModalService } from '@app/ui/modal/modal.service';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import { type ActedContact, AddressBookActionService } from '../../contact/shared/address-book-action.service';
import type { Professional } from '../api/professional';

const invitations = ['send_connection', 'resend_connection'];

@Injectable({ providedIn: 'root' })
export class ProfessionalActionService extends AddressBookActionService {
  readonly role = UserClientRole.Professional;

  private readonly modalService = inject(ModalService);

  /** In a few fields. Resolves with the new service pro, and with nothing when the dialog is dismissed. */
  createProfessional(): Promise<Professional | undefined> {
    return this.modalService.ask(
      import('../dialogs/professional-add-modal.component').then((file) => file.ProfessionalAddModalComponent),
      undefined,
    );
  }

  /**
   * A contact without meta passes undefined as the balance flag of the payment action. The invoice
   * action is copied so that isShown can be set on it: an archived contact gets false.
   */
  protected override furtherActions(professional: ActedContact): Action[] {
    const { id, archived_at, meta } = professional;
    return [
      this.openInvoicesAction($localize`Record payment`, BulkPaymentRoute.Expense, professional, meta?.has_transactions_with_balance),
      { ...this.invoiceAction(InvoiceRoute.Expense, id), isShown: !archived_at },
    ];
  }

  /** Whoever can't be edited isn't invited either. */
  override actionsFor(professional: ActedContact): Action[] {
    // Compares with false on purpose: a record that came without meta, or without can_edit, still
    // counts as editable. Actions without a type fall back to an empty string, which isn't in the
    // list of invitations, so they stay.
    const mayInvite = professional.meta?.can_edit !== false;
    return super.actionsFor(professional).filter(({ type = '' }) => mayInvite || !invitations.includes(type));
  }
}
