/*
 * Lists the balances held with the payment provider, each with the state of the account and of its
 * owner. Filter and sorting pass through the load function to the API in the form it expects; the
 * label maps turn the returned states into texts. Each row links to the user where the row service
 * gives a link, and its menu leads to the user's account page and to the provider's dashboard.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { SortDirectionHelper } from '@app/core/model/sort-direction.helper';
import { fraudEStatus, fraudStatusOf } from '@app/back-office/users/api/fraud-e-status';
import { UserProfileRoute } from '@app/back-office/users/api/user-profile-route';
import { UserRowService } from '@app/back-office/users/api/user-row.service';
import { UserI18nService } from '@app/core/user/user-i18n.service';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { StaffPageNavComponent } from '../../shell/shared/staff-page-nav.component';
import type { PaymentBalance } from '../api/payment-balance';
import { balanceEStatus, paymentAccountEStatus, securityStatusOf } from '../api/payment-balance-labels';
import { PaymentBalanceApi, type PaymentBalanceParams } from '../api/payment-balance.api';
import { ProviderDashboardService } from '../api/provider-dashboard.service';
import { balanceListFilter } from './balance-list.filter';

/** Whose money lies with the payment provider, and how much of it. */
@Component({
  selector: 'payment-balance-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ListPageModule, StaffPageNavComponent],
  template: `
    <list-page heading="Balances" i18n-heading [list]="list" [texts]="texts">
      <staff-page-nav listHeading />
    </list-page>
  `,
})
export class BalanceListComponent {
  private readonly balanceApi = inject(PaymentBalanceApi);
  private readonly dashboard = inject(ProviderDashboardService);
  private readonly userI18nService = inject(UserI18nService);
  private readonly userRowService = inject(UserRowService);

  protected readonly texts = {
    icon: 'ri-wallet-3-line',
    empty: $localize`No balances`,
    description: $localize`Nobody has an account for online payments yet.`,
    failed: $localize`The balances could not be loaded`,
  };
  protected readonly list = new ListPage<PaymentBalance>({
    filter: balanceListFilter,
    // Three sources make up one request: the filter's fields, the custom values and the sorting.
    load: ({ filter, sort, custom }) => {
      // Picks the direction stored under balance, the same name the balance column gives as its
      // sort. Renaming one without the other would lose the sorting.
      const { balance: balance_order } = SortDirectionHelper.getSortDirection(sort);
      // Later parts win: a custom value replaces a filter of the same name, and the direction
      // taken from the sorting is final.
      return this.balanceApi.getPaymentsList({ ...(filter as PaymentBalanceParams), ...custom, balance_order });
    },
    table: {
      columns: [
        { title: $localize`Account`, status: ({ status }) => status, options: paymentAccountEStatus },
        { title: $localize`Security`, status: ({ user }) => securityStatusOf(user), options: balanceEStatus },
        {
          title: $localize`User`,
          person: ({ user }) => user,
          // Role and email share one line beneath the name, parted by a dot.
          note: ({ user }) => `${this.userI18nService.getUserRoleI18n(user)} · ${user.email}`,
          tooltip: ({ user }) => this.userRowService.tooltip(user),
        },
        { title: $localize`Fraud status`, status: ({ user }) => fraudStatusOf(user), options: fraudEStatus, card: 'line' },
        { title: $localize`Balance`, key: 'balance', amount: ({ balance, currency }) => ({ amount: balance, currency }), sort: 'balance' },
      ],
      // The row service decides whether and where a row leads, and the menu below asks it again,
      // so both follow the same rule.
      link: ({ user }) => this.userRowService.link(user),
      // The account entry is hidden for users without a row link. Its address needs a role, so a
      // user without one goes under all. The dashboard entry is there for each row, as it needs
      // only the email.
      actions: ({ user }) => [
        {
          label: $localize`Account and fraud`,
          type: 'account',
          icon: 'ri-shield-user-line',
          isShown: !!this.userRowService.link(user),
          link: UserProfileRoute.Account(user.role ?? 'all', user.id),
        },
        this.dashboard.view(this.dashboard.account(user.email)),
      ],
    },
  });
}
