/*
 * Builds the security page from two-step authentication, login sessions, verification, data export
 * and the team member section. Computed signals on the user's role and on the payment settings of
 * the master account decide which banners and sections appear; two-step status and sessions are
 * there in any case. Control flows back from the sections through two events: a click on export
 * starts the export, and `enabled` from the two-step status calls `goOn`, which returns the user
 * to the page that sent them here.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { safePath } from '@app/core/http/safe-address';
import { WayBack } from '@app/core/router/way-back';
import { routeParamSignal } from '@app/ui/forms/model/route-param-signal';
import { UserService } from '@app/core/user/user.service';
import { TwoFactorService } from '@app/features/auth/api/two-factor.service';
import { ProfileExportActionService } from '@app/features/exports/api/profile-export-action.service';
import { FasterPaymentHelper } from '@app/features/payments/api/faster-payment.helper';
import { PaymentGateway } from '@app/features/payments/api/payment-gateway';
import { AccountSettingsItemComponent } from '@app/features/settings/shared/account-settings-item.component';
import { AccountSettingsPageComponent } from '@app/features/settings/shared/account-settings-page.component';
import { VerificationFaqUrlConfig } from '@app/features/verification/api/verification-config';
import { VerificationInfoComponent } from '@app/features/verification/shared/verification-info.component';
import { ExplanationBannerModule } from '@app/ui/display/banners/explanation-banner.module';
import { AutoscrollDirective } from '@app/ui/forms/guard/autoscroll.directive';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { AccountSettingsFaqUrlConfig } from '../api/account-settings-faq-url-config';
import { profileExportModal } from '../export/profile-export-modal';
import { ProfileExportComponent } from '../export/profile-export.component';
import { AccountSettingsTeamMemberComponent } from './account-settings-team-member.component';
import { ProfileSessionComponent } from './profile-session.component';
import { TwoFactorStatusComponent } from './two-factor-status.component';

/** What keeps others out of the account, and where it is open. */
@Component({
  selector: 'account-security',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AccountSettingsItemComponent,
    AccountSettingsPageComponent,
    AccountSettingsTeamMemberComponent,
    ExplanationBannerModule,
    AutoscrollDirective,
    ProfileExportComponent,
    ProfileSessionComponent,
    TwoFactorStatusComponent,
    VerificationInfoComponent,
  ],
  template: `
    <account-settings-page i18n-name name="Security">
      @if (isMandatory() || isNeededForPayments()) {
        <div class="banners">
          @if (isMandatory()) {
            <explanation-banner type="warning">
              <explanation-banner-description data-test="explanation-banner-two-factor" i18n>
                You need to enable Two-Step Authentication for enhanced account security as per the master admin's settings.
              </explanation-banner-description>
            </explanation-banner>
          }
          @if (isNeededForPayments()) {
            <explanation-banner type="warning">
              <explanation-banner-description i18n>
                You need to enable Two-Step Authentication for enhanced account security while using Faster Payments.
              </explanation-banner-description>
            </explanation-banner>
          }
        </div>
      }
      @if (hasVerification()) {
        <verification-info [articleLink]="verificationArticle" />
      }
      @if (hasExport() && !isMobile()) {
        <profile-export autoscroll="#export" data-test="export-section" [articleLink]="exportArticle" (exportClick)="export()" />
      }
      <two-factor-status [disableTooltip]="disableTooltip()" [promoLink]="articlePath" (enabled)="goOn()" />
      <account-settings-item
        data-test="login-sessions"
        description="Account login activity."
        i18n-description
        i18n-label
        icon="ri-login-box-line"
        label="Login sessions"
      >
        <profile-session />
      </account-settings-item>
      @if (isMember()) {
        <account-settings-team-member data-test="team-member-account" />
      }
    </account-settings-page>
  `,
  styles: `
    .banners {
      display: grid;
      gap: var(--space-3);
    }
  `,
})
export class AccountSecurityComponent {
  /**
   * Kept as a signal and read in `goOn`, so the value used is the one the route has when two-step
   * authentication is switched on.
   */
  private readonly redirectUrl = routeParamSignal('redirectUrl');
  private readonly userService = inject(UserService);
  private readonly wayBack = inject(WayBack);

  protected readonly exportArticle = AccountSettingsFaqUrlConfig.DATA_EXPORT;
  private readonly profileExportAction = inject(ProfileExportActionService);
  protected readonly isMobile = inject(MediaService).isMobile;
  /**
   * Covers the role alone. The template also requires `!isMobile()`, so a landlord on a small
   * screen doesn't see the export section even though this is true.
   */
  protected readonly hasExport = computed(
    () => this.userService.isLandlord(this.userService.user()) || this.userService.isProfessional(this.userService.user()),
  );
  protected readonly articlePath = AccountSettingsFaqUrlConfig.TWO_FACTOR;
  protected readonly verificationArticle = VerificationFaqUrlConfig.VERIFICATION;
  /**
   * Independent of `isNeededForPayments`: both banners can stand at once, and the template draws
   * their wrapper if at least one does, which avoids an empty gap at the top.
   */
  protected readonly isMandatory = inject(TwoFactorService).is2faMandatory;
  /** Members are part of a verified account, and tenants are asked by whoever lets to them. */
  protected readonly hasVerification = computed(() => !this.isMember() && !this.userService.isTenant(this.userService.user()));
  /**
   * `hasVerification` above already refers to this field. That works because a computed runs when
   * it is first read, after all fields are set; reading it directly in an initialiser above would
   * fail.
   */
  protected readonly isMember = computed(() => this.userService.isLandlordAdmin(this.userService.user()));
  /**
   * Payment settings are taken from `master()`, not from the signed-in user, so a team member is
   * judged by the account they work in. Each step of the path may be absent, in which case the
   * helper is called with undefined.
   */
  private readonly isPaidEarly = computed(() =>
    FasterPaymentHelper.isAchEnabled(this.userService.master().payments?.gateway?.[PaymentGateway.StripeConnect]?.ndp_settings),
  );
  /**
   * Mixes two sources: the payments of the master account and the user's own two-step state. With
   * Faster Payments on and no `two_factor` on the user, the banner shows, as a missing value
   * counts as not enabled; once `google2fa_enabled` is true it goes away.
   */
  protected readonly isNeededForPayments = computed(() => this.isPaidEarly() && !this.userService.user().two_factor?.google2fa_enabled);
  /**
   * Depends on the payments alone, unlike the banner. After two-step authentication is enabled the
   * banner disappears, while this text remains to explain why it can't be turned off. Without
   * Faster Payments the text is empty.
   */
  protected readonly disableTooltip = computed(() =>
    this.isPaidEarly() ? $localize`You cannot deactivate Two-Step Authentication while Faster payments are still active` : '',
  );

  /**
   * The modal description is built anew for each click and handed to the export service, which
   * does the work. The template doesn't wait for the promise.
   */
  protected export(): Promise<void> {
    return this.profileExportAction.export(profileExportModal());
  }

  /** To the page that asked for the second step. */
  protected goOn(): void {
    // The address comes from the route, so it goes through `safePath` before it is used, and the
    // raw parameter must not be passed on instead.
    const wanted = safePath(this.redirectUrl());
    // With no usable path, for example when the page was opened from the menu, the user simply
    // stays here.
    if (wanted) this.wayBack.goOn(wanted);
  }
}
