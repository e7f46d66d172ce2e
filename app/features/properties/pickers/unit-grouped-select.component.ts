/*
 * Loads units together with their properties and leaves the wording and grouping of each option to
 * `UnitGroupedSelectService`, so this picker and lists made by that service read alike. It
 * provides itself only as a field from which a property can be created, not as `PROPERTY_SELECT`.
 */
import { ChangeDetectionStrategy, Component, forwardRef, inject } from '@angular/core';
import { outputFromObservable } from '@angular/core/rxjs-interop';
import { Picker, type PickerQuery } from '@app/ui/patterns/picker/picker';
import { PickerFieldComponent } from '@app/ui/patterns/picker/picker-field.component';
import { map } from 'rxjs';
import type { Unit, UnitRecord } from '../api/unit';
import { UnitApi } from '../api/unit.api';
import { PROPERTY_CREATE_SELECT } from './property-select-tokens';
import { UnitGroupedSelectService } from './unit-grouped-select.service';

/** One of all units, under the names of their properties. */
@Component({
  selector: 'unit-grouped-select',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PickerFieldComponent],
  template: '<picker-field [picker]="this" />',
  providers: [{ provide: PROPERTY_CREATE_SELECT, useExisting: forwardRef(() => UnitGroupedSelectComponent) }],
})
export class UnitGroupedSelectComponent extends Picker<UnitRecord> {
  protected readonly api = inject(UnitApi);
  /**
   * The option is built from the name and type of the property as well, so these have to be
   * requested and the property included.
   */
  protected override readonly shown: PickerQuery<UnitRecord> = {
    fields: { units: ['name', 'type'], property: ['name', 'type'] },
    include: ['property'],
  };
  override readonly test = 'unit-grouped-select';

  private readonly unitGroupedSelectService = inject(UnitGroupedSelectService);
  /**
   * Tells the first chosen unit, or undefined when the choice is empty.
   */
  readonly optionChange = outputFromObservable(this.chosen$.pipe(map(([unit]) => unit)));

  protected toOption(unit: Unit) {
    return this.unitGroupedSelectService.transformToOption(unit);
  }
}
