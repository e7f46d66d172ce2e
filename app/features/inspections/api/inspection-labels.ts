/*
 * Holds the words, colours and icons for inspections, and says which elements are looked at in
 * which room. The tables are typed as records over their enums, so a new enum member doesn't
 * compile until it has an entry in each table concerned. Their texts are read once, when the
 * module loads, so translations loaded at run time have to be in place before that. Later tables
 * build on earlier ones, which makes the order of the declarations matter.
 */
import { RoomKind } from '@app/features/properties/api/unit-terms';
import type { EStatusOption } from '@app/ui/display/status/e-status-options';
import type { InspectionElement } from './inspection';
import { InspectionCondition, InspectionRecordType, InspectionStatus, InspectionType } from './inspection-terms';

/**
 * The full name, for places such as the title of the delete dialog, where nothing else says that
 * an inspection is meant.
 */
export const inspectionTypeI18n: Record<InspectionType, string> = {
  [InspectionType.In]: $localize`Move-in Inspection`,
  [InspectionType.Out]: $localize`Move-out Inspection`,
};

/** Where it is clear that inspections are meant. */
export const inspectionTypeShortI18n: Record<InspectionType, string> = {
  [InspectionType.In]: $localize`Move-in`,
  [InspectionType.Out]: $localize`Move-out`,
};

/**
 * Plain words without colour or icon. The status table below takes its texts from here, so a label
 * is changed in one place.
 */
export const inspectionStatusI18n: Record<InspectionStatus, string> = {
  [InspectionStatus.Pending]: $localize`Pending`,
  [InspectionStatus.Expired]: $localize`Expired`,
  [InspectionStatus.Ready]: $localize`Ready`,
};

/**
 * Has to stay below `inspectionStatusI18n`, which it reads while the module loads. The lower-case
 * keys are the values of the enum members.
 */
export const inspectionEStatus: Record<InspectionStatus, EStatusOption> = {
  [InspectionStatus.Pending]: { text: inspectionStatusI18n.pending, color: 'warning', icon: 'ri-time-fill' },
  [InspectionStatus.Expired]: { text: inspectionStatusI18n.expired, color: 'danger', icon: 'ri-timer-flash-fill' },
  [InspectionStatus.Ready]: { text: inspectionStatusI18n.ready, color: 'primary', icon: 'ri-checkbox-circle-fill' },
};

/**
 * The colours follow the same scale as the statuses: primary for good, warning for fair, danger
 * for damaged.
 */
export const inspectionConditionEStatus: Record<InspectionCondition, EStatusOption> = {
  [InspectionCondition.Good]: { text: $localize`Good`, color: 'primary', icon: 'ri-checkbox-circle-fill' },
  [InspectionCondition.Fair]: { text: $localize`Fair`, color: 'warning', icon: 'ri-error-warning-fill' },
  [InspectionCondition.Damaged]: { text: $localize`Damaged`, color: 'danger', icon: 'ri-close-circle-fill' },
};

/**
 * Some labels are shorter than the name of their member: the one for the stove leaves out broiler,
 * pans and burners. Light fixtures with and without lamps are separate members, and a bedroom uses
 * the one with lamps.
 */
