import { ChangeDetectionStrategy, Component, Directive, forwardRef, inject } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { permissionSignal } from '@app/core/permissions/permission-signal';
import { CONTROL_SELECT } from '@app/ui/forms/select/select-tokens';
import { offerCreation } from '@app/ui/patterns/picker/offer-creation';
import { Picker, type PickerQuery } from '@app/ui/patterns/picker/picker';
import { PickerFieldComponent } from '@app/ui/patterns/picker/picker-field.component';
import type { PropertyKey, PropertyKeyRecord } from '../../api/property-key';
import { PropertyKeyApi } from '../../api/property-key.api';
import { propertyKeyTypeI18n } from '../../api/property-key-labels';
import { PropertyKeyActionService } from '../property-key-action.service';

/** Offers to create a key where none fits. */
@Directive({ selector: 'property-key-select' })
export class PropertyKeyCreateDirective {
  constructor() {
    const propertyKeyActionService = inject(PropertyKeyActionService);
    offerCreation(inject(CONTROL_SELECT, { self: true }), {
      text: () => $localize`Create new key`,
      isOffered: permissionSignal({ section: PermissionSection.Properties, action: PermissionAction.Create }),
      create: async () => (await propertyKeyActionService.create())?.id,
    });
  }
}

/** One of the keys. */
@Component({
  selector: 'property-key-select',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PickerFieldComponent],
  template: '<picker-field [picker]="this" />',
  providers: [{ provide: CONTROL_SELECT, useExisting: forwardRef(() => PropertyKeySelectComponent) }],
})
export class PropertyKeySelectComponent extends Picker<PropertyKeyRecord> {
  protected readonly api = inject(PropertyKeyApi);
  protected override readonly shown = { fields: { property_key: ['keyname', 'type'] } } satisfies PickerQuery<PropertyKeyRecord>;
  override readonly test = 'key-select';

  protected toOption({ keyname, type }: PropertyKey) {
    return { value: keyname, note: propertyKeyTypeI18n[type] };
  }
}
