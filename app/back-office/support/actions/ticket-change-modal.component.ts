/*
 * Asks for one number out of a list of options and leaves it to the opener what happens with it.
 * Texts, options, the present value and the function that stores the new one come in a
 * TicketChange, so one modal serves several properties. The submit button stays disabled while the
 * chosen value equals the present one, and after a successful `save` the modal closes with `true`.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import type { SelectOption } from '@app/ui/forms/options/select-option';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';

export interface TicketChange {
  title: string;
  text: string;
  label: string;
  /** For its `data-test`. */
  test: string;
  /**
   * The present value, or null to start with nothing chosen, which the required validator doesn't
   * accept.
   */
  value: number | null;
  options: readonly SelectOption<number>[];
  /**
   * Gets the chosen number. The modal doesn't use what the promise resolves with.
   */
  save: (value: number) => Promise<unknown>;
}

/** Puts another value in the place of one that a ticket has: its status, or its priority. */
@Component({
  selector: 'ticket-change-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, PicklineFormsModule],
  template: `
    <form modal size="sm" [formGroup]="form" [send]="save" (sent)="modalRef.close(true)">
      <modal-title>{{ change.title }}</modal-title>
      <modal-body>
        <div class="grid-form">
          <p>{{ change.text }}</p>
          <pickline-select
            formControlName="value"
            validationField
            [attr.data-test]="change.test"
            [label]="change.label"
            [options]="change.options"
          />
        </div>
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="confirm" i18n type="submit" [disabled]="form.value.value === change.value">Change</button>
      </modal-footer>
    </form>
  `,
})
export class TicketChangeModalComponent extends ModalBase<TicketChange, true> {
  protected readonly change = this.modalRef.data;
  /**
   * Starts with the present value, so the button that compares the two is disabled at first.
   */
  protected readonly form = new FormGroup({ value: new FormControl(this.change.value, Validators.required) });
  /**
   * Null is ruled out by the required validator, hence the `!`.
   */
  protected readonly save = () => this.change.save(this.form.value.value!);
}
