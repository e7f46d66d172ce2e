/** How the API host refuses a team member. */
export enum SubAdminPermissionError {
  NoAccessToProperty = 'sub_admin.permissions.no_access_to_property',
  NoAccessToResource = 'sub_admin.permissions.no_access_to_resource',
}
