/*
 * Changes the name and the expiration of a saved card, with a preview of it above the fields. The
 * card comes in as the dialog's data and fills the form once. On submit save turns the expiration
 * text back into month and year, and passes the old card with the changes to CreditCardStrategy,
 * whose answer closes the dialog. readExpiration stands outside the class because the fields for a
 * new card use it as well.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { withoutNotice } from '@app/core/http/request-context';
import type { Entered } from '@app/ui/forms/frame/form-frame.directive';
import { CreditCardFormatModule } from '@app/ui/forms/masks/card/credit-card-format.module';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { FormValidators } from '@app/ui/forms/validation/validators/form-validators';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import type { CreditCard } from '../api/credit-card';
import { CreditCardStrategy } from '../api/credit-card-strategy';
import { CreditCardService } from '../api/credit-card.service';
import { CreditCardShortPreviewComponent } from '../pickers/credit-card-short-preview.component';

@Component({
  selector: 'credit-card-edit-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [CreditCardFormatModule, CreditCardShortPreviewComponent, ModalModule, PicklineFormsModule],
  template: `
    <form edits modal size="sm" [formGroup]="form" [send]="save" (sent)="modalRef.close($event)">
      <modal-title i18n>Edit a card</modal-title>
      <modal-body>
        <credit-card-short-preview [card]="card" />
        <pickline-input
          autocomplete="cc-name"
          data-test="name-on-card"
          formControlName="name"
          i18n-label
          label="Cardholder name"
          name="details.owner"
          validationField
        />
        <pickline-input
          autocomplete="cc-exp"
          creditCardFormatExp
          data-test="expiration-date"
          formControlName="expiration"
          i18n-label
          i18n-placeholder="Month number/Year number"
          label="Expiration date"
          name="details"
          placeholder="MM / YY"
          type="tel"
          [validationField]="messages"
        />
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="update" i18n type="submit">Update</button>
      </modal-footer>
    </form>
  `,
  styles: `
    credit-card-short-preview {
      margin-bottom: var(--space-5);
    }
  `,
})
export class CreditCardEditModalComponent extends ModalBase<CreditCard, CreditCard> {
  private readonly creditCardStrategy = inject(CreditCardStrategy);

  /**
   * Declared before the form, which reads the name and expiration from it while the fields are
   * being set up.
   */
  protected readonly card = this.modalRef.data;
  protected readonly messages = { expDate: $localize`This date has passed, or is incomplete` };
  /**
   * The slash gets spaces, so that 05/27 is shown as 05 / 27, like the placeholder; readExpiration
   * takes either.
   */
  protected readonly form = new FormGroup({
    name: new FormControl(this.card.name, [Validators.required, Validators.maxLength(200)]),
    expiration: new FormControl(inject(CreditCardService).getExpiration(this.card).replace('/', ' / '), [
      Validators.required,
      FormValidators.validateExpDate(),
    ]),
  });
  /**
   * An empty expiration spreads to nothing, so exp_month and exp_year are then left out of the
   * change instead of going along as 0 and 2000.
   */
  protected readonly save = ({ name, expiration }: Entered<typeof this.form>) =>
    this.creditCardStrategy.edit(this.card, { name, ...(expiration && readExpiration(expiration)) }, withoutNotice());
}

/** Of "05 / 27", and of a year in full. */
export function readExpiration(text: string): Pick<CreditCard, 'exp_month' | 'exp_year'> {
  // A run of spaces and slashes is one separator: 05 / 27 gives 5 and 27. A default steps in for a
  // part that is missing, so empty text ends as month 0 and year 2000.
  const [exp_month = 0, year = 0] = text.split(/[\s/]+/).map(Number);
  // Two digits mean this century: 27 becomes 2027, while 2027 stays.
  return { exp_month, exp_year: year < 100 ? 2000 + year : year };
}
