/*
 * Shows the ACH authorization as a list of paragraphs and asks for consent. Accept closes the
 * modal with true, and Cancel leaves through the modal's own close directive without passing true.
 * A caller should therefore go on only when the result is true.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { achAuthorization } from '../api/ach-authorization';

/** What the owner of a bank account accepts before it is added. The host keeps it as a file. */
@Component({
  selector: 'stripe-connect-customer-bank-confirm-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDefaultDirective, BtnDirective, ModalModule],
  template: `
    <modal size="sm">
      <modal-title i18n>ACH authorization</modal-title>
      <modal-body>
        @for (text of texts; track $index) {
          <p>{{ text }}</p>
        }
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="confirm" i18n type="button" (click)="modalRef.close(true)">Accept</button>
      </modal-footer>
    </modal>
  `,
  styles: `
    p + p {
      margin-top: var(--space-3);
    }
  `,
})
export class StripeConnectCustomerBankConfirmModalComponent extends ModalBase<undefined, boolean> {
  /**
   * The company's title must already be on the window object when the modal is created, as the
   * text is put together once and does not follow later changes. The paragraphs are tracked by
   * index, so two with the same wording would not collide.
   */
  protected readonly texts = achAuthorization(window.company.title);
}
