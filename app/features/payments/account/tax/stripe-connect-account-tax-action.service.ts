/*
 * Builds the menu of tax actions for an account and carries them out. Two of them open a dialog
 * that sends its own request, while disabling sends it through the confirmation service. Every
 * action resolves to a boolean, which the tax page uses to decide whether to load the accounts
 * again.
 */
import { Injectable, inject } from '@angular/core';
import { withoutNotice } from '@app/core/http/request-context';
import { ModalService } from '@app/ui/modal/modal.service';
import { NotifyService } from '@app/ui/notify/notify.service';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { LoadingService } from '@app/ui/services/progress/loading.service';
import type { StripeConnectAccount } from '../../api/stripe-connect-account';
import { StripeConnectAccountApi } from '../../api/stripe-connect-account.api';
import { StripeConnectAccountTaxApi } from '../../api/stripe-connect-account-tax.api';

/** What the holder of an account has to say about its tax forms. Each tells whether something has changed. */
@Injectable({ providedIn: 'root' })
export class StripeConnectAccountTaxActionService {
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly loadingService = inject(LoadingService);
  private readonly modalService = inject(ModalService);
  private readonly notifyService = inject(NotifyService);
  private readonly stripeConnectAccountApi = inject(StripeConnectAccountApi);
  private readonly stripeConnectAccountTaxApi = inject(StripeConnectAccountTaxApi);

  /**
   * Of the two delivery entries exactly one is shown, depending on the consent.
   */
  actionsFor({ gateway_account_id: id, tax }: StripeConnectAccount): Action[] {
    // The consent is stored as a time, so a missing one means post.
    const isElectronic = !!tax.paperless_consented_at;
    return [
      {
        label: $localize`Confirm tax information`,
        icon: 'ri-file-check-line',
        // `isElectronic` is the state from when the menu was built; the dialogs do not ask for it
        // anew.
        run: () => this.confirmTaxInfo(id, isElectronic),
      },
      {
        label: $localize`Enable electronic delivery`,
        icon: 'ri-mail-check-line',
        isShown: !isElectronic,
        run: () => this.enableEDelivery(id),
      },
      {
        label: $localize`Disable electronic delivery`,
        icon: 'ri-mail-close-line',
        isShown: isElectronic,
        run: () => this.disableEDelivery(id),
      },
    ];
  }

  /** Afterwards, those who still get their forms by post are asked about that. */
  async confirmTaxInfo(accountId: string, isElectronic: boolean): Promise<boolean> {
    // A failed request becomes undefined, so it shares the branch below with an empty answer.
    const entity = await this.loadingService.withLoader(this.stripeConnectAccountApi.getEntity(accountId)).catch(() => undefined);
    if (!entity) {
      this.notifyService.error($localize`The tax information could not be loaded. Please try again.`);
      return false;
    }
    // Not awaited here: the dialog service takes the promise, and the code of the dialog is
    // fetched only when somebody needs it.
    const content = import('./stripe-connect-account-tax-info-modal.component');
    const isConfirmed = await this.modalService.ask(
      content.then((file) => file.StripeConnectAccountTaxInfoModalComponent),
      entity,
    );
    // The answer is dropped on purpose of the result below: whoever confirms and then chooses "Not
    // now" has still changed something. The await keeps the caller from reloading before the
    // second dialog is closed.
    if (isConfirmed && !isElectronic) await this.enableEDelivery(accountId);
    return !!isConfirmed;
  }

  async enableEDelivery(accountId: string): Promise<boolean> {
    const content = import('./stripe-connect-account-tax-edelivery-modal.component');
    const isEnabled = await this.modalService.ask(
      content.then((file) => file.StripeConnectAccountTaxEdeliveryModalComponent),
      accountId,
    );
    // A dialog closed without an answer counts as false.
    return !!isEnabled;
  }

  async disableEDelivery(accountId: string): Promise<boolean> {
    const disabled = this.confirmAction.run({
      title: $localize`You're about to disable electronic delivery`,
      description: $localize`Are you sure you want to disable it?`,
      btnCancelTitle: $localize`Cancel`,
      btnConfirmTitle: $localize`Confirm`,
      success: $localize`Electronic delivery has been disabled.`,
      // A function, so nothing is sent while these options are put together. The same call with
      // true is made by the consent dialog.
      send: () => this.stripeConnectAccountTaxApi.eDelivery(accountId, false, withoutNotice()),
    });
    // Turns whatever the confirmation yields into the plain boolean that callers expect.
    return !!(await disabled);
  }
}
