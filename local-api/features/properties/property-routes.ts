import { PropertyFormLimits } from '@app/features/properties/api/property-form-limits';
import { PropertyManagementStatus, PropertyType } from '@app/features/properties/api/property-terms';
import { UserRole } from '@app/core/user/user-role';
import type { Call } from '../../core/call';
import { itemDocument, listDocument } from '../../core/document';
import { invalid } from '../../core/errors';
import { type Resource, routes } from '../../core/feature';
import { type Sent, allOptional, idOf, list, optional, record, text } from '../../core/fields';
import { isRecord, splitList } from '../../core/query';
import type { Row } from '../../core/store';
import { demandNothingHeld, keepSpent } from '../accounting/held';
import { type TransactionRow, transactionTable } from '../accounting/rows';
import { demandRemovable } from '../accounting/undistributed';
import { fileSent, filesSent } from '../files/row-files';
import type { FileRow } from '../files/stored-files';
import { isCurrent } from '../leases/lease-status';
import { leases } from '../leases/leases';
import { demandNobodyAtWork } from '../maintenance/request-access';
import { requests } from '../maintenance/requests';
import { assignCreator } from '../team/access';
import { financialFields, keepRecords, specFields, utilityFields } from './home-records';
import { freeKeys } from './keys';
import { tellFirst } from './first-property';
import { listedWithProperty } from './listed-with.part';
import { endFlatDistribution, ownerships } from './ownership';
import { propertyPapers } from './property-papers.part';
import {
  type PropertyRow,
  type UnitRow,
  emptyProperty,
  emptyUnit,
  hasTransactions,
  occupiedIn,
  onlyUnitOf,
  properties,
  propertyFiles,
  unitFiles,
  units,
  unitsOf,
} from './properties';
import { demandState, propertyFields, stateOf, unitFields, utilityPayers } from './property-fields';
import { rememberVisit } from './unit-visits';

const section = 'properties';

const files = { avatar: fileSent, gallery: filesSent, files: filesSent };
/** Forms send them along, and none may set them. */
const untouched = ['id', 'meta', 'archived_at'];

/** The only unit of a property has its name. */
const singleFields = { ...unitFields, ...files, name: optional(text(64)) };

const { compare } = new Intl.Collator('en', { numeric: true });
const byName = <R extends { readonly name: string }>(rows: readonly R[]): R[] =>
  [...rows].sort((one, other) => compare(one.name, other.name));

/** Leaves out rows without what `with_counts` names. Nothing where it names nothing. */
function countTest<R extends Row>(call: Call, resource: Resource<R>): ((row: R) => boolean) | undefined {
  const { filter, query, registry } = call;
  const counted = splitList(filter['with_counts'] ?? query['with_counts']);
  const { meta } = registry.whole(resource).relations!;
  const counts = Object.values(meta && 'attributes' in meta ? meta.attributes : {}).filter(
    ({ onDemand }) => onDemand && counted.includes(onDemand),
  );
  return counts.length ? (row) => counts.every((count) => count(row, call, resource)) : undefined;
}

/** Archived ones only for whoever asks about them. */
function askedProperties(call: Call): readonly PropertyRow[] {
  const isAsked = 'display' in call.filter;
  const hasCounted = countTest(call, properties);
  return byName(call.store.all(properties)).filter((property) => (isAsked || !property.archived_at) && (hasCounted?.(property) ?? true));
}

/** Home by home: those of an archived one for whoever asks about that one, or for what units have had. */
function askedUnits(call: Call, property?: unknown): readonly UnitRow[] {
  const hasCounted = countTest(call, units);
  const isOpen = hasCounted || isRecord(property);
  const asked = call.store.all(properties).filter(({ id, archived_at }) => !archived_at || isOpen || String(id) === property);
  const found = byName(asked).flatMap(({ id }) => byName(unitsOf(id, call)));
  return hasCounted ? found.filter(hasCounted) : found;
}

const told = (property: PropertyRow, call: Call) => ({
  id: property.id,
  name: property.name,
  units: unitsOf(property.id, call).map(({ id, name }) => ({ id, name })),
});

/** A row doesn't hold its files: they know to which row they belong. */
const apart = <Values extends Sent<typeof files>>({ avatar, gallery, files: attached, ...fields }: Values) => ({
  fields,
  held: { avatar, gallery, files: attached },
});

/** In its property, or nobody could tell the two apart. */
function demandOwnName(call: Call, { property_id, id }: Partial<UnitRow>, name: string, field = 'name'): void {
  const others = unitsOf(property_id!, call).filter((unit) => unit.id !== id);
  const plain = (text: string) => text.trim().toLowerCase();
  if (others.some((unit) => plain(unit.name) === plain(name))) throw invalid({ [field]: 'Another unit of this property has this name.' });
}

