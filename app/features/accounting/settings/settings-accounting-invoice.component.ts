/*
 * Puts the accounting sections one below the other under a common heading. The sections share no
 * form: each keeps its own values and saves them by itself, so this component passes nothing to
 * them. What it decides is whether partial payments are offered, which depends on an active way to
 * be paid online.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { PaymentGatewayHelper } from '@app/features/payments/api/payment-gateway.helper';
import { UserPaymentsService } from '@app/features/payments/api/user-payments.service';
import { AccountingLayoutComponent } from './accounting-layout.component';
import { SettingsAccountingGracePeriodComponent } from './sections/settings-accounting-grace-period.component';
import { SettingsAccountingLateFeeComponent } from './sections/settings-accounting-late-fee.component';
import { SettingsAccountingPartialPaymentsComponent } from './sections/settings-accounting-partial-payments.component';
import { SettingsAccountingRecurringComponent } from './sections/settings-accounting-recurring.component';

/**
 * The order of the sections matters to the spec, which finds buttons and switches by position:
 * recurring first, late fees second, partial payments last.
 */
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
    <accounting-layout heading="Invoices & Late Fee" i18n-heading>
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
  /**
   * Its payments are read inside the computed below, not stored here.
   */
  private readonly userPaymentsService = inject(UserPaymentsService);
  /** Whatever is paid in another way, the landlord enters. */
  protected readonly hasOnlinePayments = computed(() => PaymentGatewayHelper.hasActivePayment(this.userPaymentsService.getPayments()));
}
