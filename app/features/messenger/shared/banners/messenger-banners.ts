/*
 * Two fixed explanations of why a contact can't be written to: one for a landlord mode that rules
 * it out, one for a lost connection. Neither takes inputs or checks the condition itself, so
 * whoever places a banner decides when it applies.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { UserLandlordMode } from '@app/core/user/user-role';
import { UserLandlordModeI18nPipe } from '@app/core/user/user-landlord-mode-i18n.pipe';
import { ExplanationBannerModule } from '@app/ui/display/banners/explanation-banner.module';

/** Landlords who manage their own homes have no owners to write to. */
@Component({
  selector: 'messenger-denied-access-banner',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ExplanationBannerModule, UserLandlordModeI18nPipe],
  template: `
    <explanation-banner>
      <explanation-banner-description i18n>
        You can not communicate with this contact while they are using the {{ Mode.Landlord | userLandlordModeI18n }} mode
      </explanation-banner-description>
    </explanation-banner>
  `,
})
export class MessengerDeniedAccessBannerComponent {
  /**
   * Templates reach only members of their class, so the enum is held here for the pipe to turn
   * into the mode's name.
   */
  protected readonly Mode = UserLandlordMode;
}

@Component({
  selector: 'messenger-disconnected-banner',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ExplanationBannerModule],
  template: `
    <explanation-banner>
      <explanation-banner-description i18n>
        This contact is not connected with you anymore. You can not send messages and files to this contact.
      </explanation-banner-description>
    </explanation-banner>
  `,
})
export class MessengerDisconnectedBannerComponent {}
