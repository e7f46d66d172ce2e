/*
 * Builds the full form of a service pro by spreading shared groups of controls and adding those
 * for photo, middle name, category and files.
 */
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { FormModel } from '@app/ui/forms/model/form-model';
import { contactFormLimits, professionalFormLimits } from '../../contact/api/contact-form-limits';
import { addressControls, businessControls, nameControls, reachControls } from '../../contact/shared/contact-form.model';
import type { Professional } from '../api/professional';

/** Drawn by `professional-form`, which says what is required. */
export class ProfessionalFormModel extends FormModel {
  /**
   * Typed by the assignment in the constructor, so new controls need no second declaration.
   */
  override readonly formGroup;

  constructor(professional?: Partial<Professional> | null) {
    super();
    // `??` falls back for null and undefined alone, so a stored empty text or 0 is kept.
    this.formGroup = new FormGroup({
      ...nameControls(professional),
      ...reachControls(professional),
      ...addressControls(professional, professionalFormLimits.address),
      ...businessControls(professional),
      avatar: new FormControl(professional?.avatar ?? null),
      middleName: new FormControl(professional?.middleName ?? null, Validators.maxLength(contactFormLimits.name)),
      category: new FormControl(professional?.category ?? null, Validators.required),
      files: new FormControl(professional?.files ?? [], { nonNullable: true }),
    });
  }
}
