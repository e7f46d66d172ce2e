/*
 * Says what each section of an account export holds: which rows, under which columns, and by which
 * day and property they can be narrowed. The two records at the end map section keys to sheets,
 * one for landlords and one for professionals, and some sheets stand in both. Nothing is read when
 * they are built: `rows` and the columns get the call of the export that runs, so one sheet serves
 * all accounts. Sections that have an export of their own list borrow its columns.
 */
import { UserClientRole } from '@app/core/user/user-role';
import { AccountExportSection as Pro, ProfileExportSection as Own } from '@app/features/account-settings/api/export-sections';
import { equipmentCategoryName } from '@app/features/equipment/api/equipment-category-labels';
import { leaseStatusI18n } from '@app/features/leases/api/lease-labels';
import { maintenanceStatusI18n } from '@app/features/maintenance/api/maintenance-labels';
import { MessengerThreadType as Thread } from '@app/features/messenger/api/messenger-channel';
import { toTypedText } from '@app/features/messenger/api/message-text';
import type { ApiRecord } from '@app/core/http/api-record';
import type { Call } from '../../core/call';
import type { Resource } from '../../core/feature';
import type { Cell } from '../../core/spreadsheet';
import type { Row } from '../../core/store';
import { clockIn, dayOf } from '../../core/time';
import { fullName, userTable } from '../../core/user';
import { transactionExport } from '../accounting/elsewhere';
import { transactions } from '../accounting/transactions';
import { applications } from '../applications/applications';
import { type ClientRow, clients } from '../contacts/clients';
import { nameOf } from '../contacts/name-of';
import { equipment } from '../equipment/equipment';
import { propertyExport } from '../exports/property-export';
import type { LeadRow } from '../leads/leads';
import { leadExport } from '../leads/leads-elsewhere';
import { statusOf } from '../leases/lease-status';
import { leases } from '../leases/leases';
import { tenantsOf } from '../leases/tenants';
import { numberFor, requests } from '../maintenance/requests';
import { series } from '../maintenance/series';
import { messagesOf as messagesIn, tellThread, titleOf } from '../messenger/records';
import { type MessageRow, threads } from '../messenger/threads';
import { keys } from '../properties/keys';
import { placeName } from '../properties/properties';
import { tasks } from '../tasks/tasks';

/**
 * A sheet pairs rows with the functions that read them, so `rows`, `columns`, `day` and `property`
 * must agree on the same `R`. Leaving out `day` or `property` means that this choice of the user
 * has no effect on the sheet.
 */
export interface ExportSheet<R extends Row = Row> {
  /**
   * The export keeps its sheets by this name, so two that can be chosen together need different
   * ones, or the later replaces the earlier.
   */
  readonly name: string;
  readonly rows: (call: Call) => readonly R[];
  /**
   * The keys are the titles, and their order is that of the columns. `undefined` becomes an empty
   * cell, so the cells after it keep their places.
   */
  readonly columns: Readonly<Record<string, (row: R, call: Call) => Cell | undefined>>;
  /** By which the chosen days narrow it. Where there is none, all are told. */
  readonly day?: (row: R) => string | null | undefined;
  /** By which the chosen properties do. */
  readonly property?: (row: R, call: Call) => number | null | undefined;
}

/** All that the account has of a resource, unless `rows` says which. */
const sheet = <R extends Row, D extends ApiRecord>(
  resource: Resource<R, D>,
  made: Omit<ExportSheet<R>, 'rows'> & Partial<ExportSheet<R>>,
) => ({ rows: (call: Call) => call.rows(resource), ...made }) as unknown as ExportSheet;

/**
 * A cell with `day` is a date for the spreadsheet, not text. A moment late in the evening may fall
 * on another day in UTC, so the zone of the account decides.
 */
const onDay = (when: string | null | undefined, { zone }: Call): Cell => (when ? { day: dayOf(zone, when) } : null);
/**
 * Without a unit the place is the property itself; without a property the cell is an empty text.
 */
const home = (row: { property_id?: number | null; unit_id?: number | null }, call: Call): string =>
  row.property_id ? placeName({ property_id: row.property_id, unit_id: row.unit_id ?? null }, call) : '';
