import type { CardSource } from './customer-source';

export enum StripeCardFunding {
  Credit = 'credit',
  Debit = 'debit',
  Prepaid = 'prepaid',
  Unknown = 'unknown',
}

export enum CreditCardBrand {
  Jcb = 'jcb',
  Visa = 'visa',
  Amex = 'amex',
  Diners = 'diners',
  Unionpay = 'unionpay',
  Discover = 'discover',
  Mastercard = 'mastercard',
}

/** A saved card, made of its source. */
export interface CreditCard {
  /** The provider's, of the payment method. */
  id: string;
  last4: string;
  name: string;
  is_primary: boolean;
  brand: string;
  funding: string;
  exp_month: number;
  exp_year: number;
  is_expired: boolean;
  is_expiring_soon: boolean;
  /** Its `id` is the one for changes. */
  source: CardSource;
}

/** What may be shown of it, wherever it pays. */
export type PaidByCard = Pick<CreditCard, 'brand' | 'last4' | 'exp_month' | 'exp_year' | 'is_expired' | 'is_expiring_soon'>;

interface Expiration {
  exp_month: number;
  exp_year: number;
}

/** It may have been typed again: nobody here knows its number. */
export const isSameCard = (one: Expiration & { last4: string }, other: Expiration & { last4: string }): boolean =>
  one.last4 === other.last4 && one.exp_year === other.exp_year && one.exp_month === other.exp_month;

/** A card is good until its month ends. `today` is "yyyy-MM-dd". */
export const isCardExpired = (card: Expiration, today: string): boolean => monthsLeft(card, today) < 0;

/** In its last month. */
export const isCardExpiringSoon = (card: Expiration, today: string): boolean => monthsLeft(card, today) === 0;

function monthsLeft({ exp_month, exp_year }: Expiration, today: string): number {
  const [year = 0, month = 0] = today.split('-').map(Number);
  return (exp_year - year) * 12 + exp_month - month;
}
