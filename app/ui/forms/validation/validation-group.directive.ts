import { Directive, input } from '@angular/core';
import type { AbstractControl, ValidationErrors } from '@angular/forms';
import type { ValidationMessageTable } from './validation-messages';

/** Names the errors of a form group that concern this field; its `validationField` shows them. */
@Directive({ selector: '[validationGroup]' })
export class ValidationGroupDirective {
  /** Keys of the group's errors; without any, all of them. */
  readonly validationGroup = input(undefined, { transform: (keys: readonly string[] | '') => keys || undefined });
  readonly validationGroupMessage = input<ValidationMessageTable>({});
  /** The field's parent, unless another group is given. */
  readonly validationGroupForm = input<AbstractControl>();

  errorsOf(form: AbstractControl | null | undefined): ValidationErrors | null {
    const keys = this.validationGroup();
    const listed = Object.entries(form?.errors ?? {}).filter(([key]) => !keys || keys.includes(key));
    return listed.length ? Object.fromEntries(listed) : null;
  }
}
