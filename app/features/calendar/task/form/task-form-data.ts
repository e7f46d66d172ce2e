import { InjectionToken } from '@angular/core';
import type { TaskFormModel } from './task-form.model';

export interface TaskFormData {
  parentFormGroup: TaskFormModel['formGroup'];
  isEdit: boolean;
}

/** From the dialog for the form that it shows. */
export const TASK_FORM_DATA = new InjectionToken<TaskFormData>('TASK_FORM_DATA');
