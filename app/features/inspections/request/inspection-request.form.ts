/*
 * Builds the form behind an inspection request and keeps its controls consistent. Values come from
 * the item where it has them, then from start, then from defaults. On a new request, another
 * property clears unit and lease, another unit clears the lease, and another lease clears the
 * client with the address. Sections and expiration date apply to move-in inspections alone, so
 * those two controls go on and off with the type.
 */
import { type AbstractControl, FormControl, FormGroup, Validators } from '@angular/forms';
import type { RoomKind } from '@app/features/properties/api/unit-terms';
import { FormModel } from '@app/ui/forms/model/form-model';
import { toDateTime } from '@app/ui/services/dates/date-time';
import { distinctUntilChanged, map, skip, startWith } from 'rxjs';
import type { InspectionItem } from '../api/inspection';
import type { RequestStart } from '../api/inspection-action.service';
import { InspectionLimits, InspectionType } from '../api/inspection-terms';
import { InspectionHelper } from '../api/inspection.helper';

/**
 * The text 12 and the number 12 both give 12; no record gives null, which lets the next default
 * step in.
 */
const idOf = (record?: { id: number | string } | null): number | null => (record ? Number(record.id) : null);

/** A choice that comes back as a text is the same. */
const otherChoice = (control: AbstractControl) =>
  control.valueChanges.pipe(startWith(control.value), map(String), distinctUntilChanged(), skip(1));

/** What a landlord asks for. Of an inspection that is there already, home, lease and kind stay. */
export class InspectionRequestFormModel extends FormModel {
  override readonly formGroup;
  private readonly general;

  constructor(item?: InspectionItem, start: RequestStart = {}) {
    super();
    const { property, unit, lease, client } = item?.inspection ?? {};
    const { required } = Validators;
    // Kept apart from the controls, because addGeneralControls goes back to these values after
    // they were edited.
    this.general = {
      required_sections: item?.required_sections ?? [],
      expired_at: item?.expired_at ?? toDateTime().addDays(InspectionLimits.TIME).format(),
    };
    this.formGroup = new FormGroup({
      property_id: new FormControl(idOf(property) ?? start.property_id ?? null, required),
      unit_id: new FormControl(idOf(unit) ?? start.unit_id ?? null),
      lease_id: new FormControl(idOf(lease) ?? start.lease_id ?? null, required),
      client_id: new FormControl(idOf(client), required),
      client_email: new FormControl(client?.email ?? null, [required, Validators.email]),
      type: new FormControl(item?.type ?? start.type ?? InspectionType.In, { nonNullable: true, validators: required }),
      required_sections: new FormControl<RoomKind[]>(this.general.required_sections, { nonNullable: true, validators: required }),
      expired_at: new FormControl<string | null>(this.general.expired_at, required),
    });
    const { controls } = this.formGroup;
    // Checked here for the first type, since valueChanges does not report the value a control
    // starts with.
    if (!InspectionHelper.isMoveIn(controls.type.value)) this.removeGeneralControls();
    if (item) {
      // These choices are locked, so the subscriptions below have nothing to react to and the
      // constructor ends early.
      for (const key of ['property_id', 'unit_id', 'lease_id', 'type']) this.toggleEnable(key, false);
      return;
    }
    controls.type.valueChanges.pipe(distinctUntilChanged()).subscribe((type) => {
      if (InspectionHelper.isMoveIn(type)) this.addGeneralControls();
      else this.removeGeneralControls();
    });
    // The lease is cleared directly as well. With a unit chosen, resetting it would already clear
    // the lease through the subscription below, but with no unit nothing changes there and the old
    // lease would stay.
    otherChoice(controls.property_id).subscribe(() => {
      this.resetUnitControl();
      this.resetLeaseControl();
    });
    otherChoice(controls.unit_id).subscribe(() => this.resetLeaseControl());
    otherChoice(controls.lease_id).subscribe(() => this.resetClientControl());
  }

  resetUnitControl(): void {
    this.formGroup.controls.unit_id.reset();
  }

  resetLeaseControl(): void {
    this.formGroup.controls.lease_id.reset();
  }

  resetClientControl(): void {
    this.formGroup.controls.client_id.reset();
    this.resetClientEmailControl();
  }

  resetClientEmailControl(): void {
    this.formGroup.controls.client_email.reset();
  }

  /** A property with several units has one lease for each. */
  toggleUnitRequiredControl(isRequired: boolean): void {
    this.toggleRequiredValidator('unit_id', isRequired);
    // Angular does not check a control again when its validators change. This call also reports
    // the same value once more, but otherChoice drops repeats, so the lease is kept.
    this.formGroup.controls.unit_id.updateValueAndValidity();
  }

  /** As they were at first. */
  addGeneralControls(): void {
    const { expired_at, required_sections } = this.formGroup.controls;
    expired_at.reset(this.general.expired_at);
    required_sections.reset(this.general.required_sections);
    expired_at.enable();
    required_sections.enable();
  }

  removeGeneralControls(): void {
    // A disabled control keeps its value but does not count for validity. Otherwise an empty list
    // of sections, which fails the required rule, would block a move-out request.
    this.formGroup.controls.expired_at.disable();
    this.formGroup.controls.required_sections.disable();
  }
}
