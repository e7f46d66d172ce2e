/*
 * Offers a property's equipment to choose from, with what suits a maintenance request on top. Two
 * things load independently: the equipment through `Picker`, and the equipment categories
 * associated with the request's category. `toOption` compares the two to give an option its group,
 * and the overridden `options` moves the suggested group to the front. If the associations are
 * missing or fail, everything stays in the general group.
 */
import { ChangeDetectionStrategy, Component, type Signal, computed, inject, input } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { inBackground } from '@app/core/http/request-context';
import { LandlordMaintenanceApi } from '@app/features/maintenance/api/landlord-maintenance.api';
import { SystemCategoryType } from '@app/features/maintenance/category/api/system-category-type';
import type { SelectOption } from '@app/ui/forms/options/select-option';
import { CONTROL_SELECT } from '@app/ui/forms/select/select-tokens';
import { Picker, type PickerQuery } from '@app/ui/patterns/picker/picker';
import { PickerFieldComponent } from '@app/ui/patterns/picker/picker-field.component';
import { isSameValue } from '@app/ui/services/is-same-value';
import { catchError, of, switchMap } from 'rxjs';
import type { Equipment, EquipmentRecord } from '../api/equipment';
import { EquipmentApi } from '../api/equipment.api';
import { equipmentCategoryName } from '../api/equipment-category-labels';

/**
 * Both the grouping and the ordering compare with this text, so they have to share one constant.
 */
const suggested = $localize`Equipment (suggested)`;

/** Equipment of a property that a maintenance request is about: first what fits the request's category. */
@Component({
  selector: 'equipment-select',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PickerFieldComponent],
  template: '<picker-field [picker]="this" />',
  providers: [{ provide: CONTROL_SELECT, useExisting: EquipmentSelectComponent }],
})
export class EquipmentSelectComponent extends Picker<EquipmentRecord> {
  /** Of the request. */
  readonly categoryId = input<number | null>();
  readonly propertyId = input<number | null>();
  override readonly test = 'equipment-select';

  protected readonly api = inject(EquipmentApi);
  /**
   * What `toOption` reads from a piece of equipment; a further field used there has to be named
   * here.
   */
  protected override readonly shown = { fields: { property_equipment: ['make', 'category_id'] } } satisfies PickerQuery<EquipmentRecord>;
  private readonly landlordMaintenanceApi = inject(LandlordMaintenanceApi);

  /**
   * Builds a new object each time it runs, so it is compared by content; by identity, equal values
   * would cause another request.
   */
  private readonly request = computed(() => ({ category_id: this.categoryId(), property_id: this.propertyId() }), { equal: isSameValue });
  /** Those that fit, by the categories of equipment. */
  private readonly associated = toSignal(
    toObservable(this.request).pipe(
      switchMap(({ category_id, property_id }) => {
        // The associations need both ids. When one is missing the result is emptied, so that
        // suggestions for an earlier category don't stay.
        if (!category_id || !property_id) return of([]);
        const asked = { category_id, property_id, type: SystemCategoryType.Equipment };
        // Everything can be chosen without a suggestion too.
        return this.landlordMaintenanceApi.getCategoryAssociations(asked, inBackground()).pipe(catchError(() => of([])));
      }),
    ),
    { initialValue: [] },
  );
  /**
   * Has to stand before the override below. At this point `this.options` is still the signal of
   * `Picker`; declared afterwards, it would be the override, which would then read itself.
   */
  private readonly found: Signal<readonly SelectOption[] | undefined> = this.options;
  override readonly options = computed(() => {
    const options = this.found();
    // Two filters keep the order within each group: A (all), B (suggested), C (all) becomes B, A,
    // C. While nothing has loaded, undefined is passed on rather than an empty list.
    return options && [...options.filter(({ group }) => group === suggested), ...options.filter(({ group }) => group !== suggested)];
  });

  /**
   * Reads the `associated` signal, so options worked out in a reactive context are regrouped when
   * the suggestions arrive. A category without a name falls back to the brand, which is the note
   * in any case.
   */
  protected toOption({ category_id, make }: Equipment) {
    const isAssociated = this.associated().some(({ id }) => id === category_id);
    return {
      value: equipmentCategoryName(category_id) ?? make,
      note: make,
      group: isAssociated ? suggested : $localize`Equipment (all)`,
    };
  }
}
