/*
 * Shows one payment in a side modal: its facts, then the receiver and the sender, each with the
 * payment method and the users who share it. The modal is given an id and loads the record through
 * page; until the record is there, the template shows record-share in its place. Facts and parties
 * are computed from that record and follow it. Staff who may manage can cancel the payment, which
 * closes the modal with true so that the opener knows its data is out of date.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import { UserI18nService } from '@app/core/user/user-i18n.service';
import { extendedTransactionEStatus } from '@app/features/accounting/transaction/api/transaction-labels';
import { paymentGatewayI18n } from '@app/features/payments/api/payment-gateway-labels';
import { paymentOnlineEStatus } from '@app/features/payments/api/payment-labels';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { RecordPage } from '@app/ui/patterns/record/record-page';
import { RecordShareComponent } from '@app/ui/patterns/record/record-share.component';
import type { RowTable } from '@app/ui/patterns/table/column';
import { ColumnTableComponent } from '@app/ui/patterns/table/column-table.component';
import { type Fact, FactsComponent } from '@app/ui/patterns/view/facts.component';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import { CurrencyService } from '@app/ui/services/currency/currency.service';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { SupportPermission } from '../shell/api/staff-permissions';
import { fraudEStatus, fraudStatusOf } from '../users/api/fraud-e-status';
import { UserRowService } from '../users/api/user-row.service';
import type { PaymentParty } from './fraud-payment';
import { FraudPaymentApi } from './fraud-payment.api';
import { PaymentMethodUsersComponent } from './payment-method-users.component';

/** Who has paid whom, with what, and who else pays with it. */
@Component({
  selector: 'fraud-payment-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDefaultDirective,
    ColumnTableComponent,
    CurrencyFormatPipe,
    EStatusComponent,
    FactsComponent,
    ModalModule,
    PaymentMethodUsersComponent,
    RecordShareComponent,
  ],
  template: `
    <modal size="lg" type="side">
      <modal-title i18n>Payment</modal-title>
      <modal-body>
        @if (page.record(); as payment) {
          <section data-test="payment">
            <h3>
              {{ payment.amount | currencyFormat: payment.currency }}
              <e-status [options]="statuses" [status]="payment.status" />
            </h3>
            <facts [facts]="facts()" />
            @if (payment.can_cancel && mayCancel) {
              <button btn-default color="danger" data-test="cancel-payment" i18n type="button" (click)="cancel(payment.token)">
                Cancel payment
              </button>
            }
          </section>
          @for (party of parties(); track party.heading) {
            <section>
              <h3>{{ party.heading }}</h3>
              <column-table isCards [rows]="[party.user]" [table]="table" />
              @if (party.method; as method) {
                <payment-method-users [method]="method" [ownerId]="party.user.id" [table]="table" />
              } @else {
                <p i18n>No bank account can take the money yet.</p>
              }
            </section>
          }
        } @else {
          <record-share failure="The payment could not be loaded" i18n-failure isSmall [page]="page" />
        }
      </modal-body>
    </modal>
  `,
  styles: `
    section + section {
      margin-top: var(--space-5);
    }

    column-table + * {
      display: block;
      margin-top: var(--space-3);
    }

    h3 {
      display: flex;
      gap: var(--space-2);
      align-items: center;
      margin-bottom: var(--space-3);
    }

    [data-test='cancel-payment'] {
      margin-top: var(--space-4);
    }
  `,
})
export class FraudPaymentModalComponent extends ModalBase<number, true> {
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly currencyService = inject(CurrencyService);
  private readonly dateFormatService = inject(DateFormatService);
  private readonly fraudPaymentApi = inject(FraudPaymentApi);
  private readonly userI18nService = inject(UserI18nService);

