/*
 * A page that adds or changes an owner with a single form, told apart by the id of the page.
 * `contactFormPage` gets the two callbacks for loading an owner and for preparing the form to take
 * it, and the template hands the resulting page, the form group and `save` to the form frame.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { UserClientRole } from '@app/core/user/user-role';
import type { Entered } from '@app/ui/forms/frame/form-frame.directive';
import { FormPageModule } from '@app/ui/patterns/form/form-page.module';
import { ImageType } from '@app/ui/services/media/image-type';
import { ContactItemApi } from '../../contact/api/contact-item.api';
import { contactFormPage } from '../../contact/shared/contact-form-page';
import { ContactPhotoComponent } from '../../contact/shared/contact-photo.component';
import type { Owner } from '../api/owner';
import { OwnerApi } from '../api/owner.api';
import { OwnerFormComponent } from './owner-form.component';
import { OwnerForm } from './owner-form.model';

/** Adds an owner, or changes the one that the address names. */
@Component({
  selector: 'owner-edit',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ContactPhotoComponent, FormPageModule, OwnerFormComponent],
  template: `
    <form formPage [formGroup]="model.formGroup" [page]="page" [send]="save">
      <contact-photo formPhoto [control]="model.formGroup.controls.avatar" [imageType]="photo" />
      <owner-form [owner]="page.record()" [parentForm]="model" />
    </form>
  `,
})
export class OwnerEditComponent {
  private readonly contactItemApi = inject(ContactItemApi);
  private readonly ownerApi = inject(OwnerApi);

  protected readonly photo = ImageType.OwnerAva;
  /**
   * Both callbacks use fields of this class, and `model` is set up only after `page`. They must
   * therefore not run while `contactFormPage` itself is being called.
   */
  protected readonly page = contactFormPage<Owner>(UserClientRole.Owner, {
    load: (id) => this.ownerApi.getItem(id),
    // The form has fields for an emergency contact once the owner has one.
    read: (owner) => {
      // Swaps the null control for a group with the contact's fields. The second check keeps a
      // group that is already there, along with its entries.
      if (owner.emergency_contact && !this.model.emergencyContact) this.model.addEmergencyContact();
      return owner;
    },
  });
  protected readonly model = new OwnerForm();
  protected readonly save = (entered: Entered<typeof this.model.formGroup>) => {
    const id = this.page.id();
    // With an id the shared contact API updates that owner; a page without one creates a new
    // owner.
    return id ? this.contactItemApi.update<Owner>(UserClientRole.Owner, id, entered) : this.ownerApi.create(entered);
  };
}
