/*
 * Offers the units of the property group around it or, where that gives none, those of its `list`
 * input. Both end in `options`, from which the chosen unit is looked up and which goes to
 * `chooseOnly` at each change.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { outputFromObservable, takeUntilDestroyed, toObservable } from '@angular/core/rxjs-interop';
import type { SelectOption } from '@app/ui/forms/options/select-option';
import { PickerBase } from '@app/ui/patterns/picker/picker-base';
import { PickerFieldComponent } from '@app/ui/patterns/picker/picker-field.component';
import { skipWhile } from 'rxjs';
import { PropertyGroupComponent } from './property-group.component';

/** One of the units of the property that is chosen beside it, or of a list. */
@Component({
  selector: 'unit-select, unit-json-api-select',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PickerFieldComponent],
  template: '<picker-field [picker]="this" />',
})
export class UnitSelectComponent extends PickerBase {
  readonly list = input<readonly SelectOption[]>([]);
  override readonly test = 'unit-select';

  private readonly group = inject(PropertyGroupComponent, { optional: true });
  /**
   * Only null or undefined falls back to `list`; an empty list from the group stays empty.
   */
  override readonly options = computed(() => this.group?.units() ?? this.list());
  /**
   * Compared as texts, so the value '102' of a record finds the key 102.
   */
  readonly unit = computed(() => this.options().find(({ key }) => String(key) === String(this.keys()[0])) ?? null);
  /**
   * Silent until a unit is first found; after that null is told too, as when the choice is
   * emptied.
   */
  readonly unitChange = outputFromObservable(toObservable(this.unit).pipe(skipWhile((unit) => !unit)));

  constructor() {
    super();
    toObservable(this.options)
      .pipe(takeUntilDestroyed())
      .subscribe((options) => this.chooseOnly(options));
  }
}
