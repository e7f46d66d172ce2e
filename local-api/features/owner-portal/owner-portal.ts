/*
 * Shows owners their properties and open balances across the managers they are connected with. The
 * list and the filter both start from ownProperties, which goes from the signed-in user to their
 * accepted contacts and from there to properties. Balances take another way: they add up the
 * transactions of the two owner sections in a single currency.
 */
import { sum } from '@app/core/model/money';
import { UserRole } from '@app/core/user/user-role';
import { TransactionAccountSection } from '@app/features/accounting/transaction/api/transaction-account';
import { ContactStatus } from '@app/features/contacts/contact/api/contact-status';
import type { OwnerBalances, OwnerProperty } from '@app/features/owner-home/api/owner-property';
import { ReportType } from '@app/features/reports/api/report-type';
import { toPlain } from '@app/ui/services/text/to-plain';
import type { Call } from '../../core/call';
import type { Frozen } from '../../core/declaration';
import { routes } from '../../core/feature';
import { userTable } from '../../core/user';
import { figuresOf } from '../accounting/figures';
import { currencyOf } from '../accounting/statistics';
import { transactions } from '../accounting/transactions';
import { rentrange } from '../configuration/configuration';
import { type ClientRow, clients } from '../contacts/clients';
import { nameOf } from '../contacts/name-of';
import { isSharedWith } from '../contacts/owner-reports';
import { belongsTo, ownerships } from '../properties/ownership';
import { type PropertyRow, cityAddress, fullAddress, properties, propertyFiles, units } from '../properties/properties';
import { archivedLast, tellOptions } from '../properties/property-routes';

function tell(call: Call, property: PropertyRow, contact: ClientRow): Frozen<OwnerProperty> {
  const { store } = call;
  const { id, name, address1, accountId } = property;
  const manager = store.find(userTable, accountId)!;
  // One unit of an allowed type is enough; a property without units gets false.
  const hasRents = store.by(units, 'property_id', id).some(({ type }) => rentrange.allowed_units_types.includes(type));
  return {
    id,
    name,
    address1,
    cityAddress: cityAddress(property),
    avatar: propertyFiles.one('avatar').made(property, call),
    user: { id: accountId, name: nameOf(manager), email: manager.email, phone: manager.phone ?? null },
    meta: {
      can_generate_rent_range: hasRents,
      can_view_statement: isSharedWith(contact.id, ReportType.PropertyOwnerStatement, store),
    },
  };
}

/** Of all managers who are connected with the owner. */
function ownProperties(call: Call): { contact: ClientRow; property: PropertyRow }[] {
  // One user may be a contact of several managers, with a row for each. Contacts in another status
  // than accepted are left out, and their properties with them.
  const contacts = call.store.by(clients, 'relation_id', call.me.id).filter(({ status }) => status === ContactStatus.Accepted);
  return call.store.all(ownerships).flatMap((ownership) => {
    // The contact is kept beside the property because tell needs its id to see whether the
    // statement is shared with it. An ownership with no matching contact, or whose property is not
    // found, is dropped.
    const contact = contacts.find(({ id }) => belongsTo(ownership, id));
    const property = call.store.find(properties, ownership.property_id);
    return contact && property ? { contact, property } : [];
  });
}

function list(call: Call) {
  // Archived properties are dropped before tell does its lookups. Sorting by name comes before the
  // page is cut, so pages follow one order.
  const found = ownProperties(call).flatMap(({ contact, property }) => (property.archived_at ? [] : tell(call, property, contact)));
  return call.page(found.sort((one, other) => one.name.localeCompare(other.name)));
}

/** For filters. */
function options(call: Call) {
  // Search and property text go through the same toPlain, so they are compared in the same form.
  // Name and full address are joined, so one search covers both.
  const search = toPlain(String(call.query['search'] ?? ''));
  const found = ownProperties(call).map(({ property }) => property);
  // Unlike the list, this keeps archived properties and puts them last.
  return tellOptions(call, archivedLast(found.filter((property) => toPlain(`${property.name} ${fullAddress(property)}`).includes(search))));
}

const { OwnerContributions, OwnerDistributions } = TransactionAccountSection;

/** In one currency: the owner's own, or that of the newest invoice where there is none in it. */
function balances(call: Call): OwnerBalances {
  const rows = call.rows(transactions).filter(({ section }) => [OwnerContributions, OwnerDistributions].includes(section));
  const own = currencyOf(call);
  // If the own currency is USD and one row is in USD, USD is used and rows in EUR are left out. If
  // all rows are in EUR, the last row decides and EUR is used. Without rows it stays the own
  // currency.
  const currency = rows.some((row) => row.currency === own) ? own : (rows.at(-1)?.currency ?? own);
  // Amounts in different currencies can't be added, so rows in another one count for nothing here.
  // Both sums share the one currency that is returned.
  const open = (of: TransactionAccountSection) =>
    sum(rows.flatMap((row) => (row.section === of && row.currency === currency ? figuresOf(row, call.store).balance : [])));
  return { distribution: open(OwnerDistributions), contribution: open(OwnerContributions), currency };
}

export const ownerPortal = routes((api) => {
  const access = { roles: [UserRole.Owner] };
  api.get('/owner/property', access, list);
  api.get('/owner/property/filter', access, options);
  api.get('/owner/balances', access, balances);
});