  protected readonly statuses = paymentOnlineEStatus;
  /**
   * One half of the condition for the button. The other is can_cancel on the payment, so a manager
   * sees no button for a payment that cannot be cancelled.
   */
  protected readonly mayCancel = SupportPermission.manage(inject(UserService).user().role);
  /**
   * The id comes from the modal's data and not from the address, which is why param is null. The
   * modalRef is inherited from ModalBase.
   */
  protected readonly page = new RecordPage({ param: null, load: () => this.fraudPaymentApi.getPaymentItem(this.modalRef.data) });
  /**
   * The assertion on record() holds because the template reads facts inside the block that checks
   * for a record. Reading it elsewhere before the payment is loaded would throw.
   */
  protected readonly facts = computed((): Fact[] => {
    // A payment can come without an invoice. Then the two invoice rows are left out, and Invoice
    // and Paid have the value null, which makes five facts in place of seven.
    const { account, created_at, gateway, transaction } = this.page.record()!;
    // Without a transaction this is empty, too, and the Invoice row does not use it. With one, id
    // 41 and the text Open give "#41, Open".
    const status = transaction && extendedTransactionEStatus[transaction.status].text;
    return [
      { label: $localize`Made`, value: this.dateFormatService.format(created_at, 'datetime') },
      { label: $localize`Gateway`, value: paymentGatewayI18n[gateway] },
      { label: $localize`Account`, value: account },
      { label: $localize`Invoice`, value: transaction ? `#${transaction.id}, ${status}` : null },
      ...(transaction
        ? [
            { label: $localize`Invoice amount`, value: this.currencyService.getAmount(transaction.amount, transaction.currency) },
            { label: $localize`Invoice created`, value: this.dateFormatService.format(transaction.created_at, 'datetime') },
          ]
        : []),
      { label: $localize`Paid`, value: transaction?.paid_at ? this.dateFormatService.format(transaction.paid_at, 'date') : null },
    ];
  });
  /**
   * Receiver first, then sender, and a missing one is skipped, so the result has none, one or two
   * entries. The methods are paired by hand: receiver_method belongs to the receiver and method to
   * the sender. The template tracks entries by heading, so the headings have to differ. Before the
   * record is loaded, the empty object makes this an empty list.
   */
  protected readonly parties = computed(() => {
    const { method, receiver, receiver_method, sender } = this.page.record() ?? {};
    return [
      ...(receiver ? [{ heading: $localize`Receiver`, user: receiver, method: receiver_method }] : []),
      ...(sender ? [{ heading: $localize`Sender`, user: sender, method }] : []),
    ];
  });
  /**
   * One table serves both the party itself and the users who share the payment method, so the two
   * can be compared column by column. It is a field and not a computed because nothing in it
   * depends on the record, and its inject calls have to run while the component is built.
   */
  protected readonly table: RowTable<PaymentParty> = {
    columns: [
      {
        title: $localize`Name`,
        text: ({ name }) => name,
        tooltip: inject(UserRowService).tooltip,
        // Role and email in one line. An empty part is removed before joining, so a user without
        // an email shows the role alone, with no dot after it.
        note: (user) => [this.userI18nService.getUserRoleI18n(user), user.email].filter(Boolean).join(' · '),
        width: '2fr',
      },
      { title: $localize`Fraud status`, status: fraudStatusOf, options: fraudEStatus },
      { title: $localize`Registered`, moment: ({ created_at }) => created_at },
    ],
    link: inject(UserRowService).link,
  };

  /**
   * Cancels by the payment's token, whereas loading goes by its id; the template passes the token
   * from the loaded record. The request sits in send and is left to the confirm service, which
   * also gets the warning that payments made at the same time are cancelled as well.
   */
  protected async cancel(token: string): Promise<void> {
    const isCancelled = await this.confirmAction.run({
      title: $localize`Attention!`,
      description: $localize`Are you sure you want to cancel this transfer? The receiver will be notified via email about the cancellation.\n\nCanceling this payment will also cancel all other payments that were made at the same time.`,
      btnCancelTitle: $localize`Cancel`,
      send: () => this.fraudPaymentApi.cancelPayment(token),
      success: $localize`The payment has been cancelled`,
    });
    // Closes with true after a cancellation alone. If staff step back from the confirmation, the
    // modal stays open with the payment still in view, and the list behind it is not reloaded.
    if (isCancelled) this.modalRef.close(true);
  }
}
