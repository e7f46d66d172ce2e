/*
 * Lets the landlord choose how many days before the due date recurring transactions are posted.
 * The choices are built once, when the module loads, and are the same array for each user of them.
 * As in the section for the grace period, the form starts at 0 and the saved value reaches it by
 * way of stored.
 */
import { ChangeDetectionStrategy, Component, computed } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { SupportSiteUrlDirective } from '@app/ui/display/external-link/support-site-url.directive';
import { SettingsModule } from '@app/ui/display/settings/settings.module';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { SettingsFormComponent } from '@app/ui/patterns/form/settings-form.component';
import { AccountingSettingsSection } from './accounting-settings-section';

/**
 * The last choice itself, not the number of choices.
 */
const MOST_DAYS = 30;

/**
 * One longer than the limit, because 0 is a choice too: 31 entries with keys 0 to 30. Key 0 is
 * falsy and reads None, key 5 reads 5. Keys stay numbers, as the setting is, and just the labels
 * are text. The word None is translated at load, so translations must be in place before this
 * module is imported.
 */
export const recurringInvoiceNotifyPeriodOptions = Array.from({ length: MOST_DAYS + 1 }, (_, key) => ({
  key,
  value: key ? String(key) : $localize`None`,
}));

/** How early recurring invoices are posted. */
@Component({
  selector: 'settings-accounting-recurring',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [LinkDirective, PicklineFormsModule, SettingsFormComponent, SettingsModule, SupportSiteUrlDirective],
  template: `
    <form settingsForm [formGroup]="form" [right]="right" [send]="save" [stored]="stored()">
      <settings-fieldset-title data-test="recurring-invoice-title" i18n> Recurring Invoice Settings </settings-fieldset-title>
      <settings-fieldset-description data-test="recurring-invoice-description" i18n>
        Set the default number of days early to post the recurring transactions before the invoice due date.
        <a data-test="learn-more" link [supportSiteUrl]="faq.RECURRING_INVOICE"> Learn more </a>
      </settings-fieldset-description>
      <div class="grid-form">
        <pickline-select
          class="g-col-12"
          data-test="recurring-notify-period"
          formControlName="recurring_notify_period"
          i18n-label
          label="Days"
          name="accounting.recurring_notify_period"
          validationField
          [options]="options"
        />
      </div>
    </form>
  `,
})
export class SettingsAccountingRecurringComponent extends AccountingSettingsSection {
  protected readonly options = recurringInvoiceNotifyPeriodOptions;
  protected readonly form = new FormGroup({ recurring_notify_period: new FormControl(0, { nonNullable: true }) });
  /**
   * A setting that was never saved shows as None, the label of key 0.
   */
  protected readonly stored = computed(() => ({ recurring_notify_period: this.settings.recurring_notify_period ?? 0 }));
  /**
   * Sends the number of days, such as 5, under the name of its control.
   */
  protected readonly save = () => this.accountingSettingsApi.update(this.form.getRawValue());
}
