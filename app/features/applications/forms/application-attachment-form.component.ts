/*
 * Draws an upload field for each kind of paper that the landlord requires, and one for additional
 * files. The landlord's rules go through `requiredFields`, and the result picks the controls of
 * `ApplicationAttachmentsForm` to show. A kind that isn't asked for has no field here, though its
 * control stays in the form and keeps the files it was loaded with.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { UploadLayoutGroupComponent } from '@app/ui/files/fields/upload-layout-group.component';
import { RequireControlDirective } from '@app/ui/forms/guard/require-control.directive';
import { ValidationFieldDirective } from '@app/ui/forms/validation/validation-field.directive';
import { FileOther } from '@app/ui/services/media/file-other';
import { ApplicationAttachmentType } from '../api/application-attachment';
import { applicationAttachmentsI18n } from '../api/application-labels';
import { type FieldRules, requiredFields } from '../api/customization';
import type { ApplicationAttachmentsForm } from './application-attachments.form';

/**
 * The order of the labels is the order of the fields on the page. The keys also serve as control
 * names, so each one needs a control of the same name in `ApplicationAttachmentsForm`.
 */
const TYPES = Object.keys(applicationAttachmentsI18n) as ApplicationAttachmentType[];

/** The papers that the landlord asks for, and whatever else the applicant has to show. */
@Component({
  selector: 'application-attachment-form',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ReactiveFormsModule, RequireControlDirective, UploadLayoutGroupComponent, ValidationFieldDirective],
  template: `
    <div class="grid-form" [formGroup]="parentFormGroup()">
      @for (type of types(); track type) {
        <upload-layout-group
          validationField
          [fileType]="fileType"
          [formControlName]="type"
          [label]="labels[type]"
          [name]="type"
          [requireControl]="type !== further"
        />
      }
    </div>
  `,
})
export class ApplicationAttachmentFormComponent {
  readonly parentFormGroup = input.required<ApplicationAttachmentsForm['formGroup']>();
  readonly requiredRules = input<FieldRules<'attachments'>>({});

  /**
   * Shown whatever the rules say, and left optional by the `requireControl` binding.
   */
  protected readonly further = ApplicationAttachmentType.AdditionalFiles;
  protected readonly fileType = FileOther.ApplicationFile;
  protected readonly labels = applicationAttachmentsI18n;
  /**
   * Filtering `TYPES`, rather than listing what is required, keeps the order of the fields the
   * same whichever order the landlord's rules come in.
   */
  protected readonly types = computed(() => {
    const required = requiredFields({ attachments: { fields: this.requiredRules() } }, 'attachments');
    return TYPES.filter((type) => type === this.further || required.includes(type));
  });
}
