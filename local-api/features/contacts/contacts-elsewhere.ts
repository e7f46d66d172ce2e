/*
 * Supplies contact rows to features outside the address book: two set-up steps, a counter and the
 * global search. The steps and the counter share one lookup, so they agree on whose contacts they
 * see, but only the counter and the search drop archived ones.
 */
import { CounterType } from '@app/core/counters/counter-type';
import { UserClientRole, UserLandlordMode } from '@app/core/user/user-role';
import { OnBoardingStatisticEntryName } from '@app/features/account-setup/api/on-boarding-statistic';
import { GlobalSearchType } from '@app/shell/search/global-search';
import type { Call } from '../../core/call';
import { counters } from '../../core/feature';
import { userTable } from '../../core/user';
import { setupStep } from '../account-setup/setup-step.part';
import { searched } from '../search/searched.part';
import { clientFiles, clients } from './clients';
import { nameOf } from './name-of';

/**
 * Archived contacts stay in, so a caller that does not want them has to filter them out, as the
 * counter below does. A set-up step therefore stays done once its only tenant is archived.
 */
const contactsOf = (call: Call, asked: UserClientRole) =>
  call.rowsBy(clients, 'accountId', call.me.accountId).filter(({ role }) => role === asked);

export const tenantStep = setupStep(
  OnBoardingStatisticEntryName.TenantContacts,
  (call) => contactsOf(call, UserClientRole.Tenant).length > 0,
);

/** Owners belong to whoever manages the homes of others. */
export const ownerStep = setupStep(OnBoardingStatisticEntryName.OwnerContacts, (call) =>
  call.me.mode === UserLandlordMode.PM ? contactsOf(call, UserClientRole.Owner).length > 0 : undefined,
);

export const contactCounters = counters([clients, userTable], {
  [CounterType.TenantContacts]: (call) => contactsOf(call, UserClientRole.Tenant).filter(({ archived_at }) => !archived_at).length,
});

/**
 * An archived contact gives undefined instead of a hit.
 */
export const contactSearch = searched(clients, GlobalSearchType.Contacts, (client, call) => {
  if (client.archived_at) return undefined;
  const avatar = clientFiles.one('avatar').made(client, call);
  const { email, phone, role } = client;
  return { system_type: role, title: nameOf(client), description: email ?? '', phone, relation_item: { avatar } };
});
