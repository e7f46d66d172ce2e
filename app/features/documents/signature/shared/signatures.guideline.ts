/*
 * Demonstrates two ways to take a signature: the full fields inside a form, and a button that
 * opens the dialog from a longer form. In the first, `form` decides whether the whole is valid,
 * while the submit event has the inner `formGroup` mark the single fields. The current value is
 * printed below it as JSON, so the effect of a stroke or a change of tab can be watched.
 */
import { JsonPipe } from '@angular/common';
import { ChangeDetectionStrategy, Component, viewChild } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule } from '@angular/forms';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { ControlCheckboxComponent } from '@app/ui/forms/checkbox/control-checkbox.component';
import { FormFrameDirective } from '@app/ui/forms/frame/form-frame.directive';
import { ValidationFieldDirective } from '@app/ui/forms/validation/validation-field.directive';
import { FormValidators } from '@app/ui/forms/validation/validators/form-validators';
import type { SignatureValue } from '../../template/api/signature';
import { ESignatureButtonComponent } from './e-signature-button.component';
import { ESignatureMainComponent } from './e-signature-main.component';
import { ESignatureTermsComponent } from './e-signature-terms.component';
import { signatureValidator } from './signature.validator';

/**
 * `showMessage: false` leaves the explaining to the inner fields, which can tell whether initials,
 * name or drawing is missing. The checkbox sits in the content of `e-signature-main` but is bound
 * to the outer `form`.
 */
@Component({
  selector: 'guideline-signatures',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDirective,
    ControlCheckboxComponent,
    ESignatureButtonComponent,
    ESignatureMainComponent,
    ESignatureTermsComponent,
    FormFrameDirective,
    JsonPipe,
    ReactiveFormsModule,
    ValidationFieldDirective,
  ],
  template: `
    <section>
      <h2>Signing</h2>
      <form class="m-panel-main-shadow" [formGroup]="form" [send]="send" (submit)="control().formGroup.triggerValidation()">
        <e-signature-main formControlName="signature" validationField [validationFieldOptions]="{ showMessage: false }">
          <e-signature-terms />
          <control-checkbox formControlName="confirm" validationField>I have read and agree to all terms</control-checkbox>
        </e-signature-main>
        <button btn type="submit">Sign</button>
      </form>
      <code>{{ form.value.signature | json }}</code>
    </section>
    <section>
      <h2>A place to sign in a longer form</h2>
      <e-signature-button [formControl]="place" />
      <code>&lt;e-signature-button formControlName="signature" [file]="stored" /&gt;</code>
    </section>
  `,
  styles: `
    section {
      margin-bottom: var(--space-6);
    }

    form {
      display: grid;
      gap: var(--space-4);
      justify-items: start;
      max-width: 600px;
      padding: var(--space-4);
    }

    e-signature-main {
      width: 100%;
    }

    e-signature-button {
      width: 200px;
    }

    code {
      display: block;
      margin-top: var(--space-2);
      overflow-wrap: anywhere;
    }
  `,
})
export default class SignaturesGuideline {
  /**
   * Can be required because the component isn't behind a condition in the template.
   */
  protected readonly control = viewChild.required(ESignatureMainComponent);
  /**
   * Initials alone leave `{ signature: true }` on the first control; a name or a drawing has to
   * come with them.
   */
  protected readonly form = new FormGroup({
    signature: new FormControl<SignatureValue | null>(null, signatureValidator),
    confirm: new FormControl(false, FormValidators.accepted),
  });
  /**
   * Stands outside `form` and has no validator, so it may stay empty without holding up the first
   * example.
   */
  protected readonly place = new FormControl<SignatureValue | null>(null);
  /**
   * Sends nothing: it resolves with the current values. As an arrow function it keeps its `this`
   * when it is handed over through `[send]`.
   */
  protected readonly send = async () => this.form.value;
}
