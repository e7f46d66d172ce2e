/*
 * Lists payments between users with the fraud status of the riskier party, so that suspicious ones
 * stand out. The filter's choices go through load to the api, and the receiver's name in a row
 * opens that payment in a side modal. The modal reports back whether it cancelled the payment, and
 * the list is loaded again if so. Either party can be missing from a payment, which the columns
 * allow for.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FraudStatus } from '@app/core/user/fraud-status';
import { UserI18nService } from '@app/core/user/user-i18n.service';
import { paymentGatewayI18n } from '@app/features/payments/api/payment-gateway-labels';
import { paymentOnlineEStatus } from '@app/features/payments/api/payment-labels';
import { ModalService } from '@app/ui/modal/modal.service';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { drawnBy } from '@app/ui/patterns/table/column';
import { LoadingService } from '@app/ui/services/progress/loading.service';
import { firstValueFrom } from 'rxjs';
import { StaffPageNavComponent } from '../shell/shared/staff-page-nav.component';
import { fraudEStatus } from '../users/api/fraud-e-status';
import type { FraudPayment } from './fraud-payment';
import { FraudPaymentApi } from './fraud-payment.api';
import { fraudPaymentFilter } from './fraud-payment.filter';
import { PaymentReceiverComponent } from './payment-receiver.component';

/**
 * The order is the rule: the first status that either party has is the one shown. A Safe receiver
 * with a NotSure sender gives NotSure, since Fraud matches neither and NotSure comes before Safe.
 * Safe beside a party without a status gives Safe. If nothing matches, or both parties are
 * missing, the result is NoStatus. A new status has to be put in at its rank, or it is passed
 * over.
 */
const worst = [FraudStatus.Fraud, FraudStatus.NotSure, FraudStatus.Safe];

/** That of the party whom staff trust less. */
const getFraudStatus = ({ receiver, sender }: FraudPayment): FraudStatus =>
  worst.find((status) => [receiver, sender].some((party) => party?.fraud_status === status)) ?? FraudStatus.NoStatus;

/** Payments between users, for those who look out for stolen cards. */
@Component({
  selector: 'fraud-payment-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ListPageModule, StaffPageNavComponent],
  template: `
    <list-page heading="Payments" i18n-heading [list]="list" [texts]="texts">
      <staff-page-nav listHeading />
    </list-page>
  `,
})
export class FraudPaymentListComponent {
  private readonly fraudPaymentApi = inject(FraudPaymentApi);
  private readonly loadingService = inject(LoadingService);
  private readonly modalService = inject(ModalService);
  private readonly userI18nService = inject(UserI18nService);

  protected readonly texts = {
    icon: 'ri-shield-cross-line',
    empty: $localize`No payments`,
    description: $localize`There are no payments on this page.`,
    failed: $localize`The payments could not be loaded`,
  };
  protected readonly list = new ListPage<FraudPayment>({
    filter: fraudPaymentFilter,
    // Values from the filter replace those in custom that have the same key.
    load: ({ custom, filter }) => this.fraudPaymentApi.getPaymentsList({ ...custom, ...filter }),
    table: {
      columns: [
        { title: $localize`Date`, moment: ({ created_at }) => created_at, card: 'line' },
        {
          title: $localize`Receiver`,
          cell: drawnBy(PaymentReceiverComponent, (payment: FraudPayment) => ({
            name: payment.receiver?.name ?? '',
            note: payment.receiver
              ? [this.userI18nService.getUserRoleI18n(payment.receiver), payment.receiver.email].filter(Boolean).join(' · ')
              : '',
            // The arrow function keeps both the component and the payment of this row, so the cell
            // can call it without knowing either. In the note above it, an empty role or email is
            // dropped before joining, which leaves no stray dot.
            open: () => this.open(payment),
          })),
          card: 'title',
          width: '2fr',
        },
        { title: $localize`Fraud status`, status: getFraudStatus, options: fraudEStatus, card: 'line' },
        { title: $localize`Gateway`, text: ({ gateway }) => paymentGatewayI18n[gateway] },
        { title: $localize`Status`, status: ({ status }) => status, options: paymentOnlineEStatus, card: 'corner' },
        { title: $localize`Account`, text: ({ account }) => account },
        { title: $localize`Amount`, amount: ({ amount, currency }) => ({ amount, currency }) },
      ],
      key: ({ receiver }) => receiver?.name ?? '',
    },
  });

  /**
   * The modal's code is imported on the first click, behind the loader. It gets the id and fetches
   * the payment itself, so it does not depend on what the row holds. Its result is true after a
   * cancellation; closing it in another way gives nothing and leaves the list alone. The whole
   * list is reloaded because one cancellation can end several payments, not just the row that was
   * opened.
   */
  private async open({ id }: FraudPayment): Promise<void> {
    const { FraudPaymentModalComponent } = await this.loadingService.withLoader(import('./fraud-payment-modal.component'));
    const modal = this.modalService.openSide(FraudPaymentModalComponent, { data: id });
    if (await firstValueFrom(modal.afterClosed$)) this.list.reload();
  }
}
