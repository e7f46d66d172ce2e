import { UserClientRole } from '@app/core/user/user-role';
import { ReportGenerateOptionalColumn as Optional } from '@app/features/reports/api/report-filters';
import { ReportType } from '@app/features/reports/api/report-type';
import type { ScreeningStatus } from '@app/features/screening/api/screening-request';
import { screeningPackageI18n } from '@app/features/screening/api/screening-package-labels';
import { screeningStatusWithExpiredEStatus } from '@app/features/screening/api/screening-status-labels';
import { Currency } from '@app/ui/services/currency/currency.options';
import type { Call } from '../../core/call';
import { dayIn, millisecondsOf } from '../../core/time';
import { type ClientRow, clients, hasActiveLease } from '../contacts/clients';
import { nameOf } from '../contacts/name-of';
import { phoneText } from '../contacts/phone-text';
import { isCurrent } from '../leases/lease-status';
import { leasesOfContact } from '../leases/leases';
import { listings } from '../listings/listings';
import { ownershipsOf } from '../properties/ownership';
import { homeOf, properties, units } from '../properties/properties';
import { type ScreeningRow, screeningRequests, statusOf, textsOf } from '../screenings/requests';
import { type GeneratedRow, generatedReport } from './generated.part';

interface ContactLine extends GeneratedRow {
  readonly contact: ClientRow;
}

const roles: Partial<Record<UserClientRole, string>> = {
  [UserClientRole.Tenant]: 'Tenant',
  [UserClientRole.Owner]: 'Owner',
  [UserClientRole.Professional]: 'Service Pro',
};

/** Where a tenant lives, and what belongs to an owner. */
function homeOfContact({ id, role }: ClientRow, call: Call): Pick<GeneratedRow, 'property_id' | 'unit_id'> {
  if (role === UserClientRole.Owner) {
    const [owned] = ownershipsOf(id, call.store);
    return { property_id: owned?.property_id ?? null, unit_id: null };
  }
  return leasesOfContact(id, call.store).find((lease) => isCurrent(lease, call)) ?? { property_id: null, unit_id: null };
}

const text = (key: keyof ClientRow) => ({ value: ({ contact }: ContactLine) => (contact[key] as string | null | undefined) ?? null });

export const contacts = generatedReport<ContactLine>(ReportType.Contacts, {
  values: ['role', 'active_leases'],
  choices: {
    role: {
      label: 'Role',
      as: 'roles',
      options: () => Object.entries(roles).map(([key, value]) => ({ key, value })),
      fits: ({ contact }, role) => contact.role === role,
    },
  },
  rows: ({ active_leases, role }, call) =>
    call
      .rows(clients)
      .filter((contact) => !contact.archived_at && !!roles[contact.role])
      .filter((contact) => role !== UserClientRole.Tenant || !active_leases || hasActiveLease(contact, call))
      .map((contact) => {
        const { property_id, unit_id } = homeOfContact(contact, call);
        return { contact, property_id, unit_id, client_ids: [contact.id], currency: Currency.USA };
      })
      .sort((one, other) => nameOf(one.contact).localeCompare(nameOf(other.contact))),
  columns: [
    { title: 'Name', value: ({ contact }) => nameOf(contact) },
    { title: 'Role', value: ({ contact }) => roles[contact.role] },
  ],
  optional: {
    [Optional.Email]: text('email'),
    [Optional.Phone]: { value: ({ contact }) => phoneText(contact.phone) },
    [Optional.MiddleName]: text('middleName'),
    [Optional.Address]: {
      value: ({ contact }) => [contact.address1, contact.address2, contact.city, contact.state, contact.zip].filter(Boolean).join(', '),
    },
    [Optional.FaxNumber]: text('fax'),
    [Optional.Website]: text('website'),
    [Optional.Property]: { value: ({ property_id }, call) => call.seen(properties, property_id)?.name },
    [Optional.Unit]: { value: ({ unit_id }, call) => call.seen(units, unit_id)?.name },
  },
  group: ({ property_id }, call) => call.seen(properties, property_id)?.name,
});

interface ScreeningLine extends GeneratedRow {
  readonly request: ScreeningRow;
  readonly date: string;
}

const statusText = (status: string): string => screeningStatusWithExpiredEStatus[status as unknown as ScreeningStatus].text;

export const screening = generatedReport<ScreeningLine>(ReportType.Screening, {
  values: ['date', 'listing_id', 'status'],
  choices: {
    listing_id: {
      label: 'Listing',
      as: 'listings',
      options: (call) => call.rows(listings).map((listing) => ({ key: String(listing.id), value: homeOf(listing, call.store) })),
      fits: ({ unit_id }, id, { store }) => !!unit_id && store.find(listings, Number(id))?.unit_id === unit_id,
    },
    status: {
      label: 'Status',
      as: 'statuses',
      options: (call) => {
        const found = new Set(call.rows(screeningRequests).map((request) => statusText(statusOf(request, call))));
        return [...found].sort().map((key) => ({ key, value: key }));
      },
      fits: ({ request }, status, call) => statusText(statusOf(request, call)) === status,
    },
  },
  rows: ({ date }, call) =>
    call
      .rows(screeningRequests)
      .filter(({ accountId }) => accountId === call.me.accountId)
      .map((request) => ({
        request,
        date: dayIn(call.zone, millisecondsOf(request.created_at)),
        property_id: request.property_id,
        unit_id: request.unit_id,
        client_ids: [],
        currency: Currency.USA,
      }))
      .filter((line) => !date || (line.date >= date.gte && line.date <= date.lte)),
  columns: [
    { title: 'Date', kind: 'day', value: ({ date }) => date },
    { title: 'Applicant', value: ({ request }, call) => textsOf(request, call)[0] },
    { title: 'Report', value: ({ request }) => screeningPackageI18n[request.package_type] },
    { title: 'Status', value: ({ request }, call) => statusText(statusOf(request, call)) },
  ],
  optional: {
    [Optional.Email]: { value: ({ request }, call) => textsOf(request, call)[1] },
    [Optional.Property]: { value: ({ property_id }, call) => call.seen(properties, property_id)?.name },
    [Optional.Unit]: { value: ({ unit_id }, call) => call.seen(units, unit_id)?.name },
  },
});
