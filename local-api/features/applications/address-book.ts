import { UserClientRole } from '@app/core/user/user-role';
import type { Call } from '../../core/call';
import { extend } from '../../core/feature';
import { userTable } from '../../core/user';
import { type ClientRow, clients } from '../contacts/clients';
import { applicantFor } from '../contacts/connecting';
import { emptyClients } from '../contacts/empty-client';
import { type ApplicationRow, applications } from './applications';
import { profileOf } from './profiles';

/** Whom the landlord knows as a tenant by that account, or by that address. */
function tenantOf(call: Call, application: ApplicationRow): ClientRow | undefined {
  const { accountId, user_id } = application;
  const isTenant = (client: ClientRow) => client.accountId === accountId && client.role === UserClientRole.Tenant;
  const connected = user_id ? call.store.by(clients, 'relation_id', user_id).find(isTenant) : undefined;
  const email = profileOf(application, call).email?.toLowerCase();
  if (connected || !email) return connected;
  return call.store.by(clients, 'accountId', accountId).find((client) => isTenant(client) && client.email?.toLowerCase() === email);
}

/** From its approval on, the address book shows whoever applies. */
export function enterInto(call: Call, application: ApplicationRow): void {
  const { store, now } = call;
  const { accountId, user_id } = application;
  const applicant = store.find(userTable, user_id);
  const known = tenantOf(call, application);
  if (known) {
    store.change(clients, known.id, { is_applicant: false, archived_at: null, ...(applicant && { relation_id: applicant.id }) });
  } else if (applicant) {
    store.change(clients, applicantFor(call, applicant, accountId).id, { is_applicant: false });
  } else {
    const { birthday, email, name, phone } = profileOf(application, call);
    store.add(clients, {
      ...emptyClients[UserClientRole.Tenant],
      accountId,
      role: UserClientRole.Tenant,
      firstName: name.first,
      lastName: name.last,
      isCompany: name.is_company,
      company: name.company,
      email,
      phone,
      birthday,
      created_at: now,
    });
  }
}

/** For the landlord alone. */
export const tenantIdOf = (application: ApplicationRow, call: Call): number | null =>
  (application.accountId === call.me.accountId && tenantOf(call, application)?.id) || null;

export const withTenant = extend(applications, {
  relations: {
    landlordTenant: { of: 'userClient', found: (application, call) => call.store.find(clients, tenantIdOf(application, call)) },
  },
});
