/*
 * Holds the dialog that voids an invoice, with an optional reason. Late fees go through the same
 * form and the same request, and only the texts speak of waiving. The texts are put together once
 * as the module loads, and the dialog picks one of the two sets from the invoice's `meta`. After a
 * successful request it closes with `true`.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { withoutBar } from '@app/core/http/request-context';
import { ContactStatus } from '@app/features/contacts/contact/api/contact-status';
import { ExplanationMessageComponent } from '@app/ui/display/explanation-message/explanation-message.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import type { Transaction } from '../api/transaction';
import { TransactionApi } from '../api/transaction.api';

/**
 * Takes the verb in two forms because the sentences need both: `waive` gives "want to waive this
 * transaction", and `Waiving` opens the note. Both are translated before they get here, then set
 * into the translated sentence as the placeholder `action`.
 */
const texts = (action: string, doing: string) => ({
  question: $localize`Are you sure you want to ${action}:action: this transaction? Enter the reason if necessary.`,
  note: $localize`${doing}:action: a transaction does not delete the invoice or initiate a refund, but it will remove it from your financial statements.`,
});
/**
 * Must have the same keys as `makeVoid`, as the template reads either without knowing which.
 */
const waive = {
  ...texts($localize`waive`, $localize`Waiving`),
  heading: $localize`Waive transaction`,
  placeholder: $localize`Type the waive reason here`,
};
const makeVoid = {
  ...texts($localize`void`, $localize`Voiding`),
  heading: $localize`Void transaction`,
  placeholder: $localize`Type the void reason here`,
};

/** Takes an invoice out of the books. Late fees are waived. */
@Component({
  selector: 'transaction-void-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ExplanationMessageComponent, ModalModule, PicklineFormsModule],
  template: `
    <form modal [formGroup]="form" [send]="save" (sent)="modalRef.close(true)">
      <modal-title>{{ texts.heading }}</modal-title>
      <modal-body>
        <p data-test="description">
          {{ texts.question }}
          @if (isConnected) {
            <ng-container i18n>Please note! This reason will be visible to the connected payer/payee</ng-container>
          }
        </p>
        <pickline-textarea
          data-test="transaction-void-reason"
          formControlName="void_reason"
          i18n-label
          label="Reason"
          validationField
          [placeholder]="texts.placeholder"
        />
        <explanation-message type="question">{{ texts.note }}</explanation-message>
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="confirm" i18n type="submit">Confirm</button>
      </modal-footer>
    </form>
  `,
  styles: `
    p,
    pickline-textarea {
      display: block;
      margin-bottom: var(--space-4);
    }
  `,
})
export class TransactionVoidModalComponent extends ModalBase<Transaction, true> {
  private readonly transactionApi = inject(TransactionApi);
  private readonly transaction = this.modalRef.data;

  /**
   * An invoice read without `meta` gets the texts for voiding.
   */
  protected readonly texts = this.transaction.meta?.is_latefee ? waive : makeVoid;
  /**
   * Both are needed: a relation to the contact, and its acceptance. A relation that isn't accepted
   * yet shows no warning. This adds a sentence to the question and changes nothing in what is
   * sent.
   */
  protected readonly isConnected = !!this.transaction.client?.relation_id && this.transaction.client.status === ContactStatus.Accepted;
  /**
   * The reason may stay empty, as only its length is checked: 255 characters pass, 256 don't. It
   * starts as empty text and is never null.
   */
  protected readonly form = new FormGroup({
    void_reason: new FormControl('', { nonNullable: true, validators: Validators.maxLength(255) }),
  });
  /**
   * An untouched field is sent as empty text. The dialog closes only once this resolves, so a
   * failed request leaves it open with the typed reason.
   */
  protected readonly save = async (): Promise<void> => {
    const { void_reason } = this.form.getRawValue();
    await this.transactionApi.void(this.transaction.id, void_reason, withoutBar());
  };
}
