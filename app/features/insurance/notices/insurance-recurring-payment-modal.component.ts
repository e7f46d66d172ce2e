/*
 * Shows the terms for charging a card for the parts of a policy. The text is a constant that
 * `insurance-notice` lays out, and the dialog offers nothing but closing: no consent is recorded
 * here.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ModalModule } from '@app/ui/modal/modal.module';
import { InsuranceNoticeComponent, type NoticeParagraph } from './insurance-notice.component';

/**
 * `$localize` runs once, when this module is loaded. Translations that are loaded at run time have
 * to be in place before that.
 */
const paragraphs: readonly NoticeParagraph[] = [
  {
    text: $localize`If you pay in several parts, you authorize Assurant to charge each of them to the card that you enter here, on the day on which it is due.`,
  },
  { lead: $localize`Amounts.`, text: $localize`They are those of the plan that you have chosen. You are told before an amount changes.` },
  { lead: $localize`If a payment fails.`, text: $localize`Assurant may try again, and may end the policy when a part stays unpaid.` },
  {
    lead: $localize`Ending it.`,
    text: $localize`You can withdraw this authorization at any time. What is still due has to be paid in another way then.`,
  },
];

/** For plans with more than one payment. */
@Component({
  selector: 'insurance-recurring-payment-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [InsuranceNoticeComponent, ModalModule],
  template: `
    <modal>
      <modal-title i18n>Recurring payment authorization</modal-title>
      <modal-body><insurance-notice [paragraphs]="paragraphs" /></modal-body>
      <modal-footer><button btn-default data-test="close" i18n modalClose type="button">Close</button></modal-footer>
    </modal>
  `,
})
export class InsuranceRecurringPaymentModalComponent {
  /**
   * A template reads members of its class, not constants of the module, so the text is exposed
   * here.
   */
  protected readonly paragraphs = paragraphs;
}
