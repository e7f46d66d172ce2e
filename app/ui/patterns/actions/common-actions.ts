import type { Action } from './action-menu.component';

type Rest = Omit<Action, 'label'>;

/** `editAction({ link: NoteRoute.Edit(id), right: right(PermissionAction.Edit) })`: it looks alike in all menus. */
export const editAction = (rest: Rest): Action => ({ label: $localize`Edit`, icon: 'ri-pencil-line', type: 'edit', ...rest });

/** `deleteAction({ run: () => this.delete(id), right: right(PermissionAction.Delete) })` */
export const deleteAction = (rest: Rest): Action => ({
  label: $localize`Delete`,
  icon: 'ri-delete-bin-line',
  isDanger: true,
  type: 'delete',
  ...rest,
});
