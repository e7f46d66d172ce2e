import {
  EquipmentApplianceCategory as Appliance,
  EquipmentExteriorCategory as Exterior,
  EquipmentHouseholdCategory as Household,
  EquipmentMainCategory,
  EquipmentPoolCategory as Pool,
  EquipmentYardCategory as Yard,
} from '@app/features/equipment/api/equipment-categories';
import { PropertyType } from '@app/features/properties/api/property-terms';
import { ImageType } from '@app/ui/services/media/image-type';
import { seeds } from '../../core/feature';
import { drawnContent } from '../files/drawn-pictures';
import { placeOf } from '../files/row-files';
import { files } from '../files/stored-files';
import { properties, units } from '../properties/properties';
import { equipment } from './equipment';

const goods: readonly (readonly [make: string, category: number, price: number])[] = [
  ['Calderon', Appliance.Boiler, 2890],
  ['Northwind', Appliance.Refrigerator, 1240],
  ['Lumo', Household.SmokeDetector, 39],
  ['Aqualine', Appliance.Dishwasher, 720],
  ['Brightwell', Household.Thermostat, 185],
  ['Northwind', Appliance.AirConditioner, 3150],
  ['Hartmann & Sons', Exterior.GarageDoor, 1480],
  ['Aqualine', Appliance.WashingMachine, 860],
  ['Verdano', Yard.IrrigationSprinklers, 540],
  ['Castello', Appliance.OvenRange, 1390],
  ['Lumo', Household.CarbonMonoxideDetector, 45],
  ['Bluebay', Pool.Pump, 690],
  ['Hartmann & Sons', Exterior.Lockbox, 65],
  ['Calderon', Appliance.WaterHeater, 1120],
  ['Sorrel', EquipmentMainCategory.Other, 230],
  ['Verdano', Yard.FenceGate, 410],
];

const EACH = 60;

/** Sixty pieces for each landlord: four of five in a house or in one of its units, and all kinds of warranties. */
export const equipmentSeeds = seeds(equipment, (seeded) => {
  const warranties = [
    { life_time_warranty: true, warranty_expiration_date: null },
    { life_time_warranty: false, warranty_expiration_date: seeded.day(640) },
    { life_time_warranty: false, warranty_expiration_date: seeded.day(12) },
    { life_time_warranty: false, warranty_expiration_date: seeded.day(-95) },
    { life_time_warranty: false, warranty_expiration_date: seeded.day(210) },
    { life_time_warranty: false, warranty_expiration_date: null },
    { life_time_warranty: false, warranty_expiration_date: seeded.day(1100) },
  ];
  return [1, 2].flatMap((accountId, account) => {
    const houses = seeded.by(properties, 'accountId', accountId).filter(({ archived_at }) => !archived_at);
    return Array.from({ length: EACH }, (_, index) => {
      const [make, category_id, price] = goods[(index * 7) % goods.length]!;
      const house = index % 5 === 4 ? undefined : houses[Math.floor(index / 2) % Math.min(houses.length, 10)];
      const several = house?.type === PropertyType.Multi ? seeded.by(units, 'property_id', house.id) : [];
      return {
        id: account * 100 + index + 1,
        accountId,
        author_id: accountId,
        created_at: seeded.time(index - 90),
        make,
        category_id,
        price,
        ...warranties[index % warranties.length]!,
        model_number: `${make.slice(0, 2).toUpperCase()}-${100 + ((index * 37) % 800)}`,
        vin_number: index % 4 ? `SN${(4_810_233 + index * 7919).toString(36).toUpperCase()}` : null,
        install_date: index % 6 ? seeded.day(-120 - index * 23) : null,
        notes: index % 4 ? null : '<p>Serviced by the maker once a year. The manual is in the kitchen drawer.</p>',
        property_id: house?.id ?? null,
        unit_id: (index % 2 && several[Math.floor(index / 4) % several.length]?.id) || null,
      };
    });
  });
});

/** As they are drawn. */
const kinds = [[Appliance.Refrigerator], [Appliance.WashingMachine, Appliance.Dishwasher], [Appliance.Boiler, Appliance.WaterHeater]];

export const equipmentPhotos = seeds(files, [7000, 7999], (seeded) =>
  seeded.all(equipment).flatMap(({ id, accountId, category_id }) => {
    const kind = kinds.findIndex((categories) => categories.some((category) => category === category_id));
    if (kind < 0) return [];
    return {
      id: 7000 + id,
      token: `equipment-${id}`,
      accountId,
      type: ImageType.PropertyEquipmentAva,
      position: 0,
      name: 'Photo.jpg',
      ext: 'jpg',
      media: 'image/jpeg',
      size: 96_000,
      created_at: seeded.time(-30),
      owner: { type: equipment.type, id },
      place: placeOf(equipment.type, id, 'avatar'),
      ...drawnContent('appliance', [kind, id], ImageType.PropertyEquipmentAva),
    };
  }),
);
