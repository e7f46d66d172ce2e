/*
 * Shows the state of the identity check with its reason, steps, fee and link to the wizard. The
 * parent supplies the steps and the loading flag, while the verification record comes from the
 * user service. The two meet in status, and from it the other computed values decide what the
 * template shows. While status is undefined the body stays empty and is marked busy, so nobody
 * sees a state that changes a moment later.
 */
import { RichTextComponent } from '@app/ui/services/rich-text/rich-text.component';
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { UserService } from '@app/core/user/user.service';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { SupportSiteUrlDirective } from '@app/ui/display/external-link/support-site-url.directive';
import { SettingsModule } from '@app/ui/display/settings/settings.module';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import { DateFormatPipe } from '@app/ui/services/dates/date-format.pipe';
import { VerificationPriceConfig, VerificationRoute } from '../api/verification-config';
import { identityCategories, verificationEStatus } from '../api/verification-labels';
import { VerificationStatus } from '../api/verification-status';
import type { VerificationSteps } from '../api/verification-step';
import { VerificationHelper, VerificationStatusHelper } from '../api/verification.helper';

const { Declined, Ignored, InProgress, Pending, Verified } = VerificationStatus;

/** How the identity check stands, why, and what can be done about it. */
@Component({
  selector: 'verification-status-info',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    RichTextComponent,
    BtnDefaultDirective,
    CurrencyFormatPipe,
    DateFormatPipe,
    EStatusComponent,
    LinkDirective,
    RouterLinkDirective,
    SettingsModule,
    SupportSiteUrlDirective,
  ],
  template: `
    <settings-fieldset>
      <settings-fieldset-header>
        <settings-fieldset-title data-test="verification-title">
          <ng-container i18n>Identity verification</ng-container>&ngsp;
          @if (status(); as status) {
            <e-status data-test="verification-status" [options]="options" [status]="status" />
          }
        </settings-fieldset-title>
        <settings-fieldset-description>
          <ng-container i18n>Let others know that they can trust you.</ng-container>&ngsp;
          @if (articleLink(); as path) {
            <a link data-test="verification-learn-more" i18n [supportSiteUrl]="path">Learn more</a>
          }
        </settings-fieldset-description>
      </settings-fieldset-header>
      <settings-fieldset-body [attr.aria-busy]="!status()">
        @if (status(); as status) {
          <div>
            @switch (status) {
              @case (Status.Verified) {
                <p data-test="verified-until" i18n>Verified until {{ verification().verified_until | dateFormat: 'date' }}.</p>
              }
              @case (Status.Pending) {
                <p i18n>We are looking at what you have submitted, and will let you know.</p>
              }
              @case (Status.Ignored) {
                <p data-test="ignored-until" i18n>
                  You can request a verification again after {{ verification().ignored_until | dateFormat: 'date' }}.
                </p>
              }
            }
            @if (reason(); as reason) {
              <div class="reason" data-test="decline-reason">
                <ng-container i18n>Why it was declined:</ng-container> <rich-text [text]="reason" />
              </div>
            }
            @if (isOpen()) {
              <ul>
                @for (step of stepList(); track step.id) {
                  <li>
                    <i aria-hidden="true" [class]="step.isReady ? 'ri-checkbox-circle-fill done' : 'ri-checkbox-blank-circle-line'"></i>
                    {{ step.title }}
                  </li>
                }
              </ul>
            }
            @if (hasPrice()) {
              <small data-test="verification-price" i18n>Verification fee: {{ price | currencyFormat: 'USD' }}</small>
            }
          </div>
          @if (isOpen()) {
            <a btn-default data-test="verify" size="sm" [routerLink]="wizardLink">{{ action() }}</a>
          }
        }
      </settings-fieldset-body>
    </settings-fieldset>
  `,
  styles: `
    settings-fieldset-body {
      display: flex;
      gap: var(--space-4);
      align-items: flex-start;
      justify-content: space-between;
      min-height: 40px;
    }

    p {
      margin: 0 0 var(--space-2);
      overflow-wrap: anywhere;
    }

    .reason {
      margin-bottom: var(--space-3);
    }

    ul {
      display: flex;
      flex-wrap: wrap;
      gap: var(--space-1) var(--space-4);
      margin: 0 0 var(--space-2);
      padding: 0;
      list-style: none;
    }

    li i {
      color: var(--muted);
      vertical-align: -2px;
    }

    li .done {
      color: var(--brand);
    }

    small {
      color: var(--muted);
      font-size: var(--text-sm);
    }
  `,
})
export class VerificationStatusInfoComponent {
  readonly articleLink = input('');
  /**
   * False by default, so without a loading parent the status is worked out at once from whatever
   * steps are given.
   */
  readonly isLoading = input(false);
  readonly steps = input<VerificationSteps>({});

