/*
 * Asks for the buyer's consent to Assurant's electronic documents, with a checkbox and a button
 * that opens the text in a modal. The checkbox writes straight to a control that the parent owns,
 * so the parent's form holds the answer and its validation. Opening the text leaves the control as
 * it is: reading does not count as agreeing.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { type FormControl, ReactiveFormsModule } from '@angular/forms';
import { LinkTextDirective } from '@app/ui/buttons/link-text.directive';
import { ControlCheckboxComponent } from '@app/ui/forms/checkbox/control-checkbox.component';
import { ValidationFieldDirective } from '@app/ui/forms/validation/validation-field.directive';
import { InsuranceNoticeActionService } from '../notices/insurance-notice-action.service';

/** Without it, the documents come by post. */
@Component({
  selector: 'insurance-consent',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ControlCheckboxComponent, LinkTextDirective, ReactiveFormsModule, ValidationFieldDirective],
  template: `
    <control-checkbox data-test="consent" i18n isBoolean name="eFullfillmentIndicatorConfirm" validationField [formControl]="control()">
      I acknowledge that I have read, understand and agree to Assurant's Electronic Business Consent
    </control-checkbox>
    <button i18n link-text type="button" (click)="insuranceActionService.openElectronicConseptModal()">
      Read Assurant's Electronic Business Consent
    </button>
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-2);
      justify-items: start;
    }
  `,
})
export class InsuranceConsentComponent {
  /**
   * A single control and not a group, so the parent may keep it anywhere in its form.
   */
  readonly control = input.required<FormControl>();

  /**
   * Protected and not private, because the template calls it on a click.
   */
  protected readonly insuranceActionService = inject(InsuranceNoticeActionService);
}
