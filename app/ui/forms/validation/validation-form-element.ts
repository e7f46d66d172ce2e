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

export const VALIDATION_FORM_ELEMENT = new InjectionToken<ValidationFormElement>('VALIDATION_FORM_ELEMENT');
