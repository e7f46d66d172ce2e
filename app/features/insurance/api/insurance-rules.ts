import { addDays } from '@app/features/accounting/recurring/api/recurrence-dates';
import { type Lease, LeaseStatusHelper } from '@app/features/leases/api/lease';
import { UnitType } from '@app/features/properties/api/unit-terms';
import { UsState } from '@app/ui/forms/options/us-state.options';
import { DwellingType, InsuranceProvider } from './insurance-terms';
import type { RentalInsurance } from './rental-insurance';

/** What the insurer goes by, for client and host alike. */

const { Apartment, Condo, Suite, TownHouse, Villa, Multiplex, SingleUnit } = UnitType;
const allowed: readonly (UnitType | null | undefined)[] = [Apartment, Condo, Suite, TownHouse, Villa, Multiplex, SingleUnit];

export const isAllowedUnitType = (type: UnitType | null | undefined): boolean => allowed.includes(type);

/** There the insurer asks what the house is built of. */
export const hasConstructionType = (state: string | null | undefined): boolean =>
  state === (UsState.NorthCarolina as string) || state === (UsState.Alabama as string);

export const isAssurantType = (type: InsuranceProvider): boolean =>
  type === InsuranceProvider.Assurant || type === InsuranceProvider.CopyAssurant;

/** As the insurer would call a unit of that type. */
export function dwellingTypeOf(type: UnitType | null | undefined): DwellingType {
  if (type === SingleUnit || type === Villa) return DwellingType.SingleFamily;
  return type === TownHouse ? DwellingType.TownHouse : DwellingType.Apartment;
}

type InsuredHome = Pick<Lease, 'lease_status' | 'insurance_details'> & { readonly unit?: { readonly type?: UnitType | null } | null };
type Policy = Pick<RentalInsurance, 'type' | 'expiration_date'>;

/** `today` is "yyyy-MM-dd". A policy holds until its last day is over. */
export const isRunning = ({ expiration_date }: Pick<Policy, 'expiration_date'>, today: string): boolean =>
  !expiration_date || expiration_date.slice(0, 10) >= today;

/** So long before its end, the first reminder comes. */
export const DAYS_BEFORE_END = 30;

/** Until that reminder, nobody needs the next policy. */
const isLasting = (policy: Policy, today: string): boolean => isRunning(policy, addDays(today, DAYS_BEFORE_END + 1));

/** The first day on which a policy that is bought now is needed: tomorrow, or once those are over that end soon. */
export function neededFrom(policies: readonly Policy[], today: string): string {
  const ends = policies.flatMap((policy) => (isLasting(policy, today) ? [] : policy.expiration_date!.slice(0, 10)));
  return addDays([today, ...ends].sort().at(-1)!, 1);
}

/** The insurer covers nobody twice. */
export const earliestStart = (policies: readonly Policy[], today: string): string =>
  neededFrom(
    policies.filter(({ type }) => isAssurantType(type)),
    today,
  );

/** Whether the tenant may record a policy of another company. */
export const canAddInsurance = ({ lease_status }: Pick<Lease, 'lease_status'>, policies: readonly Policy[], today: string): boolean =>
  !LeaseStatusHelper.isEnded(lease_status) && !policies.some((policy) => isLasting(policy, today));

/** Whether the insurer takes the home, where it is offered at all. */
export const canRequestInsurance = (rental: InsuredHome, policies: readonly Policy[], today: string): boolean =>
  !LeaseStatusHelper.isEnded(rental.lease_status) &&
  isAllowedUnitType(rental.unit?.type) &&
  !rental.insurance_details?.isMobileHome &&
  !policies.some((policy) => isAssurantType(policy.type) && isLasting(policy, today));
