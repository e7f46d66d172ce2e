import { Directive, TemplateRef, inject } from '@angular/core';
import type { SelectOption } from '../options/select-option';

/** How the entries of a select look: `<ng-template selectEntry let-option>`. */
@Directive({ selector: 'ng-template[selectEntry]' })
export class SelectEntryDirective {
  readonly template = inject<TemplateRef<{ $implicit: SelectOption }>>(TemplateRef);
}
