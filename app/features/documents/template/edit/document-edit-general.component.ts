/*
 * Shows the title of a template as an input and its type as a plain label. The form belongs to the
 * parent: the input writes straight into its `name` control, so nothing is handed back by an
 * output.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { type FormControl, type FormGroup, ReactiveFormsModule } from '@angular/forms';
import { PicklineInputStubComponent } from '@app/ui/forms/controls/pickline-input-stub.component';
import { PicklineInputComponent } from '@app/ui/forms/controls/pickline-input.component';
import { ValidationFieldDirective } from '@app/ui/forms/validation/validation-field.directive';
import { groupTypeI18n } from '../api/document-labels';
import type { GroupType } from '../api/document-template';

/** What a template is called. Its type stays what it was in the beginning. */
@Component({
  selector: 'document-edit-general',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PicklineInputComponent, PicklineInputStubComponent, ReactiveFormsModule, ValidationFieldDirective],
  template: `
    <div class="grid-form" [formGroup]="parentFormGroup()">
      <pickline-input
        class="g-col-md-16"
        data-test="name"
        formControlName="name"
        i18n-label
        label="Document title"
        name="group.name"
        validationField
      />
      <pickline-input-stub class="g-col-md-8" data-test="type" i18n-label label="Document type" [value]="typeLabels[groupType()!]" />
    </div>
  `,
})
export class DocumentEditGeneralComponent {
  /**
   * Must be bound, but may be undefined, as while the record is still loading; the label then has
   * no value.
   */
  readonly groupType = input.required<GroupType | undefined>();
  /**
   * The group with the `name` control, whose validators are set where the form is made.
   */
  readonly parentFormGroup = input.required<FormGroup<{ name: FormControl<string> }>>();

  /**
   * A member of the class because the template can't reach an import.
   */
  protected readonly typeLabels = groupTypeI18n;
}
