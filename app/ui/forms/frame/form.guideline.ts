/*
 * Shows the form frame twice over one pretend host: on a page with a long form, and in a dialog
 * with a short one. Both forms start from newForm and give the frame a save function to call,
 * which waits and then either returns a text or throws an HTTP error. On the page the sent event
 * goes to the notify service as a success; in the dialog it closes the modal with that value. Each
 * form has its own controls, so typing in one leaves the other as it was.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormArray, FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { BtnDefaultDirective } from '../../buttons/btn-default.directive';
import { BtnDirective } from '../../buttons/btn.directive';
import { ModalBase } from '../../modal/modal-base';
import { ModalModule } from '../../modal/modal.module';
import { ModalService } from '../../modal/modal.service';
import { NotifyService } from '../../notify/notify.service';
import { PicklineInputComponent } from '../controls/pickline-input.component';
import { ValidationFieldDirective } from '../validation/validation-field.directive';
import { FormFrameDirective } from './form-frame.directive';

/** Stands in for the host, and takes its time. */
async function save({ title }: { title?: string | null }): Promise<string> {
  // One second of waiting, so that the time between sending and the answer can be seen.
  await new Promise((resolve) => setTimeout(resolve, 1000));
  // Messages are listed under the name of the control they concern, here title.
  const errors = { title: ['There is an inspection with this title.'] };
  // The comparison is exact: "Boiler" fails with a message for the title, "Lift" fails with a bare
  // 422, and "boiler" is saved.
  if (title === 'Boiler') throw new HttpErrorResponse({ status: 422, error: { errors } });
  if (title === 'Lift') throw new HttpErrorResponse({ status: 422 });
  return `${title} has been saved`;
}

/**
 * Builds new controls on every call. The title starts as "Boiler", so a form sent untouched passes
 * the required check and meets the refusal that carries a message.
 */
const newForm = () => new FormGroup({ title: new FormControl('Boiler', Validators.required), text: new FormControl('') });

@Component({
  selector: 'guideline-form-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FormFrameDirective, ModalModule, PicklineInputComponent, ReactiveFormsModule, ValidationFieldDirective],
  template: `
    <form modal [formGroup]="form" [send]="save" (sent)="modalRef.close($event)">
      <modal-title>New inspection</modal-title>
      <modal-body>
        <div class="grid-form">
          <pickline-input formControlName="title" label="Title" validationField />
          <pickline-input formControlName="text" label="Text" validationField />
        </div>
      </modal-body>
      <modal-footer>
        <button btn-default modalClose type="button">Cancel</button>
        <button btn type="submit">Add</button>
      </modal-footer>
    </form>
  `,
})
class GuidelineFormModalComponent extends ModalBase<undefined, string> {
  protected readonly form = newForm();
  /**
   * An arrow function keeps its component when the template hands it over as a value, and reads
   * the form when it is called, not when it is created.
   */
  protected readonly save = () => save(this.form.value);
}

@Component({
  selector: 'guideline-form',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDefaultDirective, BtnDirective, FormFrameDirective, PicklineInputComponent, ReactiveFormsModule, ValidationFieldDirective],
  template: `
    <p>The host knows an inspection "Boiler" already, and refuses "Lift" without a word.</p>
    <form class="m-panel-main-shadow" [formGroup]="form" [send]="save" (sent)="notifyService.success($event)">
      <div class="grid-form">
        <pickline-input class="g-col-sm-12" formControlName="title" label="Title" validationField />
        <pickline-input class="g-col-sm-12" formControlName="text" label="Text" validationField />
        @for (room of form.controls.rooms.controls; track room) {
          <pickline-input class="g-col-sm-12" validationField [formControl]="room" [label]="'Room ' + ($index + 1)" />
        }
      </div>
      <footer>
        <button btn-default type="button" (click)="open()">In a dialog</button>
        <button btn type="submit">Save</button>
      </footer>
    </form>
  `,
  styles: `
    form {
      padding: var(--space-5);
    }

    footer {
      display: flex;
      gap: var(--space-2);
      justify-content: flex-end;
      margin-top: var(--space-5);
    }
  `,
})
export default class FormGuideline {
  private readonly modalService = inject(ModalService);
  protected readonly notifyService = inject(NotifyService);
  /**
   * The spread takes the controls out of a new group and puts them beside 28 empty rooms, labelled
   * "Room 1" to "Room 28" in the template. They make the form long.
   */
  protected readonly form = new FormGroup({
    ...newForm().controls,
    rooms: new FormArray(Array.from({ length: 28 }, () => new FormControl(''))),
  });
  protected readonly save = () => save(this.form.value);

  protected open(): void {
    this.modalService.open(GuidelineFormModalComponent);
  }
}
