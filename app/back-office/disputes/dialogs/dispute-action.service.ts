/*
 * Builds the menu entries that staff get for a dispute or for one reversed payout, and carries
 * them out. The entries are plain data with visibility and refusal texts; nothing is sent or
 * opened until a run callback is called. Charging for a dispute and retrying a payout share one
 * dialog for the source of the money and differ in the send callback they hand to it. Dialog code
 * is imported on demand, when its entry is run.
 */
import { Injectable, inject } from '@angular/core';
import type { Model } from '@app/core/http/api-record';
import { UserService } from '@app/core/user/user.service';
import { ModalService } from '@app/ui/modal/modal.service';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { DialogActionService } from '@app/ui/patterns/actions/dialog-action.service';
import { ProviderDashboardService } from '../../payments/api/provider-dashboard.service';
import { SupportPermission } from '../../shell/api/staff-permissions';
import { TicketDeskRoute } from '../../support/api/ticket-desk-route';
import { type DisputeRecord, DisputeStatus, type PayoutReversal } from '../api/dispute';
import { PayoutStatusHelper, isCollected } from '../api/dispute-status';
import { DisputeApi } from '../api/dispute.api';

export type Dispute = Model<DisputeRecord>;

/** The list in which disputes stand: what opens above it shows what the list has read last. */
export interface DisputeRows {
  items(): readonly Dispute[] | undefined;
  reload(): unknown;
}

/** Why there is nothing to take from the landlord. */
function chargeRefusal({ charges, missing }: Pick<Dispute, 'charges' | 'missing'>): string | null {
  // Collected charges are tested first, so a landlord who has paid is not told that nothing was
  // missing. Without a collected charge, a missing of 40 gives null, which means no objection, and
  // 0 gives the second text.
  if (isCollected(charges)) return $localize`The landlord has been charged`;
  return missing ? null : $localize`Nothing is missing`;
}

/** Each resolves with true once something has changed. */
@Injectable({ providedIn: 'root' })
export class DisputeActionService {
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly dashboard = inject(ProviderDashboardService);
  private readonly dialogAction = inject(DialogActionService);
  private readonly disputeApi = inject(DisputeApi);
  private readonly modalService = inject(ModalService);
  private readonly userService = inject(UserService);

  get isManager(): boolean {
    return SupportPermission.manage(this.userService.user().role);
  }

  /**
   * The transfers, payouts, fee and charge entries are not shown for a system dispute; the others
   * don't look at is_system. Entries hold on to the dispute they were built from, so the list has
   * to be built again after a reload, or the refusal of the charge stays as it was.
   */
  actionsFor(dispute: Dispute, rows: DisputeRows): Action[] {
    const { gateway_dispute_id, is_system } = dispute;
    const { isManager } = this;
    return [
      {
        label: $localize`Transfers`,
        icon: 'ri-exchange-line',
        type: 'transfers',
        isShown: !is_system,
        run: () => this.openMoney(dispute, 'transfers', rows),
      },
      {
        label: $localize`Payouts`,
        icon: 'ri-bank-line',
        type: 'payouts',
        isShown: !is_system,
        run: () => this.openMoney(dispute, 'payouts', rows),
      },
      { label: $localize`Fee`, icon: 'ri-price-tag-3-line', type: 'fee', isShown: !is_system, run: () => this.openFee(dispute) },
      this.ticket(dispute),
      { label: $localize`Assign`, icon: 'ri-user-add-line', type: 'assign', isShown: isManager, run: () => this.openAssignee(dispute) },
      {
        label: $localize`Change resolution status`,
        icon: 'ri-flag-line',
        type: 'status',
        isShown: isManager,
        run: () => this.openStatus(dispute),
      },
      this.dashboard.view(this.dashboard.dispute(gateway_dispute_id)),
      {
        label: $localize`Charge`,
        icon: 'ri-bank-card-line',
        type: 'charge',
        isShown: isManager && !is_system,
        refusal: chargeRefusal(dispute),
        run: () => this.charge(dispute),
      },
    ];
  }

  /** What somebody has written to the support about it. */
  ticket({ ticket_id }: { ticket_id: number | null }): Action {
    // The entry is a link and has no run callback. Link and refusal hang on the same test, so one
    // of them is set and never both.
    return {
      label: $localize`Ticket`,
      icon: 'ri-customer-service-2-line',
      type: 'ticket',
      link: ticket_id ? TicketDeskRoute.View(ticket_id) : undefined,
      refusal: ticket_id ? null : $localize`Nobody has written about it`,
    };
  }

  charge({ amount, currency, id, missing, payer, user }: Dispute): Promise<boolean> {
    // The missing part is charged and not the whole dispute: with an amount of 100 and 40 missing,
    // the dialog gets amount 40 and disputed 100.
    const charged = {
      currency,
      amount: missing,
      disputed: amount,
      landlord: user.name,
      payer: payer.name,
      userId: Number(user.id),
      send: (source: number) => this.disputeApi.charge(id, source),
    };
    return this.dialogAction.run(this.sourceModal(), charged, $localize`Landlord has been charged`);
  }

