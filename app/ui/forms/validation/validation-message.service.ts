import { Injectable, inject } from '@angular/core';
import type { ValidationErrors } from '@angular/forms';
import { VALIDATION_FALLBACK, VALIDATION_MESSAGE, type ValidationMessageTable, getErrorMessage } from './validation-messages';

/** Finds the text of an error with the tables that hold where it is injected. */
@Injectable({ providedIn: 'root' })
export class ValidationMessageService {
  private readonly messages = inject(VALIDATION_MESSAGE, { optional: true });
  private readonly fallback = inject(VALIDATION_FALLBACK, { optional: true });

  getErrorMessage(errors: ValidationErrors | null | undefined, custom: ValidationMessageTable = {}, value?: unknown): string {
    return getErrorMessage(errors, { ...this.messages, ...custom }, value, this.fallback ?? undefined);
  }
}
