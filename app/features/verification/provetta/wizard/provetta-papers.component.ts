/*
 * Shows the license and the insurance fields of the wizard, each bound to a form group that the
 * caller builds and passes in. Neither component saves anything: what the user types lands in the
 * caller's group, which also carries the basic validators. What is added here depends on the
 * moment or on other fields, namely the earliest expiry date and the rule that an agent needs a
 * phone number or an email address. earliestExpiry is exported so that another form can apply the
 * same limit.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { RequireControlDirective } from '@app/ui/forms/guard/require-control.directive';
import { EinMaskDirective } from '@app/ui/forms/masks/ein-mask.directive';
import { InputModeMaskDirective } from '@app/ui/forms/masks/input-mode-mask.directive';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { usStateOptions } from '@app/ui/forms/options/us-state.options';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { toDateTime } from '@app/ui/services/dates/date-time';
import type { provettaInsuranceForm, provettaLicenseForm } from './provetta-forms';

/** A license has to hold for so long. */
export const earliestExpiry = () => toDateTime().addMonths(1).addDays(1);

/**
 * Each formControlName has to match a key of the group made by provettaLicenseForm, or Angular
 * throws when the field is bound.
 */
@Component({
  selector: 'provetta-wizard-license',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PicklineFormsModule],
  template: `
    <div class="grid-form" data-test="provetta-license" [formGroup]="form()">
      <pickline-input
        class="g-col-md-12"
        data-test="license-number"
        formControlName="number"
        i18n-label
        label="License number"
        name="number"
        validationField
      />
      <pickline-input
        class="g-col-md-12"
        data-test="license-sertification-type"
        formControlName="certification_type"
        i18n-label
        label="License / Certification type"
        name="certification_type"
        validationField
      />
      <pickline-date-picker
        class="g-col-md-12"
        data-test="license-expiry-date"
        formControlName="expire_date"
        i18n-label
        label="License expiry date"
        name="expire_date"
        validationField
        [min]="earliest"
      />
      <pickline-select
        class="g-col-md-12"
        data-test="issuing_state"
        formControlName="issuing_state"
        i18n-label
        label="Issuing state"
        name="issuing_state"
        validationField
        [options]="states"
      />
    </div>
  `,
})
export class ProvettaLicenseComponent {
  /**
   * The group belongs to the caller, so entries outlive this component when its step is taken off
   * the screen.
   */
  readonly form = input.required<ReturnType<typeof provettaLicenseForm>>();
  /**
   * Worked out once, when the component is created. Opened on March 10, it gives April 11: one
   * month and one day on. It reaches the date picker as its minimum, while the group itself only
   * requires a date.
   */
  protected readonly earliest = earliestExpiry();
  protected readonly states = usStateOptions;
}

/**
 * Phone and email each pass on whether the other is empty. With both empty both are required; once
 * an email is entered the phone is no longer required, and the other way round.
 */
@Component({
  selector: 'provetta-wizard-insurance',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [EinMaskDirective, InputModeMaskDirective, PicklineFormsModule, RequireControlDirective],
  template: `
    <div class="grid-form" data-test="provetta-insurance" [formGroup]="form()">
      <pickline-input
        class="g-col-md-12"
        data-test="applicant-company-name"
        formControlName="applicant_company_name"
        i18n-label
        label="Your company name"
        name="applicant_company_name"
        validationField
      />
      <pickline-input
        class="g-col-md-12"
        data-test="employer-id"
        einMask
        formControlName="employer_id"
        i18n-label
        inputModeMask="numeric"
        label="Your employer # ID/EIN"
        name="employer_id"
        placeholder="XX-XXXXXXX"
        validationField
      />
      <pickline-input
        class="g-col-md-12"
        data-test="agent-name"
        formControlName="agent_name"
        i18n-label
        label="Insurance agent name"
        name="agent_name"
        validationField
      />
      <pickline-input
        class="g-col-md-12"
        data-test="insurance-company-name"
        formControlName="insurance_company_name"
        i18n-label
        label="Insurance company name"
        name="insurance_company_name"
        validationField
      />
      <pickline-phone
        class="g-col-md-12"
        data-test="agent-phone"
        formControlName="agent_phone"
        i18n-label
        label="Agent phone number"
        name="agent_phone"
        validationField
        [requireControl]="!entered().agent_email"
      />
      <pickline-input
        class="g-col-md-12"
        data-test="agent-email"
        formControlName="agent_email"
        i18n-label
        label="Agent email address"
        name="agent_email"
        type="email"
        validationField
        [requireControl]="!entered().agent_phone"
      />
    </div>
  `,
})
export class ProvettaInsuranceComponent {
  readonly form = input.required<ReturnType<typeof provettaInsuranceForm>>();
  /**
   * Takes a function because a required input can't be read yet while the fields are initialised.
   * The signal also makes the template follow the typed values under OnPush, which both
   * requireControl bindings depend on.
   */
  protected readonly entered = controlValueSignal(() => this.form());
}
