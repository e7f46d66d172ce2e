import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { UploadImageComponent } from '@app/ui/files/fields/upload-image.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { FormPageComponent } from '@app/ui/patterns/form/form-page.component';
import type { RecordPage } from '@app/ui/patterns/record/record-page';
import { ImageSize } from '@app/ui/services/media/image-size';
import { ImageType } from '@app/ui/services/media/image-type';
import { ContactRoute } from '../../contact/api/contact-route';
import type { Client } from '../api/client';
import { ProfessionalContactApi } from '../api/professional-contact.api';
import { ContactFormComponent } from './contact-form.component';
import { ContactForm } from './contact-form.model';

/** Adds a client, or changes the one that the page has loaded. */
@Component({
  selector: 'contact-add',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ContactFormComponent, FormPageComponent, PicklineFormsModule, UploadImageComponent],
  template: `
    <form
      formPage
      i18n-listName
      listName="Contacts"
      [cancelLink]="cancelLink()"
      [doneLink]="doneLink"
      [doneText]="texts().done"
      [formGroup]="model().formGroup"
      [heading]="texts().heading"
      [listLink]="listLink"
      [page]="page()"
      [read]="read"
      [send]="save"
    >
      <upload-image
        cropEnable
        data-test="files-uploader-block"
        formControlName="avatar"
        formSide
        i18n-label
        label="Profile photo"
        name="avatar"
        validationField
        [cropSiblings]="sizes"
        [imageType]="photo"
      />
      @if (!page() || page()!.record()) {
        <contact-form [parentForm]="model()" />
      }
    </form>
  `,
})
export class ContactAddComponent {
  readonly page = input<RecordPage<Client>>();

  private readonly professionalContactApi = inject(ProfessionalContactApi);
  protected readonly photo = ImageType.ClientAva;
  protected readonly sizes = [ImageSize.Tiny, ImageSize.Size_150x150, ImageSize.Size_70x70];

  protected readonly model = computed(() => new ContactForm(this.page()?.record()));
  protected readonly texts = computed(() =>
    this.page()
      ? { heading: $localize`Edit contact`, done: $localize`Contact has been updated` }
      : { heading: $localize`Add new contact`, done: $localize`Contact has been created` },
  );

  protected readonly listLink = ContactRoute.List;
  protected readonly cancelLink = computed(() => {
    const client = this.page()?.record();
    return client && ContactRoute.View(client.id);
  });
  protected readonly doneLink = ({ id }: Client) => (this.page() ? ContactRoute.View(id) : ContactRoute.List);

  /** The form is made of the record. */
  protected readonly read = () => ({});

  protected readonly save = () => {
    const entered = this.model().formGroup.getRawValue();
    const client = this.page()?.record();
    return client ? this.professionalContactApi.updateItem(client.id, entered) : this.professionalContactApi.createItem(entered);
  };
}
