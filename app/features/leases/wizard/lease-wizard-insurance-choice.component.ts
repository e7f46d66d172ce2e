/*
 * Asks a yes-or-no question about renters insurance and explains below it what such a policy
 * covers, with a link to a help page. The answer goes straight into the control that the parent
 * passes in, so the parent reads it there and no event is sent.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { type FormControl, ReactiveFormsModule } from '@angular/forms';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import {
  ExplanationMessageComponent,
  ExplanationMessageDescriptionDirective,
  ExplanationMessageTitleDirective,
} from '@app/ui/display/explanation-message/explanation-message.component';
import { LeaseInsuranceFaqUrlConfig } from '@app/ui/display/external-link/faq-url-config';
import { SupportSiteUrlDirective } from '@app/ui/display/external-link/support-site-url.directive';
import { WizardYesNoComponent } from '@app/ui/wizard/wizard-yes-no.component';

/**
 * The question's accessible name comes from the element with the id insurance_choice-title. This
 * template doesn't contain one, so the page around it has to; without it a screen reader announces
 * the choice without its question.
 */
@Component({
  selector: 'lease-wizard-insurance-choice',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ExplanationMessageComponent,
    ExplanationMessageDescriptionDirective,
    ExplanationMessageTitleDirective,
    LinkDirective,
    ReactiveFormsModule,
    SupportSiteUrlDirective,
    WizardYesNoComponent,
  ],
  template: `
    <wizard-yes-no aria-labelledby="insurance_choice-title" data-test="insurance-choice" name="insurance_choice" [formControl]="choice()" />
    <explanation-message type="question">
      <explanation-message-title i18n>How it works?</explanation-message-title>
      <explanation-message-description i18n
        >Renters Insurance protects tenant's belongings, home and personal liability, and meets the lease requirement. A tenant can choose
        the amount of coverage they need for their belongings and add upgrades for custom coverage.</explanation-message-description
      >
      <explanation-message-description i18n
        >Renters insurance policy covers damage to the rented home or neighboring property for any accidents caused by fire, water, smoke or
        explosion.</explanation-message-description
      >
      <a data-test="learn-more-link" i18n link size="sm" [supportSiteUrl]="helpPage">Learn more</a>
    </explanation-message>
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-5);
      max-width: 640px;
      margin: 0 auto;
    }

    explanation-message-description {
      margin-top: var(--space-1);
    }
  `,
})
export class LeaseWizardInsuranceChoiceComponent {
  /**
   * Null means that nothing has been answered yet, which is not the same as false for "no". Code
   * that reads the control should keep the two apart.
   */
  readonly choice = input.required<FormControl<boolean | null>>();

  /**
   * A field because the template can't reach the imported config by itself.
   */
  protected readonly helpPage = LeaseInsuranceFaqUrlConfig.PURCHASE_INSURANCE;
}
