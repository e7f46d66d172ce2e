import type { FormControl, FormGroup } from '@angular/forms';
import type { ScreeningPackageFormData } from '../api/screening-package-form.helper';

/** The choices on the cards. */
export type ScreeningPackageForm = FormGroup<{ [Key in keyof ScreeningPackageFormData]: FormControl<ScreeningPackageFormData[Key]> }>;
