/*
 * Pairs three sums from the contact's statistics, outstanding, deposits and credits, with links to
 * the pages where they can be handled. The figures are computed from the statistics input and
 * passed whole to the shared money component. On the way every action goes through one helper,
 * which drops pages that are not open and adds the tenant to the link.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { rightsIn } from '@app/core/permissions/rights-in';
import { CreditRoute, DepositRoute } from '@app/features/accounting/transaction/api/transaction-route';
import { NavigationService } from '@app/shell/sidebar/navigation.service';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import type { ContactStatistics } from '../../contact/api/user-client';
import { ContactMoneyComponent } from '../../contact/shared/view/contact-money.component';

const right = rightsIn(PermissionSection.Accounting);
/**
 * Made once for the module, as they do not depend on the tenant. Adding money asks for the right
 * to create, and moving what is already there for the right to edit.
 */
const [add, edit] = [right(PermissionAction.Create), right(PermissionAction.Edit)];

/** What a tenant owes, and what is held for them, each with what can be done about it. */
@Component({
  selector: 'tenant-view-money',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ContactMoneyComponent],
  template: '<contact-money [figures]="figures()" />',
})
export class TenantViewMoneyComponent {
  readonly statistics = input.required<ContactStatistics>();
  readonly tenantId = input.required<number | string>();

  private readonly navigationService = inject(NavigationService);

  /**
   * Reads the statistics, the tenant's id and the open pages together, so a change of either input
   * gives a new set of figures. Returning and applying are shown for a total above zero: with
   * deposits of 150 both appear, with 0 just "Add deposit" is left.
   */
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
    // Pages that are not open are removed here, whereas an action with isShown false stays in the
    // array for the menu to hide. The link doubles as the type, and the tenant travels as
    // client_id: for tenant 42 the bulk payments entry gets the type '/transactions/bulk_payments'
    // and the query { client_id: 42 }. The actions are copied, not changed in place. The parameter
    // type insists on a link because both steps rely on it.
    return actions
      .filter(({ link }) => this.navigationService.isOpen({ route: link }))
      .map((action) => ({ ...action, type: action.link, queryParams: { client_id: this.tenantId() } }));
  }
}
