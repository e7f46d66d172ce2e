/*
 * Frames a projected message with a heading and a status icon. The status is handed to the
 * e-status component along with a constant table of options, while the wording of the message is
 * left to the parent.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import type { EStatusOptions } from '@app/ui/display/status/e-status-options';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import { VerificationStatus } from '../api/verification-status';

const { Declined, Pending, Verified } = VerificationStatus;

/**
 * The texts speak of the attempt and not of its outcome: Verified reads as submitted. Three
 * statuses have an entry, the same three that the banner passes, so another one needs an entry
 * here first.
 */
const verificationIdentityEStatus: EStatusOptions<VerificationStatus> = {
  [Verified]: { text: $localize`Submitted`, color: 'primary', icon: 'ri-checkbox-circle-fill' },
  [Pending]: { text: $localize`Processing`, color: 'progress', icon: 'ri-time-fill' },
  [Declined]: { text: $localize`Not submitted`, color: 'danger', icon: 'ri-close-circle-fill' },
};

/** What has become of an attempt. */
@Component({
  selector: 'verification-identity-status',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [EStatusComponent],
  template: `
    <h2>
      <span data-test="explanation-banner-title" i18n>Verifying status</span>
      <e-status isIcon [isText]="false" [options]="options" [status]="status()" />
    </h2>
    <p data-test="explanation-banner-description"><ng-content /></p>
  `,
  styles: `
    :host {
      display: block;
      text-align: center;
    }

    h2 {
      display: flex;
      gap: var(--space-2);
      align-items: center;
      justify-content: center;
      margin: 0 0 var(--space-1);
      font-size: var(--text-lg);
    }

    p {
      max-width: 560px;
      margin: 0 auto;
    }
  `,
})
export class VerificationIdentityStatusComponent {
  readonly status = input.required<VerificationStatus>();
  /**
   * One object shared by the instances, so it must not be changed through any of them.
   */
  protected readonly options = verificationIdentityEStatus;
}
