import { Directive, booleanAttribute, effect, inject, input, model } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { permissionSignal } from '@app/core/permissions/permission-signal';
import { offerCreation } from '@app/ui/patterns/picker/offer-creation';
import { PropertyActionService } from '../actions/property-action.service';
import { PropertyListingQuickForm, PropertyQuickForm } from '../forms/property-quick-form.model';
import { PROPERTY_CREATE_SELECT, PROPERTY_SELECT } from './property-select-tokens';

/** Offers to create a property under the list of a field that chooses one, or one of the units. */
@Directive({ selector: '[propertySelectCustomCreate]' })
export class PropertySelectCustomCreateDirective {
  readonly propertySelectCustomCreateShow = input(true, { transform: booleanAttribute });
  /** What the field chooses: of a new property then its first unit. */
  readonly propertySelectCustomCreateType = model<'property' | 'unit'>('property');
  /** The form of the dialog. */
  readonly propertySelectCustomCreate = model(new PropertyQuickForm().formGroup);

  constructor() {
    const propertyActionService = inject(PropertyActionService);
    const mayCreate = permissionSignal({ section: PermissionSection.Properties, action: PermissionAction.Create });
    offerCreation(inject(PROPERTY_CREATE_SELECT, { self: true }), {
      text: () => $localize`Add property`,
      isOffered: () => this.propertySelectCustomCreateShow() && mayCreate(),
      create: async () => {
        const property = await propertyActionService.openCreateProperty(this.propertySelectCustomCreate());
        return this.propertySelectCustomCreateType() === 'unit' ? property?.units[0]?.id : property?.id;
      },
    });
  }
}

/** The same for the usual form: `<property-select propertySelectCreate>`. If the field takes one type only, so does the dialog. */
@Directive({
  selector: '[propertySelectCreate]',
  hostDirectives: [{ directive: PropertySelectCustomCreateDirective, inputs: ['propertySelectCustomCreateShow: propertySelectCreate'] }],
})
export class PropertySelectCreateDirective {
  constructor() {
    const { propertySelectCustomCreate } = inject(PropertySelectCustomCreateDirective);
    const select = inject(PROPERTY_SELECT, { self: true, optional: true });
    effect(() => {
      const type = select?.filter()?.type;
      if (!type) return;
      const { formGroup } = new PropertyQuickForm({ type });
      formGroup.controls.type.disable();
      propertySelectCustomCreate.set(formGroup);
    });
  }
}

/** The same for `<unit-grouped-select propertySelectListingCreate>`, with what a listing tells of a home. */
@Directive({
  selector: '[propertySelectListingCreate]',
  hostDirectives: [
    { directive: PropertySelectCustomCreateDirective, inputs: ['propertySelectCustomCreateShow: propertySelectListingCreate'] },
  ],
})
export class PropertySelectListingCreateDirective {
  constructor() {
    const { propertySelectCustomCreate, propertySelectCustomCreateType } = inject(PropertySelectCustomCreateDirective);
    propertySelectCustomCreateType.set('unit');
    propertySelectCustomCreate.set(new PropertyListingQuickForm().formGroup);
  }
}
