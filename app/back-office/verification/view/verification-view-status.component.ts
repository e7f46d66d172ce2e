/*
 * Shows in one strip the state of an identity check beside a date that depends on that state. The
 * verification input feeds two computed signals, one deciding whether the status badge is drawn
 * and one picking the expiry date. When no expiry date comes out, the template falls back to the
 * date of the request, and with neither the paragraph stays empty.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import type { Verification } from '@app/features/verification/api/verification';
import { verificationEStatus } from '@app/features/verification/api/verification-labels';
import { VerificationStatus } from '@app/features/verification/api/verification-status';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import { DateFormatPipe } from '@app/ui/services/dates/date-format.pipe';

const { Expired, NotVerified, Unverified, Verified } = VerificationStatus;

/** Where the identity check stands, and how long it holds. */
@Component({
  selector: 'verification-view-status',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [DateFormatPipe, EStatusComponent],
  template: `
    <h2 data-test="id-verification-widget" i18n>ID Verify</h2>
    @if (isStatusShown()) {
      <e-status data-test="status" [options]="options" [status]="verification().status" />
    }
    <p>
      @if (expiry(); as date) {
        <span data-test="expiry" i18n>Expiry date: {{ date | dateFormat: 'date' }}</span>
      } @else if (verification().requested_at; as date) {
        <ng-container i18n>Requested {{ date | dateFormat: 'date' }}</ng-container>
      }
    </p>
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      gap: var(--space-2) var(--space-3);
      align-items: center;
      min-height: 56px;
      padding: var(--space-2) var(--space-5);
      border-bottom: 1px solid var(--line);
    }

    h2 {
      margin: 0;
      font-size: var(--text-lg);
    }

    p {
      margin: 0 0 0 auto;
      color: var(--muted);
    }

    @media (max-width: 767.98px) {
      :host {
        padding-inline: var(--space-4);
      }
    }
  `,
})
export class VerificationViewStatusComponent {
  readonly verification = input.required<Verification>();

  protected readonly options = verificationEStatus;
  /**
   * A check in either of these two states gets no badge, so the heading stands alone with the
   * date.
   */
  protected readonly isStatusShown = computed(() => ![NotVerified, Unverified].includes(this.verification().status));
  protected readonly expiry = computed(() => {
    const { status, unverified_at, verified_until } = this.verification();
    // Only Expired and Verified give a date. An absent or empty verified_until gives way to
    // unverified_at; another status, such as Pending, yields null, which brings up requested_at in
    // the template.
    return [Expired, Verified].includes(status) ? verified_until || unverified_at : null;
  });
}
