/*
 * Picks the owner for one row of the form and can create a contact that is missing from the list.
 * The choices are derived from the contacts and from what all rows have taken, so choosing someone
 * in one row removes them from the others. Creation is registered in the constructor and reports
 * the new id back to the picker.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { permissionSignal } from '@app/core/permissions/permission-signal';
import { OwnerActionService } from '@app/features/contacts/owner/shared/owner-action.service';
import type { ControlSelect } from '@app/ui/forms/select/select-tokens';
import { offerCreation } from '@app/ui/patterns/picker/offer-creation';
import { PickerBase } from '@app/ui/patterns/picker/picker-base';
import { PickerFieldComponent } from '@app/ui/patterns/picker/picker-field.component';
import { Store } from '@ngxs/store';
import { CreatePropertyOwner, type OwnerContact } from '../../property.state';

/** One of the owners, each of whom is chosen once. Whoever is missing can be created. */
@Component({
  selector: 'property-owners-form-owner-select',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PickerFieldComponent],
  template: '<picker-field [picker]="this" />',
})
export class PropertyOwnersFormOwnerSelectComponent extends PickerBase implements ControlSelect {
  readonly owners = input.required<readonly OwnerContact[]>();
  /** In all rows. */
  readonly taken = input.required<readonly (number | null)[]>();
  override readonly test = 'owner-select';

  /**
   * `taken` includes the choice of this row too, so its own keys are let through; otherwise the
   * chosen owner would vanish from its own list. With taken [201, 202] and 201 chosen here, 201 is
   * offered and 202 is not.
   */
  override readonly options = computed(() =>
    this.owners()
      .filter(({ id }) => !this.taken().includes(id) || this.keys().includes(id))
      .map(({ id, name, email }) => ({ key: id, value: name, note: email ?? '' })),
  );

  constructor() {
    super();
    // Injected here and not inside `create`, which runs later, outside the injection context.
    const ownerActionService = inject(OwnerActionService);
    const store = inject(Store);
    offerCreation(this, {
      text: () => $localize`Add owner`,
      isOffered: permissionSignal({ section: PermissionSection.Contacts, action: PermissionAction.Create }),
      create: async () => {
        const owner = await ownerActionService.createOwner();
        // Dispatched before the id is returned, so that the choice does not run ahead of the
        // contact. If no owner comes back, nothing is dispatched and the id is undefined.
        if (owner) store.dispatch(new CreatePropertyOwner({ ...owner, relation_id: null }));
        return owner?.id;
      },
    });
  }

  /** A new one has come to the list by itself. */
  refresh(): Promise<void> {
    return Promise.resolve();
  }
}
