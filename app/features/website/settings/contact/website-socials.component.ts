/*
 * Edits the social media links of a website as one section of the settings. The template draws a
 * field for each entry of networks and looks up its control by key, so the list and the form have
 * to be kept in step: an entry without a control makes Angular throw, and a control without an
 * entry has no field. Saving is inherited.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { FormControl, FormGroup, type ValidatorFn } from '@angular/forms';
import { SettingsModule } from '@app/ui/display/settings/settings.module';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { FormValidators } from '@app/ui/forms/validation/validators/form-validators';
import { SettingsFormComponent } from '@app/ui/patterns/form/settings-form.component';
import type { WebsiteSocials } from '../../api/website';
import { WebsiteSettingsSection } from '../website-settings-section';

/**
 * Null means that there is no link. The type is spelled out because a control created with null
 * alone would accept nothing but null.
 */
const control = (rule: ValidatorFn) => new FormControl<string | null>(null, rule);

@Component({
  selector: 'website-socials',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PicklineFormsModule, SettingsFormComponent, SettingsModule],
  template: `
    <form settingsForm [formGroup]="form" [right]="right" [send]="save" [stored]="stored()">
      <settings-fieldset-title data-test="social-media-title" i18n>Social media links</settings-fieldset-title>
      <settings-fieldset-description data-test="social-media-description" i18n>
        You can add your or your company links in social media so your current and future tenants can follow you and get the recent updates,
        view new available rentals and contact you faster.
      </settings-fieldset-description>
      <div class="grid-form" formGroupName="socials">
        @for (network of networks; track network.key) {
          <pickline-input
            class="g-col-md-12"
            validationField
            [attr.data-test]="network.key + '-field'"
            [formControlName]="network.key"
            [label]="network.label"
            [name]="'socials.' + network.key"
            [placeholder]="network.home"
          />
        }
      </div>
    </form>
  `,
})
export class WebsiteSocialsComponent extends WebsiteSettingsSection {
  /**
   * The key also makes the field's name and its test id, such as "socials.twitter" and
   * "twitter-field". The home address is only a placeholder and doesn't become the value.
   */
  protected readonly networks: { key: keyof WebsiteSocials; label: string; home: string }[] = [
    { key: 'facebook', label: $localize`Facebook URL`, home: 'https://www.facebook.com/' },
    { key: 'twitter', label: $localize`Twitter URL`, home: 'https://twitter.com/' },
    { key: 'linkedin', label: $localize`LinkedIn URL`, home: 'https://www.linkedin.com/' },
  ];
  /**
   * The inner group is what formGroupName="socials" refers to, and it gives the value its nested
   * shape. Each link is checked by the validator of its own network.
   */
  protected readonly form = new FormGroup({
    socials: new FormGroup({
      facebook: control(FormValidators.facebook),
      twitter: control(FormValidators.twitter),
      linkedin: control(FormValidators.linkedin),
    }),
  });
}
