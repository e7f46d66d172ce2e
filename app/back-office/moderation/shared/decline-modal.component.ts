import { ChangeDetectionStrategy, Component } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { VellumEditorComponent } from '@app/ui/forms/rich-text/vellum-editor.component';
import { RichTextValidators } from '@app/ui/forms/validation/validators/rich-text-validators';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';

/** What is decided against somebody, and how it is said. */
export interface Decline {
  title: string;
  description: string;
  /** The longest reason. */
  limit: number;
  /** It is written with the editor, and sent as markup. */
  isRich?: boolean;
  /** What most reasons say. */
  preset?: string;
  /** Below the field, such as who will read it. */
  note?: string;
  /** On the button: "Confirm", unless told otherwise. */
  confirm?: string;
  send(reason: string): Promise<unknown>;
}

/** Asks for the reason of a decision. It stays open, with what went wrong, while the request fails. */
@Component({
  selector: 'decline-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, PicklineFormsModule, VellumEditorComponent],
  template: `
    <form data-test="decline-modal" modal [formGroup]="form" [send]="save" (sent)="modalRef.close(true)">
      <modal-title>{{ decline.title }}</modal-title>
      <modal-body>
        <p>{{ decline.description }}</p>
        @if (decline.isRich) {
          <vellum-editor data-test="reason" formControlName="reason" i18n-label label="Reason" name="reason" type="light" validationField />
        } @else {
          <pickline-textarea
            data-test="reason"
            formControlName="reason"
            i18n-label
            label="Reason"
            name="reason"
            validationField
            [rows]="5"
          />
        }
        @if (decline.note) {
          <p class="note">{{ decline.note }}</p>
        }
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn color="danger" data-test="confirm" type="submit">{{ decline.confirm ?? confirm }}</button>
      </modal-footer>
    </form>
  `,
  styles: `
    p {
      margin-bottom: var(--space-4);
      white-space: pre-line;
    }

    .note {
      margin: var(--space-2) 0 0;
      color: var(--muted);
    }
  `,
})
export class DeclineModalComponent extends ModalBase<Decline, true> {
  protected readonly decline = this.modalRef.data;
  protected readonly confirm = $localize`Confirm`;
  protected readonly form = new FormGroup({
    reason: new FormControl(this.decline.preset ?? '', {
      nonNullable: true,
      validators: [
        Validators.required,
        (this.decline.isRich ? RichTextValidators.maxCharacters : Validators.maxLength)(this.decline.limit),
      ],
    }),
  });
  protected readonly save = () => this.decline.send(this.form.getRawValue().reason);
}
