/*
 * Keeps the keys of an account, each of them spare, hung at a house, or hung at a unit of a house.
 * The routes pass a new or changed place through checkPlace before they store it, so that a unit
 * goes with its own house and no place gets too many keys. Properties and units are extended with
 * their keys, and freeKeys takes the keys off a place without removing them. Seeds for two
 * accounts close the file.
 */
import { PropertyFormLimits } from '@app/features/properties/api/property-form-limits';
import { PropertyKeyAssignmentStatus, type PropertyKeyRecord, PropertyKeyType } from '@app/features/properties/api/property-key';
import { propertyKeyTypeI18n } from '@app/features/properties/api/property-key-labels';
import type { Call } from '../../core/call';
import { invalid } from '../../core/errors';
import { type RowOf, extend, resource, routes, seeds } from '../../core/feature';
import { choice, idOf, maybe, numbersOf, richText, text } from '../../core/fields';
import { containing, counted, oneOf } from '../../core/rules';
import { fileSent, rowFiles } from '../files/row-files';
import { placeName, properties, units } from './properties';

export interface KeyRow extends RowOf<PropertyKeyRecord> {
  accountId: number;
  /**
   * Null for a spare key. This alone decides whether a key counts as assigned.
   */
  property_id: number | null;
  /**
   * Null for a key of the house itself. A key with a unit also has the property of that unit,
   * which checkPlace demands.
   */
  unit_id: number | null;
}

const keyFiles = rowFiles('property_key');

export const keys = resource<KeyRow, PropertyKeyRecord>({
  type: 'property_key',
  section: 'properties',
  property: 'property_id',
  // An account sees its own keys and no others.
  visible: (key, { me }) => key.accountId === me.accountId,
  hidden: { property_id: true, unit_id: true },
  relations: {
    avatar: keyFiles.one('avatar'),
    property: { of: 'property', one: 'property_id' },
    unit: { of: 'units', one: 'unit_id' },
  },
  filters: {
    search: containing(({ keyname, type, ...place }, call) => [`${keyname}, ${propertyKeyTypeI18n[type]}`, placeName(place, call)]),
    // Whatever is asked other than Assigned finds the spare keys.
    assignment_status: ({ property_id }, asked) => (asked === PropertyKeyAssignmentStatus.Assigned) === !!property_id,
    property_id: oneOf(({ property_id }) => property_id ?? 0),
    unit_id: oneOf(({ unit_id }) => unit_id ?? 0),
  },
  sorts: { id: ({ id }) => id, keyname: ({ keyname }) => keyname },
});

export const keysOfProperty = extend(properties, {
  relations: {
    /** Those of the house itself hang on no unit. */
    keys: { of: 'property_key', found: ({ id }, { store }) => store.by(keys, 'property_id', id).filter((key) => !key.unit_id) },
    meta: {
      of: 'property_meta',
      attributes: { keys_count: counted('keys', keys, 'property_id') },
    },
  },
});
export const keysOfUnit = extend(units, { relations: { keys: { of: 'property_key', by: 'unit_id' } } });

/** A key stays when its house goes. */
export function freeKeys({ store }: Call, key: 'property_id' | 'unit_id', id: number): void {
  // Both are cleared even if just the unit goes. With its property left, the key would turn into
  // one of the house itself and count towards the limit there.
  for (const each of store.by(keys, key, id)) store.change(keys, each.id, { property_id: null, unit_id: null });
}

const fields = {
  keyname: text(255),
  type: choice(numbersOf(PropertyKeyType)),
  comment: maybe(richText(100)),
  avatar: fileSent,
  property_id: maybe(idOf('property')),
  unit_id: maybe(idOf('units')),
};

/** Five for the house itself, and five for each of its units. */
function checkPlace(call: Call, { id, property_id, unit_id }: Partial<KeyRow>): void {
  // This also refuses a unit without a property, and a unit that isn't found, as neither gives a
  // matching property_id. Unit 10201 is of house 102, so together with 103 it fails.
  if (unit_id && call.store.find(units, unit_id)?.property_id !== property_id)
    throw invalid({ unit: 'This unit belongs to another property.' });
  // Counts the keys at exactly the same place, so those of the house and those of a unit don't add
  // up. The key itself is left out, and a new one has no id to leave out. Spare keys have no
  // limit: without a property the count is ignored.
  const others = call.store.by(keys, 'property_id', property_id).filter((key) => key.id !== id && key.unit_id === (unit_id ?? null));
  if (property_id && others.length >= PropertyFormLimits.keys) {
    throw invalid({}, `There can be ${PropertyFormLimits.keys} keys at most. Unassign another one first.`);
  }
}

