/*
 * Lets the user choose between two account modes with a pair of radio points. The form holds the
 * choice while it is edited; `save` and `stored` from `AccountForm` connect it to the settings
 * form, and `present` describes the mode the user has now. Labels for the description, the
 * explanation and the radio points come from one injected object, so the wording is the same in
 * all three.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { USER_ROLE_I18N } from '@app/core/user/user-role-i18n';
import { UserLandlordMode } from '@app/core/user/user-role';
import { AccountSettingsItemComponent } from '@app/features/settings/shared/account-settings-item.component';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { SupportSiteUrlDirective } from '@app/ui/display/external-link/support-site-url.directive';
import { SettingsModule } from '@app/ui/display/settings/settings.module';
import { ControlRadioPointComponent } from '@app/ui/forms/choices/control-radio-point.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { SettingsFormComponent } from '@app/ui/patterns/form/settings-form.component';
import { AccountSettingsFaqUrlConfig } from '../api/account-settings-faq-url-config';
import { AccountForm } from './account-form';

/** A landlord can manage the homes of others, and switch back at any time. */
@Component({
  selector: 'subscription-account-mode',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AccountSettingsItemComponent,
    ControlRadioPointComponent,
    LinkDirective,
    PicklineFormsModule,
    SettingsFormComponent,
    SettingsModule,
    SupportSiteUrlDirective,
  ],
  template: `
    <account-settings-item i18n-label icon="ri-user-settings-line" label="Account mode" [description]="present()">
      <form settingsForm data-test="account-mode" [formGroup]="form" [send]="save" [stored]="stored()">
        <settings-fieldset-title data-test="account-mode-title" i18n>Account mode</settings-fieldset-title>
        <settings-fieldset-description data-test="account-mode-description" i18n>
          Choose the mode of your account either “{{ labels.admin }}” or “{{ labels.pm }}”. You can switch between account modes at any
          time.
          <a link [supportSiteUrl]="articlePath">Learn more</a>
        </settings-fieldset-description>
        <control-radio-group formControlName="mode" i18n-aria-label aria-label="Account mode">
          <control-radio-point data-test="mode-landlord" [key]="mode.Landlord">{{ labels.admin }}</control-radio-point>
          <control-radio-point data-test="mode-pm" [key]="mode.PM">{{ labels.pm }}</control-radio-point>
        </control-radio-group>
      </form>
    </account-settings-item>
  `,
  styles: `
    control-radio-group {
      display: flex;
      flex-wrap: wrap;
      gap: var(--space-3) var(--space-6);
    }
  `,
})
export class SubscriptionAccountModeComponent extends AccountForm {
  protected readonly articlePath = AccountSettingsFaqUrlConfig.ACCOUNT_MODE;
  protected readonly labels = inject(USER_ROLE_I18N);
  /**
   * A template reaches only members of its class, so the enum is exposed here for the radio keys.
   */
  protected readonly mode = UserLandlordMode;
  /**
   * Reads the user and not the form: picking the other radio point leaves the line's description
   * as it is until the user itself changes. Any mode other than PM, an absent one included, is
   * shown with the `admin` label, so a user without a mode reads as a landlord.
   */
  protected readonly present = computed(() => (this.user().mode === UserLandlordMode.PM ? this.labels.pm : this.labels.admin));
  /**
   * Starts from Landlord, the same fallback as in `present`, so the radio points and the
   * description agree for a user without a mode. The key `mode` is the name in `formControlName`,
   * and has to be changed in both places.
   */
  protected readonly form = new FormGroup({ mode: new FormControl(UserLandlordMode.Landlord, { nonNullable: true }) });
}