const atProperty = ({ property_id }: { property_id?: number | null }) => property_id;
const addedOn = ({ created_at }: { created_at: string }) => created_at;
/** With the columns of the list's own export. */
const ofList = <R extends Row>({ resource, columns }: typeof propertyExport, made: Omit<ExportSheet<R>, 'rows' | 'columns'>): ExportSheet =>
  sheet(resource, { ...(made as unknown as ExportSheet), columns: columns as ExportSheet['columns'] });

/**
 * Shared by the tenants of a landlord and the contacts of a professional, so a column added here
 * appears in both.
 */
const contact: ExportSheet<ClientRow>['columns'] = {
  Name: (client) => nameOf(client),
  Email: ({ email }) => email,
  Phone: ({ phone }) => phone,
  Company: ({ company }) => company,
};

/**
 * A message that carries the title of its thread, so that the column needn't look it up for every
 * line.
 */
interface MessageLine extends MessageRow {
  readonly conversation: string | undefined;
}

/** One line a message, by conversation. */
const messagesOf = (name: string, ...types: Thread[]): ExportSheet => {
  const made: ExportSheet<MessageLine> = {
    name,
    rows: (call) => {
      // Threads come one after the other with their messages, so the lines of a conversation stay
      // together.
      const meant = call.rows(threads).filter(({ type }) => types.includes(type));
      return meant.flatMap((thread) => {
        const told = tellThread(call, thread);
        // A thread without a title goes by the name of its lead, or else of its client.
        const conversation = titleOf(told) ?? told.lead?.name ?? told.client?.name;
        // Copies the message, so the row in the store doesn't get the additional field.
        return messagesIn(call, thread.id).map((message) => ({ ...message, conversation }));
      });
    },
    columns: {
      Conversation: ({ conversation }) => conversation,
      // Text with the time of day, such as "2024-05-31 09:05", as a day alone wouldn't tell the
      // messages of one conversation apart.
      Time: ({ created_at }, { zone }) => clockIn(zone, created_at),
      From: ({ sender_id }, { store }) => {
        const sender = store.find(userTable, sender_id);
        return sender ? fullName(sender) : '';
      },
      // A deleted message keeps its line, with time and sender, but its words are not given away.
      Text: ({ body, is_deleted }) => (is_deleted ? '' : toTypedText(body)),
    },
    day: addedOn,
  };
  // The cast gives up the type of the row. It holds because these columns are never given rows but
  // those that `rows` has made. With no `property` here, messages are told whichever properties
  // are chosen.
  return made as unknown as ExportSheet;
};

/**
 * Columns of the list's export, but 'Due date' stands after the spread and so wins over a column
 * of the same title. It takes `date` as it is, without a zone, unlike `onDay`.
 */
const transactionSheet = sheet(transactions, {
  name: 'Transactions',
  columns: { ...transactionExport.columns, 'Due date': ({ date }) => ({ day: date }) },
  day: ({ date }) => date,
  property: atProperty,
});
const requestSheet = sheet(requests, {
  name: 'Maintenance requests',
  columns: {
    Number: (row, call) => numberFor(row, call),
    Title: ({ title }) => title,
    Status: ({ status }) => maintenanceStatusI18n[status],
    Property: home,
    Added: ({ created_at }, call) => onDay(created_at, call),
  },
  day: addedOn,
  property: atProperty,
});
/**
 * Chosen days go by when a task was added, not by the day it is due: one added in May and due in
 * July belongs to May.
 */
const taskSheet = sheet(tasks, {
  name: 'Tasks',
  columns: {
    Title: ({ title }) => title,
    Details: ({ text }) => toTypedText(text),
    Due: ({ remind_date }, call) => onDay(remind_date, call),
    Done: ({ is_resolved }) => (is_resolved ? 'Yes' : 'No'),
    Property: home,
  },
  day: addedOn,
  property: atProperty,
});
/**
 * Conversations with contacts, which landlords and professionals have under different keys.
 */
const contactMessages = messagesOf('Messages', Thread.PrivateClient);

/**
 * As a `Record` over the sections it fails to compile when one has no sheet. Its keys are also the
 * types that the route accepts from a landlord. Keys, equipment and tenants have no `day`, so they
 * are told in full whatever days are chosen.
 */
