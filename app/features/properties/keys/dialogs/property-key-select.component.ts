/*
 * Lets the user pick a key and decides when a new one may be added from the same field. The loaded
 * options feed `free`, which together with `assigned` is held against the limit. A key created
 * from here hands its id back to the picker.
 */
import { ChangeDetectionStrategy, Component, inject, input, linkedSignal } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { permissionSignal } from '@app/core/permissions/permission-signal';
import { offerCreation } from '@app/ui/patterns/picker/offer-creation';
import { Picker, type PickerQuery } from '@app/ui/patterns/picker/picker';
import { PickerFieldComponent } from '@app/ui/patterns/picker/picker-field.component';
import { PropertyFormLimits } from '../../api/property-form-limits';
import type { PropertyKey, PropertyKeyRecord } from '../../api/property-key';
import { PropertyKeyApi } from '../../api/property-key.api';
import { propertyKeyTypeI18n } from '../../api/property-key-labels';
import { PropertyKeyActionService } from '../property-key-action.service';

/** One of the free keys, or a new one while they are too few to fill the place. */
@Component({
  selector: 'property-key-select',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PickerFieldComponent],
  template: '<picker-field [picker]="this" />',
})
export class PropertyKeySelectComponent extends Picker<PropertyKeyRecord> {
  /** How many hang there by now. */
  readonly assigned = input.required<number>();

  protected readonly api = inject(PropertyKeyApi);
  /**
   * These are the two fields that toOption reads, so one that it starts to use has to be added
   * here too.
   */
  protected override readonly shown = { fields: { property_key: ['keyname', 'type'] } } satisfies PickerQuery<PropertyKeyRecord>;
  override readonly test = 'key-select';
  /** A search shows fewer than there are. */
  private readonly free = linkedSignal<number, number>({
    // Counts as 0 until the options have been loaded.
    source: () => this.options()?.length ?? 0,
    // Keeps the highest count so far. If 3 keys were shown and a search leaves 1, max(1, 3) is
    // still 3, so searching doesn't bring back an offer that was withdrawn.
    computation: (shown, previous) => Math.max(shown, previous?.value ?? 0),
  });

  constructor() {
    super();
    // Injected here because `create` runs later, outside the injection context, where `inject`
    // would throw.
    const propertyKeyActionService = inject(PropertyKeyActionService);
    const mayCreate = permissionSignal({ section: PermissionSection.Properties, action: PermissionAction.Create });
    // With a limit of 5, 2 assigned and 2 free keys make 4 and the offer stands; a third free key
    // makes 5 and ends it. `create` gives undefined if no key comes back.
    offerCreation(this, {
      text: () => $localize`Add key`,
      isOffered: () => mayCreate() && this.free() + this.assigned() < PropertyFormLimits.keys,
      create: async () => (await propertyKeyActionService.create())?.id,
    });
  }

  protected toOption({ keyname, type }: PropertyKey) {
    return { value: keyname, note: propertyKeyTypeI18n[type] };
  }
}
