/*
 * Demonstrates the validation of a form with many kinds of fields and both sources of errors.
 * Validators attached to the controls supply the local errors, which become visible once a field
 * is touched or changed, or when an invalid form is submitted. A simulated refusal writes server
 * errors to the store and a sentence for the whole form to a signal. Resetting has to empty all
 * three places, because neither the signal nor the store belongs to the form group.
 */
import { ChangeDetectionStrategy, Component, inject, signal } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { ValidationStore } from '@app/core/http/validation-store';
import { BtnDefaultDirective } from '../../buttons/btn-default.directive';
import { BtnDirective } from '../../buttons/btn.directive';
import { ControlCheckboxComponent } from '../checkbox/control-checkbox.component';
import { PicklineInputComponent } from '../controls/pickline-input.component';
import { PicklineNumberComponent } from '../controls/pickline-number.component';
import { PicklinePasswordComponent } from '../controls/pickline-password.component';
import { PicklineTextareaComponent } from '../controls/pickline-textarea.component';
import { FormFields } from '../frame/form-fields';
import { CreditCardFormatModule } from '../masks/card/credit-card-format.module';
import { EinMaskDirective } from '../masks/ein-mask.directive';
import { InputModeMaskDirective } from '../masks/input-mode-mask.directive';
import { MaxLengthMaskDirective } from '../masks/max-length-mask.directive';
import { SsnMaskDirective } from '../masks/ssn-mask.directive';
import { ErrorMessageComponent } from './error-message.component';
import { ValidationConfig } from './validation-config';
import { ValidationFieldDirective } from './validation-field.directive';
import { ValidationGroupDirective } from './validation-group.directive';
import { FormValidators } from './validators/form-validators';
import { PasswordValidators } from './validators/password-validators';

@Component({
  selector: 'guideline-validation',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDefaultDirective,
    BtnDirective,
    ControlCheckboxComponent,
    CreditCardFormatModule,
    EinMaskDirective,
    ErrorMessageComponent,
    InputModeMaskDirective,
    MaxLengthMaskDirective,
    PicklineInputComponent,
    PicklineNumberComponent,
    PicklinePasswordComponent,
    PicklineTextareaComponent,
    ReactiveFormsModule,
    SsnMaskDirective,
    ValidationFieldDirective,
    ValidationGroupDirective,
  ],
  providers: [FormFields, ValidationStore],
  templateUrl: './validation.guideline.html',
  styles: `
    form {
      max-width: 640px;
      padding: var(--space-5);
      border-radius: var(--radius-lg);
      background: var(--surface);
      box-shadow: var(--shadow-1);
    }

    footer {
      display: flex;
      flex-wrap: wrap;
      gap: var(--space-2);
    }
  `,
})
export default class ValidationGuideline {
  /**
   * The instance provided by this component, which the fields in its template share.
   */
  private readonly validationStore = inject(ValidationStore);

  protected readonly formError = signal('');
  /**
   * Validators are listed in the order in which their errors should be shown, as the first key
   * supplies the text. By default the password "abc" is answered with "Must be at least 8
   * characters." before anything about its letters or digits. Units may stay empty, since `min`
   * and `max` accept null. The password comparison belongs to the group, so the form can be
   * invalid while every control is valid.
   */
  protected readonly form = new FormGroup(
    {
      title: new FormControl('', Validators.required),
      units: new FormControl<number | null>(null, [Validators.min(1), Validators.max(20)]),
      email: new FormControl('', [Validators.required, Validators.email]),
      website: new FormControl('', FormValidators.url),
      note: new FormControl('', Validators.maxLength(200)),
      password: new FormControl('', [
        Validators.required,
        Validators.minLength(ValidationConfig.passwordMinLength),
        PasswordValidators.passwordRegister,
        PasswordValidators.passwordSpecial,
      ]),
      password_confirmation: new FormControl('', Validators.required),
      ssn: new FormControl('', FormValidators.ssn()),
      ein: new FormControl('', FormValidators.ein),
      code: new FormControl(''),
      cardNumber: new FormControl('', FormValidators.validateCCNumber()),
      cardExpDate: new FormControl('', FormValidators.validateExpDate()),
      cardCvc: new FormControl('', FormValidators.validateCvc()),
      terms: new FormControl(0, FormValidators.accepted),
    },
    PasswordValidators.passwordMatch(),
  );

  protected submit(): void {
    if (this.form.invalid) {
      this.form.triggerValidation();
    }
  }

  /** What the fields and the form show after a refused request. */
  protected refuse(): void {
    this.formError.set('The property could not be saved.');
    // Keys are server paths. The form calls its control `website`, so the second text appears only
    // at a field whose `name` is `owner.website`. A visible error of the field's own takes
    // precedence over these.
    this.validationStore.set({ title: ['This title is taken'], 'owner.website': ['Nobody answers there'] });
  }

  protected reset(): void {
    this.formError.set('');
    // Resetting the form alone isn't enough, because a field drops its server error only when its
    // value changes. A title that is already null after an earlier reset would keep "This title is
    // taken".
    this.validationStore.clearAll();
    // Sets the values to null rather than to their initial ones, and makes the controls untouched
    // and pristine, which hides their remaining errors.
    this.form.reset();
  }
}
