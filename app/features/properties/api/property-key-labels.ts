/*
 * Translated names for the types of a key and for whether it is assigned. Both records span their
 * whole enum, so a member added there does not compile until it has a label here.
 */
import { PropertyKeyAssignmentStatus, PropertyKeyType } from './property-key';

export const propertyKeyTypeI18n: Record<PropertyKeyType, string> = {
  [PropertyKeyType.MainDoor]: $localize`Main door`,
  [PropertyKeyType.SecurityDoor]: $localize`Security door`,
  [PropertyKeyType.Mailbox]: $localize`Mailbox`,
  [PropertyKeyType.TrashArea]: $localize`Trash area`,
  [PropertyKeyType.LaundryRoom]: $localize`Laundry room`,
  [PropertyKeyType.InsideMiddleDoor]: $localize`Inside/middle door`,
  [PropertyKeyType.Roof]: $localize`Roof`,
  [PropertyKeyType.Basement]: $localize`Basement`,
  [PropertyKeyType.BoilerRoom]: $localize`Boiler room`,
  [PropertyKeyType.StorageRoom]: $localize`Storage room`,
  [PropertyKeyType.CommonArea]: $localize`Common area`,
  [PropertyKeyType.Garage]: $localize`Garage`,
  [PropertyKeyType.Other]: $localize`Other`,
};

/**
 * The status is a filter of the key list and not an attribute of a key, so these name choices.
 */
export const PropertyKeyAssignmentStatusLabels: Record<PropertyKeyAssignmentStatus, string> = {
  [PropertyKeyAssignmentStatus.Assigned]: $localize`Assigned`,
  [PropertyKeyAssignmentStatus.Unassigned]: $localize`Unassigned`,
};
