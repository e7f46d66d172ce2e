import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import type { NavigationTarget } from '@app/core/portals/navigation';
import { NavigationService } from '@app/shell/sidebar/navigation.service';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { MenuTriggerDirective } from '@app/ui/display/menu/menu-trigger.directive';
import { type Action, ActionMenuComponent } from '@app/ui/patterns/actions/action-menu.component';
import { PermissionTooltipDirective } from '@app/ui/permissions/permission-tooltip.directive';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { RecurringRoute } from '../../recurring/api/recurring-route';
import { BulkPaymentRoute, CreatePaymentRoute, InvoiceRoute, ManagementFeeRoute, OwnerInvoiceRoute } from '../api/transaction-route';

const right = { section: PermissionSection.Accounting, action: PermissionAction.Create };

type Entry = NavigationTarget & { label: string };

const out: Entry[] = [
  { label: $localize`Expense invoice`, route: InvoiceRoute.Expense },
  { label: $localize`Expense payment`, route: CreatePaymentRoute.Expense },
  { label: $localize`Recurring expense`, route: RecurringRoute.Expense },
  { label: $localize`Bulk change`, route: BulkPaymentRoute.Expense },
  { label: $localize`Return deposit`, route: '/transactions/deposit/return' },
  { label: $localize`Apply deposit`, route: '/transactions/deposit/apply' },
  { label: $localize`Owner distributions`, route: OwnerInvoiceRoute.Distribution, isForPM: true },
];
const into: Entry[] = [
  { label: $localize`Income invoice`, route: InvoiceRoute.Income },
  { label: $localize`Income payment`, route: CreatePaymentRoute.Income },
  { label: $localize`Recurring income`, route: RecurringRoute.Income },
  { label: $localize`Bulk change`, route: BulkPaymentRoute.Income },
  { label: $localize`Deposit`, route: '/transactions/deposit/add' },
  { label: $localize`Credits`, route: '/transactions/credits/add' },
  { label: $localize`Owner contribution`, route: OwnerInvoiceRoute.Contribution, isForPM: true },
  { label: $localize`Management fee`, route: ManagementFeeRoute.Add, isForPM: true },
];

/** All forms that write into the books. */
@Component({
  selector: 'transaction-list-action',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ActionMenuComponent, BtnDefaultDirective, BtnDirective, MenuTriggerDirective, PermissionTooltipDirective],
  template: `
    @if (isMobile()) {
      <action-menu [actions]="[...moneyIn(), ...moneyOut()]">
        <button *permissionTooltip="right" btn data-test="add-transaction" i18n icon="ri-add-line" menuTrigger type="button">
          Add transaction
        </button>
      </action-menu>
    } @else {
      <action-menu [actions]="moneyOut()">
        <button *permissionTooltip="right" btn-default data-test="money-out" i18n icon="ri-arrow-down-s-line" menuTrigger type="button">
          Money out
        </button>
      </action-menu>
      <action-menu [actions]="moneyIn()">
        <button *permissionTooltip="right" btn data-test="money-in" i18n icon="ri-arrow-down-s-line" menuTrigger type="button">
          Money in
        </button>
      </action-menu>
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
  protected readonly isMobile = inject(MediaService).isMobile;

  protected readonly right = right;

  protected readonly moneyOut = computed(() => this.toActions(out));
  protected readonly moneyIn = computed(() => this.toActions(into));

  private toActions(entries: readonly Entry[]): Action[] {
    return entries.filter((entry) => this.navigationService.isOpen(entry)).map(({ label, route }) => ({ label, link: route, type: route }));
  }
}
