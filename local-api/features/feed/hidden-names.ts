import type { Call } from '../../core/call';
import type { FeedRow } from '../../core/tables';
import { asMarkup } from './texts';

const ofHomes = ['property', 'property_address', 'property_info', 'property_name'];
const ofContacts = ['client_name', 'payer_name', 'recipient_full_name', 'sender_full_name', 'sender_name', 'tenantName', 'tenant_name'];
/** In all others the names belong to the section itself: who applies, who asks for a home, who does a repair. */
const withContacts: readonly (string | null)[] = ['accounting', 'leases', 'payments'];

/** Texts that name people and homes as they are go to them alone. */
export const seesAllNames = (reader: Call): boolean =>
  reader.may('contacts', 'view') && reader.may('properties', 'view') && reader.entersAll;

/** In e-mails to a team: at the start of a sentence, and within one. */
export const tenantFor = (reader: Call, name: string, hidden = 'A tenant'): string => (reader.may('contacts', 'view') ? name : hidden);
export const homeFor = (reader: Call, name: string, hidden = 'a home'): string => (reader.may('properties', 'view') ? name : hidden);

/** Details are finished texts. A team member reads no names in them that the pages behind them hide, nor in a `text` that repeats them. */
export function hideNames({ section }: FeedRow, details: FeedRow['details'], call: Call): FeedRow['details'] {
  const hidden: Record<string, string | null> = {};
  if (!call.may('properties', 'view')) for (const key of ofHomes) hidden[key] = 'Hidden property';
  if (withContacts.includes(section) && !call.may('contacts', 'view')) {
    for (const key of ofContacts) hidden[key] = 'Hidden contact';
    // The page of a lease stands below its tenant.
    hidden['tenantId'] = null;
  }
  const names = Object.keys(hidden).filter((key) => details[key]);
  const told = names.flatMap((key) => (hidden[key] ? [[asMarkup(String(details[key])), hidden[key]] as const] : []));
  const text = told.reduce((rest, [name, other]) => rest.replaceAll(name, other), String(details['text']));
  return { ...details, ...(details['text'] ? { text } : {}), ...Object.fromEntries(names.map((key) => [key, hidden[key]])) };
}
