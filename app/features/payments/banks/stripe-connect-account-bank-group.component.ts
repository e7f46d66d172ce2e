/*
 * Lists the banks of one account. When the component starts, it builds a ListPage whose `load`
 * asks the API for this account's banks only. The list follows `BankEvent.Changed`, and the parent
 * can also reload it through the public `list`.
 */
import { ChangeDetectionStrategy, Component, Injector, type OnInit, inject, input, runInInjectionContext } from '@angular/core';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { BankEvent } from '../api/bank-event';
import type { StripeConnectAccount } from '../api/stripe-connect-account';
import type { StripeConnectAccountBank } from '../api/stripe-connect-account-bank';
import { StripeConnectAccountBankApi } from '../api/stripe-connect-account-bank.api';
import { StripeConnectAccountBankItemComponent } from './stripe-connect-account-bank-item.component';

/** The banks of one legal entity. */
@Component({
  selector: 'stripe-connect-account-bank-group',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ListPageModule, StripeConnectAccountBankItemComponent],
  template: `
    <list-rows [texts]="texts">
      <ng-template let-banks [listRows]="list">
        @for (bank of banks; track bank.id) {
          <stripe-connect-account-bank-item [bank]="bank" />
        }
      </ng-template>
    </list-rows>
  `,
})
export class StripeConnectAccountBankGroupComponent implements OnInit {
  readonly account = input.required<StripeConnectAccount>();
  /**
   * How many accounts the parent shows in all, which only sets the size of a page here.
   */
  readonly accountCount = input.required<number>();

  private readonly injector = inject(Injector);
  private readonly stripeConnectAccountBankApi = inject(StripeConnectAccountBankApi);

  protected readonly texts = {
    empty: $localize`No bank accounts`,
    description: $localize`There are no bank accounts associated with this account`,
    failed: $localize`The bank accounts could not be loaded`,
    icon: 'ri-bank-line',
  };
  /**
   * Set in `ngOnInit` and not here, because required inputs have no value yet while the fields are
   * being set. Nobody may use it before that.
   */
  list!: ListPage<StripeConnectAccountBank>;

  ngOnInit(): void {
    // Read once, so a group stays with its account. That fits the parent, which tracks its groups
    // by account id.
    const account_id = this.account().gateway_account_id;
    const load = ({ custom }: { custom: object }) =>
      this.stripeConnectAccountBankApi.getList({ custom, filter: { account_id }, include: ['account', 'customer_sources'] });
    // A single account gets 10 banks at a time, and two or more get 5 each.
    const take = this.accountCount() === 1 ? 10 : 5;
    // `ngOnInit` runs outside an injection context, so the injector kept above provides one while
    // the ListPage is made.
    this.list = runInInjectionContext(this.injector, () => new ListPage({ appends: true, take, follows: BankEvent.Changed, load }));
  }
}
