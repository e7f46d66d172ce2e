/*
 * A page that fills one owner form and either creates or updates with it, depending on whether the
 * page holds a record. Its links, texts and page come from `ContactAddBase`; this class adds the
 * role, the routes, the model and two callbacks. `read` prepares the form for a loaded owner, and
 * `save` picks the request.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { UserClientRole, UserRole } from '@app/core/user/user-role';
import type { Entered } from '@app/ui/forms/frame/form-frame.directive';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { FormPageComponent } from '@app/ui/patterns/form/form-page.component';
import { ImageType } from '@app/ui/services/media/image-type';
import { ContactItemApi } from '../../contact/api/contact-item.api';
import { OwnerRoute } from '../../contact/api/contact-route';
import { ContactAddBase } from '../../contact/shared/contact-add.base';
import { ContactPhotoComponent } from '../../contact/shared/contact-photo.component';
import type { Owner } from '../api/owner';
import { OwnerApi } from '../api/owner.api';
import { OwnerFormComponent } from './owner-form.component';
import { OwnerForm } from './owner-form.model';

/** Adds an owner, or changes the one that the page has loaded. */
@Component({
  selector: 'owner-add',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ContactPhotoComponent, FormPageComponent, OwnerFormComponent, PicklineFormsModule],
  template: `
    <form
      formPage
      [cancelLink]="cancelLink()"
      [doneLink]="doneLink"
      [doneText]="texts().done"
      [formGroup]="model.formGroup"
      [heading]="texts().heading"
      [hint]="texts().hint"
      [listLink]="routes.List"
      [listName]="listName()"
      [page]="page()"
      [read]="read"
      [send]="save"
    >
      <contact-photo formSide [control]="model.formGroup.controls.avatar" [imageType]="photo" />
      <owner-form [parentForm]="model" [owner]="page()?.record()" />
    </form>
  `,
})
export class OwnerAddComponent extends ContactAddBase<Owner> {
  protected readonly role = UserRole.Owner;
  protected readonly routes = OwnerRoute;
  private readonly contactItemApi = inject(ContactItemApi);
  private readonly ownerApi = inject(OwnerApi);
  protected readonly photo = ImageType.OwnerAva;

  /**
   * Starts empty, so its emergency contact is a plain control holding null until `read` or the
   * user adds a group.
   */
  protected readonly model = new OwnerForm();
  /** The form has fields for an emergency contact once the owner has one. */
  protected readonly read = (owner: Owner) => {
    // Without the group there would be no controls for the contact's own fields. A group that is
    // already there is kept, since adding another would replace it together with what was entered.
    if (owner.emergency_contact && !this.model.emergencyContact) this.model.addEmergencyContact();
    return owner;
  };
  protected readonly save = (entered: Entered<typeof this.model.formGroup>) => {
    const owner = this.page()?.record();
    // The record is looked up at the moment of saving. With one, the shared contact API updates by
    // role and id; without one, the owner API creates.
    return owner ? this.contactItemApi.update<Owner>(UserClientRole.Owner, owner.id, entered) : this.ownerApi.create(entered);
  };
}
