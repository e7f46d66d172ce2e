/*
 * Lists the accounts with their tax state, their form and a menu of actions. The accounts, the
 * failure flag and `load` come from the base class. The template looks at the list first, then at
 * the failure, and shows the loading placeholder when it has neither. An action taken from a menu
 * runs through `follow`, which loads the list again if something has changed, and so brings badges
 * and delivery texts up to date.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { MenuBtnIconDirective } from '@app/ui/display/menu/menu-btn-icon.directive';
import { FailurePlaceholderComponent } from '@app/ui/display/placeholders/failure-placeholder.component';
import { PlaceholderComponent } from '@app/ui/display/placeholders/placeholder.component';
import { BadgeComponent } from '@app/ui/display/status/badge.component';
import { type Action, ActionMenuComponent } from '@app/ui/patterns/actions/action-menu.component';
import type { StripeConnectAccount } from '../../api/stripe-connect-account';
import { AccountsPage } from '../accounts-page';
import { StripeConnectAccountLayoutComponent } from '../stripe-connect-account-layout.component';
import { StripeConnectAccountTaxActionService } from './stripe-connect-account-tax-action.service';
import { StripeConnectAccountTaxFormComponent } from './stripe-connect-account-tax-form.component';

/** The tax forms of each legal entity, and how they come. */
@Component({
  selector: 'stripe-connect-account-tax',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ActionMenuComponent,
    BadgeComponent,
    FailurePlaceholderComponent,
    MenuBtnIconDirective,
    PlaceholderComponent,
    StripeConnectAccountLayoutComponent,
    StripeConnectAccountTaxFormComponent,
  ],
  template: `
    <stripe-connect-account-layout>
      @if (accounts(); as accounts) {
        <ul>
          @for (account of accounts; track account.id) {
            <li data-test="tax-row">
              <div>
                <h2>{{ account.name }}</h2>
                @if (account.tax.tax_info_confirmed_at) {
                  <badge color="primary" i18n>Tax information confirmed</badge>
                } @else {
                  <badge color="warning" i18n>Not confirmed yet</badge>
                }
                <p data-test="delivery">
                  @if (account.tax.paperless_consented_at) {
                    <ng-container i18n>Forms are delivered electronically</ng-container>
                  } @else {
                    <ng-container i18n>Forms are sent by post</ng-container>
                  }
                </p>
              </div>
              <stripe-connect-account-tax-form [account]="account" />
              <action-menu [actions]="actionsFor(account)"><button menuBtnIcon type="button"></button></action-menu>
            </li>
          }
        </ul>
      } @else if (hasFailed()) {
        <failure-placeholder (retry)="load()" />
      } @else {
        <placeholder background="default" isLoading />
      }
    </stripe-connect-account-layout>
  `,
  styles: `
    ul {
      display: grid;
      gap: var(--space-4);
      margin: 0;
      padding: 0;
      list-style: none;
    }

    li {
      display: grid;
      grid-template-columns: minmax(0, 1fr) auto auto;
      gap: var(--space-2) var(--space-4);
      align-items: center;
      padding: var(--space-4);
      border: 1px solid var(--line);
      border-radius: var(--radius);

      > div {
        display: flex;
        flex-wrap: wrap;
        gap: var(--space-1) var(--space-2);
        align-items: center;
      }
    }

    h2 {
      font-size: var(--text-lg);
      overflow-wrap: anywhere;
    }

    p {
      flex: 1 0 100%;
      margin: 0;
      color: var(--muted);
    }

    @media (max-width: 767.98px) {
      li {
        grid-template-columns: minmax(0, 1fr) auto;
      }

      stripe-connect-account-tax-form {
        grid-row: 2;
      }
    }
  `,
})
export class StripeConnectAccountTaxComponent extends AccountsPage {
  private readonly taxActions = inject(StripeConnectAccountTaxActionService);

  /**
   * Called from the template, so it runs at every check of the view and has to stay free of side
   * effects. The menu follows the account it is given: once a reload brings a new consent, the
   * entry for enabling gives way to the one for disabling.
   */
  protected actionsFor(account: StripeConnectAccount): Action[] {
    // Copies each action and replaces only `run`; label, icon and `isShown` stay as the service
    // set them. The closure holds the original action, so `follow` calls the service and not
    // itself.
    return this.taxActions.actionsFor(account).map((action) => ({ ...action, run: () => this.follow(action) }));
  }

  /**
   * Say somebody disables electronic delivery: the service resolves to true, the accounts are
   * loaded, and the row says that forms are sent by post. If the dialog is dismissed, the result
   * is false and the list stays untouched.
   */
  private async follow({ run }: Action): Promise<void> {
    // `run` is optional in the type, hence the `!`; the service sets it on all its actions.
    if (await run!()) await this.load();
  }
}
