/*
 * Describes paints, doors and floors to the generic record list. Each constant gives the list key,
 * texts and limit, turns a record into labelled facts, and loads its dialog with a dynamic import
 * when the form is asked for.
 */
import type { Door, Floor, Paint } from '../../api/home-records';
import { PropertyFormLimits } from '../../api/property-form-limits';
import type { RecordKind } from './record-kind';

export const paintKind: RecordKind<Paint> = {
  key: 'paints',
  icon: 'ri-paint-brush-line',
  heading: $localize`Paints`,
  empty: $localize`No paints added`,
  most: PropertyFormLimits.paints,
  // Ignores the record and numbers by position: index 0 becomes Paint 1. Deleting an earlier paint
  // renumbers the rest.
  title: (_paint, position) => $localize`Paint ${position + 1}:number:`,
  summary: ({ color, description }) => [
    { label: $localize`Color`, value: color },
    { label: $localize`Description`, value: description },
  ],
  test: ({ color }) => color,
  form: () => import('./forms/unit-add-paint-modal.component').then((file) => file.UnitAddPaintModalComponent),
};

export const doorKind: RecordKind<Door> = {
  key: 'doors',
  icon: 'ri-door-open-line',
  heading: $localize`Doors`,
  empty: $localize`No doors added`,
  most: PropertyFormLimits.doors,
  title: (_door, position) => $localize`Door ${position + 1}:number:`,
  // The screen row has a fixed text, so isShown carries the actual value.
  summary: ({ type, lock_type, is_screen_attached }) => [
    { label: $localize`Door type`, value: type },
    { label: $localize`Lock type`, value: lock_type },
    { label: $localize`Screen`, value: $localize`Attached`, isShown: is_screen_attached },
  ],
  // Kept out of the summary, which takes three facts at most.
  details: ({ inside_color, exterior_color }) => [
    { label: $localize`Inside color`, value: inside_color },
    { label: $localize`Exterior color`, value: exterior_color },
  ],
  test: ({ type }) => type,
  form: () => import('./forms/unit-add-door-modal.component').then((file) => file.UnitAddDoorModalComponent),
};

/**
 * Has no details: beyond the summary, a floor brings pictures, which the list reads from the files
 * of the record.
 */
export const floorKind: RecordKind<Floor> = {
  key: 'floors',
  icon: 'ri-layout-grid-line',
  heading: $localize`Floors`,
  empty: $localize`No floors added`,
  most: PropertyFormLimits.floors,
  title: (_floor, position) => $localize`Floor ${position + 1}:number:`,
  summary: ({ type, description }) => [
    { label: $localize`Floor type`, value: type },
    { label: $localize`Description`, value: description },
  ],
  test: ({ type }) => type,
  form: () => import('./forms/unit-add-floor-modal.component').then((file) => file.UnitAddFloorModalComponent),
};
