/*
 * Frames a small add form in a modal, with the name fields first and the projected content of the
 * host below them. The host owns both the form and the function that stores it. The dialog passes
 * that function on as `send` and closes with whatever `sent` emits.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import type { FormGroup } from '@angular/forms';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { ContactNamesComponent } from './contact-names.component';

/** For whoever misses a contact while doing something else. How to reach them is its content, and what only some roles have. */
@Component({
  selector: 'contact-create-dialog',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ContactNamesComponent, ModalModule, PicklineFormsModule],
  template: `
    <form modal size="sm" [formGroup]="form()" [send]="create()" (sent)="modalRef.close($event)">
      <modal-title>{{ heading() }}</modal-title>
      <modal-body>
        <div class="grid-form">
          <contact-names [parentFormGroup]="form()" />
          <ng-content />
        </div>
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="confirm" i18n type="submit">Add</button>
      </modal-footer>
    </form>
  `,
  styles: `
    :host {
      display: contents;
    }
  `,
})
export class ContactCreateDialogComponent extends ModalBase {
  readonly heading = input.required<string>();
  /**
   * Has to contain the controls of `nameControls`, which `contact-names` binds by name.
   */
  readonly form = input.required<FormGroup>();
  /**
   * The template writes `create()` to read this input, which yields the function itself. Drawing
   * the dialog therefore stores nothing.
   */
  readonly create = input.required<() => Promise<unknown>>();
}
