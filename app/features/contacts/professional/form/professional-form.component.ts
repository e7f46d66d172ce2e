/*
 * Draws the fields of a service pro in four parts: general information, ways to reach them,
 * address and attachments. It creates no controls and saves nothing; the parent passes in the form
 * model, and the sections write straight into its group. The record itself is used just for the
 * status that `contact-reach` receives, so the values shown come from the model.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { UploadFilesComponent } from '@app/ui/files/fields/upload-files.component';
import { ValidationFieldDirective } from '@app/ui/forms/validation/validation-field.directive';
import { FormSectionComponent } from '@app/ui/patterns/form/form-page.component';
import { FileOther } from '@app/ui/services/media/file-other';
import { ContactAddressComponent } from '../../contact/shared/contact-address.component';
import { ContactNamesComponent } from '../../contact/shared/contact-names.component';
import { ContactReachComponent } from '../../contact/shared/contact-reach.component';
import type { Professional } from '../api/professional';
import { ProfessionalCategorySelectComponent } from '../shared/professional-category-select.component';
import type { ProfessionalFormModel } from './professional-form.model';

/** Everything about a service pro but the photo. */
@Component({
  selector: 'professional-form',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ContactAddressComponent,
    ContactNamesComponent,
    ContactReachComponent,
    FormSectionComponent,
    ProfessionalCategorySelectComponent,
    ReactiveFormsModule,
    UploadFilesComponent,
    ValidationFieldDirective,
  ],
  template: `
    @let group = form();
    @let controls = group.controls;
    <form-section heading="General information" i18n-heading>
      <div class="grid-form">
        <contact-names [parentFormGroup]="group" />
        <professional-category-select [control]="controls.category" />
      </div>
    </form-section>
    <form-section heading="Contact information" i18n-heading>
      <contact-reach [parentFormGroup]="group" [status]="professional()?.status" />
    </form-section>
    <contact-address [parentFormGroup]="group" />
    <form-section heading="Attachments" i18n-heading>
      <upload-files name="files" validationField [fileType]="fileType" [formControl]="controls.files" />
    </form-section>
  `,
})
export class ProfessionalFormComponent {
  /**
   * Takes the model and not its group, which keeps the controls fully typed in the template. Being
   * required, it must be bound by whoever uses the component.
   */
  readonly parentForm = input.required<ProfessionalFormModel>();
  /** None for a new one. */
  readonly professional = input<Professional>();

  protected readonly fileType = FileOther.UserFile;
  /**
   * Computed because a required input cannot be read while the class is being set up; the template
   * reads it first, when the input is bound, and follows if another model is passed.
   */
  protected readonly form = computed(() => this.parentForm().formGroup);
}
