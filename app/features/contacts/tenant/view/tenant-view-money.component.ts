import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { rightsIn } from '@app/core/permissions/rights-in';
import { CreditRoute, DepositRoute } from '@app/features/accounting/transaction/api/transaction-route';
import { NavigationService } from '@app/shell/sidebar/navigation.service';
import { MenuBtnIconDirective } from '@app/ui/display/menu/menu-btn-icon.directive';
import { type Action, ActionMenuComponent } from '@app/ui/patterns/actions/action-menu.component';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import type { ContactStatistics } from '../../contact/api/user-client';

const right = rightsIn(PermissionSection.Accounting);
const [add, edit] = [right(PermissionAction.Create), right(PermissionAction.Edit)];

/** What a tenant owes, and what is held for them, each with what can be done about it. */
@Component({
  selector: 'tenant-view-money',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ActionMenuComponent, CurrencyFormatPipe, MenuBtnIconDirective],
  template: `
    <dl>
      @for (figure of figures(); track figure.test) {
        <dt>{{ figure.label }}</dt>
        <dd>
          <span [attr.data-test]="figure.test">{{ figure.amount.total | currencyFormat: figure.amount.currency }}</span>
          <action-menu [actions]="figure.actions" [attr.data-test]="figure.test + '-menu'"><menu-btn-icon size="sm" /></action-menu>
        </dd>
      }
    </dl>
  `,
  styles: `
    dl {
      display: grid;
      grid-template-columns: 1fr auto;
      gap: 0 var(--space-3);
      align-items: center;
      margin: var(--space-4) 0 0;
      padding: var(--space-2) var(--space-2) var(--space-2) var(--space-4);
      border-radius: var(--radius);
      background: var(--page);
    }

    dt {
      color: var(--muted);
      font-weight: 400;
    }

    dd {
      display: flex;
      align-items: center;
      justify-content: end;
      min-height: 32px;
      margin: 0;
      color: var(--ink);
      font-weight: 600;
      font-variant-numeric: tabular-nums;
    }
  `,
})
export class TenantViewMoneyComponent {
  readonly statistics = input.required<ContactStatistics>();
  readonly tenantId = input.required<number | string>();

  private readonly navigationService = inject(NavigationService);

  protected readonly figures = computed(() => {
    const { transactions_outstanding, transactions_deposits, transactions_credits } = this.statistics();
    const { Apply, Return } = DepositRoute;
    return [
      {
        test: 'outstanding',
        label: $localize`Outstanding`,
        amount: transactions_outstanding,
        actions: this.lead([{ label: $localize`Bulk payments`, link: '/transactions/bulk_payments', right: edit }]),
      },
      {
        test: 'deposits',
        label: $localize`Deposits`,
        amount: transactions_deposits,
        actions: this.lead([
          { label: $localize`Add deposit`, link: DepositRoute.Add, right: add },
          { label: $localize`Return deposit`, link: Return, right: edit, isShown: transactions_deposits.total > 0 },
          { label: $localize`Apply deposit`, link: Apply, right: edit, isShown: transactions_deposits.total > 0 },
        ]),
      },
      {
        test: 'credits',
        label: $localize`Credits`,
        amount: transactions_credits,
        actions: this.lead([
          { label: $localize`Add credit`, link: CreditRoute.Add, right: add },
          { label: $localize`Apply credits`, link: Apply, right: edit, isShown: transactions_credits.total > 0 },
        ]),
      },
    ];
  });

  /** To pages about this tenant. */
  private lead(actions: readonly (Action & { link: string })[]): Action[] {
    return actions
      .filter(({ link }) => this.navigationService.isOpen({ route: link }))
      .map((action) => ({ ...action, type: action.link, queryParams: { client_id: this.tenantId() } }));
  }
}
