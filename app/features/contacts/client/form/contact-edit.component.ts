/*
 * Puts the client form on a page that serves both the add and the edit address. `FormPage` gets
 * the loading, links and texts for both cases, `ContactForm` holds the controls, and `save`
 * chooses between creating and updating by the id that the page reports.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import type { Entered } from '@app/ui/forms/frame/form-frame.directive';
import { FormPage } from '@app/ui/patterns/form/form-page';
import { FormPageModule } from '@app/ui/patterns/form/form-page.module';
import { ImageType } from '@app/ui/services/media/image-type';
import { ContactRoute, clientList } from '../../contact/api/contact-route';
import { ContactPhotoComponent } from '../../contact/shared/contact-photo.component';
import { ProfessionalContactApi } from '../api/professional-contact.api';
import { ContactFormComponent } from './contact-form.component';
import { ContactForm } from './contact-form.model';

/** Adds a client, or changes the one that the address names. */
@Component({
  selector: 'contact-edit',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ContactFormComponent, ContactPhotoComponent, FormPageModule],
  template: `
    <form formPage [formGroup]="model.formGroup" [page]="page" [send]="save">
      <contact-photo formPhoto [control]="model.formGroup.controls.avatar" [imageType]="photo" />
      <contact-form [parentForm]="model" />
    </form>
  `,
})
export class ContactEditComponent {
  private readonly professionalContactApi = inject(ProfessionalContactApi);

  protected readonly photo = ImageType.ClientAva;
  /**
   * The functions here read the API when they are called, not while the page object is built.
   */
  protected readonly page = new FormPage({
    load: (id) => this.professionalContactApi.getItem(id),
    list: clientList,
    // Leads to the client's own page, which is where an update ends.
    link: ({ id }) => ContactRoute.View(id),
    // After adding, the user returns to the list, whichever client was created.
    next: () => ContactRoute.List,
    add: { heading: $localize`Add contact`, done: $localize`Contact has been created` },
    edit: { heading: $localize`Edit contact`, done: $localize`Contact has been updated` },
  });
  protected readonly model = new ContactForm();
  /**
   * `Entered<typeof this.model.formGroup>` ties the type of the body to the controls, so a control
   * added to the model changes it as well.
   */
  protected readonly save = (entered: Entered<typeof this.model.formGroup>) => {
    const id = this.page.id();
    // `/contacts/7/edit` has an id and sends a PUT for client 7; `/contacts/add` has none and
    // sends a POST.
    return id ? this.professionalContactApi.updateItem(id, entered) : this.professionalContactApi.createItem(entered);
  };
}
