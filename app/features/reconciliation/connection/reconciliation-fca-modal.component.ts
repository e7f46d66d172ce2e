/*
 * Asks the user to sign in at the bank again, and closes with the renewed customer source.
 * Submitting runs connect, which first gets the consent through Stripe and then hands its id to
 * our host. What connect returns arrives as the sent event and becomes the result of the modal,
 * while Cancel closes it without one.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormGroup, ReactiveFormsModule } from '@angular/forms';
import { AppConfigService } from '@app/core/config/app-config.service';
import { OutsideRefusal } from '@app/core/http/error-body';
import { withoutNotice } from '@app/core/http/request-context';
import { UserService } from '@app/core/user/user.service';
import type { BankSource } from '@app/features/payments/api/customer-source';
import { StripeConnectSourceService } from '@app/features/payments/api/stripe-connect-source.service';
import { StripeApi } from '@app/features/payments/api/stripe.api';
import { FormFrameDirective } from '@app/ui/forms/frame/form-frame.directive';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { StripeConnectFcaApi } from '../api/stripe-connect-fca.api';

/**
 * What the opener hands over: the id is for the requests, the name is only shown.
 */
export interface ReconnectedBank {
  /** Of the customer source. */
  sourceId: number;
  accountName: string;
}

@Component({
  selector: 'reconciliation-fca-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FormFrameDirective, ModalModule, ReactiveFormsModule],
  template: `
    <form modal size="sm" [config]="{ btnCloseShow: false }" [formGroup]="form" [send]="connect" (sent)="modalRef.close($event)">
      <modal-title i18n>Connect your bank</modal-title>
      <modal-body>
        <p i18n>
          Sign in at your bank, and allow us to read the statement of <strong>{{ bank.accountName }}</strong>. We only read it: no money is
          moved.
        </p>
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n type="button" (click)="modalRef.close()">Cancel</button>
        <button btn data-test="connect" i18n type="submit">Connect</button>
      </modal-footer>
    </form>
  `,
})
export class ReconciliationFcaModalComponent extends ModalBase<ReconnectedBank, BankSource> {
  private readonly stripeApi = inject(StripeApi);
  private readonly stripeConnectFcaApi = inject(StripeConnectFcaApi);
  private readonly stripeKey = inject(AppConfigService).stripeKey ?? '';
  private readonly userName = inject(UserService).user().name ?? '';

  protected readonly bank = this.modalRef.data;
  /**
   * Has no controls, as there is nothing to fill in; it is there for the submit that starts
   * connect.
   */
  protected readonly form = new FormGroup({});

  /**
   * An arrow function, because the template passes it on as a value and it still has to find this.
   */
  protected readonly connect = async (): Promise<BankSource> => {
    const { sourceId } = this.bank;
    // The order is fixed: renew needs the id that comes out of this step. If it rejects, nothing
    // is sent to renew.
    const { id } = await this.stripeApi.connectBank(this.stripeKey, this.userName, withoutNotice(), sourceId);
    const source = await this.stripeConnectFcaApi.renew(sourceId, id, withoutNotice());
    // Looks at the source as it is after the renewal. A refusal here leaves the renewal in place,
    // but the modal isn't closed with a source whose statement can't be read.
    if (!StripeConnectSourceService.isBankRequiresPermissionTransactions(source))
      throw new OutsideRefusal($localize`Your bank doesn't hand out the statement of this account yet.`);
    return source;
  };
}
