/*
 * Builds the row actions for a fee: a link to its details, and a retry and a delete that ask for
 * confirmation first. Making an action sends nothing. The request waits in send, which is handed
 * to the confirm service along with the texts.
 */
import { Injectable, inject } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import { TransactionRoute } from '@app/features/accounting/transaction/api/transaction-route';
import { TransactionStatus } from '@app/features/accounting/transaction/api/transaction-status';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { SupportPermission } from '../../shell/api/staff-permissions';
import { type ServiceFee, ServiceFeeApi } from '../api/fee.api';

/**
 * The two fields that the actions need, so a caller does not have to hold a whole ServiceFee.
 */
type Fee = Pick<ServiceFee, 'id' | 'status'>;

/** What staff can do with a fee that somebody owes the service. */
@Injectable({ providedIn: 'root' })
export class FeeActionService {
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly feeApi = inject(ServiceFeeApi);
  private readonly userService = inject(UserService);

  details({ id }: Fee): Action {
    return { label: $localize`Details`, icon: 'ri-file-list-3-line', type: 'details', link: TransactionRoute.Details(id) };
  }

  /**
   * Unpaid is the status that staff see as "Open", hence the wording of the refusal. An unpaid fee
   * gives null and can be retried; one in a different status keeps the entry but with the reason.
   */
  retry({ id, status }: Fee): Action {
    return {
      label: $localize`Retry`,
      icon: 'ri-restart-line',
      type: 'retry',
      isShown: this.isManager(),
      refusal: status === TransactionStatus.Unpaid ? null : $localize`Only "Open" invoices can be retried.`,
      run: () =>
        this.run({
          title: $localize`You're about to collect this fee`,
          description: $localize`It is taken from the card that the landlord keeps for bounced payments, else from the primary one.`,
          btnConfirmColor: 'primary',
          send: () => this.feeApi.retry(id),
          success: $localize`The fee has been collected`,
        }),
    };
  }

  /**
   * Bound to the same role and status as retry, but marked as dangerous, because the fee leaves
   * the landlord's ledger as well.
   */
  delete({ id, status }: Fee): Action {
    return {
      label: $localize`Delete`,
      icon: 'ri-delete-bin-line',
      type: 'delete',
      isShown: this.isManager(),
      isDanger: true,
      refusal: status === TransactionStatus.Unpaid ? null : $localize`Only "Open" invoices can be deleted.`,
      run: () =>
        this.run({
          title: $localize`You're about to delete this fee`,
          description: $localize`It is gone from the landlord’s ledger, too.`,
          send: () => this.feeApi.delete(id),
          success: $localize`The fee has been deleted`,
        }),
    };
  }

  /**
   * Asked anew whenever an action is built, so the answer follows the current user.
   */
  private isManager(): boolean {
    return SupportPermission.manage(this.userService.user().role);
  }

  /**
   * Turns whatever the confirm service resolves to into a plain boolean, so an empty result counts
   * as false. An error is not caught here and reaches the caller.
   */
  private async run(action: Parameters<ConfirmActionService['run']>[0]): Promise<boolean> {
    return !!(await this.confirmAction.run(action));
  }
}