  private readonly userService = inject(UserService);
  protected readonly Status = VerificationStatus;
  protected readonly options = verificationEStatus;
  protected readonly price = VerificationPriceConfig.VERIFICATION_FEE_PRICE;
  protected readonly wizardLink = VerificationRoute.Wizard;

  /**
   * The empty object stands in for a user without a verification, so the readers below get
   * undefined fields instead of an error.
   */
  protected readonly verification = computed(() => this.userService.user().verification ?? {});
  /** Nothing until the steps are there. Later changes take its place at once. */
  protected readonly status = computed(() => {
    // Only the values matter here; which step each belongs to is used later, in stepList.
    const steps = Object.values(this.steps());
    // Both conditions are needed. On the first load there are no steps yet, so nothing is shown.
    // On a reload the earlier steps are still there, and the panel keeps its status instead of
    // going blank.
    if (this.isLoading() && !steps.length) return undefined;
    const { ignored_until, status } = this.verification();
    // Where the steps can't be read, nobody who waits for an answer is told to begin.
    if (!steps.length && status === Pending) return Pending;
    // Combines three things: the recorded status, the progress of the steps, and whether the time
    // in ignored_until still holds the user back. The result can therefore differ from the
    // recorded status.
    return VerificationStatusHelper.getStatus(status, steps, VerificationStatusHelper.isIgnored(ignored_until));
  });
  /**
   * Lists the states in which the user has to wait or is done; in any other the steps and the link
   * appear. An undefined status would give true as well, so the template reads this only inside
   * its check for a status.
   */
  protected readonly isOpen = computed(() => ![Ignored, Pending, Verified].includes(this.status()!));
  /**
   * Takes the worked out status, not the recorded one, so the fee agrees with the badge.
   */
  protected readonly hasPrice = computed(() => VerificationStatusHelper.isPriceVisible(this.status()));
  /**
   * Someone who has begun again is in progress, and the reason for the earlier refusal no longer
   * applies to what they are entering. In other states it shows whenever the record has one.
   */
  protected readonly reason = computed(() => (this.status() === InProgress ? null : this.verification().decline_reason));
  /**
   * Three labels for the same link: "Continue" in progress, "Verify again" after a refusal, and
   * "Verify" for the remaining states.
   */
  protected readonly action = computed(() => {
    if (this.status() === InProgress) return $localize`Continue`;
    return this.status() === Declined ? $localize`Verify again` : $localize`Verify`;
  });
  /**
   * Which steps are listed depends on whether the user is from the USA. A step is ticked only
   * while in progress: with is_ready true it has a tick at InProgress, but an empty circle at
   * Declined, where the list stands for what has to be done anew. A step without data counts as
   * not ready.
   */
  protected readonly stepList = computed(() =>
    VerificationHelper.getAvailableSteps(this.userService.isFromUsa()).map((id) => ({
      id,
      title: identityCategories[id],
      isReady: this.status() === InProgress && !!this.steps()[id]?.is_ready,
    })),
  );
}