export function addUnit(call: Call, property: PropertyRow, sent: Sent<typeof unitFields & typeof files>, field?: string): UnitRow {
  demandOwnName(call, { property_id: property.id }, sent.name, field);
  const { fields, held } = apart(sent);
  const unit = call.store.add(units, {
    ...emptyUnit,
    ...fields,
    accountId: call.me.accountId,
    property_id: property.id,
    created_at: call.now,
  });
  unitFiles.keep(call, unit.id, held);
  return unit;
}

function putUnit(call: Call, unit: UnitRow, sent: Partial<Sent<typeof unitFields & typeof files>>): UnitRow {
  const { id } = unit;
  if (sent.name && sent.name !== unit.name) demandOwnName(call, unit, sent.name);
  const { fields, held } = apart(sent);
  unitFiles.keep(call, id, held);
  return call.store.change(units, id, fields as Partial<UnitRow>);
}

/** Whoever adds one works with it. */
export function addProperty(call: Call, fields: Omit<PropertyRow, 'id' | 'accountId' | keyof typeof emptyProperty> & Partial<PropertyRow>) {
  demandState(fields);
  const whole = { ...emptyProperty, ...fields, state: stateOf(fields), accountId: call.me.accountId, created_at: call.now };
  const property = call.store.add(properties, whole);
  assignCreator(call, call.me.id, property.id);
  tellFirst(call);
  return property;
}

function create(call: Call) {
  const {
    unit_single,
    units: several = [],
    sync_to_listings,
    ...sent
  } = call.body({
    ...propertyFields(call.today),
    ...files,
    unit_single: optional(record(singleFields)),
    units: optional(list(record({ ...unitFields, ...files }), PropertyFormLimits.units)),
  });
  const isSingle = sent.type === PropertyType.Single;
  if (isSingle && !unit_single) throw invalid({ unit_single: 'Required field' });
  const { fields, held } = apart(sent);
  const property = addProperty(call, { ...fields, property_status: fields.property_status ?? PropertyManagementStatus.Active });
  propertyFiles.keep(call, property.id, held);
  const added = isSingle ? [{ ...unit_single!, name: unit_single!.name ?? '1' }] : several;
  const [first] = added.map((unit, index) => addUnit(call, property, unit, `units.${index}.name`));
  if (isSingle && sync_to_listings) for (const { begin } of call.registry.of(listedWithProperty)) begin(call, first!);
  return told(property, call);
}

function change(call: Call) {
  const { store } = call;
  const property = call.row(properties);
  const { type: _type, ...changeable } = propertyFields(call.today);
  const {
    unit_single,
    sync_to_listings: _listing,
    ...sent
  } = call.body({
    ...allOptional(changeable),
    ...files,
    unit_single: optional(record(allOptional(singleFields))),
  });
  // Its kind and its several units have pages of their own.
  call.sent((key) => untouched.includes(key) || key === 'type' || key === 'units');
  const unit = onlyUnitOf(property, call);
  if (unit && unit_single) putUnit(call, unit, unit_single);
  const { fields, held } = apart(sent);
  const isPaper = ({ owner }: FileRow) => call.registry.of(propertyPapers).some(({ type: of }) => of === owner?.type);
  if (fields.currency && fields.currency !== property.currency && hasTransactions(property, call)) {
    throw invalid({ currency: `Money is booked here in ${property.currency}, so the currency stays.` });
  }
  const home = { ...property, ...fields };
  // One that was saved before may have none, and not every form shows it.
  if (fields.state ?? fields.country) demandState(home);
  propertyFiles.keep(call, property.id, { ...held, files: held.files?.filter((file) => !isPaper(file)) });
  return told(store.change(properties, property.id, { ...fields, state: stateOf(home) } as Partial<PropertyRow>), call);
}

/** What would go on by itself ends, or stands in the way. */
function archive(call: Call): void {
  const { store } = call;
  const { id } = call.row(properties);
  if (occupiedIn(id, call)) throw invalid({}, 'A property with an active lease cannot be archived.');
  const next = store.by(leases, 'property_id', id).find((lease) => isCurrent(lease, call));
  if (next) throw invalid({}, `Lease #${next.name} is about to begin here. Delete it first, then archive the property.`);
  for (const ownership of store.by(ownerships, 'property_id', id)) {
    store.change(ownerships, ownership.id, endFlatDistribution(call, ownership));
  }
  store.change(properties, id, { archived_at: call.now });
}

const severalOf = (call: Call, id: number): PropertyRow => {
  const property = call.row(properties, id);
  if (property.type !== PropertyType.Multi) throw invalid({ property_id: 'This property has a single unit.' });
  return property;
};

