/*
 * Asks for one email address and either adds it to an event or puts it in the place of an existing
 * one. The address in the modal data decides which: if empty, the form starts blank and appends.
 * Doubles are refused against the list given on opening, while saving works on the list that
 * changeEmails supplies. The modal closes with what that call returns.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, type ValidationErrors, Validators } from '@angular/forms';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { EventApi } from '../api/event.api';
import type { SystemEvent } from '../api/system-event';

interface EditedEmail {
  /** Empty to add one. */
  email: string;
  /**
   * Used for the check for doubles alone; save does not build the new list from it.
   */
  emails: readonly string[];
  item_id: number;
}

@Component({
  selector: 'event-edit-email-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, PicklineFormsModule],
  template: `
    <form data-test="add-email-dialog" modal size="sm" [formGroup]="form" [send]="save" (sent)="modalRef.close($event)">
      <modal-title>{{ title }}</modal-title>
      <modal-body>
        <p i18n>Please, enter email address</p>
        <pickline-input
          data-test="email-field"
          formControlName="emails"
          i18n-label
          i18n-placeholder
          label="Email"
          name="emails"
          placeholder="Type here..."
          validationField
        />
      </modal-body>
      <modal-footer>
        <button btn-default i18n modalClose type="button">Cancel</button>
        <button btn data-test="confirm" i18n type="submit">Confirm</button>
      </modal-footer>
    </form>
  `,
})
export class EventEditEmailModalComponent extends ModalBase<EditedEmail, SystemEvent> {
  private readonly eventApi = inject(EventApi);
  private readonly edited = this.modalRef.data;

  protected readonly title = this.edited.email ? $localize`Edit email` : $localize`Add email`;
  /**
   * A control validates its first value while it is being created, and findDouble reads
   * this.edited then, so that field must be assigned above.
   */
  protected readonly form = new FormGroup({
    emails: new FormControl(this.edited.email, {
      nonNullable: true,
      validators: [Validators.required, Validators.email, ({ value }) => this.findDouble(value as string)],
    }),
  });

  /**
   * Replacing keeps the position: with a, b and c, changing b to d gives a, d, c. When adding, the
   * empty string is not found in the list and the new address goes to the end. The same happens if
   * the edited address is no longer there.
   */
  protected readonly save = () => {
    const { email, item_id } = this.edited;
    const entered = this.form.getRawValue().emails;
    return this.eventApi.changeEmails(item_id, (emails) =>
      emails.includes(email) ? emails.map((each) => (each === email ? entered : each)) : [...emails, entered],
    );
  };

  /**
   * When editing, the old address is itself in the list, so an unchanged entry is refused too. The
   * comparison is exact and tells capitals from small letters.
   */
  private findDouble(email: string): ValidationErrors | null {
    return this.edited.emails.includes(email) ? { pattern: { reason: $localize`Email is already presented` } } : null;
  }
}
