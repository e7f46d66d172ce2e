/*
 * Shows the payout banks account by account, and adds a bank to one of them. The accounts are
 * loaded here, while each group below loads its own banks. `add` settles which account is meant,
 * leaves the adding to the action service, and then reloads just the group of that account.
 */
import { ChangeDetectionStrategy, Component, inject, viewChildren } from '@angular/core';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { ModalService } from '@app/ui/modal/modal.service';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { StripeConnectAccountLayoutComponent } from '../account/stripe-connect-account-layout.component';
import type { StripeConnectAccount } from '../api/stripe-connect-account';
import { StripeConnectAccountBankActionService } from '../api/stripe-connect-account-bank-action.service';
import { StripeConnectAccountApi } from '../api/stripe-connect-account.api';
import { StripeConnectAccountHelper } from '../api/stripe-connect-account.helper';
import { StripeConnectAccountBankGroupComponent } from './stripe-connect-account-bank-group.component';

/** The banks to which the money of each legal entity is paid out. */
@Component({
  selector: 'stripe-connect-account-bank',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDirective, ListPageModule, StripeConnectAccountBankGroupComponent, StripeConnectAccountLayoutComponent],
  template: `
    <stripe-connect-account-layout>
      @if (accounts.items()?.length) {
        <button accountHeader btn data-test="add-bank" i18n icon="ri-add-line" type="button" (click)="add()">Add bank account</button>
      }
      <list-rows [texts]="texts">
        <ng-template let-accounts [listRows]="accounts">
          @for (account of accounts; track account.id) {
            <section>
              @if (accounts.length > 1) {
                <h2 data-test="account">{{ account.name }}</h2>
              }
              <stripe-connect-account-bank-group [account]="account" [accountCount]="accounts.length" />
            </section>
          }
        </ng-template>
      </list-rows>
    </stripe-connect-account-layout>
  `,
  styles: `
    section + section {
      margin-top: var(--space-6);
    }

    h2 {
      margin-bottom: var(--space-3);
      font-size: var(--text-lg);
    }
  `,
})
export class StripeConnectAccountBankComponent {
  private readonly accountBankActionService = inject(StripeConnectAccountBankActionService);
  private readonly modalService = inject(ModalService);
  private readonly stripeConnectAccountApi = inject(StripeConnectAccountApi);

  /**
   * The accounts are asked for in one go, up to 9999, because `chooseAccount` looks through the
   * loaded ones, and their number decides on the headings and on the page size of the groups.
   */
  protected readonly accounts = new ListPage<StripeConnectAccount>({
    isWhole: true,
    load: () => this.stripeConnectAccountApi.getAccounts({ custom: { take: 9999 } }),
  });
  protected readonly texts = { empty: $localize`No accounts`, failed: $localize`Your accounts could not be loaded` };
  /**
   * Has one group for each account on the screen, and is empty until the accounts are there.
   */
  private readonly groups = viewChildren(StripeConnectAccountBankGroupComponent);

  protected async add(): Promise<void> {
    const accountId = await this.chooseAccount();
    // Ends without a reload if no account was settled on, or if `addBank` reports that nothing was
    // added.
    if (!accountId || !(await this.accountBankActionService.addBank(accountId))) return;
    // Groups are compared by `gateway_account_id`, since that is what `chooseAccount` returns.
    // Should the group be gone by now, nothing is reloaded.
    this.groups()
      .find(({ account }) => account().gateway_account_id === accountId)
      ?.list.reload();
  }

  /** An account that nobody has submitted gets its bank in the wizard. */
  private async chooseAccount(): Promise<string | undefined> {
    // Until the accounts are loaded there are no items, and the empty list then leads to
    // `undefined` below.
    const all = this.accounts.items() ?? [];
    const open = all.filter((account) => !StripeConnectAccountHelper.isAccountUnverified(account));
    // Asks only when there is a real choice. With one unverified and one other account, the other
    // is taken. If all are unverified, `open` is empty and the first of them is taken. With two or
    // more open ones, the payee is chosen in a window.
    if (open.length < 2) return (open[0] ?? all[0])?.gateway_account_id;
    // The window's code is loaded only when it is needed, and `ask` gets the promise of its
    // component.
    const content = import('./stripe-connect-account-legal-entity-modal.component');
    return this.modalService.ask(
      content.then((file) => file.StripeConnectAccountLegalEntityModalComponent),
      open,
    );
  }
}
