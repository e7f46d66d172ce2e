/*
 * Modal with the disclosures for Alabama and Maryland. The texts are constant data that
 * `InsuranceNoticeComponent` renders; the modal takes no input and its one button just closes it.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ModalModule } from '@app/ui/modal/modal.module';
import { InsuranceNoticeComponent, type NoticeParagraph } from './insurance-notice.component';

/**
 * Translated once, when the module loads, and shared by all instances of the modal. A disclosure
 * for another state is one more entry here; the template stays as it is.
 */
const paragraphs: readonly NoticeParagraph[] = [
  {
    lead: $localize`Alabama.`,
    text: $localize`The policy may pay less for damage by wind and hail than for other damage. Its first page says how much you bear yourself.`,
  },
  {
    lead: $localize`Maryland.`,
    text: $localize`Assurant may look at your former claims when it decides on your application and its price. You can ask which of them it has used, and correct what is wrong.`,
  },
];

/** What two states want said before a policy is sold. */
@Component({
  selector: 'insurance-disclosures-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [InsuranceNoticeComponent, ModalModule],
  template: `
    <modal>
      <modal-title i18n>State disclosures</modal-title>
      <modal-body><insurance-notice [paragraphs]="paragraphs" /></modal-body>
      <modal-footer><button btn-default data-test="close" i18n modalClose type="button">Close</button></modal-footer>
    </modal>
  `,
})
export class InsuranceDisclosuresModalComponent {
  /**
   * The template can't see module constants, so the list is exposed as a member.
   */
  protected readonly paragraphs = paragraphs;
}
