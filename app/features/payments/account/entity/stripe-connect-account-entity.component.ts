/*
 * Shows one item per legal entity and leads to the wizard that adds another. The base page
 * supplies the accounts, the failure flag and `load()`, which runs again after an item reports a
 * change or the user retries. Until accounts or a failure arrive, a loading placeholder stands in.
 * An empty list counts as loaded: it shows the button and no items.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { FailurePlaceholderComponent } from '@app/ui/display/placeholders/failure-placeholder.component';
import { PlaceholderComponent } from '@app/ui/display/placeholders/placeholder.component';
import { TooltipDirective } from '@app/ui/display/tooltip/tooltip.directive';
import { UIRouter } from '@uirouter/core';
import { SectionVisibility } from '../../api/section-visibility';
import { StripeConnectAccountHelper } from '../../api/stripe-connect-account.helper';
import { AccountsPage } from '../accounts-page';
import { StripeConnectAccountLayoutComponent } from '../stripe-connect-account-layout.component';
import { StripeConnectAccountEntityItemComponent } from './stripe-connect-account-entity-item.component';

/** The legal entities of an account. */
@Component({
  selector: 'stripe-connect-account-entity',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDirective,
    FailurePlaceholderComponent,
    PlaceholderComponent,
    StripeConnectAccountEntityItemComponent,
    StripeConnectAccountLayoutComponent,
    TooltipDirective,
  ],
  template: `
    <stripe-connect-account-layout>
      @if (accounts()) {
        <button
          accountHeader
          btn
          data-test="add-entity"
          i18n
          icon="ri-add-line"
          type="button"
          [attr.aria-disabled]="!mayAdd() || null"
          [tooltip]="waiting"
          [tooltipDisabled]="mayAdd()"
          (click)="add()"
        >
          Add entity
        </button>
      }
      @if (accounts(); as accounts) {
        @for (account of accounts; track account.id) {
          <stripe-connect-account-entity-item [account]="account" (accountChange)="load()" />
        }
      } @else if (hasFailed()) {
        <failure-placeholder (retry)="load()" />
      } @else {
        <placeholder background="default" isLoading />
      }
    </stripe-connect-account-layout>
  `,
  styles: `
    stripe-connect-account-entity-item + stripe-connect-account-entity-item {
      margin-top: var(--space-4);
    }
  `,
})
export class StripeConnectAccountEntityComponent extends AccountsPage {
  private readonly router = inject(UIRouter);

  /**
   * The button's tooltip, switched off as soon as `mayAdd` is true. Before the accounts have
   * loaded, `mayAdd` judges an empty list.
   */
  protected readonly waiting = $localize`You can add another entity once the first one is active.`;
  /** The page itself is open to those alone who may edit payments. */
  protected readonly mayAdd = computed(
    () => StripeConnectAccountHelper.canAddNewEntity({ list: this.accounts() ?? [] }, true) === SectionVisibility.Shown,
  );

  /**
   * The button is merely marked with `aria-disabled`, which does not stop clicks, so the check has
   * to be repeated here. When adding is allowed, `!mayAdd() || null` yields null and Angular
   * removes the attribute.
   */
  protected add(): void {
    if (this.mayAdd()) void this.router.stateService.go('gen2stripe_connect_wizard.scenario');
  }
}
