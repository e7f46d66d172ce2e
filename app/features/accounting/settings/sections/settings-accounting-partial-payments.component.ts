/*
 * Edits whether partial payments are allowed, and the two limits on them. The form model supplies
 * the controls and clears the limits when the switch goes off; the template shows them just while
 * it is on. This section has its own right, under Payments, and turns the whole form on or off by
 * it.
 */
import { ChangeDetectionStrategy, Component, computed, effect } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { permissionSignal } from '@app/core/permissions/permission-signal';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { SupportSiteUrlDirective } from '@app/ui/display/external-link/support-site-url.directive';
import { SettingsModule } from '@app/ui/display/settings/settings.module';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { SettingsFormComponent } from '@app/ui/patterns/form/settings-form.component';
import { AccountingSettingsSection } from './accounting-settings-section';
import { PartialPaymentsFormModel } from './partial-payments-form.model';

/** Whether tenants may pay a part of an invoice online. */
@Component({
  selector: 'settings-accounting-partial-payments',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [LinkDirective, PicklineFormsModule, SettingsFormComponent, SettingsModule, SupportSiteUrlDirective],
  template: `
    <form settingsForm [formGroup]="form" [right]="right" [send]="save" [stored]="stored()">
      <settings-fieldset-title i18n>Partial payments</settings-fieldset-title>
      <settings-fieldset-description i18n>
        Tenants may pay an invoice online in several parts.
        <a link [supportSiteUrl]="faq.PARTIAL_PAYMENTS">Learn more</a>
      </settings-fieldset-description>
      <pickline-switch data-test="partial-payments" formControlName="partial_payments" i18n>Allow partial payments</pickline-switch>
      @if (value().partial_payments) {
        <div class="exceptions">
          <control-checkbox data-test="not-for-late-fees" formControlName="no_partial_payments_for_late_fees" i18n isBoolean>
            Not for late fees
          </control-checkbox>
          <control-checkbox data-test="not-after-grace-period" formControlName="no_partial_payments_after_grace_period" i18n isBoolean>
            Not once the grace period is over
          </control-checkbox>
        </div>
      }
    </form>
  `,
  styles: `
    .exceptions {
      display: grid;
      gap: var(--space-3);
      justify-items: start;
    }
  `,
})
export class SettingsAccountingPartialPaymentsComponent extends AccountingSettingsSection {
  /**
   * Replaces the right of the base class. Field values are set before the body of the constructor
   * runs, so the permission check there already sees this one.
   */
  protected override readonly right = { section: PermissionSection.Payments, action: PermissionAction.Edit };
  /**
   * Built once from the settings at that moment; later settings come in through stored.
   */
  protected readonly form = new PartialPaymentsFormModel(this.settings).formGroup;
  protected readonly value = controlValueSignal(this.form);
  /**
   * Goes through a form model of its own, so that missing settings get the same defaults as in the
   * form. If just partial_payments is stored as true, the result is true for it and false for both
   * limits.
   */
  protected readonly stored = computed(() => new PartialPaymentsFormModel(this.settings).formGroup.getRawValue());
  /**
   * The raw value holds the limits even while they are hidden, so switching partial payments off
   * also sends both as false.
   */
  protected readonly save = () => this.accountingSettingsApi.update(this.form.getRawValue());

  /**
   * The effect has to be created here, since it needs an injection context.
   */
  constructor() {
    super();
    const isAllowed = permissionSignal(this.right);
    // Runs again when the permission changes, so a form that was disabled at first is enabled once
    // the right is there. Enabling and disabling also emit valueChanges, which at most clears the
    // limits of a switch that is off.
    effect(() => (isAllowed() ? this.form.enable() : this.form.disable()));
  }
}
