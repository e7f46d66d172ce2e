/*
 * Draws the fields for one additional occupant, bound to the form group that the parent passes in.
 * What is typed goes straight into that group, so the component has no outputs and keeps no copy.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import type { LeaseClassicDependentGroup } from '../models/lease-classic-dependent.form';

/**
 * Each field's name is the path of its value, built from the list's name, the row's index and the
 * control's name. The email of the row with index 2 is called additional_occupants.2.email.
 */
@Component({
  selector: 'lease-classic-dependent-item-form',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PicklineFormsModule],
  template: `
    @let path = 'additional_occupants.' + index() + '.';
    <div class="grid-form" [formGroup]="itemForm()">
      <pickline-input
        class="g-col-12"
        formControlName="firstName"
        i18n-label
        label="First name"
        validationField
        [name]="path + 'firstName'"
      />
      <pickline-input class="g-col-12" formControlName="lastName" i18n-label label="Last name" validationField [name]="path + 'lastName'" />
      <pickline-input class="g-col-12" formControlName="relation" i18n-label label="Relation" validationField [name]="path + 'relation'" />
      <pickline-date-picker
        class="g-col-12"
        formControlName="birthday"
        i18n-label
        isBirthday
        label="Date of birth"
        max="today"
        validationField
        [name]="path + 'birthday'"
      />
      <pickline-input
        class="g-col-md-12"
        formControlName="email"
        i18n-label
        label="Email"
        type="email"
        validationField
        [name]="path + 'email'"
      />
      <pickline-phone class="g-col-md-12" formControlName="phone" i18n-label label="Phone" validationField [name]="path + 'phone'" />
    </div>
  `,
})
export class LeaseClassicDependentItemFormComponent {
  readonly itemForm = input.required<LeaseClassicDependentGroup>();
  /**
   * Has to follow the row's present place, or the names would point at another occupant.
   */
  readonly index = input.required<number>();
}
