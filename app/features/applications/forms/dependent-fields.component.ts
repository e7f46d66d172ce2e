/*
 * Draws the fields of `DependentFormModel` for one person who belongs to an application. What must
 * be filled isn't written here: the host directive `RequireFieldsDirective` receives the form
 * group and the `requireFields` input from the parent. The switch for an invitation appears for
 * users outside the landlord stack, which is looked up once when the component is created. Where
 * the switch is hidden, its control stays in the group and keeps the value it was loaded with.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import { RequireFieldsDirective } from '@app/ui/forms/guard/require-fields.directive';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import type { DependentFormModel } from './dependent.form';

/** Who will live with the applicant, or apply as well. */
@Component({
  selector: 'dependent-fields',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PicklineFormsModule],
  hostDirectives: [{ directive: RequireFieldsDirective, inputs: ['parentFormGroup', 'requireFields'] }],
  host: { class: 'grid-form' },
  template: `
    <ng-container [formGroup]="parentFormGroup()">
      <ng-container formGroupName="name">
        <pickline-input class="g-col-md-12" data-test="first-name" formControlName="first" i18n-label label="First name" validationField />
        <pickline-input class="g-col-md-12" data-test="last-name" formControlName="last" i18n-label label="Last name" validationField />
      </ng-container>
      <pickline-date-picker
        class="g-col-md-12"
        data-test="birthday"
        formControlName="birthday"
        i18n-label
        isBirthday
        label="Date of birth"
        max="today"
        validationField
      />
      <pickline-input class="g-col-md-12" data-test="relation" formControlName="relation" i18n-label label="Relationship" validationField />
      <pickline-input class="g-col-md-12" data-test="email" formControlName="email" i18n-label label="Email" type="email" validationField />
      <pickline-phone class="g-col-md-12" data-test="phone" formControlName="phone" i18n-label label="Phone" validationField />
      @if (canInvite) {
        <pickline-switch data-test="send-invitation" formControlName="send_invitation" i18n>
          Send an invitation to fill in an application of their own
        </pickline-switch>
      }
    </ng-container>
  `,
})
export class DependentFieldsComponent {
  /**
   * The host directive exposes an input of the same name, so one binding in the parent serves
   * both. Renaming it here alone would cut the directive off from the form.
   */
  readonly parentFormGroup = input.required<DependentFormModel['formGroup']>();

  /** The applicant decides who applies as well. */
  protected readonly canInvite = !inject(UserService).isLandlordStack();
}
