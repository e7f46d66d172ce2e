/*
 * Edits the list of units while a property with several is being created. The rows come from the
 * units array of the property's form, and the currency and state are passed down to them. Adding a
 * row asks for a name that is still free.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import type { FormArray } from '@angular/forms';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { FormListComponent, FormListItemDirective } from '@app/ui/patterns/form/form-list.component';
import { FormSectionComponent } from '@app/ui/patterns/form/form-page.component';
import { PropertyFormLimits } from '../api/property-form-limits';
import type { PropertyFormGroup } from '../forms/property-form.model';
import type { UnitFormGroup } from '../forms/unit-form.model';
import { PropertyEditUnitComponent } from './property-edit-unit.component';

/** The units of a new property. */
@Component({
  selector: 'property-edit-multi',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FormListComponent, FormListItemDirective, FormSectionComponent, PropertyEditUnitComponent],
  template: `
    <form-section heading="Units information" i18n-heading [note]="note()">
      <form-list
        addText="Add unit"
        hasRows
        i18n-addText
        i18n-name
        isCopyable
        name="Unit"
        test="unit"
        [fresh]="name"
        [least]="1"
        [most]="most"
      >
        <ng-template let-unit [formListItem]="units()"
          ><property-edit-unit [currency]="currency()" [state]="state()" [unitFormGroup]="unit"
        /></ng-template>
      </form-list>
    </form-section>
  `,
})
export class PropertyEditMultiComponent {
  readonly propertyFormGroup = input.required<PropertyFormGroup>();
  readonly currency = input.required<string>();

  protected readonly most = PropertyFormLimits.units;
  /**
   * The array stays the same object when units are added or removed, so this signal doesn't report
   * such changes. The values signal below does.
   */
  protected readonly units = computed(() => this.propertyFormGroup().controls.units);
  protected readonly state = controlValueSignal(computed(() => this.propertyFormGroup().controls.state));
  private readonly values = controlValueSignal(this.units);
  /**
   * Counts the values rather than the controls, so that the note follows as rows come and go.
   */
  protected readonly note = computed(() => $localize`${this.values().length}:count: of ${this.most}:limit:`);

  /**
   * Handed to the list as a function, because the name depends on the units present at the moment
   * a row is added.
   */
  protected readonly name = () => ({ name: nextName(this.units()) });
}

/** The new count, or the next number that no unit has. */
function nextName({ controls }: FormArray<UnitFormGroup>): string {
  // The raw value also holds the names of disabled controls.
  const names = new Set(controls.map((unit) => unit.getRawValue().name));
  // With units 2 and 3 left, the count starts at 3, which is taken, and ends at 4. The free 1
  // isn't used again, as the search goes upwards from the count.
  let count = controls.length + 1;
  while (names.has(String(count))) count++;
  return String(count);
}
