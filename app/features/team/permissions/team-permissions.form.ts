/*
 * Builds the reactive form of the permissions dialog, one group of controls per section, and keeps
 * the controls of a row consistent. The links between view, manage and message type are set up in
 * `toGroup`, which the dialog also uses for its group boxes.
 */
import { FormControl, FormGroup } from '@angular/forms';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { FormModel } from '@app/ui/forms/model/form-model';
import { distinctUntilChanged } from 'rxjs';
import { type SectionKey, allSectionKeys } from '../api/section-keys';

/** In whose name a member writes. */
export type MessageType = PermissionAction.EditMain | PermissionAction.EditPersonal | PermissionAction.EditBoth;

export interface PermissionRow {
  view: boolean;
  /** To create, edit and delete. Reports can only be viewed. */
  manage?: boolean;
  /** Of messages alone. */
  message_type?: MessageType | null;
}

export type PermissionRows = Record<SectionKey, PermissionRow>;

/**
 * The optional controls mirror the optional fields of `PermissionRow`: a control is missing where
 * the row has no such field.
 */
export type PermissionRowGroup = FormGroup<{
  view: FormControl<boolean>;
  manage?: FormControl<boolean>;
  message_type?: FormControl<MessageType | null>;
}>;

const box = (value: boolean) => new FormControl(value, { nonNullable: true });

/** One row for each section. */
export class TeamPermissionsForm extends FormModel {
  override readonly formGroup: FormGroup<Record<SectionKey, PermissionRowGroup>>;

  constructor(rows: PermissionRows) {
    super();
    // Needs a row for each section key, which `getPermissions` provides. A missing one would throw
    // in `toGroup`.
    const groups = allSectionKeys.map((section) => [section, toGroup(rows[section])]);
    this.formGroup = new FormGroup(Object.fromEntries(groups) as Record<SectionKey, PermissionRowGroup>);
  }

  /** With the message type that counts only while messages are managed. */
  get rows(): PermissionRows {
    // `value` leaves out disabled controls, so an unmanaged messages row would lack its
    // `message_type` when `getChanges` compares it.
    return this.formGroup.getRawValue() as PermissionRows;
  }
}

export function toGroup({ view, manage, message_type }: PermissionRow): PermissionRowGroup {
  const group: PermissionRowGroup = new FormGroup({
    view: box(view),
    ...(manage !== undefined && { manage: box(manage) }),
    ...(message_type !== undefined && { message_type: new FormControl(message_type) }),
  });
  const { controls } = group;
  const [viewed, managed, type] = [controls.view, controls.manage, controls.message_type];
  if (!managed) return group;
  viewed.valueChanges.pipe(distinctUntilChanged()).subscribe((isOn) => {
    // Giving up view gives up manage as well, so no row ends up managed but not viewable.
    if (!isOn && managed.value) managed.setValue(false);
  });
  managed.valueChanges.pipe(distinctUntilChanged()).subscribe((isOn) => {
    // Nobody changes what they can't see.
    if (isOn && !viewed.value) viewed.setValue(true);
    // Managing messages needs a type, and one chosen earlier is kept. From a row that is all off,
    // ticking manage turns view on and sets EditMain. Clearing view then clears manage and
    // disables the type, which keeps its value for the next time.
    if (isOn && type && !type.value) type.setValue(PermissionAction.EditMain);
    fitType(isOn);
  });
  const fitType = (isOn: boolean) => (isOn ? type?.enable() : type?.disable());
  // The subscriptions do not fire for starting values, so the type is enabled or disabled once
  // here.
  fitType(managed.value);
  return group;
}
