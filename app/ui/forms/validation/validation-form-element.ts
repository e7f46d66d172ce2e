import { InjectionToken, type Signal } from '@angular/core';
// Each field comes this way, so its form knows the method.
import './trigger-validation';

/** A form control that can show an error: the error display writes these fields, the control draws them. */
export interface ValidationFormElement {
  isShowError: boolean;
  errorMessage: string;
  required?: boolean;
  readonly isDisabled?: Signal<boolean>;
}

/** Null at a control whose errors a field inside it shows: that one has a `validationField` of its own. */
export const VALIDATION_FORM_ELEMENT = new InjectionToken<ValidationFormElement | null>('VALIDATION_FORM_ELEMENT');
