/*
 * Ties a property select in its content to the unit control of a form group. From the chosen
 * properties it derives whether a unit can be chosen, which PropertyGroupMultiDirective reads, and
 * which units are on offer. Its subscriptions write back to the form: one sets the only unit of a
 * house, another removes units that no longer fit after a change of property. The isUnitGiven flag
 * holds that removal back while a unit arrives along with its property.
 */
import {
  ChangeDetectionStrategy,
  Component,
  ViewEncapsulation,
  booleanAttribute,
  computed,
  contentChild,
  inject,
  input,
} from '@angular/core';
import { takeUntilDestroyed, toObservable } from '@angular/core/rxjs-interop';
import type { FormGroup } from '@angular/forms';
import type { SelectOption } from '@app/ui/forms/options/select-option';
import { EMPTY, distinctUntilChanged, filter, map, merge, skip, startWith, switchMap } from 'rxjs';
import { PropertyHelper } from '../api/property.helper';
import { PROPERTY_SELECT } from './property-select-tokens';
import { UnitGroupedSelectService } from './unit-grouped-select.service';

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
  /** A house is its only unit: it is chosen with its property. */
  readonly takesOnlyUnit = input(false, { transform: booleanAttribute });

  private readonly select = contentChild(PROPERTY_SELECT, { descendants: true });
  readonly property = computed(() => this.select()?.property());
  private readonly multi = computed(() => (this.select()?.properties() ?? []).filter((property) => PropertyHelper.isMulti(property)));
  readonly withUnit = computed(() => this.multi().length > 0);
  /** Those among which one can choose. */
  readonly units = computed((): readonly SelectOption[] => {
    const [first, ...others] = this.multi();
    // One property with several units offers them as they are, and none gives an empty list. From
    // two on, each unit carries its property along for the grouping. Houses don't count here: a
    // house and one such property still give the plain list.
    if (!others.length) return first?.units ?? [];
    const units = this.multi().flatMap((property) => property.units.map((unit) => ({ ...unit, property })));
    return this.unitGroupedSelectService.transformToOptions(units);
  });

  private readonly unit = computed(() => (this.propertyJsonApiGroup() ?? this.propertyGroup())?.get(this.controlName()));
  /**
   * Declared below units, which uses it; that works because a computed runs on its first read, not
   * when it is defined.
   */
  private readonly unitGroupedSelectService = inject(UnitGroupedSelectService);
  /** While a record is laid over the form: it may name the unit before its property. */
  private isUnitGiven = false;

  constructor() {
    toObservable(this.property)
      .pipe(
        filter((property) => this.takesOnlyUnit() && !!property && !PropertyHelper.isMulti(property)),
        takeUntilDestroyed(),
      )
      .subscribe((property) => this.unit()?.setValue(property!.units[0]?.key ?? null));
    // A control emits before its parent, and a patched group emits once after its children.
    // Patching unit_id 10201 and then property_id 102 raises the flag, lets the property's change
    // pass without a removal, and lowers the flag at the end.
    toObservable(this.unit)
      .pipe(
        switchMap((unit) =>
          unit ? merge(unit.valueChanges.pipe(map(() => true)), unit.parent!.valueChanges.pipe(map(() => false))) : EMPTY,
        ),
        takeUntilDestroyed(),
      )
      .subscribe((isGiven) => (this.isUnitGiven = isGiven));
    // The current value is put first for comparison and then skipped, so the selection at the
    // start removes nothing. Comparing as text makes 102 and "102" the same choice.
    toObservable(computed(() => this.select()?.control))
      .pipe(
        switchMap((control) => control?.valueChanges.pipe(startWith(control.value), map(String), distinctUntilChanged(), skip(1)) ?? EMPTY),
        filter(() => !this.isUnitGiven),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.dropOthers());
  }

  /** Of the chosen units, those of the chosen properties stay. */
  private dropOthers(): void {
    const unit = this.unit();
    // Brings single and multiple choice to one form: null gives [], 10201 gives [10201], and an
    // array stays as it is.
    const keys = [unit?.value ?? []].flat();
    const left = keys.filter((key) => this.units().some((option) => String(option.key) === String(key)));
    if (left.length === keys.length) return;
    // Some keys went and some are left, so there were at least two and the value was an array;
    // writing an array keeps its type.
    if (left.length) unit?.setValue(left);
    else unit?.reset();
  }
}
