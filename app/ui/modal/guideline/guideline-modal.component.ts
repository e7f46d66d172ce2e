/*
 * Sample of a modal with a form that edits an item. It receives the item as data, fills the form
 * from it, and on a valid submit closes with a changed copy, which the opener takes as the result.
 * Cancel closes it without an item.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { NonNullableFormBuilder, ReactiveFormsModule, Validators } from '@angular/forms';
import { PicklineInputComponent } from '../../forms/controls/pickline-input.component';
import { PicklineDatePickerComponent } from '../../forms/dates/pickline-date-picker.component';
import { ValidationFieldDirective } from '../../forms/validation/validation-field.directive';
import { ModalBase } from '../modal-base';
import { ModalModule } from '../modal.module';

export interface GuidelineItem {
  name: string;
  confirmed: boolean;
}

@Component({
  selector: 'guideline-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, PicklineDatePickerComponent, PicklineInputComponent, ReactiveFormsModule, ValidationFieldDirective],
  template: `
    <form modal [formGroup]="form" (ngSubmit)="submit()">
      <modal-title>Test modal</modal-title>
      <modal-body>
        <pickline-input label="Post title" formControlName="name" validationField />
        <pickline-date-picker label="Date" formControlName="date" validationField />
      </modal-body>
      <modal-footer>
        <button btn-default color="master" modalClose type="button">Cancel</button>
        <button btn type="submit">Submit</button>
      </modal-footer>
    </form>
  `,
})
export class GuidelineModalComponent extends ModalBase<GuidelineItem, GuidelineItem> {
  /**
   * Only the name comes from the data; the date starts empty and may stay so. Names may have up to
   * 130 characters.
   */
  protected readonly form = inject(NonNullableFormBuilder).group({
    name: [this.modalRef.data.name, [Validators.required, Validators.maxLength(130)]],
    date: '',
  });

  protected submit(): void {
    // An invalid form keeps the modal open, with no result given.
    if (this.form.invalid) {
      this.form.triggerValidation();
      return;
    }
    // The form's values come last and win over the data, while fields without a control are kept:
    // name Test and confirmed true, with New typed in, give name New and confirmed true. The date
    // goes along in the result as well.
    this.modalRef.close({ ...this.modalRef.data, ...this.form.getRawValue() });
  }
}
