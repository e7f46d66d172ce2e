/*
 * Puts the profile page together from sections, with the user's role deciding which of them
 * appear. Details, email and password are shown whatever the role, while address, additional
 * settings, account mode and deletion wait for a flag from `profileSectionsOf`. The page hands
 * down one thing, `hasCompany`; for the rest the sections look after their own data and saving, so
 * they can be moved or dropped here without rewiring.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import { AccountSettingsPageComponent } from '@app/features/settings/shared/account-settings-page.component';
import { AccountSettingsAdditionalComponent } from './account-settings-additional.component';
import { AccountSettingsAddressComponent } from './account-settings-address.component';
import { AccountSettingsDeleteComponent } from './account-settings-delete.component';
import { AccountSettingsDetailsComponent } from './account-settings-details.component';
import { AccountSettingsEmailComponent } from './account-settings-email.component';
import { AccountSettingsPasswordComponent } from './account-settings-password.component';
import { AccountSettingsProfessionalAddressComponent } from './account-settings-professional-address.component';
import { profileSectionsOf } from './profile-sections';
import { SubscriptionAccountModeComponent } from './subscription-account-mode.component';

/** Who the user is, and how they sign in. */
@Component({
  selector: 'account-profile',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AccountSettingsAdditionalComponent,
    AccountSettingsAddressComponent,
    AccountSettingsDeleteComponent,
    AccountSettingsDetailsComponent,
    AccountSettingsEmailComponent,
    AccountSettingsPageComponent,
    AccountSettingsPasswordComponent,
    AccountSettingsProfessionalAddressComponent,
    SubscriptionAccountModeComponent,
  ],
  template: `
    <account-settings-page i18n-name name="Profile">
      <account-settings-details [hasCompany]="!!sections().hasCompany" />
      <account-settings-email />
      <account-settings-password />
      @if (sections().address === 'whole') {
        <account-settings-address />
      }
      @if (sections().address === 'mailing') {
        <account-settings-professional-address />
      }
      @if (sections().additional) {
        <account-settings-additional />
      }
      @if (sections().hasMode) {
        <subscription-account-mode />
      }
      @if (sections().isDeletable) {
        <account-settings-delete />
      }
    </account-settings-page>
  `,
  styles: `
    account-settings-page ::ng-deep .settings-sections > * {
      padding: 0;
    }
  `,
})
export class AccountProfileComponent {
  private readonly userService = inject(UserService);
  /**
   * Follows the user signal, so a change of role redraws the page without a reload. A landlord
   * admin gets `{ address: 'whole' }`, which adds the full address to the three fixed sections and
   * nothing more. A role with no entry gets an empty object, leaving just the fixed three; the
   * template's `!!` then turns the absent `hasCompany` into false.
   */
  protected readonly sections = computed(() => profileSectionsOf(this.userService.user()));
}
