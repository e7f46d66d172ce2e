import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { rxResource } from '@angular/core/rxjs-interop';
import { UserService } from '@app/core/user/user.service';
import { adminUserRoleI18n } from '@app/core/user/user-role-i18n';
import { paymentOnlineEStatus } from '@app/features/payments/api/payment-labels';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { FailurePlaceholderComponent } from '@app/ui/display/placeholders/failure-placeholder.component';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import type { RowTable } from '@app/ui/patterns/table/column';
import { ColumnTableComponent } from '@app/ui/patterns/table/column-table.component';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import { DateFormatPipe } from '@app/ui/services/dates/date-format.pipe';
import { SupportPermission } from '../shell/api/staff-permissions';
import { fraudEStatus } from '../users/api/fraud-e-status';
import { UserProfileRoute } from '../users/api/user-profile-route';
import type { PaymentParty } from './fraud-payment';
import { FraudPaymentApi } from './fraud-payment.api';

/** Who has paid whom, with what, and who else pays with it. */
@Component({
  selector: 'fraud-payment-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDefaultDirective,
    ColumnTableComponent,
    CurrencyFormatPipe,
    DateFormatPipe,
    EStatusComponent,
    FailurePlaceholderComponent,
    ModalModule,
  ],
  template: `
    <modal size="lg">
      <modal-title i18n>Payment</modal-title>
      <modal-body>
        @if (payment.error()) {
          <failure-placeholder i18n-text text="The payment could not be loaded" (retry)="payment.reload()" />
        } @else if (payment.value(); as payment) {
          @for (party of parties(); track party.heading) {
            <h3>{{ party.heading }}</h3>
            <column-table [rows]="party.users" [table]="table" />
          }
          <p data-test="payment">
            <b>{{ payment.amount | currencyFormat: payment.currency }}</b> {{ payment.account }} ·
            {{ payment.created_at | dateFormat: 'date' }}
            <e-status [options]="statuses" [status]="payment.status" />
          </p>
          <h3>{{ payment.method }}</h3>
          @if (payment.suspicious_users.length) {
            <p i18n>Others pay with the same:</p>
            <column-table data-test="suspicious-users" [rows]="payment.suspicious_users" [table]="table" />
          } @else {
            <p i18n>Nobody else pays with it.</p>
          }
          @if (payment.can_cancel && mayCancel) {
            <button btn-default color="danger" data-test="cancel-payment" i18n type="button" (click)="cancel(payment.token)">
              Cancel payment
            </button>
          }
        } @else {
          <div aria-busy="true" class="skeleton-animation"></div>
        }
      </modal-body>
    </modal>
  `,
  styles: `
    .skeleton-animation {
      height: 240px;
    }
  `,
})
export class FraudPaymentModalComponent extends ModalBase<number, true> {
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly fraudPaymentApi = inject(FraudPaymentApi);

  protected readonly statuses = paymentOnlineEStatus;
  protected readonly mayCancel = SupportPermission.manage(inject(UserService).user().role);
  protected readonly payment = rxResource({ stream: () => this.fraudPaymentApi.getPaymentItem(this.modalRef.data) });
  protected readonly parties = computed(() => {
    const { receiver, sender } = this.payment.value() ?? {};
    return [
      ...(receiver ? [{ heading: $localize`Receiver`, users: [receiver] }] : []),
      ...(sender ? [{ heading: $localize`Sender`, users: [sender] }] : []),
    ];
  });
  protected readonly table: RowTable<PaymentParty> = {
    columns: [
      { title: $localize`Name`, text: ({ name }) => name, note: ({ email }) => email, width: '2fr' },
      { title: $localize`Role`, text: ({ role }) => adminUserRoleI18n[role] },
      { title: $localize`Fraud status`, status: ({ fraud_status }) => fraud_status, options: fraudEStatus },
      { title: $localize`Registered`, day: ({ created_at }) => created_at },
    ],
    link: ({ id, role }) => UserProfileRoute.Stats(role, id),
  };

  protected async cancel(token: string): Promise<void> {
    const isCancelled = await this.confirmAction.run({
      title: $localize`Attention!`,
      description: $localize`Are you sure you want to cancel this transfer? The receiver will be notified via email about the cancellation. Canceling this payment will also cancel all other payments that were made at the same time.`,
      btnCancelTitle: $localize`Cancel`,
      send: () => this.fraudPaymentApi.cancelPayment(token),
      success: $localize`The payment has been cancelled`,
    });
    if (isCancelled) this.modalRef.close(true);
  }
}
