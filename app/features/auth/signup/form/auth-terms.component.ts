/*
 * Shows the consents of a new account together with the paths to the terms and the privacy policy.
 * It has no outputs: the answers go into the controls of the group passed in, and the form around
 * it reads them there.
 */
import { ChangeDetectionStrategy, Component, booleanAttribute, input } from '@angular/core';
import { type FormGroup, ReactiveFormsModule } from '@angular/forms';
import { SupportUrlConfig } from '@app/core/links/support-url-config';
import { LinkTextDirective } from '@app/ui/buttons/link-text.directive';
import { SupportSiteUrlDirective } from '@app/ui/display/external-link/support-site-url.directive';
import { TermsComponent } from '@app/ui/display/page-pieces/terms.component';
import { ControlCheckboxComponent } from '@app/ui/forms/checkbox/control-checkbox.component';
import { LoadingInputComponent } from '@app/ui/forms/controls/loading-input.component';
import { ValidationFieldDirective } from '@app/ui/forms/validation/validation-field.directive';

/** What a new user agrees to. The group holds the controls of `AuthTermsForm`. */
@Component({
  selector: 'auth-terms',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'd-block m-b-20' },
  imports: [
    ControlCheckboxComponent,
    LinkTextDirective,
    LoadingInputComponent,
    ReactiveFormsModule,
    SupportSiteUrlDirective,
    TermsComponent,
    ValidationFieldDirective,
  ],
  templateUrl: './auth-terms.component.html',
  styleUrl: './auth-terms.component.css',
})
export class AuthTermsComponent {
  /**
   * The account form itself can be passed, because `accountControls` spreads the two consent
   * controls straight into it rather than nesting a group.
   */
  readonly formGroup = input.required<FormGroup>();
  /**
   * `booleanAttribute` makes the bare attribute count as true, while the string "false" stays
   * false.
   */
  readonly isLoading = input(false, { transform: booleanAttribute });

  protected readonly termsPath = SupportUrlConfig.TERMS;
  protected readonly privacyPath = SupportUrlConfig.PRIVACY;
}
