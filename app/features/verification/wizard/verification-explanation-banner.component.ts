/*
 * Turns the data of a step into one message, or into none for a step not yet tried. The branches
 * are ranked: processing comes before an error, and an error before success. The projected content
 * appears in the success branch alone, and the status role lets screen readers announce a change.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { VerificationStatus } from '../api/verification-status';
import { type VerificationStepData, VerificationStripeStatus } from '../api/verification-step';
import { verificationExceptionErrorI18n } from './session-step-texts';
import { VerificationIdentityStatusComponent } from './verification-identity-status.component';

/** Says how a step stands. Its content is what follows a success. */
@Component({
  selector: 'verification-explanation-banner',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [VerificationIdentityStatusComponent],
  template: `
    @let data = stepData();
    @if (isProcessing()) {
      <verification-identity-status i18n [status]="Status.Pending">
        Your verification is processing. Hold on a minute, please, it usually doesn't take this long.
      </verification-identity-status>
    } @else if (data.error_code) {
      @if (data.is_limited) {
        <verification-identity-status i18n [status]="Status.Declined">
          You have reached 3 attempts to be verified. Please, continue submitting other type of verification by clicking “Continue”.
        </verification-identity-status>
      } @else {
        <verification-identity-status [status]="Status.Declined">{{ problem() }}</verification-identity-status>
      }
    } @else if (data.is_ready || data.is_limited) {
      <verification-identity-status [status]="Status.Verified"><ng-content /></verification-identity-status>
    }
  `,
  host: { role: 'status' },
})
export class VerificationExplanationBannerComponent {
  readonly stepData = input.required<VerificationStepData>();
  /** It won't get better by another attempt. */
  readonly isExceptionError = input(false);

  /**
   * A template reaches only members of its class, hence the enum as a field.
   */
  protected readonly Status = VerificationStatus;
  /**
   * Checked first, so an error still in the data stays hidden while a result is pending.
   */
  protected readonly isProcessing = computed(() => this.stepData().status === VerificationStripeStatus.Processing);
  protected readonly problem = computed(() => {
    const code = this.stepData().error_code;
    // Both are needed, the flag and a known code. ConsentDeclined with the flag gives its own
    // text; without the flag, or with a code that isn't in the table, the user is asked to submit
    // again.
    const known = this.isExceptionError() && code ? verificationExceptionErrorI18n[code] : undefined;
    return known ?? $localize`The provided data is inaccurate. We kindly request that you submit the verification again.`;
  });
}