  retry({ amount, currency, id, user_id }: PayoutReversal, landlord: string): Promise<boolean> {
    // Here the full amount of the one reversal is charged, in its own currency.
    const charged = { amount, currency, landlord, userId: user_id, send: (source: number) => this.disputeApi.retry(id, source) };
    return this.dialogAction.run(this.sourceModal(), charged, $localize`Payout has been retried`);
  }

  /** Of a reversed payout, in whichever list it stands. */
  actionsForReversal(reversal: PayoutReversal, landlord: string, dispute?: Pick<Dispute, 'charges' | 'missing' | 'transfers'>): Action[] {
    // Other staff get an empty list, where actionsFor would hide single entries.
    if (!this.isManager) return [];
    // Counts when no dispute is passed or when chargeRefusal gives null, since ?? passes over
    // undefined and null alike. What the dispute says against a charge therefore comes before the
    // state of the reversal.
    const retryRefusal = PayoutStatusHelper.isErrorRetry(reversal) ? $localize`Only failed reversals can be retried` : null;
    // Reversing a transfer is judged by the transfers of the dispute, so that entry is not shown
    // without one. A second transfer refuses it whatever the helper says.
    return [
      {
        label: $localize`Retry`,
        icon: 'ri-restart-line',
        type: 'retry',
        refusal: (dispute && chargeRefusal(dispute)) ?? retryRefusal,
        run: () => this.retry(reversal, landlord),
      },
      {
        label: $localize`Reverse transfer`,
        icon: 'ri-arrow-go-back-line',
        type: 'reverse-transfer',
        isShown: !!dispute,
        refusal:
          dispute && (dispute.transfers.length > 1 || PayoutStatusHelper.isErrorReverseTransfer(dispute.transfers, reversal))
            ? $localize`The money has not come back yet, or it is done`
            : null,
        run: () => this.reverseTransfer(reversal),
      },
    ];
  }

  /** A won dispute: the landlord gets the money once more. */
  canRecreate({ status, transfers }: Dispute): boolean {
    const isWon = status === DisputeStatus.Won && this.isManager;
    // One transfer with a failed and a done reversal passes; two transfers never do, whatever
    // their reversals. The length is tested before transfers[0] is read, so the assertion also
    // holds for an empty list.
    return isWon && transfers.length === 1 && transfers[0]!.reversals.some(({ is_done }) => is_done);
  }

  async recreateTransfer({ id }: Dispute): Promise<boolean> {
    // The request sits in a callback, so it is made when the confirmation calls send and not when
    // the question opens.
    return !!(await this.confirmAction.run({
      title: $localize`You're about to transfer the money again`,
      btnConfirmColor: 'primary',
      send: () => this.disputeApi.recreateTransfer(id),
      success: $localize`The money is on its way to the landlord`,
    }));
  }

  private async reverseTransfer({ id }: PayoutReversal): Promise<boolean> {
    return !!(await this.confirmAction.run({
      title: $localize`You're about to reverse a transfer`,
      description: $localize`The money leaves the landlord’s account with the payment provider.`,
      send: () => this.disputeApi.reverseTransfer(id),
      success: $localize`Transfer has been reversed`,
    }));
  }

  private openStatus({ id, resolution_status }: Dispute): Promise<boolean> {
    const dialog = import('./dispute-change-status-modal.component').then((file) => file.DisputeChangeStatusModalComponent);
    return this.dialogAction.run(dialog, { id, resolution_status });
  }

  openAssignee({ assignee, id, user }: Dispute): Promise<boolean> {
    const dialog = import('./dispute-assignee-modal.component').then((file) => file.DisputeAssigneeModalComponent);
    // No assignee becomes null, with which the form starts empty and fails its required check.
    return this.dialogAction.run(dialog, { id, assignee_id: assignee ? Number(assignee.id) : null, user_id: user.id });
  }

  /**
   * Resolves with false even after a change, because the dialog reloads the rows itself while it
   * is open.
   */
  async openMoney(dispute: Dispute, kind: 'payouts' | 'transfers', rows: DisputeRows): Promise<false> {
    const dialog = import('./dispute-money-modal.component').then((file) => file.DisputeMoneyModalComponent);
    await this.modalService.ask(dialog, { dispute, kind, rows });
    return false;
  }

  async openFee({ fee }: Dispute): Promise<boolean> {
    const dialog = import('./dispute-fee-modal.component').then((file) => file.DisputeFeeModalComponent);
    return !!(await this.modalService.ask(dialog, { fee }));
  }

  private sourceModal() {
    return import('./charge-source-modal.component').then((file) => file.ChargeSourceModalComponent);
  }
}
