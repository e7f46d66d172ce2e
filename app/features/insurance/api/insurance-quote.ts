import { sum } from '@app/core/model/money';
import type { LeaseLossPayee } from '@app/features/leases/api/lease';
import type { DwellingType } from './insurance-terms';

/** How many payments a year. */
export enum AssurantPaymentType {
  Annual = 1,
  FourPay = 4,
  Monthly = 11,
}

export enum RentalInsuranceLossesNumber {
  One = 1,
  Two = 2,
  ThreeOrMore = 3,
}

/** What the insurer asks before it names a price. */
export interface LeaseAssurantQuote {
  policyEffectiveDate: string;
  /** The landlord has said it where a policy is required. */
  dwellingType?: DwellingType;
  lossPayee: Partial<LeaseLossPayee>;
  isMobileHome?: boolean;
  losses: boolean;
  numberOfLosses?: RentalInsuranceLossesNumber;
  dateOfLosses?: string;
  animalInjury: boolean;
  constructionTypeMasonry?: boolean;
}

/** Amounts are decimal numbers as text. */
export interface PaymentSchedule {
  numberOfPayments: AssurantPaymentType;
  downPaymentAmount: string;
  installmentAmount: string;
  serviceFee: string;
}

export interface InsurancePackage {
  coveragePersonalProperty: string;
  coverageLiability: string;
  deductible: string;
  coverageSewerBackup: 'Y' | 'N';
  paymentSchedules: { schedules: PaymentSchedule[] };
}

export interface InsuranceQuote {
  quotedetails: { packages: InsurancePackage[] };
  floodIncluded: 'Y' | 'N';
}

/** What is paid when. */
export function planOf({ numberOfPayments, downPaymentAmount, installmentAmount, serviceFee }: PaymentSchedule) {
  const installment = sum([installmentAmount, serviceFee]);
  const later = Array.from({ length: numberOfPayments - 1 }, () => installment);
  return { first: sum([downPaymentAmount]), installment, year: sum([downPaymentAmount, ...later]) };
}

/** With which a policy is bought. */
export interface LeaseAssurantPurchase {
  numberOfPayments: AssurantPaymentType;
  /** Of the first payment, as the quote has it. */
  amount: string;
  insuredFirstName: string;
  insuredMiddleInitial: string | null;
  insuredLastName: string;
  insuredHomePhone: string;
  additionalInsuredName?: string;
  sameBillingAddress: boolean;
  address1: string;
  address2?: string;
  city: string;
  state: string;
  zip: string;
  /** The documents come by e-mail, and the tenant has agreed to that. */
  eFullfillmentIndicator: boolean | null;
  eFullfillmentIndicatorConfirm: boolean | null;
  rhodeIslandIndicator?: boolean;
  /** The payment provider's token for it: nobody else learns the number. */
  credit_card: string;
}
