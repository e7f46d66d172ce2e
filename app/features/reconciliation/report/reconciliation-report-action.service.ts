/*
 * Builds the menu of a report and carries out what its entries start: questions to confirm,
 * dialogs to fill in and the requests behind them. Refreshing, editing and removing resolve to
 * whether it was done, so a caller knows if there is anything new to show. Whether a report can be
 * changed is settled in one place, refusalOf, and handed to the entries that depend on it. The
 * dialogs are imported only when they are opened.
 */
import { Injectable, inject } from '@angular/core';
import { InfoType } from '@app/ui/display/info-type.options';
import { ModalService } from '@app/ui/modal/modal.service';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import { deleteAction, editAction } from '@app/ui/patterns/actions/common-actions';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { DialogActionService } from '@app/ui/patterns/actions/dialog-action.service';
import type { Reconciliation } from '../api/reconciliation';
import { ReconciliationBankAccountStatus, ReconciliationBankHelper } from '../api/reconciliation-bank.helper';
import { ReconciliationRoute } from '../api/reconciliation-route';
import { ReconciliationApi } from '../api/reconciliation.api';
import type { StatementLine } from '../api/statement-record';
import { StripeConnectFcaApi } from '../api/stripe-connect-fca.api';
import { editRight as right } from '../reconciliation-access';

/**
 * Looked up by status in refusalOf, so a further status needs a sentence of its own here.
 */
const refusals = {
  [ReconciliationBankAccountStatus.Deactivated]: $localize`Its bank account was removed`,
  [ReconciliationBankAccountStatus.Disconnected]: $localize`Connect the bank again first`,
};

/** Why nothing of a report can be changed now. */
export function refusalOf(reconciliation: Reconciliation): string | null {
  // No status means that nothing is in the way, and && passes that on as it is. A disconnected
  // bank gives "Connect the bank again first". A status with the value 0 would be taken for none.
  const status = ReconciliationBankHelper.getStatus(reconciliation);
  return status && refusals[status];
}

/** What can be done with a report. */
@Injectable({ providedIn: 'root' })
export class ReconciliationReportActionService {
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly dialogAction = inject(DialogActionService);
  private readonly modalService = inject(ModalService);
  private readonly reconciliationApi = inject(ReconciliationApi);
  private readonly stripeConnectFcaApi = inject(StripeConnectFcaApi);

  actionsFor(reconciliation: Reconciliation): Action[] {
    const { id, source } = reconciliation;
    const refusal = refusalOf(reconciliation);
    // The source is read inside `run`, so the menu can be built for a report without one; only the
    // refresh itself needs it. Removing gets no refusal, which leaves it open for a report whose
    // bank is removed or disconnected. Its label stands after the spread in order to replace the
    // common one.
    return [
      editAction({ run: () => this.edit(reconciliation), right, refusal }),
      { label: $localize`Refresh feed`, icon: 'ri-refresh-line', type: 'refresh', run: () => this.refreshFeed(source!.id), right, refusal },
      {
        label: $localize`Link payments`,
        icon: 'ri-links-line',
        link: ReconciliationRoute.WizardAssociate,
        queryParams: { id },
        right,
        refusal,
      },
      { ...deleteAction({ run: () => this.remove(id), right }), label: $localize`Remove report` },
    ];
  }

  /** Of the customer source. */
  async refreshFeed(sourceId: string): Promise<boolean> {
    const done = await this.confirmAction.run({
      type: InfoType.Info,
      title: $localize`Refresh Feed`,
      description: $localize`Are you sure you want to refresh the feed? New statement records will be uploaded if there are any.`,
      btnCancelTitle: $localize`Cancel`,
      btnConfirmTitle: $localize`Confirm`,
      btnConfirmColor: 'primary',
      // The page shows what comes.
      success: '',
      // A function, not a request under way: calling the api directly here would refresh before
      // the user has answered.
      send: () => this.stripeConnectFcaApi.refresh(sourceId),
    });
    return !!done;
  }

  edit(reconciliation: Reconciliation): Promise<boolean> {
    // The import is under way before the dialog service is called, which takes the promise and not
    // the class.
    const dialog = import('./reconciliation-report-edit-modal.component').then((file) => file.ReconciliationReportEditModalComponent);
    return this.dialogAction.run(dialog, { reconciliation });
  }

  async remove(id: string): Promise<boolean> {
    const done = await this.confirmAction.run({
      title: $localize`Attention!`,
      subject: $localize`Report #${id}:id:`,
      description: $localize`Are you sure you want to do this?`,
      btnCancelTitle: $localize`Cancel`,
      btnConfirmTitle: $localize`Confirm`,
      success: $localize`The report has been removed`,
      send: () => this.reconciliationApi.delete(id),
    });
    // Whatever the confirmation gives back is reduced to yes or no, which is all that the menu
    // needs.
    return !!done;
  }

  /** Gives the line as it is since then; nothing when the user has thought better of it. */
  changeNote(record: StatementLine): Promise<StatementLine | undefined> {
    // This dialog gets the line itself as its data, whereas the one for editing gets an object
    // with the report in it. Each reads its data accordingly, so the two shapes must not be mixed
    // up.
    const dialog = import('./reconciliation-report-note-modal.component').then((file) => file.ReconciliationReportNoteModalComponent);
    return this.dialogAction.ask(dialog, record, '');
  }

  /** Nobody can close it: whoever opens it does. */
  async loadingReportModal(): Promise<{ close(): void }> {
    // The component is imported first, so the dialog opens some time after the call. A caller that
    // no longer needs it by then must still wait for the handle and close it.
    const { ReconciliationReportLoadingModalComponent } = await import('./reconciliation-report-loading-modal.component');
    return this.modalService.open(ReconciliationReportLoadingModalComponent, { id: 'reconciliation-loading', disableClose: true });
  }
}
