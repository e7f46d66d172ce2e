/*
 * Shows the applicant's form through a template in a file of its own, which gets the form object
 * and the latest birthday allowed. The form is made outside and passed in, so its values outlive
 * this component when the wizard moves to another step.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { AgeLimit } from '@app/ui/forms/options/age-limit.options';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { InputModeMaskDirective } from '@app/ui/forms/masks/input-mode-mask.directive';
import { SsnMaskDirective } from '@app/ui/forms/masks/ssn-mask.directive';
import { toDateTime } from '@app/ui/services/dates/date-time';
import { ProvettaAddressComponent } from './provetta-address.component';
import type { ProvettaApplicantForm } from './provetta-forms';

/** Who is to be checked, with another name and an earlier address where there are some. */
@Component({
  selector: 'provetta-wizard-applicant',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDefaultDirective, InputModeMaskDirective, PicklineFormsModule, ProvettaAddressComponent, SsnMaskDirective],
  templateUrl: './provetta-applicant.component.html',
  styles: `
    :host {
      display: grid;
      gap: var(--space-5);
    }

    h2 {
      margin: 0;
      font-size: var(--text-lg);
    }

    header {
      display: flex;
      gap: var(--space-4);
      align-items: center;
      justify-content: space-between;
    }

    header > button {
      flex: none;
    }
  `,
})
export class ProvettaApplicantComponent {
  /**
   * A wrapper, not a FormGroup: its group property is what ProgrammeSteps hands the wizard as the
   * control.
   */
  readonly form = input.required<ProvettaApplicantForm>();
  /**
   * Today less the legal age, so anybody born later is too young. It is worked out once, when the
   * component is created.
   */
  protected readonly latestBirthday = toDateTime().subtractYears(AgeLimit.LegalAge);
}
