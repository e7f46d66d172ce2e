/*
 * Draws a session step from two inputs: the step selects picture and texts, its data decides on
 * tips and banner. It starts nothing itself, as the window is opened when the wizard saves the
 * step in IdentitySteps. What is shown is computed from the inputs, so new data redraws it without
 * further calls.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { SupportSiteUrlDirective } from '@app/ui/display/external-link/support-site-url.directive';
import { ImageUrlPipe } from '@app/ui/services/media/image-url.pipe';
import { VerificationHelpUrlConfig } from '../api/verification-config';
import {
  type SessionStep,
  VerificationStep,
  type VerificationStepData,
  VerificationStripeStatus,
  isException,
  isSettled,
} from '../api/verification-step';
import { documentTips, sessionStepTexts } from './session-step-texts';
import { VerificationExplanationBannerComponent } from './verification-explanation-banner.component';

/** A step that is done in the window of the payment provider. */
@Component({
  selector: 'verification-session-step',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ImageUrlPipe, LinkDirective, SupportSiteUrlDirective, VerificationExplanationBannerComponent],
  template: `
    <img height="140" width="140" [alt]="text().alt" [src]="text().image | imageUrl" />
    @if (hasTips()) {
      <ul>
        @for (tip of tips; track $index) {
          <li [attr.data-test]="'tip-' + $index"><i aria-hidden="true" [class]="tip.icon"></i>{{ tip.text }}</li>
        }
      </ul>
      <a link data-test="how" i18n [supportSiteUrl]="article">How does verification work?</a>
    }
    <verification-explanation-banner [isExceptionError]="isExceptionError()" [stepData]="stepData()">
      {{ text().submitted }}
    </verification-explanation-banner>
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-5);
      justify-items: center;
    }

    ul {
      display: grid;
      grid-template-columns: repeat(2, auto);
      gap: var(--space-3) var(--space-6);
      margin: 0;
      padding: 0;
      list-style: none;
    }

    li {
      display: flex;
      gap: var(--space-2);
      align-items: center;
    }

    li i {
      color: var(--brand);
      font-size: var(--text-xl);
    }

    @media (max-width: 575.98px) {
      ul {
        grid-template-columns: auto;
      }
    }
  `,
})
export class VerificationSessionStepComponent {
  /**
   * The texts have an entry for every session step, so the lookup below needs no fallback.
   */
  readonly step = input.required<SessionStep>();
  readonly stepData = input.required<VerificationStepData>();

  protected readonly article = VerificationHelpUrlConfig.FAQ_URL;
  protected readonly tips = documentTips;
  protected readonly text = computed(() => sessionStepTexts[this.step()]);
  /**
   * Judged by step and code together, and handed to the banner, which then looks for a text of its
   * own for that code.
   */
  protected readonly isExceptionError = computed(() => isException(this.step(), this.stepData().error_code));
  /**
   * Advice for a document before an attempt, so it goes once there is something to report. With no
   * status and no error the tips show; with data_unmatched they give way to the banner. The help
   * link stands in the same block and goes with them.
   */
  protected readonly hasTips = computed(
    () =>
      this.step() === VerificationStep.Document &&
      this.stepData().status !== VerificationStripeStatus.Processing &&
      !this.stepData().error_code &&
      !isSettled(this.step(), this.stepData()),
  );
}
