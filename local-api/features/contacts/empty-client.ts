/*
 * Holds the blank values of a contact for each role, made of a common part and the few fields that
 * only some roles have.
 */
import { UserClientRole } from '@app/core/user/user-role';
import { ContactStatus } from '@app/features/contacts/contact/api/contact-status';
import type { ClientRow } from './clients';

/**
 * Being spread into each role, a field added here reaches all four. The empty lists for tenants
 * below are single arrays shared by all readers, so copy them before adding anything.
 */
const emptyClient = {
  firstName: null,
  middleName: null,
  lastName: null,
  isCompany: false,
  company: null,
  email: null,
  email_2: null,
  email_3: null,
  phone: null,
  phone_2: null,
  phone_3: null,
  address1: null,
  address2: null,
  city: null,
  state: null,
  zip: null,
  country: null,
  status: ContactStatus.Draft,
  relation_id: null,
  requested_at: null,
  archived_at: null,
} satisfies Partial<ClientRow>;

/** What contacts of each role have, as long as nobody has entered anything. */
export const emptyClients = {
  [UserClientRole.Tenant]: { ...emptyClient, birthday: null, emergency_contacts: [], pets: [], vehicles: [] },
  [UserClientRole.Owner]: { ...emptyClient, website: null, fax: null, emergency_contact: null },
  [UserClientRole.Professional]: { ...emptyClient, website: null, fax: null },
  [UserClientRole.Client]: { ...emptyClient, website: null, fax: null },
} satisfies Partial<Record<UserClientRole, Partial<ClientRow>>>;

/**
 * Follows the keys above, so a new role there widens this type as well.
 */
export type BookRole = keyof typeof emptyClients;
