/*
 * Asks for a new card in a dialog and closes with the card that was added. The form holds the name
 * and the primary flag, while the card itself lives in the provider's field and reaches this
 * component as a signal through the two-way binding. On submit the form calls save, which joins
 * both and hands them to CreditCardStrategy; its answer leaves through the sent event into
 * modalRef.close.
 */
import { ChangeDetectionStrategy, Component, inject, signal } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { AppConfigService } from '@app/core/config/app-config.service';
import { OutsideRefusal } from '@app/core/http/error-body';
import { withoutNotice } from '@app/core/http/request-context';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import type { CreditCard } from '../api/credit-card';
import { CreditCardStrategy } from '../api/credit-card-strategy';
import type { StripeCardElement } from '../api/stripe-client';
import { StripeCardComponent } from './stripe-card.component';

@Component({
  selector: 'credit-card-add-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, PicklineFormsModule, StripeCardComponent],
  template: `
    <form modal size="sm" [formGroup]="form" [send]="save" (sent)="modalRef.close($event)">
      <modal-title i18n>Add new card</modal-title>
      <modal-body>
        <pickline-input
          autocomplete="cc-name"
          data-test="name-on-card"
          formControlName="name"
          i18n-label
          label="Cardholder name"
          name="details.owner"
          validationField
        />
        <stripe-card [stripePublicKey]="stripeKey" [(card)]="card" />
        @if (!isFirst) {
          <pickline-switch data-test="card-primary" formControlName="is_primary" i18n>Primary card</pickline-switch>
        }
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="add" i18n type="submit">Add new card</button>
      </modal-footer>
    </form>
  `,
})
export class CreditCardAddModalComponent extends ModalBase<{ isFirst: boolean }, CreditCard> {
  private readonly creditCardStrategy = inject(CreditCardStrategy);

  protected readonly stripeKey = inject(AppConfigService).stripeKey ?? '';
  /**
   * Has to stand above the form, whose initial value reads it. For a first card the switch isn't
   * shown, so is_primary stays true; for a later one it starts as false and the user decides.
   */
  protected readonly isFirst = this.modalRef.data.isFirst;
  protected readonly card = signal<StripeCardElement | undefined>(undefined);
  protected readonly form = new FormGroup({
    name: new FormControl('', { nonNullable: true, validators: [Validators.required, Validators.maxLength(200)] }),
    is_primary: new FormControl(this.isFirst, { nonNullable: true }),
  });
  /**
   * An arrow function, since the form gets it as a value and calls it without this component.
   * Until stripe-card has set the card there is nothing to send, so the refusal is thrown before
   * any request.
   */
  protected readonly save = async () => {
    const card = this.card();
    if (!card) throw new OutsideRefusal($localize`The card can be typed in a moment.`);
    return this.creditCardStrategy.add({ ...this.form.getRawValue(), card }, withoutNotice());
  };
}
