/*
 * Shows a property filter and, once a chosen property has several units, a unit filter with it,
 * both writing to controls of one form group. The host element is bound to the property's control
 * alone, and the unit's control is looked up by name among its siblings. The property group around
 * the two fields decides whether the unit field is rendered, so no selection is kept in this
 * class.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { type FormControl, type FormGroup, ReactiveFormsModule } from '@angular/forms';
import { getBoundControl, injectBoundControl } from '@app/ui/forms/controls/bound-control';
import { PassThroughControlDirective } from '@app/ui/forms/controls/pass-through-control.directive';
import { SelectType } from '@app/ui/forms/options/select-type.options';
import { ValidationFieldDirective } from '@app/ui/forms/validation/validation-field.directive';
import { FilterLimitDirective } from '@app/ui/lists/filter/filter-limit.directive';
import { PropertyFilterSelectComponent } from './property-filter-select.component';
import { PropertyGroupMultiDirective } from './property-group-multi.directive';
import { PropertyGroupComponent } from './property-group.component';
import { UnitSelectComponent } from './unit-select.component';

/**
 * The filter of a list by property and unit. The list declares both keys, the unit's without a label and as a dependent one:
 *
 *     <ng-template filterContent="property_id" let-control><property-filter-element [formControl]="control" /></ng-template>
 */
@Component({
  selector: 'property-filter-element, property-unit-filter-select',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    FilterLimitDirective,
    ValidationFieldDirective,
    PropertyFilterSelectComponent,
    PropertyGroupComponent,
    PropertyGroupMultiDirective,
    ReactiveFormsModule,
    UnitSelectComponent,
  ],
  template: `
    <div [controlName]="fieldnameUnit()" [propertyGroup]="form">
      <property-filter-select
        allowClear
        data-test="select-property"
        filterLimit
        i18n-label
        label="Property"
        validationField
        [formControl]="control"
        [type]="type()"
      />
      <unit-select
        *propertyGroupMulti
        allowClear
        data-test="select-unit"
        filterLimit
        i18n-label
        label="Unit"
        validationField
        [formControl]="unitControl"
        [type]="type()"
      />
    </div>
  `,
  // As other fields do: a filter ends with its buttons or with the next field.
  styles: `
    :host {
      display: block;
      margin-bottom: 20px;
    }
  `,
  hostDirectives: [PassThroughControlDirective],
})
export class PropertyFilterElementComponent {
  /** Of one property, or of several. */
  readonly type = input<SelectType | `${SelectType}`>(SelectType.Single);
  /**
   * Has to name a control in the same group as the bound one: with the default, unit_id beside
   * property_id. The template hands it to the property group too, so that both work on the same
   * unit control.
   */
  readonly fieldnameUnit = input('unit_id');

  private readonly binding = injectBoundControl();

  /**
   * Resolved on each read instead of being stored, so form and unitControl, which build on it,
   * follow when the binding yields another control.
   */
  protected get control(): FormControl {
    return getBoundControl(this.binding);
  }

  /**
   * The bound control must sit in a FormGroup. A free-standing FormControl has no parent, and then
   * there is neither a group to pass on nor a place to find the unit.
   */
  protected get form(): FormGroup {
    return this.control.parent as FormGroup;
  }

  protected get unitControl(): FormControl {
    return this.form.get(this.fieldnameUnit()) as FormControl;
  }
}
