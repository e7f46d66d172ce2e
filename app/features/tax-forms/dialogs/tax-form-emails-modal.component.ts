/*
 * Asks for the missing email addresses of tax form recipients and stores them in one request. The
 * opener passes the recipients; each gets a control in a form record, which the template finds
 * through the same key as save does. The form runs save on submit, and the modal closes only if
 * that gives a result, which then becomes the modal's own result.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormRecord, Validators } from '@angular/forms';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { NotifyService } from '@app/ui/notify/notify.service';
import type { TaxFormData, TaxFormRecipient } from '../api/tax-form';
import { TaxFormApi } from '../api/tax-form.api';

export interface RecipientsWithoutEmail extends Pick<TaxFormData, 'recipient_type'> {
  recipients: readonly TaxFormRecipient[];
}

/**
 * What the opener gets back: just the id and the new address, to be merged into its own
 * recipients.
 */
export interface RecipientEmail {
  id: number;
  email: string;
}

/**
 * The one place where the control name is made. The form, the template and save must agree on it,
 * or the lookups marked as present would find nothing.
 */
const keyOf = ({ id }: Pick<TaxFormRecipient, 'id'>): string => `recipient_${id}`;

/** Of those who get a copy, and can't be reached yet. */
@Component({
  selector: 'tax-form-emails-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, PicklineFormsModule],
  template: `
    <form modal size="sm" [formGroup]="form" [send]="save" (sent)="$event && modalRef.close($event)">
      <modal-title i18n>Add recipients email</modal-title>
      <modal-body>
        <p i18n>Provide a valid email address for the following recipients.</p>
        <div class="grid-form">
          @for (recipient of data.recipients; track recipient.id) {
            <pickline-input
              type="email"
              validationField
              [formControl]="form.controls[keyOf(recipient)]!"
              [label]="recipient.name"
              [name]="'recipients.' + $index + '.email'"
            />
          }
        </div>
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="save" i18n type="submit">Save</button>
      </modal-footer>
    </form>
  `,
  styles: `
    p {
      margin-bottom: var(--space-4);
    }
  `,
})
export class TaxFormEmailsModalComponent extends ModalBase<RecipientsWithoutEmail, RecipientEmail[]> {
  private readonly notifyService = inject(NotifyService);
  private readonly taxFormApi = inject(TaxFormApi);

  /**
   * A template reaches only members of its class, so the function is exposed here.
   */
  protected readonly keyOf = keyOf;
  protected readonly data = this.modalRef.data;
  /**
   * One required control per recipient, keyed by id; two recipients with the same id would share
   * one. It reads data, which therefore has to be declared above it.
   */
  protected readonly form = new FormRecord(
    Object.fromEntries(
      this.data.recipients.map((recipient) => [
        keyOf(recipient),
        new FormControl('', { nonNullable: true, validators: [Validators.required, Validators.email, Validators.maxLength(127)] }),
      ]),
    ),
  );

  /** Nothing while two would get the forms of each other. */
  protected readonly save = async (): Promise<RecipientEmail[] | undefined> => {
    const { recipients, recipient_type } = this.data;
    // Trimmed before the comparison, so a space at the end doesn't make two equal addresses look
    // different.
    const emails = recipients.map((recipient) => ({ id: recipient.id, email: this.form.controls[keyOf(recipient)]!.value.trim() }));
    // A set drops duplicates: two recipients with the same address give a size of 1 against a
    // length of 2. Then nothing is sent, and the undefined result keeps the modal open for a
    // correction.
    if (new Set(emails.map(({ email }) => email)).size < emails.length) {
      this.notifyService.error($localize`All emails should be unique.`);
      return undefined;
    }
    // The emails were mapped from the same array in the same order, so the index pairs each
    // recipient with the right address. Copies are made, and the opener's recipients stay
    // unchanged.
    const withEmails = recipients.map((recipient, index) => ({ ...recipient, email: emails[index]!.email }));
    // Awaited, so the addresses are returned only once the request has succeeded; if it fails,
    // save rejects.
    await this.taxFormApi.emailUpdate({ recipient_type, recipients: withEmails });
    return emails;
  };
}
