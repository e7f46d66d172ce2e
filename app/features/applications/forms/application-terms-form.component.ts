/*
 * Shows the terms, the tick that accepts them and, where required, the button for a signature. If
 * the landlord has an agreement of their own, its text appears in a scrollable region and the tick
 * refers to it, otherwise a short sentence names the company's terms of use. The tick and the
 * signature are written to the group of `ApplicationTermsForm`, which holds the rules for both. A
 * new signature can pass through `sign`, while one stored earlier comes in as `tenantSignature`.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { ESignatureButtonComponent } from '@app/features/documents/signature/shared/e-signature-button.component';
import type { SignatureValue } from '@app/features/documents/template/api/signature';
import { LinkTextDirective } from '@app/ui/buttons/link-text.directive';
import { SupportSiteUrlDirective } from '@app/ui/display/external-link/support-site-url.directive';
import { ControlCheckboxComponent } from '@app/ui/forms/checkbox/control-checkbox.component';
import { ValidationFieldDirective } from '@app/ui/forms/validation/validation-field.directive';
import { RichTextComponent } from '@app/ui/services/rich-text/rich-text.component';
import type { Application } from '../api/application';
import { ApplicationFaqUrlConfig } from '../api/application-faq-url-config';
import { applicationIsHasCustomAgreement, applicationIsSignatureRequired } from '../api/application-terms';
import type { ApplicationTermsForm } from './application-attachments.form';

/** To what applicants agree, by a tick and, where the landlord asks for it, a signature. */
@Component({
  selector: 'application-terms-form',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ControlCheckboxComponent,
    ESignatureButtonComponent,
    LinkTextDirective,
    ReactiveFormsModule,
    RichTextComponent,
    SupportSiteUrlDirective,
    ValidationFieldDirective,
  ],
  template: `
    @if (hasAgreement()) {
      <rich-text aria-label="Terms" data-test="disclaimer" i18n-aria-label role="region" tabindex="0" [text]="application().agreement" />
    }
    <ng-container [formGroup]="parentFormGroup()">
      <control-checkbox data-test="confirm" formControlName="confirm" isBoolean validationField>
        @if (hasAgreement()) {
          <ng-container i18n>I acknowledge that I have read and understood the terms.</ng-container><br />
          <ng-container i18n>By such actions, I further agree to abide by any and all of the</ng-container>&ngsp;<a
            i18n
            link-text
            [supportSiteUrl]="links.TERMS_OF_USE"
            >Terms &amp; Conditions.</a
          >
        } @else {
          <ng-container i18n>By submitting this application you agree to</ng-container>&ngsp;<a
            i18n
            link-text
            [supportSiteUrl]="links.TERMS_OF_USE"
            >{{ company }} Terms of Use.</a
          >
        }
      </control-checkbox>
      @if (isSignatureRequired()) {
        <e-signature-button
          data-test="tenant-signature"
          formControlName="signature"
          validationField
          [file]="tenantSignature()"
          [save]="sign()"
        />
      }
    </ng-container>
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(0, 1fr) auto;
      gap: var(--space-5) var(--space-6);
      align-items: start;
    }

    rich-text {
      grid-column: 1 / -1;
      max-height: 285px;
      padding: var(--space-4);
      overflow-y: auto;
      border: 1px solid var(--line);
      border-radius: var(--radius);
      background: var(--surface-hover);
    }

    e-signature-button {
      width: 200px;
    }

    @media (max-width: 767.98px) {
      :host {
        grid-template-columns: minmax(0, 1fr);
        gap: var(--space-4);
      }

      rich-text {
        max-height: 215px;
      }

      e-signature-button {
        width: auto;
      }
    }
  `,
})
export class ApplicationTermsFormComponent {
  /**
   * Just the two fields that decide what is shown, so a caller needn't have a whole application at
   * hand.
   */
  readonly application = input.required<Pick<Application, 'agreement' | 'signature_required'>>();
  /**
   * May be the `terms` group inside `ApplicationAttachmentsForm`. That group is missing once no
   * terms are due, and as this input is required, the parent has to leave out the whole component
   * then.
   */
  readonly parentFormGroup = input.required<ApplicationTermsForm['formGroup']>();
  /**
   * The stored file, handed to the button beside the control. The control holds the same signature
   * in another shape, made from the file's address when the form was built.
   */
  readonly tenantSignature = input<Application['tenantSignature']>();
  /** Stores a signature before it counts as given. */
  readonly sign = input<(signature: SignatureValue) => Promise<unknown>>();

  /**
   * A template reaches only members of its class, so the imported links need a field.
   */
  protected readonly links = ApplicationFaqUrlConfig;
  /**
   * Read once when the component is created, so `window.company` has to be set before that.
   * Otherwise creating the component throws.
   */
  protected readonly company = window.company.title;
  /**
   * Decides both whether the region is drawn and which wording stands beside the tick, so nobody
   * is asked to confirm having read terms that aren't shown.
   */
  protected readonly hasAgreement = computed(() => applicationIsHasCustomAgreement(this.application()));
  /**
   * `ApplicationTermsForm` uses the same check for its required rule. The two have to agree: a
   * required signature without a button would leave the form invalid with no way to complete it.
   * The form checks once when it is built, whereas this follows the input, so a change of
   * `signature_required` calls for a new form as well.
   */
  protected readonly isSignatureRequired = computed(() => applicationIsSignatureRequired(this.application()));
}
