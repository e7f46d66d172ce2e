/*
 * Page for adding or changing a service pro, with the photo at the side and the remaining fields
 * in `professional-form`. One `ProfessionalFormModel` is shared by the form page, the photo and
 * the fields, so all of them work on the same controls. On sending, the form page calls `save`,
 * which decides between update and create by whether a record is loaded.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { UserRole } from '@app/core/user/user-role';
import type { Entered } from '@app/ui/forms/frame/form-frame.directive';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { FormPageComponent } from '@app/ui/patterns/form/form-page.component';
import { ImageType } from '@app/ui/services/media/image-type';
import { ProfessionalRoute } from '../../contact/api/contact-route';
import { ContactAddBase } from '../../contact/shared/contact-add.base';
import { ContactPhotoComponent } from '../../contact/shared/contact-photo.component';
import type { Professional } from '../api/professional';
import { ProfessionalApi } from '../api/professional.api';
import { ProfessionalFormComponent } from './professional-form.component';
import { ProfessionalFormModel } from './professional-form.model';

/** Adds a service pro, or changes the one that the page has loaded. */
@Component({
  selector: 'professional-add',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ContactPhotoComponent, FormPageComponent, PicklineFormsModule, ProfessionalFormComponent],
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
      [send]="save"
    >
      <contact-photo formSide [control]="model.formGroup.controls.avatar" [imageType]="photo" />
      <professional-form [parentForm]="model" [professional]="page()?.record()" />
    </form>
  `,
})
export class ProfessionalAddComponent extends ContactAddBase<Professional> {
  protected readonly role = UserRole.Professional;
  protected readonly routes = ProfessionalRoute;
  protected override readonly hint = $localize`A name and a category are enough to begin. The rest can follow later.`;
  private readonly professionalApi = inject(ProfessionalApi);
  protected readonly photo = ImageType.ServiceProAva;

  /**
   * Starts without a record, so its controls hold their empty defaults at first.
   */
  protected readonly model = new ProfessionalFormModel();
  /**
   * Passed to the form page as a value, hence an arrow function that keeps `this`.
   */
  protected readonly save = (entered: Entered<typeof this.model.formGroup>) => {
    const professional = this.page()?.record();
    // With no page, or a page without a record, `professional` is undefined and a new one is
    // created; a record with id 12 is sent to `/professionals/12` instead.
    return professional ? this.professionalApi.update(professional.id, entered) : this.professionalApi.create(entered);
  };
}
