/*
 * Shows the bank accounts from which the user pays and lets them add another. The list page loads
 * them through the customer source API and draws one item per bank, which brings its own actions.
 * Adding is left to a service, and the list is loaded again once that reports success.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { inBackground } from '@app/core/http/request-context';
import { SettingsHeaderComponent } from '@app/features/settings/shared/settings-header.component';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { from, map } from 'rxjs';
import { BankEvent } from '../api/bank-event';
import type { BankSource } from '../api/customer-source';
import { StripeConnectCustomerSourceApi } from '../api/customer-source.api';
import { PaymentSourceType } from '../api/payment-source-type';
import { StripeConnectCustomerBankAddService } from '../api/stripe-connect-customer-bank-add.service';
import { StripeConnectCustomerBankItemComponent } from './stripe-connect-customer-bank-item.component';

/** The bank accounts with which a tenant pays. */
@Component({
  selector: 'stripe-connect-customer-bank',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDirective, ListPageModule, SettingsHeaderComponent, StripeConnectCustomerBankItemComponent],
  template: `
    <settings-header heading="Bank accounts" i18n-heading>
      <button btn data-test="add-bank" i18n icon="ri-add-line" type="button" (click)="add()">Add bank account</button>
    </settings-header>
    <list-rows [texts]="texts">
      <ng-template let-banks [listRows]="list">
        @for (bank of banks; track bank.id) {
          <stripe-connect-customer-bank-item [bank]="bank" />
        }
      </ng-template>
    </list-rows>
  `,
})
export class StripeConnectCustomerBankComponent {
  private readonly bankAddService = inject(StripeConnectCustomerBankAddService);
  private readonly stripeConnectCustomerSourceApi = inject(StripeConnectCustomerSourceApi);

  protected readonly texts = {
    empty: $localize`No bank accounts`,
    description: $localize`Add a bank account, and pay your rent from it without the fee of a card.`,
    failed: $localize`Your bank accounts could not be loaded`,
    icon: 'ri-bank-line',
  };
  /**
   * Besides the reload in add, the list is tied to the event for changed banks, which concerns
   * changes made outside this component, such as those from an item's menu.
   */
  protected readonly list = new ListPage<BankSource>({
    isWhole: true,
    follows: BankEvent.Changed,
    // The API's list is used as a single page, so the pagination is made up from its length: three
    // banks give a count, a page size and a total of 3 on page 1 of 1. The cast to BankSource
    // relies on the request asking for bank accounts only.
    load: () =>
      from(this.stripeConnectCustomerSourceApi.getSources({ type: PaymentSourceType.BankAccount }, inBackground())).pipe(
        map(({ list }) => ({
          list: list as BankSource[],
          pagination: { current_page: 1, per_page: list.length, count: list.length, total: list.length, total_pages: 1 },
        })),
      ),
  });

  /**
   * If nothing was added, the result is falsy and the list stays as it is, without another
   * request.
   */
  protected async add(): Promise<void> {
    if (await this.bankAddService.addBank()) this.list.reload();
  }
}
