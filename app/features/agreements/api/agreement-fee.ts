/*
 * Turns the fees of a property into short texts, with a dash for what isn't charged.
 */
import { type Fee, FeeType } from '@app/features/properties/api/ownership';
import type { AgreementProperty } from './owner-agreement-record';

type Amount = (value: number, currency: string) => string;

const DASH = '—';

/** What a property costs its owners, in words: for screens and for the paper alike. */
export function agreementFees(property: AgreementProperty, amount: Amount) {
  const { currency, management_fees, renewal_fee, reserve, service_fee } = property;
  // A fee of 0 counts as none, like null.
  const tell = (fee: Fee | null) =>
    fee?.amount ? (fee.amount_type === FeeType.Percent ? `${fee.amount}%` : amount(fee.amount, currency)) : '';
  const [first, going] = [tell(management_fees.first_rent), tell(management_fees.going_rent)];
  // With 50% for the first rent and no going rent, only "50% of the first rent" is left after
  // filtering.
  const management = [first && $localize`${first}:fee: of the first rent`, going && $localize`${going}:fee: of each rent`];
  return {
    reserve: reserve ? amount(reserve, currency) : DASH,
    management: management.filter(Boolean).join(', ') || DASH,
    renewal: tell(renewal_fee) || DASH,
    service: tell(service_fee) || DASH,
  };
}
