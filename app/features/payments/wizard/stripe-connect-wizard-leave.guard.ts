import { HttpErrorResponse } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import type { LeaveGuard } from '@app/core/guards/guard-hook';
import { ModalService } from '@app/ui/modal/modal.service';
import { WizardStatusService } from '@app/ui/wizard/wizard-status.service';
import type { Transition } from '@uirouter/core';
import { firstValueFrom } from 'rxjs';
import { PaymentAccountMetaQuery } from '../api/payment-account-query';
import { StripeConnectAccountApi } from '../api/stripe-connect-account.api';
import { StripeConnectAccountHelper } from '../api/stripe-connect-account.helper';

/** Whoever gives up takes the account back that the wizard has begun. */
@Injectable({ providedIn: 'root' })
export class StripeConnectWizardLeaveGuard implements LeaveGuard {
  private readonly modalService = inject(ModalService);
  private readonly stripeConnectAccountApi = inject(StripeConnectAccountApi);
  private readonly wizardStatusService = inject(WizardStatusService);

  async canDeactivate(transition: Transition): Promise<boolean> {
    const { accountId } = transition.params('from');
    if (this.wizardStatusService.isCompleted || (!accountId && this.wizardStatusService.isUntouched)) return true;
    if (!(await this.modalService.confirmLeave())) return false;
    if (accountId) await this.giveUp(accountId);
    return true;
  }

  /** An account that was submitted, or that has a bank, may have money on its way. It stays, and so does one that the host doesn't let go. */
  private async giveUp(id: string): Promise<void> {
    try {
      const query = new PaymentAccountMetaQuery({ filter: { account_id: id } });
      const { list } = await firstValueFrom(this.stripeConnectAccountApi.getAccounts(query));
      const isEmpty = list.some((account) => StripeConnectAccountHelper.isAccountUnverified(account) && !account.meta?.sources_count);
      if (isEmpty) await this.stripeConnectAccountApi.deleteAccount(id);
    } catch (error) {
      if (!(error instanceof HttpErrorResponse)) throw error;
    }
  }
}
