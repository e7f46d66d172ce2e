/*
 * Shows whether listings are also posted to Zillow Group and offers the one button that fits:
 * Disable while it is on, Enable otherwise. The state is derived from the user's settings and not
 * kept here. A click goes to AccountLandlordActionService, which asks first and then updates the
 * account; badge and button follow when the user's settings change.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { UserService } from '@app/core/user/user.service';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { SupportSiteUrlDirective } from '@app/ui/display/external-link/support-site-url.directive';
import { SettingsModule } from '@app/ui/display/settings/settings.module';
import { BadgeComponent } from '@app/ui/display/status/badge.component';
import { PermissionTooltipDirective } from '@app/ui/permissions/permission-tooltip.directive';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import { AccountSettingsFaqUrlConfig } from '../api/account-settings-faq-url-config';
import { AccountLandlordActionService } from './account-landlord-action.service';

/** Of a listing and week, in US dollars. */
const PRICE = 9.99;

/** Whether the homes of the account are offered there, too. */
@Component({
  selector: 'account-zillow-integration',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BadgeComponent,
    BtnDefaultDirective,
    CurrencyFormatPipe,
    LinkDirective,
    PermissionTooltipDirective,
    SettingsModule,
    SupportSiteUrlDirective,
  ],
  template: `
    <settings-fieldset data-test="zillow-group-section">
      <settings-fieldset-header>
        <settings-fieldset-title data-test="zillow-group-title">
          <ng-container i18n>Zillow Group</ng-container>&ngsp;
          @if (isEnabled()) {
            <badge color="primary" i18n>active</badge>
          }
        </settings-fieldset-title>
        <settings-fieldset-description data-test="zillow-group-description">
          <ng-container i18n>
            Have your listings posted across the most visited online rental networks — Zillow, Trulia, and HotPads.<br />
            Active listings posted via Zillow Rental Manager require direct payment to Zillow. Each listing costs
            {{ price | currencyFormat: 'USD' }} per week. </ng-container
          >&ngsp;
          <a link data-test="zillow-group-learn-more" i18n [supportSiteUrl]="articlePath">Learn more</a>
        </settings-fieldset-description>
      </settings-fieldset-header>
      <settings-fieldset-body>
        @if (isEnabled()) {
          <button
            *permissionTooltip="right"
            btn-default
            color="danger"
            data-test="zillow-group-disable-btn"
            i18n
            size="sm"
            type="button"
            (click)="actionService.disableZillowGroup()"
          >
            Disable
          </button>
        } @else {
          <button
            *permissionTooltip="right"
            btn-default
            data-test="zillow-group-enable-btn"
            i18n
            size="sm"
            type="button"
            (click)="actionService.enableZillowGroup()"
          >
            Enable
          </button>
        }
      </settings-fieldset-body>
    </settings-fieldset>
  `,
  styles: `
    settings-fieldset-body {
      text-align: right;
    }
  `,
})
export class AccountZillowIntegrationComponent {
  /**
   * Source of the state shown; this component reads it and writes nothing to it.
   */
  private readonly userService = inject(UserService);
  /**
   * Protected rather than private, as the template calls it directly.
   */
  protected readonly actionService = inject(AccountLandlordActionService);
  protected readonly articlePath = AccountSettingsFaqUrlConfig.ZILLOW;
  /**
   * The template can reach members of the class but not constants of the module, hence this field.
   * The price is a placeholder within the translated message, so a new amount leaves the
   * translations valid.
   */
  protected readonly price = PRICE;
  /**
   * Goes to the tooltip directive on both buttons, so turning posting on and off is tied to the
   * same permission.
   */
  protected readonly right = { section: PermissionSection.Listings, action: PermissionAction.Edit };
  /**
   * Each step of the path may be missing, and the double negation turns that into false. Settings
   * with listings but no ils_syndication give undefined, then false, so the Enable button shows
   * without a badge. A stored true gives the badge and the Disable button.
   */
  protected readonly isEnabled = computed(() => !!this.userService.settings()?.listings?.ils_syndication?.zillow?.enabled);
}
