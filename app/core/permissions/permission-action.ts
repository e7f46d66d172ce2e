/**
 * What can be done in a section; the values are the keys of `actions` in a user's permissions.
 */
export enum PermissionAction {
  View = 'view',
  Create = 'create',
  Edit = 'edit',
  EditPersonal = 'edit_personal',
  EditMain = 'edit_main',
  EditBoth = 'edit_both',
  Delete = 'delete',
}
