/*
 * Lays out a card's brand icon, masked last digits and expiry in a row that wraps when space is
 * short. Brand name, icon address and mask all come from CreditCardService, and the expiry with
 * its badge is left to the nested component, pushed to the far end by the automatic margin. The
 * brand name doubles as the icon's alternative text.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import type { PaidByCard } from '../api/credit-card';
import { CreditCardService } from '../api/credit-card.service';
import { CreditCardExpirationComponent } from './credit-card-expiration.component';

/** A card in one line. */
@Component({
  selector: 'credit-card-short-preview',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [CreditCardExpirationComponent],
  template: `
    @let item = card();
    <img
      data-test="credit-card-icon"
      height="42"
      width="60"
      [alt]="creditCardService.getCardBrandName(item.brand)"
      [src]="creditCardService.getCardBrandIconUrl(item.brand)"
    />
    <span data-test="credit-card-last4">{{ creditCardService.getNumberMask(item.last4) }}</span>
    <credit-card-expiration [card]="item" />
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      gap: var(--space-2) var(--space-3);
      align-items: center;
      color: var(--ink);
      font-variant-numeric: tabular-nums;
    }

    credit-card-expiration {
      margin-left: auto;
    }
  `,
})
export class CreditCardShortPreviewComponent {
  readonly card = input.required<PaidByCard>();

  protected readonly creditCardService = inject(CreditCardService);
}
