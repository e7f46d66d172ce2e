/*
 * Builds the form for a record and keeps its controls consistent. The room decides between type
 * and title, and the condition decides whether a repair can be asked for. Angular leaves disabled
 * controls out of validation and out of the value of the group, so the unused one of each pair
 * neither blocks the form nor shows up there.
 */
import { FormControl, FormGroup, Validators } from '@angular/forms';
import type { StoredFile } from '@app/core/model/stored-file';
import { RoomKind } from '@app/features/properties/api/unit-terms';
import { FormModel } from '@app/ui/forms/model/form-model';
import type { InspectionElement } from '../../api/inspection';
import { InspectionCondition, InspectionLimits, type InspectionRecordType } from '../../api/inspection-terms';

/** What belongs to a record besides its words. */
export const attachmentControls = (record?: InspectionElement) => ({
  photos: new FormControl((record?.photos ?? []) as unknown as StoredFile[], { nonNullable: true }),
  video: new FormControl((record?.video ?? null) as unknown as StoredFile | null),
});

/** The elements of a room have names, and what stands under "Other" gets one of its own. */
export class InspectionRecordFormModel extends FormModel {
  override readonly formGroup;

  constructor(room: RoomKind, record?: InspectionElement) {
    super();
    const { Good } = InspectionCondition;
    // For "Other" the title is active and the type disabled, for any other room the reverse. Both
    // carry `required`, but only the active one is checked.
    const isTitled = room === RoomKind.Other;
    const { maxLength, required } = Validators;
    this.formGroup = new FormGroup({
      type: new FormControl<InspectionRecordType | null>({ value: record?.type ?? null, disabled: isTitled }, required),
      title: new FormControl({ value: record?.title ?? '', disabled: !isTitled }, [required, maxLength(InspectionLimits.TITLE)]),
      condition: new FormControl(record?.condition ?? Good, { nonNullable: true, validators: required }),
      ...attachmentControls(record),
      description: new FormControl(record?.description ?? '', { nonNullable: true, validators: maxLength(InspectionLimits.DESCRIPTION) }),
      need_to_create_mr: new FormControl(record?.need_to_create_mr ?? true, { nonNullable: true }),
    });
    const { condition, need_to_create_mr } = this.formGroup.controls;
    // valueChanges does not emit the initial value, so the starting state is set here. A saved
    // choice for a condition other than Good is kept until the condition changes.
    if (condition.value === Good) need_to_create_mr.disable();
    // Nothing needs a repair that is good. Of anything else, it is likely.
    condition.valueChanges.subscribe((value) => {
      // Each change of condition switches the repair on again, even if the user had turned it off
      // for the condition before.
      need_to_create_mr.setValue(true);
      if (value === Good) need_to_create_mr.disable();
      else need_to_create_mr.enable();
    });
  }
}
