import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { UserRole } from '@app/core/user/user-role';
import { USER_ROLE_I18N, userRolePluralI18n } from '@app/core/user/user-role-i18n';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { FormPageComponent } from '@app/ui/patterns/form/form-page.component';
import type { RecordPage } from '@app/ui/patterns/record/record-page';
import { ImageType } from '@app/ui/services/media/image-type';
import { ProfessionalRoute } from '../../contact/api/contact-route';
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
      [formGroup]="model().formGroup"
      [heading]="texts().heading"
      [hint]="texts().hint"
      [listLink]="listLink"
      [listName]="listName"
      [page]="page()"
      [read]="read"
      [send]="save"
    >
      <contact-photo formSide [control]="model().formGroup.controls.avatar" [imageType]="photo" />
      @if (!page() || page()!.record()) {
        <professional-form [parentForm]="model()" [professional]="page()?.record()" />
      }
    </form>
  `,
})
export class ProfessionalAddComponent {
  readonly page = input<RecordPage<Professional>>();

  private readonly professionalApi = inject(ProfessionalApi);
  private readonly role = inject(USER_ROLE_I18N)[UserRole.Professional];
  protected readonly photo = ImageType.ServiceProAva;

  protected readonly model = computed(() => new ProfessionalFormModel(this.page()?.record()));
  protected readonly texts = computed(() =>
    this.page()
      ? { heading: $localize`Edit ${this.role}:role:`, done: $localize`${this.role}:role: has been updated` }
      : {
          heading: $localize`Add ${this.role}:role:`,
          hint: $localize`A name and a category are enough to begin. The rest can follow later.`,
          done: $localize`${this.role}:role: has been created`,
        },
  );

  protected readonly listLink = ProfessionalRoute.List;
  protected readonly listName = userRolePluralI18n[UserRole.Professional];
  protected readonly cancelLink = computed(() => {
    const professional = this.page()?.record();
    return professional && ProfessionalRoute.View(professional.id);
  });
  protected readonly doneLink = ({ id }: Professional) => ProfessionalRoute.View(id);

  /** The form is made of the record. */
  protected readonly read = () => ({});

  protected readonly save = () => {
    const entered = this.model().formGroup.getRawValue();
    const professional = this.page()?.record();
    return professional ? this.professionalApi.update(professional.id, entered) : this.professionalApi.create(entered);
  };
}
