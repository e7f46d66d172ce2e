import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { PaymentGatewayHelper } from '@app/features/payments/api/payment-gateway.helper';
import { UserPaymentsService } from '@app/features/payments/api/user-payments.service';
import { SettingsRoute } from '@app/features/settings/api/settings-route';
import { AccountingLayoutComponent } from './accounting-layout.component';
import { SettingsAccountingGracePeriodComponent } from './sections/settings-accounting-grace-period.component';
import { SettingsAccountingLateFeeComponent } from './sections/settings-accounting-late-fee.component';
import { SettingsAccountingPartialPaymentsComponent } from './sections/settings-accounting-partial-payments.component';
import { SettingsAccountingRecurringComponent } from './sections/settings-accounting-recurring.component';

@Component({
  selector: 'settings-accounting-invoice',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AccountingLayoutComponent,
    SettingsAccountingGracePeriodComponent,
    SettingsAccountingLateFeeComponent,
    SettingsAccountingPartialPaymentsComponent,
    SettingsAccountingRecurringComponent,
  ],
  template: `
    <accounting-layout [heading]="heading">
      <settings-accounting-recurring />
      <settings-accounting-late-fee />
      <settings-accounting-grace-period />
      @if (hasOnlinePayments()) {
        <settings-accounting-partial-payments />
      }
    </accounting-layout>
  `,
})
export class SettingsAccountingInvoiceComponent {
  private readonly userPaymentsService = inject(UserPaymentsService);
  protected readonly heading = $localize`Invoices & Late Fee`;
  /** Whatever is paid in another way, the landlord enters. */
  protected readonly hasOnlinePayments = computed(() => PaymentGatewayHelper.hasActivePayment(this.userPaymentsService.getPayments()));

  constructor() {
    const breadcrumbs = inject(BreadcrumbService);
    breadcrumbs.addLinkCrumb($localize`Settings`, SettingsRoute.List);
    breadcrumbs.addCrumb(this.heading);
  }
}
