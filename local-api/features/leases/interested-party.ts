import type { LeaseInsuranceDetails, LeaseLossPayee } from '@app/features/leases/api/lease';
import type { Rows } from '../../core/store';
import { users } from '../accounts/users';
import { nameOf } from '../contacts/name-of';
import type { LeaseRow } from './leases';

export const noDetails = { isMobileHome: null, dwellingType: null, constructionTypeMasonry: null, lossPayee: null };

/** Whom the policies of the tenants name: the landlord, until somebody else was entered. Forms ask for what is missing. */
function partyOf({ accountId }: Pick<LeaseRow, 'accountId'>, store: Rows): Partial<LeaseLossPayee> | null {
  const account = store.find(users, accountId);
  if (!account) return null;
  const { address1, city, state, zip, country } = account;
  return { name: nameOf(account), address1, city, state, zip, country };
}

export function insuranceOf(lease: LeaseRow, store: Rows): LeaseInsuranceDetails {
  const details = { ...noDetails, ...lease.insurance_details } as LeaseInsuranceDetails;
  return { ...details, lossPayee: details.lossPayee ?? partyOf(lease, store) };
}
