/*
 * Modal that explains what consent to documents by e-mail means. Its content is a constant list of
 * paragraphs, handed to `InsuranceNoticeComponent` for display. The modal records nothing: its one
 * button closes it, and the box that the last paragraph speaks of is not in this template, so
 * closing must not be taken for consent.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ModalModule } from '@app/ui/modal/modal.module';
import { InsuranceNoticeComponent, type NoticeParagraph } from './insurance-notice.component';

/**
 * Order matters to the wording: the first entry asks the tenant to read on before agreeing, and
 * the last refers back to "this" and "such documents", so additions belong between them. A
 * paragraph may have a `lead`, and `items` follow a text that introduces them, as with the list of
 * what is needed to receive documents. Each string is a message of its own whose id derives from
 * its text, so rewording one detaches it from its existing translation.
 */
const paragraphs: readonly NoticeParagraph[] = [
  { lead: $localize`Please read this before you agree to get your documents by e-mail.`, text: $localize`` },
  { text: $localize`Assurant may send you by e-mail what it would otherwise send by post: your policy, its changes, bills and notices.` },
  { text: $localize`It does so only if you agree. Without your consent, everything comes on paper, at no cost.` },
  { lead: $localize`What you agree to.`, text: $localize`All documents of this policy come to the e-mail address of your account.` },
  {
    lead: $localize`Your address.`,
    text: $localize`Keep it up to date. What was sent to the last address that you gave counts as delivered.`,
  },
  { lead: $localize`Paper copies.`, text: $localize`You can ask for a paper copy of any document at any time.` },
  {
    lead: $localize`Changing your mind.`,
    text: $localize`You can withdraw your consent at any time. From then on your documents come by post.`,
  },
  { lead: $localize`How long it holds.`, text: $localize`Your consent holds for this policy and its renewals until you withdraw it.` },
  { lead: $localize`Signatures.`, text: $localize`What you tick and send here counts as your signature.` },
  { lead: $localize`Notices required by law.`, text: $localize`Where the law wants a notice on paper, it comes by post all the same.` },
  {
    text: $localize`To receive documents electronically you need:`,
    items: [
      $localize`a supported internet browser`,
      $localize`local storage, or a printer`,
      $localize`a valid e-mail account, with software to read it`,
      $localize`a device that connects to the internet`,
      $localize`the insurer's e-mail domain on your list of safe senders`,
      $localize`software that shows PDF files`,
    ],
  },
  { lead: $localize`If something changes.`, text: $localize`You are told if you need other software to read your documents.` },
  { lead: $localize`If an e-mail can't be delivered.`, text: $localize`The document comes by post instead.` },
  { lead: $localize`Safety.`, text: $localize`E-mails about your policy never ask for your password or the number of your card.` },
  { lead: $localize`Costs.`, text: $localize`Your internet provider may charge you for the connection.` },
  { lead: $localize`Questions.`, text: $localize`The insurer answers them on its website.` },
  { text: $localize`By ticking the box you confirm that you have read this and can open such documents.` },
];

/** What it means to get the documents by e-mail. */
@Component({
  selector: 'insurance-electronic-consept-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [InsuranceNoticeComponent, ModalModule],
  template: `
    <modal>
      <modal-title i18n>Consent to electronic business</modal-title>
      <modal-body><insurance-notice [paragraphs]="paragraphs" /></modal-body>
      <modal-footer><button btn-default data-test="close" i18n modalClose type="button">Close</button></modal-footer>
    </modal>
  `,
})
export class InsuranceElectronicConseptModalComponent {
  /**
   * Makes the module constant visible to the template; each instance refers to the same list.
   */
  protected readonly paragraphs = paragraphs;
}
