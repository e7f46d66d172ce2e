/*
 * Ties an application to the tenant's row in its landlord's address book. The match goes by
 * account where the applicant has one, else by the email in the profile. Entering reuses a
 * matching row before it adds one, and the same match, worked out afresh at each read, gives the
 * landlord the tenant's id. No link is kept on the application here.
 */
import { UserClientRole } from '@app/core/user/user-role';
import type { Call } from '../../core/call';
import { extend } from '../../core/feature';
import { userTable } from '../../core/user';
import { type ClientRow, clients } from '../contacts/clients';
import { applicantFor, entryFor, takeOverApplicant } from '../contacts/connecting';
import { emptyClients } from '../contacts/empty-client';
import { type ApplicationRow, applications } from './applications';
import { profileOf } from './profiles';

/** Whom the landlord knows as a tenant: anybody can type an address, so that of the account counts where there is one. */
function tenantOf(call: Call, application: ApplicationRow): ClientRow | undefined {
  const { accountId, user_id } = application;
  const applicant = call.store.find(userTable, user_id);
  if (applicant) return entryFor(call, applicant, UserClientRole.Tenant, accountId);
  const email = profileOf(application, call).email?.toLowerCase();
  // Two missing emails would count as equal here, so the search below runs only when the profile
  // has one.
  const isMeant = (client: ClientRow) => client.role === UserClientRole.Tenant && client.email?.toLowerCase() === email;
  return email ? call.store.by(clients, 'accountId', accountId).find(isMeant) : undefined;
}

/** From its approval on, the address book shows whoever applies. */
export function enterInto(call: Call, application: ApplicationRow): void {
  const { store, now } = call;
  const { accountId, user_id } = application;
  const applicant = store.find(userTable, user_id);
  const known = tenantOf(call, application);
  if (known) {
    // An archived contact comes back into use. Without an account the spread adds nothing, so
    // relation_id stays as it was.
    store.change(clients, known.id, { is_applicant: false, archived_at: null, ...(applicant && { relation_id: applicant.id }) });
    if (applicant) takeOverApplicant(call, known, applicant);
  } else if (applicant) {
    store.change(clients, applicantFor(call, applicant, accountId).id, { is_applicant: false });
  } else {
    const { birthday, email, name, phone } = profileOf(application, call);
    // The blank tenant goes first, so that the profile's values override it.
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
