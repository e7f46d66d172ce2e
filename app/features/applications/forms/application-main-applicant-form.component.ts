/*
 * Draws the fields of `ApplicationApplicantForm` and marks those that have to be filled. The
 * current name and the landlord's rules go into `requiredFields`, and the template asks
 * `isRequired` about single fields. Switching between person and company changes the name's value,
 * and with it the list of what is required.
 */
import { ChangeDetectionStrategy, Component, booleanAttribute, computed, input } from '@angular/core';
import { UploadAvatarComponent } from '@app/ui/files/fields/upload-avatar.component';
import { RequireControlDirective } from '@app/ui/forms/guard/require-control.directive';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ImageType } from '@app/ui/services/media/image-type';
import { type FieldRules, requiredFields } from '../api/customization';
import type { ApplicationApplicantForm } from './application-applicant.form';

/** Who applies, and from when on. */
@Component({
  selector: 'application-main-applicant-form',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PicklineFormsModule, RequireControlDirective, UploadAvatarComponent],
  templateUrl: './application-main-applicant-form.component.html',
  host: { class: 'grid-form' },
})
export class ApplicationMainApplicantFormComponent {
  readonly parentFormGroup = input.required<ApplicationApplicantForm['formGroup']>();
  readonly isShowAvatar = input(false, { transform: booleanAttribute });
  /**
   * Without rules from the landlord, `requiredFields` still asks for the names that belong to a
   * person or a company.
   */
  readonly requiredRules = input<FieldRules<'general'>>({});

  protected readonly photo = ImageType.RenterProfileAva;
  private readonly name = controlValueSignal(() => this.parentFormGroup().controls.name);
  protected readonly isCompany = computed(() => this.name().is_company);
  /**
   * The whole name is passed because `is_company` decides between `name.company` and the names of
   * a person.
   */
  private readonly required = computed(() =>
    requiredFields({ general: { fields: this.requiredRules() } }, 'general', { name: this.name() }),
  );

  /**
   * Takes the path of the control, such as `name.first`, as a bare `first` would match nothing.
   */
  protected isRequired(field: string): boolean {
    return this.required().includes(field);
  }
}
