/*
 * Shows the switch that opens or closes the public page and, for users from the USA, the zip codes
 * where they take jobs. The layout hands the profile to the template inside it, which passes it on
 * to the zip code form. The switch does not use that profile: it reads its state from the user and
 * saves through the profile service as soon as it is toggled, with no form around it.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import { SettingsModule } from '@app/ui/display/settings/settings.module';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { SaveAtOnceDirective } from '@app/ui/forms/controls/save-at-once.directive';
import { BusinessProfileService, professionalAccountProfileProviders } from '../api/business-profile.service';
import { BusinessProfileLayoutComponent } from './business-profile-layout.component';
import { BusinessProfileZipCodesComponent } from './business-profile-zip-codes.component';

/** Who sees the profile, and where its owner takes jobs. */
@Component({
  selector: 'business-profile-job-preferences',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BusinessProfileLayoutComponent, BusinessProfileZipCodesComponent, PicklineFormsModule, SaveAtOnceDirective, SettingsModule],
  providers: professionalAccountProfileProviders,
  template: `
    <business-profile-layout i18n-name name="Job preferences">
      <ng-template let-profile>
        <settings-fieldset>
          <settings-fieldset-header>
            <settings-fieldset-title i18n>Public page</settings-fieldset-title>
            <settings-fieldset-description i18n
              >Customers find your services, reviews and contact information there, and landlords can hire
              you.</settings-fieldset-description
            >
          </settings-fieldset-header>
          <settings-fieldset-body>
            <pickline-switch data-test="activate-profile" i18n [isOn]="isOpen()" [saveAtOnce]="show"
              >Show my business profile</pickline-switch
            >
          </settings-fieldset-body>
        </settings-fieldset>
        @if (isFromUsa()) {
          <business-profile-zip-codes [profile]="profile" />
        }
      </ng-template>
    </business-profile-layout>
  `,
})
export class BusinessProfileJobPreferencesComponent {
  private readonly businessProfileService = inject(BusinessProfileService);
  private readonly userService = inject(UserService);
  /**
   * Elsewhere the zip code form is not created at all, as its rules accept nothing but five
   * digits.
   */
  protected readonly isFromUsa = computed(() => this.userService.isFromUsa());
  /**
   * Any missing step on the way, settings or website, counts as closed. The layout reads the same
   * flag, so the switch and the notice above it agree.
   */
  protected readonly isOpen = computed(() => !!this.userService.user().settings?.website?.is_inited);
  /**
   * An arrow function keeps hold of this component when the directive calls it later. The promise
   * lets the caller wait for the outcome.
   */
  protected readonly show = (isShown: boolean): Promise<void> => this.businessProfileService.show(isShown);
}
