/*
 * Sums up the payments of a charge in one coloured icon, which opens a table with a row for each
 * of them. `combinedPayment` reduces the payments to a single status, and `mark` turns that into
 * the colour, icon and title of the button. Without a mark the whole menu is left out. In the
 * rows, the token of a payment links to the address that ProviderDashboardService builds from it.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { PaymentStatus } from '@app/features/payments/api/payment-status';
import { paymentOnlineEStatus } from '@app/features/payments/api/payment-labels';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { ExternalHrefDirective } from '@app/ui/display/external-link/external-href.directive';
import { MenuModule } from '@app/ui/display/menu/menu.module';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import { TooltipDirective } from '@app/ui/display/tooltip/tooltip.directive';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import { DateFormatPipe } from '@app/ui/services/dates/date-format.pipe';
import { ProviderDashboardService } from '../../payments/api/provider-dashboard.service';
import type { ChargedPayment } from '../api/dispute';
import { combinedPayment } from '../api/dispute-status';

/** By which a landlord was charged: one mark for all of them, which opens the list. */
@Component({
  selector: 'charged-payments',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [CurrencyFormatPipe, DateFormatPipe, EStatusComponent, ExternalHrefDirective, LinkDirective, MenuModule, TooltipDirective],
  template: `
    <span class="name">{{ name() }}</span>
    @if (mark(); as mark) {
      <menu align="start">
        <button menuBtnIcon type="button" [color]="mark.color" [icon]="mark.icon" [title]="mark.title"></button>
        <table menuCustom>
          <thead>
            <tr>
              <th i18n>Id</th>
              <th i18n>Date</th>
              <th i18n>Status</th>
              <th class="amount" i18n>Amount</th>
            </tr>
          </thead>
          <tbody>
            @for (payment of payments(); track payment.created_at) {
              <tr>
                <td data-test="charge-token">
                  @if (payment.token; as token) {
                    <a link [externalHref]="dashboard.payment(token)">{{ token }}</a>
                  } @else {
                    <ng-container i18n>None</ng-container>
                  }
                </td>
                <td data-test="charge-date">{{ payment.created_at | dateFormat: 'date' }}</td>
                <td data-test="charge-status">
                  <e-status [options]="statuses" [status]="payment.status" [tooltip]="payment.status_info" />
                </td>
                <td class="amount" data-test="charge-amount">{{ payment.amount | currencyFormat: payment.currency }}</td>
              </tr>
            }
          </tbody>
        </table>
      </menu>
    }
  `,
  styles: `
    /* In a table, a column says it. */
    .name {
      display: none;
      margin-inline-end: var(--space-1);
      color: var(--muted);
    }

    :host-context(.is-cards) .name {
      display: inline;
    }

    /* Its picture stands where the text of others begins. */
    button {
      margin-inline-start: calc(-1 * var(--space-2));
    }

    table {
      border-collapse: collapse;
      font-size: var(--text-sm);
      white-space: nowrap;
    }

    th,
    td {
      padding: var(--space-2);
      text-align: start;
    }

    th {
      color: var(--muted);
      font-weight: 600;
    }

    [data-test='charge-token'] {
      max-width: 150px;
      overflow: hidden;
      text-overflow: ellipsis;
    }

    .amount {
      text-align: end;
    }
  `,
})
export class ChargedPaymentsComponent {
  /**
   * It is in the page in each case, but the styles hide it unless an element further up has the
   * class `is-cards`. Cards have no column head that would say it.
   */
  readonly name = input.required<string>();
  /**
   * The rows are tracked by `created_at`, so within one list that time has to tell the payments
   * apart. A payment without a token shows "None" instead of a link.
   */
  readonly payments = input.required<readonly ChargedPayment[]>();

  /**
   * Protected rather than private, because the template calls it for the links.
   */
  protected readonly dashboard = inject(ProviderDashboardService);
  protected readonly statuses = paymentOnlineEStatus;
  /**
   * Runs again only when `payments` changes. No combined status means no mark, and then the
   * template draws nothing but the name.
   */
  protected readonly mark = computed(() => {
    const status = combinedPayment(this.payments());
    if (!status) return undefined;
    const title = $localize`Charged: ${paymentOnlineEStatus[status].text}:status:`;
    // Failure is the one case with a different icon, so it returns early. `as const` keeps the
    // colour and the icon as literal types instead of widening them to string.
    if (status === PaymentStatus.Failed) return { color: 'danger', icon: 'ri-close-circle-line', title } as const;
    // Success and all that is left share the check icon and differ in colour alone: 'primary' for
    // success, 'warning' for any other status. The title spells the status out, so the colour is
    // not the only hint.
    return { color: status === PaymentStatus.Success ? 'primary' : 'warning', icon: 'ri-checkbox-circle-line', title } as const;
  });
}