function createUnit(call: Call) {
  const { property_id, ...sent } = call.body({ ...unitFields, ...files, property_id: idOf('property') });
  const { id, name } = addUnit(call, severalOf(call, property_id), sent);
  return { id, name };
}

function changeUnit(call: Call) {
  const unit = call.row(units);
  const sent: Partial<Sent<typeof unitFields & typeof files>> = call.body({ ...allOptional(unitFields), ...files });
  call.sent((key) => untouched.includes(key) || key === 'property_id');
  const { id, name } = putUnit(call, unit, sent);
  return { id, name };
}

/** All that go with a home: its leases may have been for another one when they were paid. */
const invoicesOf = (key: 'property_id' | 'unit_id', id: number, { store }: Call): TransactionRow[] => {
  const ofLeases = store.by(leases, key, id).flatMap((lease) => store.by(transactionTable, 'lease_id', lease.id));
  return [...new Set([...store.by(transactionTable, key, id), ...ofLeases])];
};

function removeUnit(call: Call): void {
  const { id, property_id } = call.row(units);
  severalOf(call, property_id);
  const invoices = invoicesOf('unit_id', id, call);
  demandRemovable(invoices, call);
  keepSpent(invoices, call.store);
  freeKeys(call, 'unit_id', id);
  call.removeWhole(units, id);
}

const option = ({ id, name }: { id: number; name: string }) => ({ id, key: id, name, value: name });

/** For filters, which find what archived ones have had too. They come last. */
function options(call: Call) {
  const search = String(call.query['search'] ?? '');
  return tellOptions(call, call.rows(properties, search ? { search } : {}, archivedLast(call.store.all(properties))));
}

export const archivedLast = (rows: readonly PropertyRow[]): PropertyRow[] =>
  byName(rows).sort((one, other) => Number(!!one.archived_at) - Number(!!other.archived_at));

export function tellOptions(call: Call, found: readonly PropertyRow[]) {
  const withUnits = call.query['with_units'] !== undefined;
  const list = call.page(found).list.map((property) => ({
    ...option(property),
    type: property.type,
    archived_at: property.archived_at,
    ...(withUnits && { units: byName(unitsOf(property.id, call)).map(({ id, name }) => ({ id, key: id, value: name })) }),
  }));
  return { list };
}

function unitOptions(call: Call) {
  const property = call.query['property_id'];
  const found = call.rows(units, property === undefined ? {} : { property }, askedUnits(call, property));
  return { list: call.page(found).list.map(option) };
}

export const propertyRoutes = routes((api) => {
  for (const path of ['/properties', '/property'])
    api.get(path, { section }, (call) => listDocument(call, properties, askedProperties(call)));
  api.get('/property/:id', { section }, (call) => itemDocument(call, properties, call.row(properties)));
  api.post('/property', { section, roles: [UserRole.Landlord, UserRole.LandlordAdmin] }, create);
  api.put('/property/:id', { section }, change);
  api.delete('/property/:id', { section }, (call) => {
    const { id } = call.row(properties);
    const invoices = invoicesOf('property_id', id, call);
    demandNothingHeld(invoices, call);
    demandNobodyAtWork(call, call.store.by(requests, 'property_id', id));
    keepSpent(invoices, call.store);
    freeKeys(call, 'property_id', id);
    call.removeWhole(properties, id);
  });
  api.post('/property/:id/archive', { section, action: 'edit' }, archive);
  api.delete('/property/:id/archive', { section, action: 'edit' }, (call) => {
    call.store.change(properties, call.row(properties).id, { archived_at: null });
  });

  api.put('/property/:id/specs', { section }, (call) => keepRecords(call, { property_id: call.row(properties).id }, specFields));
  api.put('/property/:id/financials', { section }, (call) => keepRecords(call, { property_id: call.row(properties).id }, financialFields));
  api.put('/property/:id/utilities', { section }, (call) => keepRecords(call, { property_id: call.row(properties).id }, utilityFields));

  api.get('/units', { section }, (call) => listDocument(call, units, askedUnits(call, call.filter['property'])));
  api.get('/units/:id', { section }, (call) => {
    const unit = call.row(units);
    rememberVisit(call, unit.id);
    return itemDocument(call, units, unit);
  });
  api.post('/units', { section }, createUnit);
  api.put('/units/:id', { section }, changeUnit);
  api.delete('/units/:id', { section }, removeUnit);
  api.put('/units/:id/utilities', { section }, (call) => {
    const { id } = call.row(units);
    call.store.change(units, id, call.body({ options_utilities_payers: utilityPayers }));
  });
  api.put('/units/:id/specs', { section }, (call) => keepRecords(call, { unit_id: call.row(units).id }, specFields));

  for (const side of ['landlord', 'tenant', 'professional']) api.get(`/${side}/property/filter`, { section }, options);
  api.get('/landlord/property/units/filter', { section }, unitOptions);
});
