import { ChangeDetectionStrategy, Component } from '@angular/core';
import {
  ExplanationMessageComponent,
  ExplanationMessageDescriptionDirective,
  ExplanationMessageTitleDirective,
} from '@app/ui/display/explanation-message/explanation-message.component';

/** What the state of New York wants said before insurance is offered. */
@Component({
  selector: 'insurance-ny-explanation-message',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ExplanationMessageComponent, ExplanationMessageDescriptionDirective, ExplanationMessageTitleDirective],
  template: `
    <explanation-message data-test="new-york" type="question">
      <explanation-message-title i18n>For homes in New York</explanation-message-title>
      <explanation-message-description>
        <p i18n>You need not buy this insurance to rent your home, unless your lease says so. Then any policy will do that it accepts.</p>
        <ul>
          <li i18n>You may buy a policy of any company, and record it here.</li>
          <li i18n>Assurant pays us for policies that are bought here.</li>
          <li i18n>We can't advise you about what is covered: Assurant answers such questions.</li>
        </ul>
      </explanation-message-description>
    </explanation-message>
  `,
  styles: `
    ul {
      margin: var(--space-2) 0 0;
      padding-left: var(--space-5);
    }
  `,
})
export class InsuranceNyExplanationMessageComponent {}
