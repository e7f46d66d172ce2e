/*
 * Offers the forms that record money as buttons or menus above a list. Two fixed tables of
 * entries, one for each direction, are filtered by what the navigation service reports as open and
 * turned into menu actions. A computed value then arranges them into groups: two on wide screens,
 * a single one on phones. The template draws a link for a group with one action and a menu
 * otherwise, each under the same permission.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import type { NavigationTarget } from '@app/core/portals/navigation';
import { NavigationService } from '@app/shell/sidebar/navigation.service';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { MenuTriggerDirective } from '@app/ui/display/menu/menu-trigger.directive';
import { type Action, ActionMenuComponent } from '@app/ui/patterns/actions/action-menu.component';
import { PermissionTooltipDirective } from '@app/ui/permissions/permission-tooltip.directive';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { RecurringRoute } from '../../recurring/api/recurring-route';
import { BulkPaymentRoute, CreatePaymentRoute, InvoiceRoute, ManagementFeeRoute, OwnerInvoiceRoute } from '../api/transaction-route';

/**
 * Needed to create in accounting. It applies to the buttons as a whole, while single entries are
 * left out by `toActions`.
 */
const right = { section: PermissionSection.Accounting, action: PermissionAction.Create };

/** Phones have both lists in one: what is called the same in each has a name of its own there. */
type Entry = NavigationTarget & { label: string; phoneLabel?: string };

/**
 * The order here is the order in the menu. Entries are passed whole to the navigation service, so
 * a flag such as `isForPM` counts there together with the route.
 */
const out: Entry[] = [
  { label: $localize`Expense invoice`, route: InvoiceRoute.Expense },
  { label: $localize`Expense payment`, route: CreatePaymentRoute.Expense },
  { label: $localize`Recurring expense`, route: RecurringRoute.Expense },
  { label: $localize`Bulk change`, phoneLabel: $localize`Bulk change of expenses`, route: BulkPaymentRoute.Expense },
  { label: $localize`Return deposit`, route: '/transactions/deposit/return' },
  { label: $localize`Apply deposit`, route: '/transactions/deposit/apply' },
  { label: $localize`Owner distributions`, route: OwnerInvoiceRoute.Distribution, isForPM: true },
];
/**
 * On phones these come before the outgoing ones, in the same menu. An entry whose label also
 * occurs in the other table needs a `phoneLabel`, or the two could not be told apart there.
 */
const into: Entry[] = [
  { label: $localize`Income invoice`, route: InvoiceRoute.Income },
  { label: $localize`Income payment`, route: CreatePaymentRoute.Income },
  { label: $localize`Recurring income`, route: RecurringRoute.Income },
  { label: $localize`Bulk change`, phoneLabel: $localize`Bulk change of income`, route: BulkPaymentRoute.Income },
  { label: $localize`Deposit`, route: '/transactions/deposit/add' },
  { label: $localize`Credits`, route: '/transactions/credits/add' },
  { label: $localize`Owner contribution`, route: OwnerInvoiceRoute.Contribution, isForPM: true },
  { label: $localize`Management fee`, route: ManagementFeeRoute.Add, isForPM: true },
];

/** All forms that write into the books. Where there is but one, its button leads straight there. */
@Component({
  selector: 'transaction-list-action',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ActionMenuComponent, BtnDirective, MenuTriggerDirective, PermissionTooltipDirective, RouterLinkDirective],
  template: `
    @for (group of groups(); track group.test) {
      @if (group.actions.length === 1) {
        <a
          *permissionTooltip="right"
          btn
          [attr.data-test]="group.test"
          [class.transparent]="group.isSecond"
          [color]="group.isSecond ? 'neutral' : 'primary'"
          icon="ri-add-line"
          [routerLink]="group.actions[0]!.link!"
          >{{ group.label }}</a
        >
      } @else {
        <action-menu [actions]="group.actions">
          <button
            *permissionTooltip="right"
            btn
            menuTrigger
            type="button"
            [attr.data-test]="group.test"
            [class.transparent]="group.isSecond"
            [color]="group.isSecond ? 'neutral' : 'primary'"
            [icon]="group.icon"
          >
            {{ group.label }}
          </button>
        </action-menu>
      }
    }
  `,
  styles: `
    :host {
      display: flex;
      gap: 10px;
    }
  `,
})
export class TransactionListActionComponent {
  private readonly navigationService = inject(NavigationService);
  private readonly isMobile = inject(MediaService).isMobile;

  /**
   * The template can reach only members of the class, hence this copy of the constant.
   */
  protected readonly right = right;

  /**
   * Computed anew when the screen changes between phone and wide, as `isMobile` is read both here
   * and in `toActions`. The `test` names must differ within a result, because the template tracks
   * groups by them.
   */
  protected readonly groups = computed(() => {
    const [moneyIn, moneyOut] = [this.toActions(into), this.toActions(out)];
    const icon = 'ri-arrow-down-s-line';
    // Wide screens put money out first but mark it as second, which makes its button neutral and
    // transparent, so money in stands out as the primary one. The phone group has no `isSecond`
    // and is primary as well.
    return this.isMobile()
      ? [{ label: $localize`Add transaction`, test: 'add-transaction', icon: 'ri-add-line', actions: [...moneyIn, ...moneyOut] }]
      : [
          { label: $localize`Money out`, test: 'money-out', icon, actions: moneyOut, isSecond: true },
          { label: $localize`Money in`, test: 'money-in', icon, actions: moneyIn },
        ];
  });

  /**
   * Drops entries that are not open before their labels are chosen. On a phone "Bulk change"
   * becomes "Bulk change of income", while "Deposit", which has no `phoneLabel`, keeps its label.
   * The route serves both as link and as `type`, so it has to be unique within a menu if its
   * actions are to be told apart.
   */
  private toActions(entries: readonly Entry[]): Action[] {
    return entries
      .filter((entry) => this.navigationService.isOpen(entry))
      .map(({ label, phoneLabel, route }) => ({ label: (this.isMobile() && phoneLabel) || label, link: route, type: route }));
  }
}