export const keyRoutes = routes((api) => {
  api.resource('/property/keys', keys, {
    fields,
    // The place and the comment become null if they weren't sent, so the row has a definite value
    // for them. The avatar is kept last because it needs the id of the new key.
    create: ({ avatar, comment = null, property_id = null, unit_id = null, ...sent }, call) => {
      checkPlace(call, { property_id, unit_id });
      const key = call.store.add(keys, { ...sent, comment, property_id, unit_id, accountId: call.me.accountId });
      keyFiles.keep(call, key.id, { avatar });
      return key;
    },
    change: (key, { avatar, ...sent }, call) => {
      // The place is judged as it will be, with what wasn't sent taken from the key. Moving a key
      // of unit 10301 to house 102 without clearing its unit is therefore refused.
      const changed = { ...key, ...sent };
      // A key that stays where it is can be renamed without a look at its place.
      if (changed.property_id !== key.property_id || changed.unit_id !== key.unit_id) checkPlace(call, changed);
      keyFiles.keep(call, key.id, { avatar });
      return call.store.change(keys, key.id, sent as Partial<KeyRow>);
    },
    remove: true,
  });
});

/** A name, what it opens, and where it hangs: nowhere, at a house, or at one of its units. */
type SeededKey = [name: string, type: PropertyKeyType, property_id?: number, unit_id?: number];

const { MainDoor, Mailbox, BoilerRoom, Roof, Garage, StorageRoom, LaundryRoom, Basement, CommonArea, Other } = PropertyKeyType;

/**
 * The position in this list gives a key its id, so a key put in between shifts the ids after it.
 * House 101 is full on purpose of the limit: its five keys hang on no unit.
 */
const managed: SeededKey[] = [
  ...(
    [
      ['Maple front door', MainDoor],
      ['Maple boiler room', BoilerRoom],
      ['Maple roof', Roof],
    ] as const
  ).map(([name, type]): SeededKey => [name, type, 102]),
  ...['1A', '1B', '2A', '2B', '3A', '3B'].map((unit, index): SeededKey => [`Maple ${unit}`, MainDoor, 102, 10201 + index]),
  ['Oak front door', MainDoor, 101],
  ['Oak garage', Garage, 101],
  ['Oak mailbox', Mailbox, 101],
  ['Oak basement', Basement, 101],
  ['Oak garden shed', StorageRoom, 101],
  ['Harbor lobby', CommonArea, 103],
  ['Harbor 1A', MainDoor, 103, 10301],
  ['Harbor laundry', LaundryRoom, 103],
  ['Cedar 12', MainDoor, 106, 10601],
  ['Foundry gate', CommonArea, 107],
  ['Fairview front door', MainDoor, 119],
  ...Array.from({ length: 10 }, (_, index): SeededKey => [`Spare ${index + 1}`, index % 3 ? Other : MainDoor]),
];
const landlords: SeededKey[] = [
  ['Linden front door', MainDoor, 1],
  ['Linden garage', Garage, 1],
  ['Cottage door', MainDoor, 2],
  ['Birch entrance', CommonArea, 5],
  ['Birch 1', MainDoor, 5, 501],
  ['Birch 2', MainDoor, 5, 502],
  ['Old padlock', Other],
  ['Spare mailbox', Mailbox],
];

/**
 * The first list belongs to account 1 with ids from 1, the second to account 2 with ids from 101.
 * 'Maple 1B' has index 4 in the second, so it gets id 105 and, as 4 divides by 4, a comment. More
 * than 100 landlord keys would run into the ids of the second list.
 */
export const keySeeds = seeds(keys, () =>
  [landlords, managed].flatMap((seeded, account) =>
    seeded.map(([keyname, type, property_id = null, unit_id = null], index) => ({
      id: account * 100 + index + 1,
      accountId: account + 1,
      keyname,
      type,
      property_id,
      unit_id,
      comment: index % 4 ? null : '<p>Hangs in the office, behind the door.</p>',
    })),
  ),
);
