/*
 * Asks for consent to electronic delivery and sends it. The dialog receives the account id as its
 * data; "Agree" submits the form, which runs `save`, and after that has been sent the dialog
 * closes with true. "Not now" closes it without a value, which the action service reads as no
 * change.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { withoutNotice } from '@app/core/http/request-context';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { StripeConnectAccountTaxApi } from '../../api/stripe-connect-account-tax.api';

/** The consent to get tax forms electronically. */
@Component({
  selector: 'stripe-connect-account-tax-edelivery-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, PicklineFormsModule],
  template: `
    <form modal size="sm" [formGroup]="form" [send]="save" (sent)="modalRef.close(true)">
      <modal-title i18n>Electronic delivery</modal-title>
      <modal-body>
        <p i18n>Get your tax forms here as soon as they are ready, instead of by post.</p>
        <ul>
          <li i18n>It concerns all forms 1099 of this account, this year's and later ones.</li>
          <li i18n>You can disable it at any time. From then on your forms come by post again.</li>
          <li i18n>To open and print them, you need a program for PDF files.</li>
          <li i18n>They stay here for as long as the account exists. We also send a paper copy when you ask us for one.</li>
        </ul>
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Not now</button>
        <button btn data-test="agree" i18n type="submit">Agree</button>
      </modal-footer>
    </form>
  `,
  styles: `
    ul {
      display: grid;
      gap: var(--space-2);
      margin-top: var(--space-3);
    }
  `,
})
export class StripeConnectAccountTaxEdeliveryModalComponent extends ModalBase<string, boolean> {
  private readonly stripeConnectAccountTaxApi = inject(StripeConnectAccountTaxApi);

  /**
   * There is nothing to fill in. The empty group is there because the dialog is a form, and its
   * submit is what triggers `save`.
   */
  protected readonly form = new FormGroup({});
  /**
   * An arrow function, since the template hands it over as a value: a plain method would lose
   * `this` when the form calls it.
   */
  protected readonly save = () => this.stripeConnectAccountTaxApi.eDelivery(this.modalRef.data, true, withoutNotice());
}
