/*
 * Shows in the settings how the user's background check stands and offers the one action that
 * fits. Everything is computed from the user signal, so a changed user record updates the panel
 * without any loading here. The raw status in own drives the conditions, while status is the
 * version mapped by the helper for the badge. In the template a license to renew goes before a new
 * request, so the two links never appear together.
 */
import { RichTextComponent } from '@app/ui/services/rich-text/rich-text.component';
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { UserService } from '@app/core/user/user.service';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { SettingsModule } from '@app/ui/display/settings/settings.module';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import { DateFormatPipe } from '@app/ui/services/dates/date-format.pipe';
import { canOpenVerification, hasProgramme } from '../api/can-open-verification';
import { VerificationPriceConfig, VerificationRoute } from '../api/verification-config';
import { provettaEStatus } from '../provetta/api/provetta-labels';
import { ProvettaStatus } from '../provetta/api/provetta-status';
import { ProvettaHelper } from '../provetta/api/provetta-status.helper';

/** For the security settings of service pros in the USA: how their background check stands. */
@Component({
  selector: 'provetta-status-info',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    RichTextComponent,
    BtnDefaultDirective,
    CurrencyFormatPipe,
    DateFormatPipe,
    EStatusComponent,
    RouterLinkDirective,
    SettingsModule,
  ],
  template: `
    @if (isOffered()) {
      <settings-fieldset>
        <settings-fieldset-header>
          <settings-fieldset-title data-test="provetta-title">
            <ng-container i18n>Background check</ng-container>&ngsp;
            @if (isShown()) {
              <e-status data-test="provetta-status" [options]="options" [status]="status()" />
            }
          </settings-fieldset-title>
          <settings-fieldset-description i18n>Landlords offer their jobs to service pros who have one.</settings-fieldset-description>
        </settings-fieldset-header>
        <settings-fieldset-body>
          <div>
            @if (until(); as until) {
              <p i18n>Verified until {{ until | dateFormat: 'date' }}.</p>
            }
            @if (provetta()?.decline_reason; as reason) {
              <div data-test="provetta-reason"><ng-container i18n>Why it was declined:</ng-container> <rich-text [text]="reason" /></div>
            }
            @if (hasPrice()) {
              <small i18n>Fee: {{ price | currencyFormat: 'USD' }}</small>
            }
          </div>
          @if (needsLicense()) {
            <a btn-default class="action" data-test="update-license" i18n size="sm" [routerLink]="licenseLink">Update license</a>
          } @else if (isOpen()) {
            <a btn-default data-test="request-provetta" i18n size="sm" [routerLink]="wizardLink">Request</a>
          }
        </settings-fieldset-body>
      </settings-fieldset>
    }
  `,
  styles: `
    settings-fieldset-body {
      display: flex;
      gap: var(--space-4);
      align-items: flex-start;
      justify-content: space-between;
    }

    p {
      margin: 0 0 var(--space-2);
      overflow-wrap: anywhere;
    }

    .action {
      flex: none;
    }

    small {
      color: var(--muted);
      font-size: var(--text-sm);
    }
  `,
})
export class ProvettaStatusInfoComponent {
  /**
   * The signal itself, not its present value: the computed fields below stay live by calling it.
   */
  private readonly user = inject(UserService).user;

  protected readonly licenseLink = VerificationRoute.License;
  protected readonly wizardLink = VerificationRoute.Wizard;
  protected readonly options = provettaEStatus;
  protected readonly price = VerificationPriceConfig.PROVETTA_VERIFICATION_FEE_PRICE;

  /**
   * Undefined or empty for a user without a background check on record, which is why each reader
   * uses optional access.
   */
  protected readonly provetta = computed(() => ProvettaHelper.getProvetta(this.user()));
  /**
   * A missing record or status counts as Unverified, so the helpers below always get a real
   * status.
   */
  private readonly own = computed(() => this.provetta()?.status ?? ProvettaStatus.Unverified);
  /**
   * For the badge only. The conditions below ask about own instead, so that a change in how
   * statuses are displayed doesn't alter which links and texts appear.
   */
  protected readonly status = computed(() => ProvettaHelper.getStatus(this.own()));
  /** It runs on while a license has to be renewed, but proves nothing then. */
  protected readonly until = computed(() => (this.own() === ProvettaStatus.Verified ? this.provetta()?.verified_until : null));
  /**
   * Wraps the whole template: where this is false nothing is rendered, whatever the other fields
   * say.
   */
  protected readonly isOffered = computed(() => hasProgramme(this.user()));
  protected readonly isShown = computed(() => ProvettaHelper.isShowStatus(this.own()));
  protected readonly hasPrice = computed(() => ProvettaHelper.isShowPrice(this.own()));
  /**
   * Checked first in the template. When it is true the update link appears, and isOpen is not
   * looked at.
   */
  protected readonly needsLicense = computed(() => ProvettaHelper.isNeedUpdateLicense(this.own()));
  /**
   * Two conditions have to hold: the status is one for which the fee is shown, and the user may
   * open the verification at all. The fee can thus be visible without the request link.
   */
  protected readonly isOpen = computed(() => this.hasPrice() && canOpenVerification(this.user()));
}
