/*
 * Offers a menu for starting an invoice with an owner, either a contribution or a distribution.
 * Each entry is a link that carries the owner and the account in its query parameters, and an
 * entry whose route the navigation service does not report as open is left out.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { TransactionAccount } from '@app/features/accounting/transaction/api/transaction-account';
import { OwnerInvoiceRoute } from '@app/features/accounting/transaction/api/transaction-route';
import { NavigationService } from '@app/shell/sidebar/navigation.service';
import { LinkAddDirective } from '@app/ui/buttons/link-add.directive';
import { MenuTriggerDirective } from '@app/ui/display/menu/menu-trigger.directive';
import { type Action, ActionMenuComponent } from '@app/ui/patterns/actions/action-menu.component';

const right = { section: PermissionSection.Accounting, action: PermissionAction.Create };

/** An owner pays into the books of a property, or gets something out of them. */
@Component({
  selector: 'owner-view-invoice-actions',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ActionMenuComponent, LinkAddDirective, MenuTriggerDirective],
  template: `
    <action-menu [actions]="actions()">
      <button data-test="dots-menu" i18n link-add menuTrigger type="button">Add invoice</button>
    </action-menu>
  `,
})
export class OwnerViewInvoiceActionsComponent {
  /** Of the owner. */
  readonly id = input.required<number | string>();

  private readonly navigationService = inject(NavigationService);
  /**
   * Computed anew when the owner's id changes, as toAction reads it. Both entries can be filtered
   * out, which leaves an empty list. The assertion on link holds because toAction sets it every
   * time, though its type allows it to be missing.
   */
  protected readonly actions = computed(() =>
    [
      this.toAction($localize`+ Contributions`, OwnerInvoiceRoute.Contribution, TransactionAccount.IncomeOwnerContribution),
      this.toAction($localize`- Distributions`, OwnerInvoiceRoute.Distribution, TransactionAccount.ExpenseOwnerDistribution),
    ].filter(({ link }) => this.navigationService.isOpen({ route: link!, isForPM: true })),
  );

  /**
   * For owner 7 a contribution gets client_id 7 and the account for owner contributions. The link
   * doubles as the type of the entry.
   */
  private toAction(label: string, link: string, account_sub_id: TransactionAccount): Action {
    return { label, link, queryParams: { client_id: this.id(), account_sub_id }, right, type: link };
  }
}
