/*
 * Draws the checkbox with which somebody accepts the screening terms, with a link to them in its
 * label. The parent owns the control, and the tick is written straight into it; whether it is
 * mandatory depends on the validators there.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { type FormControl, ReactiveFormsModule } from '@angular/forms';
import { LinkTextDirective } from '@app/ui/buttons/link-text.directive';
import { SupportSiteUrlDirective } from '@app/ui/display/external-link/support-site-url.directive';
import { ControlCheckboxComponent } from '@app/ui/forms/checkbox/control-checkbox.component';
import { ValidationFieldDirective } from '@app/ui/forms/validation/validation-field.directive';
import { ScreeningFaqUrlConfig } from '../api/screening-faq-url-config';

/** Whoever has a part in a screening agrees to its terms. */
@Component({
  selector: 'screening-terms-control',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ControlCheckboxComponent, LinkTextDirective, ReactiveFormsModule, SupportSiteUrlDirective, ValidationFieldDirective],
  template: `
    <control-checkbox isBoolean validationField [formControl]="parentControl()">
      <ng-container i18n>By accepting you agree to the</ng-container>&ngsp;<a i18n link-text [supportSiteUrl]="terms"
        >Terms &amp; Conditions.</a
      >
    </control-checkbox>
  `,
})
export class ScreeningTermsControlComponent {
  /**
   * Can hold null as well as false, so consent has to be read as `true`.
   */
  readonly parentControl = input.required<FormControl<boolean | null>>();

  /**
   * A field, because the template reaches only members of its component.
   */
  protected readonly terms = ScreeningFaqUrlConfig.TERMS_OF_USE;
}
