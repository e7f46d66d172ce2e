import { type Amount, fromCents, percentage, sum, toCents } from '@app/core/model/money';
import type { PaymentGateway } from './payment-gateway';
import { StripeCardFunding } from './credit-card';
import { PaymentSourceType } from './payment-source-type';

export enum FeeType {
  Fixed = 'fixed',
  Percent = 'percent',
}

export interface FeeEntry {
  type: FeeType;
  /** A percentage, or an amount. */
  size: number;
}

export type FeePayer = 'payer' | 'receiver';

/** What a payment through a gateway costs, and whom. */
export interface FeeSettings {
  card_fee?: readonly FeeEntry[];
  /** Of prepaid ones too. */
  debit_card_fee?: readonly FeeEntry[];
  bank_account_fee?: readonly FeeEntry[];
  /** Of cards. */
  charge_responsible: FeePayer;
  ach_responsible: FeePayer;
}

/** What the payer of a checkout pays on top. */
export interface CalculatedFee {
  sender_card_fee: number;
  sender_debit_card_fee: number;
  sender_bank_account_fee: number;
}

export type FeesByGateway<Value> = Partial<Record<PaymentGateway, Value>>;

export const isDebitCard = (funding: string | undefined): boolean =>
  funding === StripeCardFunding.Debit || funding === StripeCardFunding.Prepaid;

/** The first entry of a type counts. */
export const feeSize = (fees: readonly FeeEntry[] = [], type: FeeType): number => fees.find((fee) => fee.type === type)?.size ?? 0;

/** Added to the amount, it leaves the amount once the fees were taken from the whole. */
export function feeFor(amount: Amount, fees: readonly FeeEntry[] | undefined): number {
  const cents = toCents(amount);
  const whole = 10_000;
  const percent = Math.round(feeSize(fees, FeeType.Percent) * 100);
  const total = ((cents + toCents(feeSize(fees, FeeType.Fixed))) * whole) / (whole - percent);
  return fromCents(Math.round(total - cents));
}

/** What the payer bears of it. */
export function calculateFee(amount: Amount, settings: FeeSettings): CalculatedFee {
  const { card_fee, debit_card_fee, bank_account_fee, charge_responsible, ach_responsible } = settings;
  const borne = (payer: FeePayer, fees: readonly FeeEntry[] | undefined) => (payer === 'payer' ? feeFor(amount, fees) : 0);
  return {
    sender_card_fee: borne(charge_responsible, card_fee),
    sender_debit_card_fee: borne(charge_responsible, debit_card_fee),
    sender_bank_account_fee: borne(ach_responsible, bank_account_fee),
  };
}

/** What the receiver bears of it: it is taken from the amount. */
export function receiverFee(amount: Amount, settings: FeeSettings, source: PaymentSourceType, funding?: string): number {
  const isBank = source === PaymentSourceType.BankAccount;
  if ((isBank ? settings.ach_responsible : settings.charge_responsible) !== 'receiver') return 0;
  const fees = isBank ? settings.bank_account_fee : isDebitCard(funding) ? settings.debit_card_fee : settings.card_fee;
  return sum([percentage(amount, feeSize(fees, FeeType.Percent)), feeSize(fees, FeeType.Fixed)]);
}

export const feeOf = (fee: CalculatedFee, source: PaymentSourceType, funding?: string): number =>
  source === PaymentSourceType.BankAccount
    ? fee.sender_bank_account_fee
    : isDebitCard(funding)
      ? fee.sender_debit_card_fee
      : fee.sender_card_fee;
