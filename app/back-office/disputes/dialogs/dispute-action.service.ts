import { Injectable, inject } from '@angular/core';
import type { Model } from '@app/core/http/api-record';
import { UserService } from '@app/core/user/user.service';
import { ModalService } from '@app/ui/modal/modal.service';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { DialogActionService } from '@app/ui/patterns/actions/dialog-action.service';
import { SupportPermission } from '../../shell/api/staff-permissions';
import { TicketDeskRoute } from '../../support/api/ticket-desk-route';
import { type DisputeRecord, DisputeStatus, type PayoutReversal } from '../api/dispute';
import { PayoutStatusHelper, isCollected } from '../api/dispute-status';
import { DisputeApi } from '../api/dispute.api';

export type Dispute = Model<DisputeRecord>;

/** Each resolves with true once something has changed. */
@Injectable({ providedIn: 'root' })
export class DisputeActionService {
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly dialogAction = inject(DialogActionService);
  private readonly disputeApi = inject(DisputeApi);
  private readonly modalService = inject(ModalService);
  private readonly userService = inject(UserService);

  actionsFor(dispute: Dispute): Action[] {
    const { charges, missing, ticket_id } = dispute;
    const isManager = SupportPermission.manage(this.userService.user().role);
    const chargeRefusal = isCollected(charges) ? $localize`The landlord has been charged` : $localize`Nothing is missing`;
    return [
      { label: $localize`Transfers`, icon: 'ri-exchange-line', type: 'transfers', run: () => this.openMoney(dispute, 'transfers') },
      { label: $localize`Payouts`, icon: 'ri-bank-line', type: 'payouts', run: () => this.openMoney(dispute, 'payouts') },
      {
        label: $localize`Ticket`,
        icon: 'ri-customer-service-2-line',
        type: 'ticket',
        link: ticket_id ? TicketDeskRoute.View(ticket_id) : undefined,
        refusal: ticket_id ? null : $localize`Nobody has written about it`,
      },
      { label: $localize`Assign`, icon: 'ri-user-add-line', type: 'assign', isShown: isManager, run: () => this.openAssignee(dispute) },
      {
        label: $localize`Change resolution status`,
        icon: 'ri-flag-line',
        type: 'status',
        isShown: isManager,
        run: () => this.openStatus(dispute),
      },
      {
        label: $localize`Charge`,
        icon: 'ri-bank-card-line',
        type: 'charge',
        isShown: isManager,
        refusal: isCollected(charges) || !missing ? chargeRefusal : null,
        run: () => this.charge(dispute),
      },
    ];
  }

  charge({ id, user }: Dispute): Promise<boolean> {
    const send = (source: number) => this.disputeApi.charge(id, source);
    return this.dialogAction.run(this.sourceModal(), { send, userId: Number(user.id) }, $localize`Landlord has been charged`);
  }

  retry({ id, user_id }: PayoutReversal): Promise<boolean> {
    const send = (source: number) => this.disputeApi.retry(id, source);
    return this.dialogAction.run(this.sourceModal(), { send, userId: user_id }, $localize`Payout has been retried`);
  }

  /** Of a reversed payout, in whichever list it stands. */
  actionsForReversal(reversal: PayoutReversal, dispute?: Pick<Dispute, 'charges' | 'transfers'>): Action[] {
    if (!SupportPermission.manage(this.userService.user().role)) return [];
    const isCharged = !!dispute && isCollected(dispute.charges);
    const retryRefusal = isCharged ? $localize`The landlord has been charged` : $localize`Only failed reversals can be retried`;
    return [
      {
        label: $localize`Retry`,
        icon: 'ri-restart-line',
        type: 'retry',
        refusal: isCharged || PayoutStatusHelper.isErrorRetry(reversal) ? retryRefusal : null,
        run: () => this.retry(reversal),
      },
      {
        label: $localize`Reverse transfer`,
        icon: 'ri-arrow-go-back-line',
        type: 'reverse-transfer',
        isShown: !!dispute,
        refusal:
          dispute && PayoutStatusHelper.isErrorReverseTransfer(dispute.transfers, reversal)
            ? $localize`The money has not come back yet, or it is done`
            : null,
        run: () => this.reverseTransfer(reversal),
      },
    ];
  }

  /** A won dispute: the landlord gets the money once more. */
  canRecreate({ status, transfers }: Dispute): boolean {
    const isWon = status === DisputeStatus.Won && SupportPermission.manage(this.userService.user().role);
    return isWon && transfers.length === 1 && transfers[0]!.reversals.some(({ is_done }) => is_done);
  }

  async recreateTransfer({ id }: Dispute): Promise<boolean> {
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

  private openAssignee({ assignee, id }: Dispute): Promise<boolean> {
    const dialog = import('./dispute-assignee-modal.component').then((file) => file.DisputeAssigneeModalComponent);
    return this.dialogAction.run(dialog, { id, assignee_id: assignee ? Number(assignee.id) : null });
  }

  private async openMoney(dispute: Dispute, kind: 'payouts' | 'transfers'): Promise<boolean> {
    const dialog = import('./dispute-money-modal.component').then((file) => file.DisputeMoneyModalComponent);
    return !!(await this.modalService.ask(dialog, { dispute, kind }));
  }

  private sourceModal() {
    return import('./charge-source-modal.component').then((file) => file.ChargeSourceModalComponent);
  }
}
