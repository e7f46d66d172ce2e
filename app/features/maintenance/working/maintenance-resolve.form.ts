/*
 * Builds the form for a report from what the request already holds; only the comment starts empty.
 * Zero hours or minutes become null, which `min(1)` lets pass: 0 hours and 30 minutes start as an
 * empty field and 30. `required` refuses null for the key but accepts false, so "No" is a full
 * answer.
 */
import { FormControl, FormGroup, Validators } from '@angular/forms';
import type { MaintenanceRequest } from '../api/maintenance';
import { materialRows } from '../materials/maintenance-material.form';

const { max, maxLength, min, required } = Validators;

/** The report of whoever has done the work. */
export const resolveForm = (request: MaintenanceRequest) =>
  new FormGroup({
    work: new FormGroup({
      started_at: new FormControl(request.from),
      completed_at: new FormControl(request.to),
      // Older reports hold a 0 where nothing was said.
      time_spent: new FormGroup({
        hours: new FormControl(request.labor_time_hours || null, [min(1), max(9999)]),
        minutes: new FormControl(request.labor_time_minutes || null, [min(1), max(59)]),
      }),
    }),
    materials: materialRows(request.materials),
    has_returned_key: new FormControl(request.has_returned_key, required),
    comment: new FormGroup({
      text: new FormControl<string | null>(null, maxLength(500)),
      copy_to_messenger: new FormControl(false, { nonNullable: true }),
    }),
  });