export const inspectionRecordTypeI18n: Record<InspectionRecordType, string> = {
  [InspectionRecordType.Balconies]: $localize`Balconies`,
  [InspectionRecordType.BaseboardsMoldings]: $localize`Baseboards and moldings`,
  [InspectionRecordType.CabinetsDrawers]: $localize`Cabinets and drawers`,
  [InspectionRecordType.Doors]: $localize`Doors`,
  [InspectionRecordType.ExternalDoorsAndLocks]: $localize`External doors and locks`,
  [InspectionRecordType.FencesGates]: $localize`Fences and gates`,
  [InspectionRecordType.FloorCovering]: $localize`Floor covering`,
  [InspectionRecordType.Furniture]: $localize`Furniture`,
  [InspectionRecordType.LightFixtures]: $localize`Light fixtures`,
  [InspectionRecordType.LightFixturesLamps]: $localize`Light fixtures and lamps`,
  [InspectionRecordType.Mirror]: $localize`Mirror`,
  [InspectionRecordType.OutsideLights]: $localize`Outside lights`,
  [InspectionRecordType.Refrigerator]: $localize`Refrigerator`,
  [InspectionRecordType.ShowerAndTub]: $localize`Shower and tub`,
  [InspectionRecordType.SinkAndFaucet]: $localize`Sink and faucet`,
  [InspectionRecordType.SinkGarbageDisposalFaucet]: $localize`Sink, garbage disposal and faucet`,
  [InspectionRecordType.StoveOvenRangeHoodBroilerPansBurners]: $localize`Stove, oven and range hood`,
  [InspectionRecordType.Toilet]: $localize`Toilet`,
  [InspectionRecordType.WallsAndCeiling]: $localize`Walls and ceiling`,
  [InspectionRecordType.Water]: $localize`Water`,
  [InspectionRecordType.Windows]: $localize`Windows`,
  [InspectionRecordType.YardPatioDeck]: $localize`Yard, patio and deck`,
  [InspectionRecordType.Other]: $localize`Other`,
};

/**
 * Short names for the members used in `common` and in several rooms; the others are written out
 * where they stand. A bedroom takes the six common elements without `LightFixtures` and adds three
 * of its own, which makes eight. A kitchen has four of its own, the six and `Other`, which makes
 * eleven. The exterior takes none of the common ones, and the room kind `Other` starts with an
 * empty list.
 */
const { BaseboardsMoldings, Doors, FloorCovering, Furniture, LightFixtures, Other, WallsAndCeiling, Windows } = InspectionRecordType;
/** In each room of a house. */
const common = [BaseboardsMoldings, Doors, FloorCovering, LightFixtures, WallsAndCeiling, Windows];

/** What there is to look at. Records of the section "other" have a title of their own. */
export const elementsOfRoom: Record<RoomKind, readonly InspectionRecordType[]> = {
  [RoomKind.LivingRoom]: [...common, InspectionRecordType.Balconies, Furniture, Other],
  [RoomKind.Kitchen]: [
    InspectionRecordType.Refrigerator,
    InspectionRecordType.StoveOvenRangeHoodBroilerPansBurners,
    InspectionRecordType.SinkGarbageDisposalFaucet,
    InspectionRecordType.CabinetsDrawers,
    ...common,
    Other,
  ],
  [RoomKind.Bathroom]: [
    InspectionRecordType.ShowerAndTub,
    InspectionRecordType.SinkAndFaucet,
    InspectionRecordType.Toilet,
    InspectionRecordType.Mirror,
    InspectionRecordType.Water,
    InspectionRecordType.CabinetsDrawers,
    ...common,
    Other,
  ],
  [RoomKind.Bedroom]: [...common.filter((each) => each !== LightFixtures), InspectionRecordType.LightFixturesLamps, Furniture, Other],
  [RoomKind.Exterior]: [
    InspectionRecordType.ExternalDoorsAndLocks,
    InspectionRecordType.FencesGates,
    InspectionRecordType.OutsideLights,
    InspectionRecordType.YardPatioDeck,
    Other,
  ],
  [RoomKind.Other]: [],
};

/**
 * The type wins over the title: an element of type `Doors` with the title "Back door" is called
 * "Doors". The title counts only without a type, and with neither the name is an empty string.
 */
export const elementName = ({ title, type }: Pick<InspectionElement, 'title' | 'type'>): string =>
  type ? inspectionRecordTypeI18n[type] : (title ?? '');

/**
 * Icon class names by kind of room. The record type asks for all kinds, so a lookup by `RoomKind`
 * finds an entry.
 */
export const roomIcons: Record<RoomKind, string> = {
  [RoomKind.LivingRoom]: 'ri-sofa-line',
  [RoomKind.Kitchen]: 'ri-restaurant-line',
  [RoomKind.Bathroom]: 'ri-drop-line',
  [RoomKind.Bedroom]: 'ri-hotel-bed-line',
  [RoomKind.Exterior]: 'ri-plant-line',
  [RoomKind.Other]: 'ri-more-fill',
};
