/*
 * Lets the landlord choose the default grace period for late fees. The form itself starts at 0 and
 * knows nothing of the saved value, which goes to the settings form through stored, next to the
 * function that saves.
 */
import { ChangeDetectionStrategy, Component, computed } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { lateFeeGracePeriodOptions } from '@app/features/leases/api/late-fee-labels';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { SupportSiteUrlDirective } from '@app/ui/display/external-link/support-site-url.directive';
import { SettingsModule } from '@app/ui/display/settings/settings.module';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { SettingsFormComponent } from '@app/ui/patterns/form/settings-form.component';
import { AccountingSettingsSection } from './accounting-settings-section';

/** How long the tenants of new leases may be late for nothing. */
@Component({
  selector: 'settings-accounting-grace-period',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [LinkDirective, PicklineFormsModule, SettingsFormComponent, SettingsModule, SupportSiteUrlDirective],
  template: `
    <form settingsForm [formGroup]="form" [right]="right" [send]="save" [stored]="stored()">
      <settings-fieldset-title i18n>Grace period</settings-fieldset-title>
      <settings-fieldset-description i18n>
        So many days after the due date no late fee is charged. New leases begin with it, and each can have another one.
        <a link [supportSiteUrl]="faq.GRACE_PERIOD">Learn more</a>
      </settings-fieldset-description>
      <div class="grid-form">
        <pickline-select
          class="g-col-12"
          data-test="grace-period"
          formControlName="late_fee_grace_period"
          i18n-label
          label="Grace period"
          name="accounting.late_fee_grace_period"
          validationField
          [options]="options"
        />
      </div>
    </form>
  `,
})
export class SettingsAccountingGracePeriodComponent extends AccountingSettingsSection {
  protected readonly options = lateFeeGracePeriodOptions;
  /**
   * The name of the control is also the name of the setting, so the value of the form can be sent
   * as it is.
   */
  protected readonly form = new FormGroup({ late_fee_grace_period: new FormControl(0, { nonNullable: true }) });
  /**
   * Must have the same shape as the form. A setting that was never saved counts as 0, just like a
   * saved 0.
   */
  protected readonly stored = computed(() => ({ late_fee_grace_period: this.settings.late_fee_grace_period ?? 0 }));
  /**
   * An arrow function, because the template hands it over as a value and this would otherwise be
   * lost. The body holds this one setting, so the other accounting settings are not part of the
   * request.
   */
  protected readonly save = () => this.accountingSettingsApi.update(this.form.getRawValue());
}
