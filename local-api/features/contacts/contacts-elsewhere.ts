import { CounterType } from '@app/core/counters/counter-type';
import { UserClientRole } from '@app/core/user/user-role';
import { OnBoardingStatisticEntryName } from '@app/features/account-setup/api/on-boarding-statistic';
import { GlobalSearchType } from '@app/shell/search/global-search';
import type { Call } from '../../core/call';
import { counters, searched, setupStep } from '../../core/feature';
import { userTable } from '../../core/user';
import { clients, nameOf } from './clients';

const tenantsOf = (call: Call) => call.rowsBy(clients, 'accountId', call.me.accountId).filter(({ role }) => role === UserClientRole.Tenant);

export const tenantStep = setupStep(OnBoardingStatisticEntryName.TenantContacts, (call) => tenantsOf(call).length > 0);

export const contactCounters = counters([clients, userTable], {
  [CounterType.TenantContacts]: (call) => tenantsOf(call).filter(({ archived_at }) => !archived_at).length,
});

export const contactSearch = searched(clients, GlobalSearchType.Contacts, (client) =>
  client.archived_at ? undefined : { system_type: client.role, title: nameOf(client), description: client.email ?? '' },
);
