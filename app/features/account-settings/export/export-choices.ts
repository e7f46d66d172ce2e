/*
 * Lists what can be exported, one list for landlords and one for professionals, and works out
 * which keys are switched on. A section may have parts, which count as long as the section itself
 * is on. With Property, Keys and Tasks on and Equipment off, `chosenTypes` gives Property, Keys,
 * Tasks; with Property off as well, just Tasks is left, although Keys is still on.
 */
import { AccountExportSection as Pro, ProfileExportSection as Own } from '../api/export-sections';

/**
 * The key is both the name of a switch in the export dialog and the type that is sent. It has to
 * be unique within a list, parts included, as two equal ones would share a single switch.
 */
export interface ExportChoice {
  readonly key: string;
  readonly title: string;
  readonly note?: string;
  /** Only asked for together with it. */
  readonly parts?: readonly { readonly key: string; readonly title: string }[];
}

/**
 * Texts that both lists use. They have no key, because each list takes its keys from its own enum
 * and adds them before the spread.
 */
const transactions = { title: $localize`Transactions`, note: $localize`Invoices and what was paid of them.` };
const requests = { title: $localize`Maintenance requests`, note: $localize`What was asked for, and how it stands.` };
const tasks = { title: $localize`Tasks`, note: $localize`Those of your calendar.` };

/**
 * The order here is also the order of the types in the request: a section, then its parts, then
 * the next section.
 */
export const landlordChoices: readonly ExportChoice[] = [
  {
    key: Own.Property,
    title: $localize`Properties`,
    note: $localize`Names, addresses and units.`,
    parts: [
      { key: Own.Keys, title: $localize`Keys` },
      { key: Own.Equipment, title: $localize`Equipment` },
    ],
  },
  { key: Own.Transactions, ...transactions },
  { key: Own.Tenants, title: $localize`Tenants`, note: $localize`As they stand in your address book.` },
  { key: Own.MaintenanceRequests, ...requests, parts: [{ key: Own.RecurringRequests, title: $localize`Recurring requests` }] },
  { key: Own.Applications, title: $localize`Applications`, note: $localize`Who has applied for which home.` },
  { key: Own.Leads, title: $localize`Leads`, note: $localize`People who have asked about your homes.` },
  { key: Own.Leases, title: $localize`Leases`, note: $localize`Who lives where, and until when.` },
  {
    key: Own.TenantsMessenger,
    title: $localize`Messages`,
    note: $localize`Conversations with your contacts.`,
    parts: [
      { key: Own.MrMessenger, title: $localize`About maintenance requests` },
      { key: Own.LeadsMessenger, title: $localize`With leads` },
    ],
  },
  { key: Own.Tasks, ...tasks },
];

/**
 * None of these has parts. Maintenance requests share their text with the landlords' list, but
 * come without the recurring ones.
 */
export const professionalChoices: readonly ExportChoice[] = [
  { key: Pro.Transactions, ...transactions },
  { key: Pro.Contacts, title: $localize`Contacts`, note: $localize`As they stand in your address book.` },
  { key: Pro.MaintenanceRequests, ...requests },
  { key: Pro.ContactsMessenger, title: $localize`Messages`, note: $localize`Conversations with your contacts.` },
  { key: Pro.Tasks, ...tasks },
];

/** Those that are on. A part whose section is off isn't seen, and doesn't count. */
export const chosenTypes = (choices: readonly ExportChoice[], on: Readonly<Record<string, boolean>>): string[] =>
  choices.flatMap(({ key, parts = [] }) => (on[key] ? [key, ...parts.filter((part) => on[part.key]).map((part) => part.key)] : []));
