/*
 * Carries out what a user can do about faster payments: request them, take the request back or
 * turn them off. A request goes out at once and is acknowledged in a dialog afterwards, while the
 * other two hand their API call to `ConfirmActionService` together with the question to ask. After
 * a change the user data is reloaded in the background, and callers get their result without
 * waiting for it.
 */
import { Injectable, inject } from '@angular/core';
import { UserStateService } from '@app/core/user/user-state.service';
import { ModalService } from '@app/ui/modal/modal.service';
import { NotifyService } from '@app/ui/notify/notify.service';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { FasterPaymentApi } from '../../api/faster-payment.api';
import type { FasterPayment } from '../../api/faster-payment.helper';
import type { PaymentGateway } from '../../api/payment-gateway';

/** Asks the service for faster payments, and gives them up. */
@Injectable({ providedIn: 'root' })
export class FasterPaymentActionService {
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly fasterPaymentApi = inject(FasterPaymentApi);
  private readonly modalService = inject(ModalService);
  private readonly notifyService = inject(NotifyService);
  private readonly userStateService = inject(UserStateService);

  /**
   * Resolves once the dialog has been closed, not as soon as the API has answered. If the API call
   * fails, the promise rejects and there is no reload, dialog or notice.
   */
  async request(gateway: PaymentGateway): Promise<FasterPayment> {
    const payment = await this.fasterPaymentApi.request(gateway);
    // Started before the dialog, so the reload is not held up by a user who leaves it open.
    this.refresh();
    // There is just a button to close it, so the answer is ignored and the code goes on either
    // way.
    await this.modalService.confirm({
      title: $localize`Faster Payments request`,
      description: $localize`Thank you! The request to enable Faster payments has been sent to our compliance team.

The review process from submission to its approval or denial can take up to 7 business days.`,
      btnCancelShow: false,
      btnConfirmTitle: $localize`Close`,
      btnConfirmColor: 'master',
    });
    this.notifyService.success($localize`Faster payments request has been sent.`);
    return payment;
  }

  async cancelRequest(gateway: PaymentGateway): Promise<boolean> {
    const done = await this.confirmAction.run({
      title: $localize`You're about to cancel this request`,
      description: $localize`Are you sure you want to cancel the request for Faster payments?`,
      success: $localize`Faster payments request has been canceled.`,
      // Passed as a function and not as a running call, so that nothing is sent before `run`
      // decides to call it.
      send: () => this.fasterPaymentApi.cancelRequest(gateway),
    });
    if (done) this.refresh();
    // Reduces whatever `run` returned to a plain boolean. On a falsy result there was no reload
    // either.
    return !!done;
  }

  async disable(gateway: PaymentGateway): Promise<boolean> {
    const done = await this.confirmAction.run({
      title: $localize`You're about to turn off Faster payments`,
      description: $localize`Bank payments will be paid out once they have arrived. To turn it on again, you need a new approval.`,
      send: () => this.fasterPaymentApi.disable(gateway),
    });
    // As with a canceled request, the reload depends on the outcome: without a change there is
    // nothing new to fetch.
    if (done) this.refresh();
    return !!done;
  }

  /** Other pages know it from the account. Nobody waits for that. */
  private refresh(): void {
    // The `catch` is needed because nobody awaits this promise: without it a failed reload would
    // surface as an unhandled rejection.
    void this.userStateService.refreshUserData().catch(() => undefined);
  }
}
