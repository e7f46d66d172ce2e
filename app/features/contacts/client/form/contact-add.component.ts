/*
 * Draws the form page for a client and decides from the optional `page` input whether it adds or
 * edits. Headings, links and the request all follow from that input, while the fields live in one
 * `ContactForm` shared by the photo and the form body. On sending, `save` picks the API call, and
 * `doneLink` takes the client it returns to work out where to go.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import type { Entered } from '@app/ui/forms/frame/form-frame.directive';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { FormPageComponent } from '@app/ui/patterns/form/form-page.component';
import type { RecordPage } from '@app/ui/patterns/record/record-page';
import { ImageType } from '@app/ui/services/media/image-type';
import { ContactRoute } from '../../contact/api/contact-route';
import { ContactPhotoComponent } from '../../contact/shared/contact-photo.component';
import type { Client } from '../api/client';
import { ProfessionalContactApi } from '../api/professional-contact.api';
import { ContactFormComponent } from './contact-form.component';
import { ContactForm } from './contact-form.model';

/** Adds a client, or changes the one that the page has loaded. */
@Component({
  selector: 'contact-add',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ContactFormComponent, ContactPhotoComponent, FormPageComponent, PicklineFormsModule],
  template: `
    <form
      formPage
      i18n-listName
      listName="Contacts"
      [cancelLink]="cancelLink()"
      [doneLink]="doneLink"
      [doneText]="texts().done"
      [formGroup]="model.formGroup"
      [heading]="texts().heading"
      [listLink]="listLink"
      [page]="page()"
      [send]="save"
    >
      <contact-photo formSide [control]="model.formGroup.controls.avatar" [imageType]="photo" />
      <contact-form [parentForm]="model" />
    </form>
  `,
})
export class ContactAddComponent {
  /**
   * Left out when adding. When given, it carries the loaded client whose id is used for the
   * update.
   */
  readonly page = input<RecordPage<Client>>();

  private readonly professionalContactApi = inject(ProfessionalContactApi);
  protected readonly photo = ImageType.ClientAva;

  protected readonly model = new ContactForm();
  /**
   * Computed rather than fixed at construction, because an input has no value yet while the fields
   * are initialised.
   */
  protected readonly texts = computed(() =>
    this.page()
      ? { heading: $localize`Edit contact`, done: $localize`Contact has been updated` }
      : { heading: $localize`Add new contact`, done: $localize`Contact has been created` },
  );

  protected readonly listLink = ContactRoute.List;
  /**
   * Undefined as long as there is no loaded client, so adding has no record to return to.
   */
  protected readonly cancelLink = computed(() => {
    const client = this.page()?.record();
    return client && ContactRoute.View(client.id);
  });
  /**
   * With a page, client 7 leads to `ContactRoute.View(7)`; without one, the new client's id is
   * ignored and the list is next.
   */
  protected readonly doneLink = ({ id }: Client) => (this.page() ? ContactRoute.View(id) : ContactRoute.List);

  /**
   * The id comes from the loaded record, not from the entered values. Both branches give a promise
   * of the client as the server returned it.
   */
  protected readonly save = (entered: Entered<typeof this.model.formGroup>) => {
    const client = this.page()?.record();
    return client ? this.professionalContactApi.updateItem(client.id, entered) : this.professionalContactApi.createItem(entered);
  };
}
