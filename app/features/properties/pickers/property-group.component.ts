import { ChangeDetectionStrategy, Component, ViewEncapsulation, computed, contentChild, input } from '@angular/core';
import { takeUntilDestroyed, toObservable } from '@angular/core/rxjs-interop';
import type { FormGroup } from '@angular/forms';
import { EMPTY, distinctUntilChanged, filter, map, merge, skip, startWith, switchMap } from 'rxjs';
import { PropertyHelper } from '../api/property.helper';
import { PropertySelectComponent } from './property-select.component';

/**
 * A property and, if it has several, one of its units:
 *
 *     <div [formGroup]="form" [propertyGroup]="form">
 *       <property-select class="property-select" formControlName="property_id" label="Property" />
 *       <unit-select *propertyGroupMulti class="unit-select" formControlName="unit_id" label="Unit" />
 *     </div>
 */
@Component({
  selector: 'property-json-api-group, [propertyJsonApiGroup], [propertyGroup]',
  changeDetection: ChangeDetectionStrategy.OnPush,
  encapsulation: ViewEncapsulation.None,
  template: '<ng-content />',
  styleUrl: './property-group.component.css',
  host: { class: 'property-and-unit-select', '[class]': 'align()', '[class.with-unit]': 'withUnit()' },
})
export class PropertyGroupComponent {
  readonly propertyJsonApiGroup = input<FormGroup>();
  readonly propertyGroup = input<FormGroup>();
  readonly align = input<'vertical' | 'half-width' | 'quaternary-width'>('vertical');
  /** Of the unit. */
  readonly controlName = input('unit_id');

  private readonly select = contentChild(PropertySelectComponent, { descendants: true });
  readonly property = computed(() => this.select()?.property());
  readonly withUnit = computed(() => PropertyHelper.isMulti(this.property()));

  private readonly unit = computed(() => (this.propertyJsonApiGroup() ?? this.propertyGroup())?.get(this.controlName()));
  /** While a record is laid over the form: it may name the unit before its property. */
  private isUnitGiven = false;

  constructor() {
    toObservable(this.unit)
      .pipe(
        switchMap((unit) =>
          unit ? merge(unit.valueChanges.pipe(map(() => true)), unit.parent!.valueChanges.pipe(map(() => false))) : EMPTY,
        ),
        takeUntilDestroyed(),
      )
      .subscribe((isGiven) => (this.isUnitGiven = isGiven));
    toObservable(computed(() => this.select()?.control))
      .pipe(
        switchMap((control) => control?.valueChanges.pipe(startWith(control.value), map(String), distinctUntilChanged(), skip(1)) ?? EMPTY),
        filter(() => !this.isUnitGiven),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.unit()?.reset());
  }
}
