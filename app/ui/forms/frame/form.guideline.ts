import { HttpErrorResponse } from '@angular/common/http';
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { BtnDefaultDirective } from '../../buttons/btn-default.directive';
import { BtnDirective } from '../../buttons/btn.directive';
import { ModalCloseDirective } from '../../modal/close/modal-close.directive';
import { ModalComponent } from '../../modal/frame/modal.component';
import { ModalBodyDirective, ModalFooterDirective, ModalTitleDirective } from '../../modal/frame/modal-slots';
import { ModalRef } from '../../modal/modal-ref';
import { ModalService } from '../../modal/modal.service';
import { NotifyService } from '../../notify/notify.service';
import { PicklineInputComponent } from '../controls/pickline-input.component';
import { ValidationFieldDirective } from '../validation/validation-field.directive';
import { FormFrameDirective } from './form-frame.directive';

/** Stands in for the host: it knows one title already, and takes its time. */
async function save({ title }: { title?: string | null }): Promise<string> {
  await new Promise((resolve) => setTimeout(resolve, 1000));
  if (title === 'Boiler') throw new HttpErrorResponse({ status: 422, error: { errors: { title: ['There is a note with this title.'] } } });
  return `${title} has been saved`;
}

const newForm = () => new FormGroup({ title: new FormControl('Boiler', Validators.required), text: new FormControl('') });

@Component({
  selector: 'guideline-form-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDefaultDirective,
    BtnDirective,
    FormFrameDirective,
    ModalBodyDirective,
    ModalCloseDirective,
    ModalComponent,
    ModalFooterDirective,
    ModalTitleDirective,
    PicklineInputComponent,
    ReactiveFormsModule,
    ValidationFieldDirective,
  ],
  template: `
    <form modal [formGroup]="form" [send]="save" (sent)="modalRef.close($event)">
      <modal-title>New note</modal-title>
      <modal-body>
        <div class="grid-form">
          <pickline-input formControlName="title" label="Title" validationField />
          <pickline-input formControlName="text" label="Text" validationField />
        </div>
      </modal-body>
      <modal-footer>
        <button btn-default modalClose>Cancel</button>
        <button btn type="submit">Create</button>
      </modal-footer>
    </form>
  `,
})
class GuidelineFormModalComponent {
  protected readonly modalRef = inject<ModalRef<never, string>>(ModalRef);
  protected readonly form = newForm();
  protected readonly save = () => save(this.form.value);
}

@Component({
  selector: 'guideline-form',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDefaultDirective, BtnDirective, FormFrameDirective, PicklineInputComponent, ReactiveFormsModule, ValidationFieldDirective],
  template: `
    <p>The title "Boiler" is taken.</p>
    <form
      class="grid-form m-panel-main-shadow"
      style="padding: 24px"
      [formGroup]="form"
      [send]="save"
      (sent)="notifyService.success($event)"
    >
      <pickline-input formControlName="title" label="Title" validationField />
      <pickline-input formControlName="text" label="Text" validationField />
      <div><button btn type="submit">Save</button> <button btn-default type="button" (click)="open()">In a dialog</button></div>
    </form>
  `,
})
export default class FormGuideline {
  private readonly modalService = inject(ModalService);
  protected readonly notifyService = inject(NotifyService);
  protected readonly form = newForm();
  protected readonly save = () => save(this.form.value);

  protected open(): void {
    this.modalService.open(GuidelineFormModalComponent);
  }
}
