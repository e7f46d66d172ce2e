/*
 * Holds the first part of the lease form: the home, the term, the tenants and other occupants. It
 * starts with a fixed term of one year from today, and is then filled from values known elsewhere
 * or from a stored lease. The rows of residents belong to a form of their own and are shared with
 * this group, so a change made there shows here at once.
 */
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { FormModel } from '@app/ui/forms/model/form-model';
import { FormRows } from '@app/ui/forms/model/form-rows';
import { DateTime } from '@app/ui/services/dates/date-time';
import { type LeaseDependent, LeaseInvoicingType, LeaseType } from '../../api/lease';
import { LeaseConfig } from '../../api/lease-config';
import type { LandlordLease } from '../../api/lease-write';
import { LeaseResidentsForm } from '../../shared/lease-residents.form';
import { LeaseClassicDependentForm } from './lease-classic-dependent.form';

/** What the address of a new lease may name. */
export interface LeaseClassicParams {
  /**
   * Comes as text or number: "5" is stored as 5 and locks the control, while a missing id leaves
   * it open and required.
   */
  property_id?: number | string | null;
  unit_id?: number | string | null;
}

/** A home that the address names can't be exchanged. */
const homeControl = (id: number | string | null | undefined) =>
  new FormControl({ value: Number(id) || null, disabled: !!id }, Validators.required);

/** Where, who, and how long. */
export class LeaseClassicPropertyForm extends FormModel {
  /**
   * Has to exist before the constructor body runs, because the group takes its residents array
   * from here.
   */
  readonly residentsForm = new LeaseResidentsForm();
  override readonly formGroup;

  /**
   * With 2026-01-01 as today, the term runs to the same day of 2027.
   */
  constructor(today: DateTime, { property_id, unit_id }: LeaseClassicParams = {}) {
    super();
    this.formGroup = new FormGroup({
      name: new FormControl('', { nonNullable: true, validators: Validators.required }),
      lease_type: new FormControl(LeaseType.Fixed, { nonNullable: true, validators: Validators.required }),
      property_id: homeControl(property_id),
      unit_id: homeControl(unit_id),
      rent_from: new FormControl<string | null>(today.format(), Validators.required),
      rent_to: new FormControl<string | null>(today.addYears(1).format(), Validators.required),
      convert_type_after_end: new FormControl(0, { nonNullable: true }),
      roommate_invoicing_type: new FormControl(LeaseInvoicingType.Separated, { nonNullable: true }),
      residents: this.residentsForm.formGroup.controls.residents,
      resident_ids: new FormControl<number[]>([], { nonNullable: true, validators: Validators.required }),
      additional_occupants: new FormRows(
        (dependent?: Partial<LeaseDependent>) => new LeaseClassicDependentForm(dependent).formGroup,
        [],
        Validators.maxLength(LeaseConfig.ADDITIONAL_OCCUPANTS_LIMIT),
      ),
    });
    // A lease from month to month has no end.
    this.formGroup.controls.lease_type.valueChanges.subscribe((type) => this.toggleEnable('rent_to', type === LeaseType.Fixed));
  }

  /** With what is known from elsewhere. */
  begin({ additional_occupants, ...known }: { additional_occupants: readonly LeaseDependent[]; resident_ids: number[] }): void {
    // Patching changes only the controls that are named, so the defaults for type and term stay.
    this.formGroup.patchValue(known);
    // Rows are filled separately, since patching a form array reaches existing rows but adds none.
    this.formGroup.controls.additional_occupants.fill(additional_occupants);
  }

  setFromLease({ additional_occupants, residents, rent_from, rent_to, ...lease }: LandlordLease): void {
    // Fields of the lease that have no control here are ignored by patchValue. Dates change from
    // 2026-01-31 to 01/31/2026, and a missing end stays empty. The type is patched too, which sets
    // whether the end date is enabled.
    this.formGroup.patchValue({
      ...lease,
      rent_from: DateTime.from(rent_from).format(),
      rent_to: rent_to && DateTime.from(rent_to).format(),
      resident_ids: residents.map(({ user_client_id }) => Number(user_client_id)),
    });
    // Cleared first, so no resident of a lease that was loaded earlier stays among the new ones.
    this.residentsForm.clear();
    this.residentsForm.setFormByResident(residents);
    this.formGroup.controls.additional_occupants.fill(additional_occupants);
  }
}
