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
      <pickline-input data-test="title" formControlName="title" i18n-label label="Title" name="title" validationField />
      <vellum-editor data-test="notes" formControlName="text" i18n-label label="Details" name="text" type="light" validationField />
    </div>
  `,
})
export class MaintenanceDescriptionComponent {
  /** With `descriptionControls`, and maybe others. */
  readonly form = input.required<FormGroup>();
}
