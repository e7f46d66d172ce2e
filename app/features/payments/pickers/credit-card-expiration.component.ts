/*
 * Puts a card's expiry text beside a badge that depends on two flags the card brings with it. No
 * date is compared here. A card that is both over and ending soon gets only the danger badge,
 * since that branch is tried first, while either flag colours the date.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { BadgeComponent } from '@app/ui/display/status/badge.component';
import type { PaidByCard } from '../api/credit-card';
import { CreditCardService } from '../api/credit-card.service';

/** Until when a card is good, and whether that is over. */
@Component({
  selector: 'credit-card-expiration',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BadgeComponent],
  template: `
    @if (card().is_expired) {
      <badge color="danger" i18n>Expired</badge>
    } @else if (card().is_expiring_soon) {
      <badge color="warning" i18n>Expires soon</badge>
    }
    <span data-test="expire-date" [class.over]="card().is_expired || card().is_expiring_soon">{{ date() }}</span>
  `,
  styles: `
    :host {
      display: inline-flex;
      gap: var(--space-2);
      align-items: center;
    }

    .over {
      color: var(--danger-ink);
    }
  `,
})
export class CreditCardExpirationComponent {
  readonly card = input.required<PaidByCard>();

  private readonly creditCardService = inject(CreditCardService);
  /**
   * Follows the card input, so binding another card object renews the text.
   */
  protected readonly date = computed(() => this.creditCardService.getExpiration(this.card()));
}
