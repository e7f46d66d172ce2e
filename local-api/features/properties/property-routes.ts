import { PropertyManagementStatus, PropertyType } from '@app/features/properties/api/property-terms';
import { UserRole } from '@app/core/user/user-role';
import type { Call } from '../../core/call';
import { itemDocument, listDocument } from '../../core/document';
import { invalid } from '../../core/errors';
import { routes } from '../../core/feature';
import { type Sent, allOptional, anything, idOf, list, optional, record, text } from '../../core/fields';
import { isRecord } from '../../core/query';
import { type PropertyRow, type UnitRow, emptyProperty, emptyUnit, occupiedIn, onlyUnitOf, properties, units, unitsOf } from './properties';
import { propertyFields, unitFields } from './property-fields';

const section = 'properties';

/** Pictures and attachments are uploaded by themselves. */
const files = { avatar: optional(anything), gallery: optional(anything), files: optional(anything) };
/** Forms send them along, and none may set them. */
const untouched = { id: optional(anything), meta: optional(anything), archived_at: optional(anything), ...files };

/** The only unit of a property has its name. */
const singleFields = { ...unitFields, ...files, name: optional(text(64)) };

const byName = <R extends { readonly name: string }>(rows: readonly R[]): R[] =>
  [...rows].sort((one, other) => one.name.localeCompare(other.name, 'en', { numeric: true }));

/** Archived ones only for whoever asks about them. */
function askedProperties({ query, store }: Call): readonly PropertyRow[] {
  const all = byName(store.all(properties));
  return isRecord(query['filter']) && 'display' in query['filter'] ? all : all.filter(({ archived_at }) => !archived_at);
}

function openUnits({ store }: Call): readonly UnitRow[] {
  return byName(store.all(units)).filter(({ property_id }) => !store.find(properties, property_id)?.archived_at);
}

const told = (property: PropertyRow, call: Call) => ({
  id: property.id,
  name: property.name,
  units: unitsOf(property.id, call).map(({ id, name }) => ({ id, name })),
});

const withoutFiles = <Values extends object>(sent: Values) =>
  Object.fromEntries(Object.entries(sent).filter(([key]) => !(key in files))) as Omit<Values, keyof typeof files>;

function create(call: Call) {
  const { me, store } = call;
  const {
    unit_single,
    units: several = [],
    sync_to_listings: _listing,
    ...sent
  } = call.body({
    ...propertyFields(call.today),
    ...files,
    unit_single: optional(record(singleFields)),
    units: optional(list(record({ ...unitFields, ...files }))),
  });
  const isSingle = sent.type === PropertyType.Single;
  if (isSingle && !unit_single) throw invalid({ unit_single: 'Required field' });
  const property = store.add(properties, {
    ...emptyProperty,
    ...withoutFiles(sent),
    property_status: sent.property_status ?? PropertyManagementStatus.Active,
    accountId: me.accountId,
  });
  for (const unit of isSingle ? [{ name: '1', ...unit_single! }] : several) {
    store.add(units, { ...emptyUnit, ...withoutFiles(unit), accountId: me.accountId, property_id: property.id });
  }
  return told(property, call);
}

function change(call: Call) {
  const { store } = call;
  const property = call.row(properties);
  const { type: _type, ...fields } = propertyFields(call.today);
  const {
    unit_single,
    sync_to_listings: _listing,
    ...sent
  } = call.body({
    ...allOptional(fields),
    unit_single: optional(record(allOptional(singleFields))),
  });
  // Its kind and its several units have pages of their own.
  call.sent((key) => key in untouched || key === 'type' || key === 'units');
  const unit = onlyUnitOf(property, call);
  if (unit && unit_single) store.change(units, unit.id, withoutFiles(unit_single));
  return told(store.change(properties, property.id, sent as Partial<PropertyRow>), call);
}

function archive(call: Call): void {
  const { id } = call.row(properties);
  if (occupiedIn(id, call)) throw invalid({}, 'A property with an active lease cannot be archived.');
  call.store.change(properties, id, { archived_at: call.now });
}

const severalOf = (call: Call, id: number): PropertyRow => {
  const property = call.row(properties, id);
  if (property.type !== PropertyType.Multi) throw invalid({ property_id: 'This property has a single unit.' });
  return property;
};

function createUnit(call: Call) {
  const { me, store } = call;
  const { property_id, ...sent } = call.body({ ...unitFields, ...files, property_id: idOf('property') });
  severalOf(call, property_id);
  const { id, name } = store.add(units, { ...emptyUnit, ...withoutFiles(sent), accountId: me.accountId, property_id });
  return { id, name };
}

function changeUnit(call: Call) {
  const { id } = call.row(units);
  const sent: Partial<Sent<typeof unitFields>> = call.body(allOptional(unitFields));
  call.sent((key) => key in untouched || key === 'property_id');
  const { name } = call.store.change(units, id, sent as Partial<UnitRow>);
  return { id, name };
}

function removeUnit(call: Call): void {
  const { id, property_id } = call.row(units);
  severalOf(call, property_id);
  call.removeWhole(units, id);
}

const option = ({ id, name }: { id: number; name: string }) => ({ id, key: id, name, value: name });

/** For choices of the older pages. */
function options(call: Call) {
  const { query } = call;
  const search = String(query['search'] ?? '');
  const withUnits = query['with_units'] !== undefined;
  const found = call.rows(
    properties,
    search ? { search } : {},
    byName(call.store.all(properties)).filter(({ archived_at }) => !archived_at),
  );
  const list = call.page(found).list.map((property) => ({
    ...option(property),
    type: property.type,
    ...(withUnits && { units: byName(unitsOf(property.id, call)).map(({ id, name }) => ({ id, key: id, value: name })) }),
  }));
  return { list };
}

function unitOptions(call: Call) {
  const property = call.query['property_id'];
  const found = call.rows(units, property === undefined ? {} : { property }, openUnits(call));
  return { list: call.page(found).list.map(option) };
}

export const propertyRoutes = routes((api) => {
  for (const path of ['/properties', '/property'])
    api.get(path, { section }, (call) => listDocument(call, properties, askedProperties(call)));
  api.get('/property/:id', { section }, (call) => itemDocument(call, properties, call.row(properties)));
  api.post('/property', { section, roles: [UserRole.Landlord, UserRole.LandlordAdmin] }, create);
  api.put('/property/:id', { section }, change);
  api.delete('/property/:id', { section }, (call) => call.removeWhole(properties, call.row(properties).id));
  api.post('/property/:id/archive', { section, action: 'edit' }, archive);
  api.delete('/property/:id/archive', { section, action: 'edit' }, (call) => {
    call.store.change(properties, call.row(properties).id, { archived_at: null });
  });

  api.get('/units', { section }, (call) => listDocument(call, units, openUnits(call)));
  api.get('/units/:id', { section }, (call) => itemDocument(call, units, call.row(units)));
  api.post('/units', { section }, createUnit);
  api.put('/units/:id', { section }, changeUnit);
  api.delete('/units/:id', { section }, removeUnit);

  for (const side of ['landlord', 'tenant', 'owner', 'professional']) api.get(`/${side}/property/filter`, options);
  api.get('/landlord/property/units/filter', { section }, unitOptions);
});
