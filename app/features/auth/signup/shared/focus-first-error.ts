import { ValidationConfig } from '@app/ui/forms/validation/validation-config';

/** Leads back to what the API host has refused. Fields show it a moment after the answer. */
export function focusFirstError(form: HTMLElement): void {
  setTimeout(() => form.querySelector<HTMLElement>('[aria-invalid=true]')?.focus(), 2 * ValidationConfig.validationDebounce);
}
