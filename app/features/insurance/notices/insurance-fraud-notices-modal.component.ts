/*
 * Modal that lists, state by state, what knowingly false information or a false claim can lead to.
 * Each notice is one shared clause joined with an ending for that state, and
 * `InsuranceNoticeComponent` renders the resulting list. The modal takes no input and doesn't pick
 * out the tenant's state: all notices are shown to everybody.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ModalModule } from '@app/ui/modal/modal.module';
import { InsuranceNoticeComponent, type NoticeParagraph } from './insurance-notice.component';

/**
 * Has no full stop because each ending continues or closes the sentence. It must stay above
 * `paragraphs`, which reads it while the module loads.
 */
const CRIME = $localize`Whoever knowingly gives false information in an application for insurance, or presents a false claim, commits a crime`;

/**
 * Clause and ending are joined with nothing between them, so an ending has to bring its own space,
 * comma or full stop: `CRIME` + `, which is a felony.` reads as one sentence. Translations of the
 * endings must keep that first character and still fit after the clause, as the two are translated
 * apart. Equal endings, such as those of Alabama and of all other states, share one message.
 * Entries are sorted by their first state, so Louisiana is found under Arkansas; the entry for all
 * other states stays last, since it covers whatever is not named above it.
 */
const paragraphs: readonly NoticeParagraph[] = [
  { lead: $localize`Alabama.`, text: CRIME + $localize` and may be fined or imprisoned.` },
  { lead: $localize`Alaska.`, text: CRIME + $localize` and may be prosecuted under state law.` },
  { lead: $localize`Arizona.`, text: CRIME + $localize` and is subject to criminal and civil penalties.` },
  { lead: $localize`Arkansas and Louisiana.`, text: CRIME + $localize` and may be fined or imprisoned.` },
  { lead: $localize`California.`, text: CRIME + $localize` and may be fined and confined in state prison.` },
  { lead: $localize`Colorado.`, text: CRIME + $localize`. Penalties may include imprisonment, fines, and the denial of insurance.` },
  { lead: $localize`Delaware and Idaho.`, text: CRIME + $localize`, which is a felony.` },
  {
    lead: $localize`District of Columbia.`,
    text: CRIME + $localize`. Penalties include imprisonment and fines, and benefits may be denied.`,
  },
  { lead: $localize`Florida.`, text: CRIME + $localize`, which is a felony of the third degree.` },
  { lead: $localize`Indiana.`, text: CRIME + $localize`, which is a felony.` },
  { lead: $localize`Kansas.`, text: CRIME + $localize` as a court of law may determine.` },
  { lead: $localize`Kentucky.`, text: CRIME + $localize` by a fraudulent insurance act.` },
  {
    lead: $localize`Maine and Tennessee.`,
    text: CRIME + $localize`. Penalties may include imprisonment, fines, and the denial of benefits.`,
  },
  { lead: $localize`Maryland.`, text: CRIME + $localize` and may be fined and confined in prison.` },
  { lead: $localize`New Jersey.`, text: CRIME + $localize` and is subject to criminal and civil penalties.` },
  {
    lead: $localize`New York.`,
    text: CRIME + $localize` by a fraudulent insurance act, and is subject to a civil penalty for each violation.`,
  },
  { lead: $localize`Ohio and Oklahoma.`, text: CRIME + $localize`, which is insurance fraud.` },
  { lead: $localize`Pennsylvania.`, text: CRIME + $localize` and is subject to criminal and civil penalties.` },
  {
    lead: $localize`Virginia and Washington.`,
    text: CRIME + $localize`. Penalties include imprisonment, fines, and the denial of benefits.`,
  },
  { lead: $localize`All other states.`, text: CRIME + $localize` and may be fined or imprisoned.` },
];

/** What false answers lead to, by state. */
@Component({
  selector: 'insurance-fraud-notices-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [InsuranceNoticeComponent, ModalModule],
  template: `
    <modal>
      <modal-title i18n>Fraud notices</modal-title>
      <modal-body><insurance-notice [paragraphs]="paragraphs" /></modal-body>
      <modal-footer><button btn-default data-test="close" i18n modalClose type="button">Close</button></modal-footer>
    </modal>
  `,
})
export class InsuranceFraudNoticesModalComponent {
  /**
   * Exposes the joined texts to the template, which can't reach module constants.
   */
  protected readonly paragraphs = paragraphs;
}
