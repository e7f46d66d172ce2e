/*
 * Turns the property records that the picker base loads and holds into property choices, readable
 * as signals and told as outputs. The base and `picker-field` carry the list and the field itself;
 * this class adds the source, the query and the wording of an option. It provides itself under two
 * tokens, through which the creating directives on the same element find it.
 */
import { ChangeDetectionStrategy, Component, computed, forwardRef, inject } from '@angular/core';
import { outputFromObservable, toObservable } from '@angular/core/rxjs-interop';
import { Picker, type PickerApi } from '@app/ui/patterns/picker/picker';
import { PickerFieldComponent } from '@app/ui/patterns/picker/picker-field.component';
import { filter, map } from 'rxjs';
import type { Property, PropertyRecord } from '../api/property';
import { PropertyOptionQuery } from '../api/property-option-query';
import { PropertyApi } from '../api/property.api';
import { toPropertyChoice } from './property-choice';
import { PROPERTY_CREATE_SELECT, PROPERTY_SELECT } from './property-select-tokens';

/** One of the properties. `property-group` around it adds the choice of a unit. */
@Component({
  selector: 'property-select, property-json-api-select',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PickerFieldComponent],
  template: '<picker-field [picker]="this" />',
  providers: [PROPERTY_SELECT, PROPERTY_CREATE_SELECT].map((provide) => ({
    provide,
    useExisting: forwardRef(() => PropertySelectComponent),
  })),
})
export class PropertySelectComponent extends Picker<PropertyRecord> {
  protected readonly api: PickerApi<PropertyRecord> = inject(PropertyApi);
  protected override readonly shown = new PropertyOptionQuery();
  override readonly test = 'property-and-unit-select';

  readonly list = computed(() => this.items()?.map(toPropertyChoice));
  readonly properties = computed(() => this.chosen().map(toPropertyChoice));
  /**
   * Undefined as long as nothing is chosen.
   */
  readonly property = computed(() => this.properties()[0]);
  /**
   * `chosen$` only gives the moment; the value is read from the signal, so an empty choice is told
   * as undefined.
   */
  readonly propertyChange = outputFromObservable(this.chosen$.pipe(map(() => this.property())));
  /**
   * The list is undefined until there are items, and that is held back. An empty list passes, so
   * listeners also learn that there are no properties.
   */
  readonly initializeOptions = outputFromObservable(toObservable(this.list).pipe(filter((list) => !!list)));

  /**
   * For example 'Maple Court' with the note '1 Main Street, Austin, TX 78704'.
   */
  protected toOption({ name, address1, cityAddress }: Property) {
    return { value: name, note: `${address1}, ${cityAddress}` };
  }
}
