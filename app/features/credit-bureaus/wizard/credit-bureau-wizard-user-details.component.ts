/*
 * Shows the tenant details part of the credit bureau wizard: an introductory text and the fields
 * for the person. The component holds no state of its own. The lease, the select options and the
 * form group come from the parent, and what is typed goes straight into the controls of that
 * group, so there is no output to listen to. Two choices are made in the template: the text
 * depends on whether there is a lease, and the lease select depends on whether its control has a
 * validator.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import type { Lease } from '@app/features/leases/api/lease';
import { LinkTextDirective } from '@app/ui/buttons/link-text.directive';
import { SupportSiteUrlDirective } from '@app/ui/display/external-link/support-site-url.directive';
import { InputModeMaskDirective } from '@app/ui/forms/masks/input-mode-mask.directive';
import { SsnMaskDirective } from '@app/ui/forms/masks/ssn-mask.directive';
import { AgeLimit } from '@app/ui/forms/options/age-limit.options';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { toDateTime } from '@app/ui/services/dates/date-time';
import { CreditBureauFaqUrlConfig } from '../api/credit-bureau-links';
import type { CreditBureauUserForm } from './credit-bureau-user.form';

/** Whose rent is reported, and of which lease. */
@Component({
  selector: 'credit-bureau-wizard-user-details',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [InputModeMaskDirective, LinkTextDirective, PicklineFormsModule, SsnMaskDirective, SupportSiteUrlDirective],
  template: `
    <p>
      @if (lease(); as home) {
        <ng-container i18n>
          You are about to enable reporting of your rent payments for the <b>Lease #{{ home.name }}</b> at
          <b>{{ home.property?.fullAddress }}</b>.
        </ng-container>
      } @else {
        <ng-container i18n>Please select the lease and fill in the details in order to enable reporting of your rent payments.</ng-container
        >&ngsp;
      }
      <a data-test="learn-more" i18n link-text [supportSiteUrl]="article">Learn more</a>
    </p>
    <div class="grid-form" [formGroup]="parentFormGroup()">
      @if (parentFormGroup().controls.lease_id.validator) {
        <pickline-select
          data-test="lease-id"
          formControlName="lease_id"
          i18n-label
          label="Lease"
          name="lease_id"
          validationField
          [options]="options()"
        />
      }
      <pickline-input
        class="g-col-md-12"
        data-test="first-name"
        formControlName="first_name"
        i18n-label
        label="First name"
        name="first_name"
        validationField
      />
      <pickline-input
        class="g-col-md-12"
        data-test="middle-name"
        formControlName="middle_name"
        i18n-label
        label="Middle name"
        name="middle_name"
        validationField
      />
      <pickline-input
        class="g-col-md-12"
        data-test="last-name"
        formControlName="last_name"
        i18n-label
        label="Last name"
        name="last_name"
        validationField
      />
      <pickline-input
        autocomplete="off"
        class="g-col-md-12"
        data-test="ssn"
        formControlName="ssn"
        i18n-label
        inputModeMask="numeric"
        label="SSN"
        name="ssn"
        placeholder="000-00-0000"
        ssnMask
        validationField
      />
      <pickline-date-picker
        class="g-col-md-12"
        data-test="birthday"
        formControlName="birthday"
        i18n-label
        isBirthday
        label="Date of birth"
        name="birthday"
        validationField
        [max]="latestBirthday"
      />
      <control-checkbox data-test="agree" formControlName="agree" i18n isBoolean validationField>
        I agree, that provided information is valid and accurate.
      </control-checkbox>
    </div>
  `,
  styles: `
    p {
      margin: 0 0 var(--space-4);
    }
  `,
})
export class CreditBureauWizardUserDetailsComponent {
  /**
   * While this is undefined, the text asks the tenant to select a lease. Once set, it names the
   * lease and the full address of its property, which may itself be missing.
   */
  readonly lease = input<Lease>();
  /**
   * Required even when the lease select isn't rendered, so a parent has to pass at least an empty
   * list. The keys are numbers and become the value of lease_id.
   */
  readonly options = input.required<{ key: number; value: string }[]>();
  /**
   * The validator on lease_id doubles as the switch for the lease select: with none, the select is
   * left out and the lease has to be known from elsewhere. Adding a validator to that control for
   * another reason would make the select appear.
   */
  readonly parentFormGroup = input.required<CreditBureauUserForm>();

  protected readonly article = CreditBureauFaqUrlConfig.WHAT_IS;
  /**
   * The date picker's maximum, worked out once when the component is created: a limit of 20 years,
   * say, would give this day 20 years ago, so later birthdays are out of range.
   */
  protected readonly latestBirthday = toDateTime().subtractYears(AgeLimit.LegalAge);
}
