import type { PermissionAction } from '@app/core/permissions/permission-action';
import type { PermissionSection } from '@app/core/permissions/permission-section';

/** The rights of a team member: one entry for each section. */
export type PermissionList = readonly { readonly section: string; readonly actions: PermissionActions }[];

export type PermissionActions = Readonly<Record<string, boolean>>;

/** The actions that each section knows, as the configuration tells them. */
export type PermissionSections = Partial<Record<PermissionSection, readonly PermissionAction[]>>;

/** Somebody who works in a landlord's account. */
export interface TeamMember {
  id: number;
  name: string;
  firstName: string;
  lastName: string;
  email: string;
  phone: string;
  office_phone: string | null;
  /** The properties with which the member works. */
  allowedProperties: readonly number[];
  permissions: PermissionList;
  /** Until the invited person has come, the invitation can be sent again. */
  is_confirmed: boolean;
}
