import { Directive, inject } from '@angular/core';
import { renderWhile } from '@app/ui/permissions/render-while';
import { DirectiveIfService } from '@app/ui/services/viewport/directive-if.service';
import { PropertyGroupComponent } from './property-group.component';

/** On the choice of the unit: it is there as long as the chosen property has several. */
@Directive({ selector: '[propertyGroupMulti], [propertyJsonApiGroupMulti]', providers: [DirectiveIfService] })
export class PropertyGroupMultiDirective {
  private readonly group = inject(PropertyGroupComponent);
  readonly property = this.group.property;

  constructor() {
    renderWhile(this.group.withUnit, () => ({}));
  }
}
