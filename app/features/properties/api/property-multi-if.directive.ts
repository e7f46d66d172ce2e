/*
 * Shows its template depending on whether a property is multi-unit, with an optional template for
 * the other case. The inputs are read by functions given to `renderWhile`.
 */
import { Directive, type TemplateRef, input } from '@angular/core';
import { renderWhile } from '@app/ui/permissions/render-while';
import { DirectiveIfService } from '@app/ui/services/viewport/directive-if.service';
import type { Property } from './property';
import { PropertyHelper } from './property.helper';

/** `*propertyMultiIf="property; or: isGrouped; else single"` */
@Directive({ selector: '[propertyMultiIf]', providers: [DirectiveIfService] })
export class PropertyMultiIfDirective {
  readonly propertyMultiIf = input.required<Pick<Property, 'type'> | null | undefined>();
  readonly propertyMultiIfElse = input<TemplateRef<unknown> | null>();
  readonly propertyMultiIfOr = input(false);
  readonly propertyMultiIfAnd = input(true);

  /**
   * Functions are passed instead of values because a required input has no value yet in the
   * constructor, and reading it there would throw.
   */
  constructor() {
    renderWhile(
      () => PropertyHelper.isMulti(this.propertyMultiIf()),
      () => ({ else: this.propertyMultiIfElse(), or: this.propertyMultiIfOr(), and: this.propertyMultiIfAnd() }),
    );
  }
}
