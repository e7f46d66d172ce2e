/*
 * Builds the form rows for materials, with the limits on each field and on the number of rows.
 */
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { FormRows } from '@app/ui/forms/model/form-rows';
import type { Model } from '@app/core/http/api-record';
import type { MaintenanceMaterialRecord } from '../api/maintenance';
import { MaintenanceConfig } from '../api/maintenance-terms';

export type MaintenanceMaterial = Model<MaintenanceMaterialRecord, number | string>;

const { required, min, max, maxLength } = Validators;

/**
 * An emptied quantity becomes null, which `required` reports. `??` replaces only a missing value,
 * so a quantity of 0 stays 0 and fails `min(1)` instead of silently turning into 1.
 */
const materialRow = (material?: Partial<MaintenanceMaterial>) =>
  new FormGroup({
    name: new FormControl(material?.name ?? '', { nonNullable: true, validators: [required, maxLength(50)] }),
    quantity: new FormControl(material?.quantity ?? 1, { validators: [required, min(1), max(99_999_999)] }),
  });

/**
 * Derived from `materialRow`, so a new control there reaches the type by itself.
 */
export type MaterialRows = FormRows<ReturnType<typeof materialRow>, Partial<MaintenanceMaterial>>;

/** What a job takes, and how much of it. */
export const materialRows = (materials: readonly Partial<MaintenanceMaterial>[] = []): MaterialRows =>
  new FormRows(materialRow, materials, maxLength(MaintenanceConfig.MAX_MATERIALS));
