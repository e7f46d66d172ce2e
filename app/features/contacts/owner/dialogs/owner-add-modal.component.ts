/*
 * Asks for a new owner in a short dialog: the shared contact dialog draws the name fields, and the
 * email field is projected into it. The form group and the sending function are both handed to
 * that dialog, so nothing here submits or closes by itself.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ContactCreateDialogComponent } from '../../contact/shared/contact-create-dialog.component';
import type { Owner } from '../api/owner';
import { OwnerApi } from '../api/owner.api';
import { OwnerAddModalForm } from './owner-add-modal.form';

/** For whoever misses an owner while doing something else. */
@Component({
  selector: 'owner-add-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ContactCreateDialogComponent, PicklineFormsModule],
  template: `
    <contact-create-dialog data-test="create-new-owner" heading="Add owner" i18n-heading [create]="create" [form]="form">
      <pickline-input
        data-test="email"
        i18n-label
        label="Email"
        name="email"
        type="email"
        validationField
        [formControl]="form.controls.email"
      />
    </contact-create-dialog>
  `,
})
export class OwnerAddModalComponent extends ModalBase<undefined, Owner> {
  private readonly ownerApi = inject(OwnerApi);

  protected readonly form = new OwnerAddModalForm().formGroup;
  /**
   * Raw value, so that disabled controls are included as well. As an arrow function it keeps
   * `this` when the dialog calls it.
   */
  protected readonly create = () => this.ownerApi.create(this.form.getRawValue());
}
