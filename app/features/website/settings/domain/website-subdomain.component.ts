/*
 * Edits the name that stands before the service's host in the site's free address. The settings
 * form is given the fields, the stored values, the right and the function that sends them. The new
 * name goes through WebsiteSettingsService, which then reads the site again, so that the address
 * shown elsewhere can follow.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { AppConfigService } from '@app/core/config/app-config.service';
import { SettingsModule } from '@app/ui/display/settings/settings.module';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { SettingsFormComponent } from '@app/ui/patterns/form/settings-form.component';
import { SUBDOMAIN_LENGTH } from '../../api/website-terms';
import { WebsiteSettingsSection } from '../website-settings-section';

/** The site's name below the service's host. */
@Component({
  selector: 'website-subdomain',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PicklineFormsModule, SettingsFormComponent, SettingsModule],
  template: `
    <form settingsForm [formGroup]="form" [right]="right" [send]="saveSubdomain" [stored]="stored()">
      <settings-fieldset-title i18n>Subdomain</settings-fieldset-title>
      <settings-fieldset-description i18n>
        Lowercase letters, digits and hyphens between them. Once it is changed, links to the former address no longer work.
      </settings-fieldset-description>
      <div class="address">
        <pickline-input data-test="subdomain" formControlName="subdomain" i18n-label label="Name" name="subdomain" validationField />
        <span data-test="host">.{{ host }}</span>
      </div>
    </form>
  `,
  styles: `
    .address {
      display: flex;
      gap: var(--space-2);
      align-items: start;
    }

    pickline-input {
      flex: 0 1 280px;
    }

    span {
      /* Beside the text of the field, below its label. */
      padding-top: 34px;
      color: var(--muted);
    }
  `,
})
export class WebsiteSubdomainComponent extends WebsiteSettingsSection {
  /**
   * Shown behind the field with a dot before it, so the landlord types the name alone and the host
   * isn't part of the saved value.
   */
  protected readonly host = inject(AppConfigService).host;
  /**
   * required is needed beside minLength, because Angular's minLength lets an empty value pass. The
   * limits are inclusive: a name of exactly min or max characters is valid.
   */
  protected readonly form = new FormGroup({
    subdomain: new FormControl('', {
      nonNullable: true,
      validators: [Validators.required, Validators.minLength(SUBDOMAIN_LENGTH.min), Validators.maxLength(SUBDOMAIN_LENGTH.max)],
    }),
  });

  /**
   * The inherited save isn't used here, as the subdomain has its own call in the API. The returned
   * promise carries the outcome back to the form.
   */
  protected readonly saveSubdomain = () => this.websiteSettingsService.updateSubdomain(this.form.getRawValue().subdomain);
}
