/*
 * Tells accounts that their contacts changed; the set names each account once, however many of its
 * rows did.
 */
import { ContactEvent } from '@app/features/contacts/contact/api/contact-event';
import { beforeLanding } from '../../core/feature';
import { tellAccounts } from '../../core/tell-accounts';
import { clients } from './clients';

export const toldContacts = beforeLanding((work) =>
  tellAccounts(work, new Set(work.changed(clients).map(({ accountId }) => accountId)), 'contacts', ContactEvent.Changed),
);
