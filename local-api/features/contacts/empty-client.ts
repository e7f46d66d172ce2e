import { ContactStatus } from '@app/features/contacts/contact/api/contact-status';
import type { ClientRow } from './clients';

/** What every contact has, as long as nobody has entered anything. */
export const emptyClient = {
  ...{ firstName: null, middleName: null, lastName: null, isCompany: false, company: null },
  ...{ email: null, email_2: null, email_3: null, phone: null, phone_2: null, phone_3: null },
  ...{ address1: null, address2: null, city: null, state: null, zip: null, country: null },
  ...{ status: ContactStatus.Draft, relation_id: null, requested_at: null, archived_at: null },
} satisfies Partial<ClientRow>;
