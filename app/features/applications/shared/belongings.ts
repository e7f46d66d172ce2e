/*
 * Defines the forms of a pet and a vehicle and the options for their types. Each model fills its
 * controls from a record of a contact or of a renter's profile, or starts with nulls when none is
 * given.
 */
import { Injectable } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { FormModel } from '@app/ui/forms/model/form-model';
import { transMapper } from '@app/ui/services/text/trans-mapper';
import type { Pet, Vehicle } from '@app/features/contacts/contact/api/contact-fields';
import { petTypeI18n, vehicleTypeI18n } from '../api/belongings-labels';
import type { RenterPet, RenterVehicle } from '../api/renter-profile';

/**
 * Turns undefined into null, so that an absent value is the same everywhere. The limit is
 * inclusive: with 64, a text of 64 characters passes and one of 65 fails; null passes too.
 */
const text = <Value>(value: Value | null | undefined, most: number) => new FormControl(value ?? null, Validators.maxLength(most));

export class PetFormModel extends FormModel {
  /**
   * The type follows from the constructor's assignment, and the field components take theirs from
   * it, so a control renamed here must be renamed in their templates.
   */
  override readonly formGroup;

  constructor(pet?: Partial<Pet> | Partial<RenterPet> | null) {
    super();
    this.formGroup = new FormGroup({
      avatar: new FormControl<Pet['avatar'] | RenterPet['avatar']>(pet?.avatar ?? null),
      type: new FormControl(pet?.type ?? null),
      name: text(pet?.name, 64),
      weight: text(pet?.weight, 24),
      breed: text(pet?.breed, 32),
    });
  }
}

export class VehicleFormModel extends FormModel {
  override readonly formGroup;

  constructor(vehicle?: Partial<Vehicle> | Partial<RenterVehicle> | null) {
    super();
    this.formGroup = new FormGroup({
      type: new FormControl(vehicle?.type ?? null),
      make: text(vehicle?.make, 64),
      model: text(vehicle?.model, 64),
      year: new FormControl(vehicle?.year ?? null),
      color: text(vehicle?.color, 64),
      license: text(vehicle?.license, 64),
      license_state: text(vehicle?.license_state, 64),
    });
  }
}

@Injectable({ providedIn: 'root' })
export class PetTypeOptionService {
  readonly type = transMapper(petTypeI18n);
}

@Injectable({ providedIn: 'root' })
export class VehicleTypeOptionService {
  readonly type = transMapper(vehicleTypeI18n);
}
