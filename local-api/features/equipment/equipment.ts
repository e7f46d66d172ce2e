import {
  EquipmentAssignmentStatus,
  EquipmentListMeta,
  type EquipmentRecord,
  EquipmentWarrantyStatus,
  warrantyStatusOf,
} from '@app/features/equipment/api/equipment';
import { equipmentCategoryIds, mainCategoryOf } from '@app/features/equipment/api/equipment-categories';
import { equipmentCategoryName } from '@app/features/equipment/api/equipment-category-labels';
import type { Call } from '../../core/call';
import { invalid } from '../../core/errors';
import { type RowOf, extend, goesWith, resource, routes, staysWithout } from '../../core/feature';
import { choice, date, idOf, maybe, number, optional, richText, text, yesNo } from '../../core/fields';
import { containing, counted, onDemand, oneOf } from '../../core/rules';
import { dayIn } from '../../core/time';
import { fileSent, filesSent, rowFiles } from '../files/row-files';
import { demandOrder } from '../properties/home-records';
import { placeName, properties, units } from '../properties/properties';

export interface EquipmentRow extends RowOf<EquipmentRecord> {
  accountId: number;
  author_id: number;
  property_id: number | null;
  unit_id: number | null;
}

const SOON = 30;

const warrantyOf = (row: EquipmentRow, { today, time, zone }: Call) => warrantyStatusOf(row, today, dayIn(zone, time, SOON));

const equipmentFiles = rowFiles('property_equipment');

export const equipment = resource<EquipmentRow, EquipmentRecord>({
  type: 'property_equipment',
  section: 'properties',
  property: 'property_id',
  visible: ({ accountId }, { me }) => accountId === me.accountId,
  hidden: { author_id: true, property_id: true, unit_id: true },
  relations: {
    avatar: equipmentFiles.one('avatar'),
    files: equipmentFiles.many('files'),
    property: { of: 'property', one: 'property_id' },
    unit: { of: 'units', one: 'unit_id' },
    author: { of: 'user', one: 'author_id' },
  },
  filters: {
    search: containing(({ make, category_id, model_number, vin_number, ...place }, call) => [
      `${make}, ${equipmentCategoryName(category_id)}`,
      model_number,
      vin_number,
      placeName(place, call),
    ]),
    property_id: oneOf(({ property_id }) => property_id ?? 0),
    unit_id: oneOf(({ unit_id }) => unit_id ?? 0),
    category_id: oneOf(({ category_id }) => mainCategoryOf(category_id) ?? category_id),
    subcategory_id: oneOf(({ category_id }) => category_id),
    warranty_status: (row, asked, call) => warrantyOf(row, call) === asked,
    assignment_status: ({ property_id }, asked) => (asked === EquipmentAssignmentStatus.Assigned) === !!property_id,
  },
  sorts: { created_at: ({ created_at }) => created_at },
  meta: {
    unassigned_count: onDemand(EquipmentListMeta.UnassignedCount, (found) => found.filter(({ property_id }) => !property_id).length),
    expire_soon_count: onDemand(
      EquipmentListMeta.ExpireSoonCount,
      (found, call) => found.filter((row) => warrantyOf(row, call) === EquipmentWarrantyStatus.ExpireSoon).length,
    ),
    total_count: onDemand(EquipmentListMeta.TotalCount, (found) => found.length),
  },
});

export const equipmentOfProperty = extend(properties, {
  relations: {
    meta: {
      of: 'property_meta',
      attributes: {
        equipment_count: counted('equipment', equipment, 'property_id'),
      },
    },
  },
});

export const equipmentGoes = goesWith(properties, equipment, 'property_id');
/** It stays in the house. */
export const equipmentStays = staysWithout(units, equipment, 'unit_id');

const code = maybe(text(50, 0));
const fields = {
  make: text(50),
  category_id: choice(equipmentCategoryIds),
  model_number: code,
  vin_number: code,
  price: maybe(number(0, 999_999_999)),
  install_date: maybe(date),
  warranty_expiration_date: maybe(date),
  life_time_warranty: optional(yesNo),
  notes: maybe(richText(1000)),
  avatar: fileSent,
  files: filesSent,
  property_id: maybe(idOf('property')),
  unit_id: maybe(idOf('units')),
};

type Checked = Pick<EquipmentRow, 'property_id' | 'unit_id' | 'install_date' | 'warranty_expiration_date'>;

const daysOf = ({ install_date, warranty_expiration_date }: Checked) => [install_date, warranty_expiration_date] as const;

function check({ store }: Call, row: Checked, before?: Checked): void {
  const { property_id, unit_id } = row;
  if (unit_id && store.find(units, unit_id)?.property_id !== property_id) throw invalid({ unit: 'This unit belongs to another property.' });
  demandOrder(daysOf(row), before && daysOf(before), 'warranty_expiration_date');
}

const nothing = {
  model_number: null,
  vin_number: null,
  price: null,
  install_date: null,
  warranty_expiration_date: null,
  life_time_warranty: false,
  notes: null,
  property_id: null,
  unit_id: null,
};

export const equipmentRoutes = routes((api) => {
  api.resource('/property/equipment', equipment, {
    fields,
    create: ({ avatar, files, ...sent }, call) => {
      const { accountId, id: author_id } = call.me;
      const row = { ...nothing, ...sent, accountId, author_id, created_at: call.now };
      check(call, row);
      const made = call.store.add(equipment, row);
      equipmentFiles.keep(call, made.id, { avatar, files });
      return made;
    },
    change: (row, { avatar, files, ...sent }, call) => {
      check(call, { ...row, ...sent }, row);
      equipmentFiles.keep(call, row.id, { avatar, files });
      return call.store.change(equipment, row.id, sent as Partial<EquipmentRow>);
    },
    remove: true,
  });
});
