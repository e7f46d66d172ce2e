/*
 * Form for a service pro in which the address decides between adding and changing.
 * `contactFormPage` gets a loader for the record and exposes the id and the record as signals; the
 * fields read the record, and `save` reads the id. Photo and fields share one form model.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { UserClientRole } from '@app/core/user/user-role';
import type { Entered } from '@app/ui/forms/frame/form-frame.directive';
import { FormPageModule } from '@app/ui/patterns/form/form-page.module';
import { ImageType } from '@app/ui/services/media/image-type';
import { contactFormPage } from '../../contact/shared/contact-form-page';
import { ContactPhotoComponent } from '../../contact/shared/contact-photo.component';
import type { Professional } from '../api/professional';
import { ProfessionalApi } from '../api/professional.api';
import { ProfessionalFormComponent } from './professional-form.component';
import { ProfessionalFormModel } from './professional-form.model';

/** Adds a service pro, or changes the one that the address names. */
@Component({
  selector: 'professional-edit',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ContactPhotoComponent, FormPageModule, ProfessionalFormComponent],
  template: `
    <form formPage [formGroup]="model.formGroup" [page]="page" [send]="save">
      <contact-photo formPhoto [control]="model.formGroup.controls.avatar" [imageType]="photo" />
      <professional-form [parentForm]="model" [professional]="page.record()" />
    </form>
  `,
})
export class ProfessionalEditComponent {
  private readonly professionalApi = inject(ProfessionalApi);

  protected readonly photo = ImageType.ServiceProAva;
  /**
   * The hint covers what the form model requires, while `load` fetches the full record by its id.
   */
  protected readonly page = contactFormPage<Professional>(UserClientRole.Professional, {
    load: (id) => this.professionalApi.getItem(id),
    hint: $localize`A name and a category are enough to begin. The rest can follow later.`,
  });
  protected readonly model = new ProfessionalFormModel();
  protected readonly save = (entered: Entered<typeof this.model.formGroup>) => {
    const id = this.page.id();
    // Goes by the id in the address, not by the loaded record: id 12 leads to an update, no id to
    // a creation. The promise is returned, so the form page learns of the outcome.
    return id ? this.professionalApi.update(id, entered) : this.professionalApi.create(entered);
  };
}
