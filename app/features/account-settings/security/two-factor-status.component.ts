/*
 * Shows whether two-step authentication is on and offers what fits: enabling while it is off, new
 * backup codes and disabling while it is on. The state is derived from the user signal and not
 * kept here, so badge and buttons change along with the user data. The dialogs run in
 * `TwoFactorActionService`, and the parent hears through `enabled` when enabling has worked.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input, output } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { SupportSiteUrlDirective } from '@app/ui/display/external-link/support-site-url.directive';
import { SettingsModule } from '@app/ui/display/settings/settings.module';
import { BadgeComponent } from '@app/ui/display/status/badge.component';
import { TooltipDirective } from '@app/ui/display/tooltip/tooltip.directive';
import { TwoFactorActionService } from './two-factor-action.service';

/**
 * A text in `disableTooltip` both blocks the Disable button and explains why; without one the
 * button works and the tooltip is off. The tooltip sits on the span around the button because
 * browsers don't reliably fire mouse events on a disabled button. Without `promoLink` the link to
 * the article is left out.
 */
@Component({
  selector: 'two-factor-status',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BadgeComponent, BtnDefaultDirective, LinkDirective, SettingsModule, SupportSiteUrlDirective, TooltipDirective],
  template: `
    <settings-fieldset>
      <settings-fieldset-header>
        <settings-fieldset-title data-test="2fa-title">
          <ng-container i18n>Two-Step Authentication</ng-container>&ngsp;
          @if (isOn()) {
            <badge color="primary" i18n>active</badge>
          }
        </settings-fieldset-title>
        <settings-fieldset-description data-test="2fa-description">
          <ng-container i18n>Keep your account secure with a second authentication step.</ng-container>&ngsp;
          @if (promoLink(); as path) {
            <a link data-test="2fa-learn-more" i18n [supportSiteUrl]="path">Learn more</a>
          }
        </settings-fieldset-description>
      </settings-fieldset-header>
      <settings-fieldset-body>
        @if (isOn()) {
          <p>
            <ng-container i18n>If you lose your mobile device or security key, </ng-container>
            <button link data-test="new-backup-codes" i18n type="button" (click)="actionService.newBackupCodesModal()">
              generate a backup code.
            </button>
          </p>
          <span [tooltip]="disableTooltip()" [tooltipDisabled]="!disableTooltip()">
            <button
              btn-default
              color="danger"
              data-test="two-factor-disable"
              i18n
              size="sm"
              type="button"
              [disabled]="!!disableTooltip()"
              (click)="actionService.disableModal()"
            >
              Disable
            </button>
          </span>
        } @else {
          <button btn-default data-test="two-factor-enable" i18n size="sm" type="button" (click)="enable()">Enable</button>
        }
      </settings-fieldset-body>
    </settings-fieldset>
  `,
  styles: `
    settings-fieldset-body {
      display: flex;
      gap: var(--space-4);
      align-items: flex-start;
      justify-content: flex-end;
    }

    p {
      flex: 1;
      margin: 0;
    }
  `,
})
export class TwoFactorStatusComponent {
  /** Path of the article about it. */
  readonly promoLink = input<string>();
  /** Why it can't be switched off. */
  readonly disableTooltip = input<string>();
  /**
   * Carries no value and fires for enabling only; disabling and new backup codes don't trigger it.
   */
  readonly enabled = output();

  /**
   * Not private, since the template calls its methods directly for new codes and for disabling.
   */
  protected readonly actionService = inject(TwoFactorActionService);
  /**
   * Takes the signal itself and not its value. Calling it here would freeze the user as of
   * creation, and `isOn` would never change.
   */
  private readonly user = inject(UserService).user;
  /**
   * A missing `two_factor`, a missing flag and a false one all count as off and lead to the Enable
   * button.
   */
  protected readonly isOn = computed(() => !!this.user().two_factor?.google2fa_enabled);

  protected async enable(): Promise<void> {
    // The answer tells the user's state after the dialog, so closing it before the code was
    // verified emits nothing.
    if (await this.actionService.enableModal()) this.enabled.emit();
  }
}
