/*
 * Draws one step of the check as a row: the newest attempt in full, the earlier ones as a list
 * below it. The items are split by position into active and previous, and both parts get their
 * badge from statusOf and their outside link from urlOf. The wrapping component supplies the facts
 * as projected content, which shows only if the active attempt has a report; otherwise a banner
 * takes its place. An error adds its text from the errors table, whether or not there is a report.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { AppEnv } from '@app/core/config/api-config';
import { AppConfigService } from '@app/core/config/app-config.service';
import { VerificationSessionError, VerificationStripeStatus } from '@app/features/verification/api/verification-step';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { ExplanationBannerModule } from '@app/ui/display/banners/explanation-banner.module';
import type { EStatusOptions } from '@app/ui/display/status/e-status-options';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import { DateFormatPipe } from '@app/ui/services/dates/date-format.pipe';
import type { IdentityAttempt } from '../api/staff-verification';
import { VerificationRowComponent } from './verification-row.component';

/**
 * Text and colour of the badge by status. $localize runs here once, as the module loads, so
 * translations loaded at run time must be there before it.
 */
const verificationStripeEStatus: EStatusOptions<VerificationStripeStatus> = {
  [VerificationStripeStatus.RequiresInput]: { text: $localize`Requires input`, color: 'warning' },
  [VerificationStripeStatus.Processing]: { text: $localize`Processing`, color: 'progress' },
  [VerificationStripeStatus.Verified]: { text: $localize`Verified`, color: 'primary' },
  [VerificationStripeStatus.Canceled]: { text: $localize`Canceled`, color: 'inactive' },
  [VerificationStripeStatus.Abandoned]: { text: $localize`Abandoned`, color: 'danger' },
};

/**
 * Typed as a Record, so a new member of VerificationSessionError won't compile until it has a text
 * here.
 */
const errors: Record<VerificationSessionError, string> = {
  [VerificationSessionError.ConsentDeclined]: $localize`The user has not agreed to the check.`,
  [VerificationSessionError.CountryNotSupported]: $localize`The payment provider does not check people in this country.`,
  [VerificationSessionError.DeviceNotSupported]: $localize`The device of the user could not be used for it.`,
  [VerificationSessionError.PhoneOtpDeclined]: $localize`The code that was sent to the phone was not right.`,
  [VerificationSessionError.SessionCancelled]: $localize`The user has stopped the check.`,
  [VerificationSessionError.DataUnmatched]: $localize`What was handed in does not match the records.`,
};

/** A step that the payment provider has looked at, with all attempts. */
@Component({
  selector: 'verification-view-stripe-section',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [DateFormatPipe, EStatusComponent, ExplanationBannerModule, LinkDirective, VerificationRowComponent],
  template: `
    @let current = active();
    <verification-row [heading]="sectionName()" [icon]="icon()">
      <e-status data-test="session-status" size="sm" [options]="options" [status]="statusOf(current)" />
      @if (current.error; as error) {
        <p class="error">{{ errors[error.code] }}</p>
      }
      @if (current.stripe_report) {
        <ng-content />
      } @else {
        <explanation-banner type="error">
          <explanation-banner-description i18n
            >There is no information transferring from Stripe Identity report.</explanation-banner-description
          >
        </explanation-banner>
      }
      @if (previous().length) {
        <section data-test="previous-sessions">
          <h3 i18n>Previous sessions</h3>
          <ul>
            @for (session of previous(); track session.stripe_id) {
              <li>
                <span>{{ session.created_at | dateFormat: 'datetime' }}</span>
                <e-status size="sm" [options]="options" [status]="statusOf(session)" />
                <a i18n link rel="noopener noreferrer" target="_blank" [href]="urlOf(session)">View details</a>
              </li>
            }
          </ul>
        </section>
      }
      <a data-test="view-details" i18n link rel="noopener noreferrer" rowTool target="_blank" [href]="urlOf(current)">View details</a>
    </verification-row>
  `,
  styles: `
    .error {
      margin: 0;
      color: var(--danger);
    }

    section {
      padding: var(--space-3) var(--space-4);
      border-radius: var(--radius);
      background: var(--page);
    }

    h3 {
      margin: 0 0 var(--space-1);
      font-size: var(--text-sm);
    }

    ul {
      margin: 0;
      padding: 0;
      list-style: none;
    }

    li {
      display: flex;
      flex-wrap: wrap;
      gap: var(--space-2) var(--space-4);
      align-items: center;
      min-height: 32px;
    }

    li > a {
      margin-left: auto;
    }
  `,
})
export class VerificationViewStripeSectionComponent {
  /** The newest first. */
  readonly items = input.required<readonly IdentityAttempt[]>();
  readonly sectionName = input.required<string>();
  readonly icon = input.required<string>();

  private readonly appConfigService = inject(AppConfigService);

  protected readonly options = verificationStripeEStatus;
  protected readonly errors = errors;
  /**
   * The list must not be empty: the template passes this value straight to statusOf and urlOf,
   * which take it apart and would throw on undefined.
   */
  protected readonly active = computed(() => this.items()[0]!);
  /**
   * With three attempts this holds the second and third; with one it is empty and the block of
   * previous sessions isn't drawn.
   */
  protected readonly previous = computed(() => this.items().slice(1));

  /**
   * An error outranks the status that came with it: an attempt with status RequiresInput and an
   * error is shown as Abandoned, in the row and in the list alike.
   */
  protected statusOf({ error, status }: IdentityAttempt): VerificationStripeStatus {
    return error ? VerificationStripeStatus.Abandoned : status;
  }

  protected urlOf({ stripe_id }: IdentityAttempt): string {
    const { live_link, test_link } = this.appConfigService.verification?.stripe?.session ?? {};
    // Only Production takes live_link; every other environment takes test_link. The id follows
    // after a slash, so the configured address should come without one at its end.
    return `${this.appConfigService.appEnv === AppEnv.Production ? live_link : test_link}/${stripe_id}`;
  }
}
