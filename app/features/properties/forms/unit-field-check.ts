import type { Signal } from '@angular/core';
import type { FormGroup } from '@angular/forms';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { type UnitField, UnitFieldRules } from '../api/unit-field-rules';

/** Tells a template which fields a unit of the chosen type has; all, where a form doesn't ask for the type. */
export function unitFieldCheck(unit: Signal<FormGroup>): (field: UnitField) => boolean {
  const value = controlValueSignal(unit);
  return (field) => UnitFieldRules.checkPermission(value().type, field);
}
