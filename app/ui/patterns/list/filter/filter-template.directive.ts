import { Directive, InjectionToken, type Signal, TemplateRef, inject, input } from '@angular/core';
import type { FormControl, FormGroup } from '@angular/forms';

export interface FilterTemplateContext {
  /** Of the filter itself. */
  $implicit: FormControl;
  /** With the filters that depend on it too. */
  form: FormGroup<Record<string, FormControl>>;
}

/**
 * For a filter that is no plain choice: `<ng-template filterContent="owner_id" let-control>` with the control that edits it.
 * It is created when the popup opens.
 */
@Directive({ selector: 'ng-template[filterContent]' })
export class FilterTemplateDirective {
  readonly key = input.required<string>({ alias: 'filterContent' });
  /** What the chip says for a value. Without it, the number of values. */
  readonly text = input<(value: never) => string>();
  readonly template = inject<TemplateRef<FilterTemplateContext>>(TemplateRef);

  static ngTemplateContextGuard(_directive: FilterTemplateDirective, _context: unknown): _context is FilterTemplateContext {
    return true;
  }
}

/** Those of the page, for whatever shows its filters. */
export const FILTER_TEMPLATES = new InjectionToken<{ readonly filters: Signal<readonly FilterTemplateDirective[]> }>('FILTER_TEMPLATES');
