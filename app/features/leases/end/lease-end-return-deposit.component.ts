/*
 * Lists the deposits held for a lease and links to the form that returns them. The list is created
 * and loaded by the page around it and comes in as an input, so a reload there shows up here too.
 * The first row fills in the link, and the total decides the wording of its label.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import type { Payment, PaymentRecord } from '@app/features/accounting/transaction/api/payment';
import { DepositRoute } from '@app/features/accounting/transaction/api/transaction-route';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import type { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { pluralForm } from '@app/ui/services/text/plural-form';

/** What is held of the deposits, and has to go back before the lease ends. */
@Component({
  selector: 'lease-end-return-deposit',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDefaultDirective, ListPageModule],
  template: `
    <h2 i18n>Return deposit</h2>
    <list-rows [list]="liabilities()" [texts]="texts" />
    @if (first(); as payment) {
      <footer>
        <a
          *permissionTooltip="right"
          btn-default
          data-po="return-deposit"
          data-test="return-deposit"
          [queryParams]="{ client_id: payment.client_id, lease_id: leaseId(), account_id: payment.account_to_id + '|' + payment.currency }"
          [routerLink]="returnLink"
          >{{ action() }}</a
        >
      </footer>
    }
  `,
  styleUrl: './lease-end-section.css',
})
export class LeaseEndReturnDepositComponent {
  readonly liabilities = input.required<ListPage<Payment, PaymentRecord>>();
  readonly leaseId = input.required<string>();

  protected readonly returnLink = DepositRoute.Return;
  /**
   * Asks for the right to edit, while the list itself is opened with the right to view: a user may
   * see the deposits and still not be allowed to return them.
   */
  protected readonly right = { section: PermissionSection.Accounting, action: PermissionAction.Edit };
  protected readonly texts = {
    icon: 'ri-hand-coin-line',
    empty: $localize`No deposits`,
    description: $localize`There are no deposits`,
    failed: $localize`The deposits could not be loaded`,
  };
  /**
   * Undefined while nothing is loaded or the list is empty, which hides the link. Client, account
   * and currency are all taken from this one payment; account 12 in USD becomes "12|USD".
   */
  protected readonly first = computed(() => this.liabilities().items()?.[0]);
  /**
   * Counts by the total that the list reports, not by the rows on screen.
   */
  protected readonly action = computed(() => {
    const what = pluralForm(this.liabilities().total(), { single: $localize`deposit`, plural: $localize`deposits` });
    return $localize`Return ${what}:deposits:`;
  });
}