export const landlordSheets: Readonly<Record<Own, ExportSheet>> = {
  [Own.Property]: ofList(propertyExport, { name: 'Properties', property: ({ id }) => id }),
  [Own.Keys]: sheet(keys, {
    name: 'Keys',
    columns: { Name: ({ keyname }) => keyname, Property: home },
    property: atProperty,
  }),
  [Own.Equipment]: sheet(equipment, {
    name: 'Equipment',
    columns: {
      Category: ({ category_id }) => equipmentCategoryName(category_id),
      Brand: ({ make }) => make,
      Model: ({ model_number }) => model_number,
      'Serial number': ({ vin_number }) => vin_number,
      'Warranty until': ({ warranty_expiration_date }, call) => onDay(warranty_expiration_date, call),
      Property: home,
    },
    property: atProperty,
  }),
  [Own.Transactions]: transactionSheet,
  [Own.Tenants]: sheet(clients, {
    name: 'Tenants',
    // Takes the place of the default rows, as `sheet` spreads what it is given last. Contacts of
    // other roles are left out.
    rows: (call) => call.rows(clients).filter(({ role }) => role === UserClientRole.Tenant),
    columns: contact,
  }),
  [Own.MaintenanceRequests]: requestSheet,
  [Own.RecurringRequests]: sheet(series, {
    name: 'Recurring requests',
    columns: { Title: ({ title }) => title, Property: home, Begins: ({ start_date }, call) => onDay(start_date, call) },
    // By the day the series begins, not the day it was entered.
    day: ({ start_date }) => start_date,
    property: atProperty,
  }),
  [Own.Applications]: sheet(applications, {
    name: 'Applications',
    columns: {
      // Applicants are looked up among the users, and one who isn't found leaves an empty text
      // instead of failing the export.
      Applicant: ({ user_id }, { store }) => {
        const applicant = store.find(userTable, user_id);
        return applicant ? fullName(applicant) : '';
      },
      Status: ({ status }) => status,
      Home: home,
      'Moves in': ({ preferred_move_in_date }, call) => onDay(preferred_move_in_date, call),
      // Empty as long as `submitted_at` is. The chosen days go by `created_at`, so such an
      // application can still have a line.
      Submitted: ({ submitted_at }, call) => onDay(submitted_at, call),
    },
    day: addedOn,
    property: atProperty,
  }),
  [Own.Leads]: ofList(leadExport, { name: 'Leads', day: ({ created_at }: LeadRow) => created_at }),
  [Own.Leases]: sheet(leases, {
    name: 'Leases',
    columns: {
      Number: ({ name }) => name,
      Home: home,
      // A lease may have several tenants, told in one cell with commas between. Ids without a
      // client in the store are dropped by the empty list.
      Tenants: (lease, { store }) =>
        tenantsOf(lease, store)
          .flatMap((id) => store.find(clients, id) ?? [])
          .map(nameOf)
          .join(', '),
      // Worked out for the moment of the export by `statusOf`, not read from a field of the lease.
      Status: (lease, call) => leaseStatusI18n[statusOf(lease, call)],
      From: ({ rent_from }, call) => onDay(rent_from, call),
      To: ({ rent_to }, call) => onDay(rent_to, call),
    },
    // The first day of the lease decides. One from June 2023 is missing from an export of 2024,
    // even if it still runs then.
    day: ({ rent_from }) => rent_from,
    property: atProperty,
  }),
  [Own.TenantsMessenger]: contactMessages,
  [Own.MrMessenger]: messagesOf('Messages about requests', Thread.MaintenanceRequests, Thread.MaintenanceRequestsBidding),
  [Own.LeadsMessenger]: messagesOf('Messages with leads', Thread.Leads),
  [Own.Tasks]: taskSheet,
};

/**
 * Here the contacts are those of every role, unlike the tenants of a landlord. The other sheets
 * are the very same objects as above, so a change to one of them reaches both roles.
 */
export const professionalSheets: Readonly<Record<Pro, ExportSheet>> = {
  [Pro.Transactions]: transactionSheet,
  [Pro.Contacts]: sheet(clients, { name: 'Contacts', columns: contact }),
  [Pro.MaintenanceRequests]: requestSheet,
  [Pro.ContactsMessenger]: contactMessages,
  [Pro.Tasks]: taskSheet,
};
