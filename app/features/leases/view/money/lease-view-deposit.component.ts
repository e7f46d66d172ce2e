/*
 * Lists the deposits of a lease in a table and offers links to apply a deposit or return one. The
 * parent hands in the deposits and the lease; the tenant comes from the route and goes along in
 * the links, together with the lease id. Two rights are at work: editing in accounting governs the
 * links above the table, viewing governs whether a row opens its transaction. A deposit without an
 * id stays in the list, but has no status and no link.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { PermissionService } from '@app/core/permissions/permission.service';
import { DepositRoute, TransactionRoute } from '@app/features/accounting/transaction/api/transaction-route';
import { extendedTransactionEStatus } from '@app/features/accounting/transaction/api/transaction-labels';
import { TransactionExtendedStatusHelper } from '@app/features/accounting/transaction/api/transaction-status';
import { LinkIconDirective } from '@app/ui/buttons/link-icon.directive';
import { routeParamSignal } from '@app/ui/forms/model/route-param-signal';
import type { RowTable } from '@app/ui/patterns/table/column';
import { ColumnTableComponent } from '@app/ui/patterns/table/column-table.component';
import { PermissionTooltipDirective } from '@app/ui/permissions/permission-tooltip.directive';
import { CurrencyService } from '@app/ui/services/currency/currency.service';
import { type Lease, LeaseStatusHelper } from '../../api/lease';
import type { LeaseViewDeposit } from '../../api/lease-write';
import { LeasePanelComponent } from '../../shared/view/lease-panel.component';
import { splitBelow } from './split-below';

/** What is held for the tenants. A deposit of a draft has no invoice yet. */
@Component({
  selector: 'lease-view-deposit',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ColumnTableComponent, LeasePanelComponent, LinkIconDirective, PermissionTooltipDirective, RouterLinkDirective],
  template: `
    <lease-panel empty="No deposits added" heading="Deposits" i18n-empty i18n-heading icon="ri-hand-coin-line" [count]="deposits().length">
      <div class="ways" panelAction>
        @for (way of ways(); track way.link) {
          <a
            *permissionTooltip="right"
            link-icon
            size="sm"
            [attr.data-test]="way.test"
            [icon]="way.icon"
            [queryParams]="whose()"
            [routerLink]="way.link"
          >
            {{ way.label }}
          </a>
        }
      </div>
      <column-table [rows]="deposits()" [table]="table" />
    </lease-panel>
  `,
  styles: `
    .ways {
      display: flex;
      gap: var(--space-4);
    }
  `,
})
export class LeaseViewDepositComponent {
  readonly deposits = input.required<readonly LeaseViewDeposit[]>();
  readonly lease = input.required<Lease>();

  private readonly currencyService = inject(CurrencyService);
  /**
   * Read once when the component is created; the row links below reuse the result.
   */
  private readonly mayOpen = inject(PermissionService).hasPermission(PermissionSection.Accounting, PermissionAction.View);

  private readonly tenantId = routeParamSignal('id');
  protected readonly right = { section: PermissionSection.Accounting, action: PermissionAction.Edit };
  /**
   * Query parameters for both forms, so they know whom the money belongs to: on the path of tenant
   * 201 and lease 9 they are client_id 201 and lease_id 9.
   */
  protected readonly whose = computed(() => ({ client_id: this.tenantId(), lease_id: this.lease().id }));
  /** What is held when a lease ends stays as it is. */
  protected readonly ways = computed(() => {
    // One deposit with something held is enough for Return. With held amounts of 0 and 500 on a
    // running lease both links show; with 0 throughout, or once the lease has ended, only Apply is
    // left.
    const isHeld = this.deposits().some(({ held }) => held > 0) && !LeaseStatusHelper.isEnded(this.lease().lease_status);
    return [
      ...(isHeld ? [{ label: $localize`Return`, icon: 'ri-subtract-line', link: DepositRoute.Return, test: 'return-deposit' }] : []),
      { label: $localize`Apply`, icon: 'ri-add-line', link: DepositRoute.Apply, test: 'apply-deposit' },
    ];
  });
  protected readonly table: RowTable<LeaseViewDeposit> = {
    columns: [
      {
        title: $localize`Status`,
        // Status is compared with null and not tested for truth, so that a status of 0 would still
        // get its label. A null result leads to the text of none below.
        status: ({ id, meta, status }) => (id && status !== null ? TransactionExtendedStatusHelper.getExtendedStatus(status, meta) : null),
        options: extendedTransactionEStatus,
        none: () => $localize`Not posted yet`,
        card: 'line',
      },
      { title: $localize`Due date`, day: ({ date, invoice_date }) => date ?? invoice_date },
      {
        title: $localize`Category`,
        width: '2fr',
        // The sub-account is the more exact name and wins: Pet deposit is shown, not Deposits.
        text: ({ account, account_sub }) => (account_sub ?? account).name,
        below: splitBelow(),
        card: 'title',
      },
      { title: $localize`Day paid`, day: ({ paid_at }) => paid_at },
      {
        title: $localize`Total`,
        key: 'deposit-amount',
        // The row itself serves as the amount, since it has both amount and currency.
        amount: (deposit) => deposit,
        below: { title: $localize`Paid`, amount: ({ currency, paid }) => ({ amount: paid, currency }) },
        // Speaks up only when held and paid differ: 500 paid with 300 held adds a note about the
        // 300, while 500 and 500, or 0 and 0, add none.
        note: ({ currency, held, paid }) =>
          held === paid ? null : $localize`Held ${this.currencyService.getAmount(held, currency)}:amount:`,
        card: 'corner',
      },
    ],
    // Null leaves the row without a link, either because nothing is posted yet or because the
    // member may not view accounting.
    link: ({ id }) => (id && this.mayOpen ? TransactionRoute.Details(id) : null),
    key: () => 'deposit-table',
  };
}
