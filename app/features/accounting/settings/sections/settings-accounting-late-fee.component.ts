/*
 * Edits the default late fees, one-time and daily, and whether their transactions are hidden from
 * the owner. The controls of both kinds of fee sit together in one group, nested under the name
 * the setting has in the request. In contrast to the other sections, save sends form.value, which
 * leaves out disabled controls, where getRawValue would include them.
 */
import { ChangeDetectionStrategy, Component, computed } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { LateFeeDailyForm, LateFeeOnetimeForm } from '@app/features/leases/shared/late-fee.form';
import { LeaseLateFeeFieldsComponent } from '@app/features/leases/shared/lease-late-fee-fields.component';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { SupportSiteUrlDirective } from '@app/ui/display/external-link/support-site-url.directive';
import { SettingsModule } from '@app/ui/display/settings/settings.module';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { SettingsFormComponent } from '@app/ui/patterns/form/settings-form.component';
import { AccountingSettingsSection } from './accounting-settings-section';

/** The late fees with which new leases begin. */
@Component({
  selector: 'settings-accounting-late-fee',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    LeaseLateFeeFieldsComponent,
    LinkDirective,
    PicklineFormsModule,
    SettingsFormComponent,
    SettingsModule,
    SupportSiteUrlDirective,
  ],
  templateUrl: './settings-accounting-late-fee.component.html',
  styles: `
    pickline-switch {
      margin-bottom: var(--space-2);

      &:has(+ lease-late-fee-fields) {
        margin-bottom: var(--space-4);
      }
    }

    small {
      display: block;
      margin: var(--space-1) 0 var(--space-4);
      color: var(--muted);
    }
  `,
})
export class SettingsAccountingLateFeeComponent extends AccountingSettingsSection {
  /**
   * Just the controls are taken from the two forms; the new group becomes their parent. Should
   * both forms have a control of the same name, the daily one would win, as it is spread last.
   */
  protected readonly fees = new FormGroup({
    ...new LateFeeOnetimeForm().formGroup.controls,
    ...new LateFeeDailyForm().formGroup.controls,
  });
  protected readonly form = new FormGroup({
    late_fee_settings: this.fees,
    hide_late_fee_transaction_from_owner: new FormControl(false, { nonNullable: true }),
  });
  /**
   * Follows the fees alone, without the switch that hides them from the owner.
   */
  protected readonly value = controlValueSignal(this.fees);
  protected readonly currency = computed(() => this.userService.master().currency);

  /**
   * The two false values come before the spread, so what is stored wins over them. With a stored
   * type_onetime of true and an amount of 25, the result has both of these and type_daily false.
   * With nothing stored, both kinds are off.
   */
  protected readonly stored = computed(() => ({
    late_fee_settings: { type_onetime: false, type_daily: false, ...this.settings.late_fee_settings },
    hide_late_fee_transaction_from_owner: !!this.settings.hide_late_fee_transaction_from_owner,
  }));

  /** As a whole: the amounts of a kind that is no longer chosen go with it. */
  protected readonly save = () => this.accountingSettingsApi.update(this.form.value as ReturnType<typeof this.stored>);
}
