/*
 * Takes the form group of a sign-up form and shows its landlord part inside the grid of that form.
 * It keeps no values of its own: what is typed lands in the controls of the group passed in.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { type FormGroup, ReactiveFormsModule } from '@angular/forms';
import { PicklineInputComponent } from '@app/ui/forms/controls/pickline-input.component';
import { PicklineNumberComponent } from '@app/ui/forms/controls/pickline-number.component';
import { PicklinePhoneComponent } from '@app/ui/forms/phone/pickline-phone.component';
import { ValidationFieldDirective } from '@app/ui/forms/validation/validation-field.directive';

/**
 * The sign-up form puts these between its own widths, so they have to change together with the
 * fields in the template.
 */
export const LANDLORD_WIDTHS = [24, 12, 12];

/** What a landlord tells of the business, as part of the grid around it. */
@Component({
  selector: 'auth-landlord-fields',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PicklineInputComponent, PicklineNumberComponent, PicklinePhoneComponent, ReactiveFormsModule, ValidationFieldDirective],
  templateUrl: './auth-landlord-fields.component.html',
  host: { class: 'grid-form' },
})
export class AuthLandlordFieldsComponent {
  readonly formGroup = input.required<FormGroup>();
}
