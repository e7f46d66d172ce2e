/*
 * Shows the cards of the account with their loading, empty and failed states. The constructor
 * dispatches FetchCreditCards, but the page doesn't take the cards from that call: they come back
 * through the signals selected from CreditCardState. The same load runs again when the failure
 * placeholder asks for a retry. The add button stands among the panel's main actions once there
 * are cards, and inside the placeholder while there are none.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { storeWith } from '@app/core/store-with';
import { UserService } from '@app/core/user/user.service';
import { AccountSettingsPageComponent } from '@app/features/settings/shared/account-settings-page.component';
import { FailurePlaceholderComponent } from '@app/ui/display/placeholders/failure-placeholder.component';
import {
  PlaceholderActionsDirective,
  PlaceholderDescriptionDirective,
  PlaceholderTitleDirective,
} from '@app/ui/display/placeholders/placeholder-slots';
import { PlaceholderComponent } from '@app/ui/display/placeholders/placeholder.component';
import { inBackground } from '@app/core/http/request-context';
import { PanelPieceDirective } from '@app/ui/panels/panel-pieces';
import { CreditCardState, FetchCreditCards } from '../api/credit-card.state';
import { CreditCardListAddBtnComponent } from './credit-card-list-add-btn.component';
import { CreditCardListComponent } from './credit-card-list.component';

/** "My cards", of the account's settings. */
@Component({
  selector: 'credit-cards-page',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AccountSettingsPageComponent,
    CreditCardListAddBtnComponent,
    CreditCardListComponent,
    FailurePlaceholderComponent,
    PanelPieceDirective,
    PlaceholderActionsDirective,
    PlaceholderComponent,
    PlaceholderDescriptionDirective,
    PlaceholderTitleDirective,
  ],
  template: `
    <account-settings-page i18n-name name="My cards">
      @if (cards()?.length) {
        <credit-card-list-add-btn panelMainActions />
      }
      @if (hasFailed()) {
        <failure-placeholder i18n-text text="Your cards could not be loaded" (retry)="load()" />
      } @else if (!cards()) {
        <placeholder isLoading />
      } @else if (cards()!.length) {
        <credit-card-list [cards]="cards()!" />
      } @else {
        <placeholder icon="ri-bank-card-line">
          <placeholder-title i18n>No cards added</placeholder-title>
          <placeholder-description>
            @if (isMember()) {
              <ng-container i18n>The cards of the account are open to its owner alone.</ng-container>
            } @else {
              <ng-container i18n>Save a card, and pay online without typing it each time.</ng-container>
            }
          </placeholder-description>
          <placeholder-actions><credit-card-list-add-btn /></placeholder-actions>
        </placeholder>
      }
    </account-settings-page>
  `,
})
export class CreditCardsPageComponent {
  private readonly store = storeWith(CreditCardState);
  private readonly userService = inject(UserService);

  /**
   * No value means not loaded yet, and an empty array means there are no cards, so the template
   * keeps the two apart. It tests hasFailed before either, or a load that failed without cards
   * would look as if it went on for ever.
   */
  protected readonly cards = this.store.selectSignal(CreditCardState.cards);
  protected readonly hasFailed = this.store.selectSignal(CreditCardState.hasFailed);
  /**
   * The same question disables the add button, so for such a user the empty page explains why
   * instead of inviting them to save a card.
   */
  protected readonly isMember = () => this.userService.isLandlordAdmin();

  constructor() {
    this.load();
  }

  /**
   * The outcome is read from the state, so only the error needs a handler here: without one, RxJS
   * would report it as unhandled.
   */
  protected load(): void {
    // The page says it when that fails.
    this.store.dispatch(new FetchCreditCards(inBackground())).subscribe({ error: () => undefined });
  }
}
