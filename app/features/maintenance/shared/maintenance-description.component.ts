import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import type { FormGroup } from '@angular/forms';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { VellumEditorComponent } from '@app/ui/forms/rich-text/vellum-editor.component';

/** What is wrong, in the words of whoever reports it. */
@Component({
  selector: 'maintenance-description',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PicklineFormsModule, VellumEditorComponent],
  template: `
    <div class="grid-form" [formGroup]="form()">
      <pickline-input
        data-test="title"
        formControlName="title"
        i18n-label
        i18n-placeholder
        label="Title"
        name="title"
        placeholder="Type title"
        validationField
      />
      <vellum-editor
        data-test="notes"
        formControlName="text"
        i18n-label
        i18n-placeholder
        label="Details"
        name="text"
        placeholder="Type details"
        type="light"
        validationField
      />
    </div>
  `,
})
export class MaintenanceDescriptionComponent {
  /** With `descriptionControls`, and maybe others. */
  readonly form = input.required<FormGroup>();
}
