/*
 * Builds the card that the app shows from a source of the API host, and the texts and pictures
 * that go with it. The expiration flags are worked out against today's date when the card is
 * built, so a card that is kept for long keeps the flags of that day.
 */
import { Injectable, inject } from '@angular/core';
import { toDateTime } from '@app/ui/services/dates/date-time';
import { FileUrlService } from '@app/ui/services/media/file-url.service';
import { type CreditCard, CreditCardBrand, isCardExpired, isCardExpiringSoon } from './credit-card';
import type { CardSource } from './customer-source';

const brandNames: Record<string, string> = {
  [CreditCardBrand.Amex]: 'American Express',
  [CreditCardBrand.Diners]: 'Diners Club',
  [CreditCardBrand.Discover]: 'Discover',
  [CreditCardBrand.Jcb]: 'JCB',
  [CreditCardBrand.Mastercard]: 'MasterCard',
  [CreditCardBrand.Unionpay]: 'UnionPay',
  [CreditCardBrand.Visa]: 'Visa',
};

/** What cards look like everywhere. */
@Injectable({ providedIn: 'root' })
export class CreditCardService {
  private readonly fileUrlService = inject(FileUrlService);

  /**
   * The source needs at least one payment method: the first one gives the card its id, and an
   * empty list would throw here.
   */
  fromSource(source: CardSource): CreditCard {
    // Brand and owner are taken out because the card holds them in another form; funding and the
    // expiration are copied as they are.
    const { card_brand: brand, owner, ...details } = source.details;
    const today = toDateTime().format('yyyy-MM-dd');
    return {
      ...details,
      id: source.paymentMethods[0]!.gateway_method_id,
      last4: source.last4,
      name: `${owner.first_name} ${owner.last_name}`.trim(),
      is_primary: source.is_default,
      brand,
      is_expired: isCardExpired(details, today),
      is_expiring_soon: isCardExpiringSoon(details, today),
      source,
    };
  }

  getNumberMask(last4: string): string {
    return `•••• •••• •••• ${last4}`;
  }

  getCardBrandName(brand: string): string {
    return brandNames[brand] ?? brand;
  }

  /**
   * A brand without an entry in the table gets the default picture, while getCardBrandName shows
   * such a brand as it came.
   */
  getCardBrandIconUrl(brand: string): string {
    return this.fileUrlService.getImageUrl(`shared/billing/creditcard/${brand in brandNames ? brand : 'default'}-new.svg`);
  }

  /** As it stands on the card: "08/28". */
  getExpiration({ exp_month, exp_year }: Pick<CreditCard, 'exp_month' | 'exp_year'>): string {
    // Month 8 of 2028 is padded to "08" and cut to "28".
    return `${String(exp_month).padStart(2, '0')}/${String(exp_year).slice(-2)}`;
  }
}
