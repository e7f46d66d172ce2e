import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FraudStatus } from '@app/core/user/fraud-status';
import { adminUserRoleI18n } from '@app/core/user/user-role-i18n';
import { paymentOnlineEStatus } from '@app/features/payments/api/payment-labels';
import { ModalService } from '@app/ui/modal/modal.service';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { StaffPageNavComponent } from '../shell/shared/staff-page-nav.component';
import { fraudEStatus } from '../users/api/fraud-e-status';
import type { FraudPayment } from './fraud-payment';
import { FraudPaymentApi } from './fraud-payment.api';
import { fraudPaymentFilter } from './fraud-payment.filter';

const worst = [FraudStatus.Fraud, FraudStatus.NotSure, FraudStatus.Safe];

/** That of the party whom staff trust less. */
const getFraudStatus = ({ receiver, sender }: FraudPayment): FraudStatus | undefined =>
  worst.find((status) => [receiver, sender].some((party) => party?.fraud_status === status));

/** Payments between users, for those who look out for stolen cards. */
@Component({
  selector: 'fraud-payment-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ListPageModule, StaffPageNavComponent],
  template: `
    <list-page heading="Payments" i18n-heading [list]="list" [texts]="texts">
      <staff-page-nav i18n-title listHeading title="Payments" />
    </list-page>
  `,
})
export class FraudPaymentListComponent {
  private readonly fraudPaymentApi = inject(FraudPaymentApi);
  private readonly modalService = inject(ModalService);

  protected readonly texts = {
    icon: 'ri-shield-cross-line',
    empty: $localize`No payments`,
    description: $localize`There are no payments on this page.`,
    failed: $localize`The payments could not be loaded`,
  };
  protected readonly list = new ListPage<FraudPayment>({
    filter: fraudPaymentFilter,
    load: ({ custom, filter }) => this.fraudPaymentApi.getPaymentsList({ ...custom, ...filter }),
    table: {
      columns: [
        { title: $localize`Date`, day: ({ created_at }) => created_at },
        {
          title: $localize`Receiver`,
          text: ({ receiver }) => receiver?.name,
          note: ({ receiver }) => receiver && adminUserRoleI18n[receiver.role],
          width: '2fr',
        },
        { title: $localize`Fraud status`, status: getFraudStatus, options: fraudEStatus },
        { title: $localize`Status`, status: ({ status }) => status, options: paymentOnlineEStatus },
        { title: $localize`Account`, text: ({ account }) => account },
        { title: $localize`Amount`, amount: ({ amount, currency }) => ({ amount, currency }) },
      ],
      actions: (payment) => [{ label: $localize`Details`, icon: 'ri-eye-line', type: 'details', run: () => this.open(payment) }],
    },
  });

  private async open({ id }: FraudPayment): Promise<boolean> {
    const dialog = import('./fraud-payment-modal.component').then((file) => file.FraudPaymentModalComponent);
    return !!(await this.modalService.ask(dialog, id));
  }
}
