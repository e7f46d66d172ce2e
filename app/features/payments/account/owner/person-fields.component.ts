/*
 * Supplies what the template needs to show one person's details, while the form itself is built
 * and owned by the parent.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import type { FormControl, FormGroup } from '@angular/forms';
import { Country } from '@app/core/model/country';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ValidationGroupDirective } from '@app/ui/forms/validation/validation-group.directive';
import { getLastAdultBirthday } from '../../api/legal-age';
import { AccountAddressComponent } from './account-address.component';
import { SsnFieldComponent } from './ssn-field.component';

/** Who somebody is, and what they have to say in their company. */
@Component({
  selector: 'person-fields',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AccountAddressComponent, PicklineFormsModule, SsnFieldComponent, ValidationGroupDirective],
  templateUrl: './person-fields.component.html',
  styles: `
    .relationship {
      display: flex;
      flex-wrap: wrap;
      gap: var(--space-2) var(--space-4);
      align-items: start;

      .pkl-label {
        flex: 1 0 100%;
      }
    }
  `,
  host: { class: 'grid-form' },
})
export class PersonFieldsComponent {
  /** With or without the `relationship` to a company. */
  readonly form = input.required<FormGroup>();
  /**
   * Computed, because a required input can't be read yet while fields are initialised, and so that
   * it follows an exchanged form. The untyped group makes the cast necessary; the form has to have
   * a control named `id_number`.
   */
  protected readonly idNumber = computed(() => this.form().controls['id_number'] as FormControl<string | null>);

  protected readonly Country = Country;
  protected readonly lastBirthday = getLastAdultBirthday();
  /**
   * The key has to equal the name of the validation error it words. `personForm` sets the
   * validator of that name on `relationship` for a representative.
   */
  protected readonly relationMissing = { requireCheckboxesToBeChecked: $localize`Choose at least one` };
}
