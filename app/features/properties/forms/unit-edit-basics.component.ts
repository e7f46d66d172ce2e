/*
 * Shows a unit's basic choices from a form group that the parent owns, and hides its host when
 * nothing is rendered in it.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import type { FormGroup } from '@angular/forms';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { unitFieldCheck } from './unit-field-check';
import { unitOptions } from './unit-options';

/** Parking, laundry and air conditioning. */
@Component({
  selector: 'unit-edit-basics',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PicklineFormsModule],
  templateUrl: './unit-edit-basics.component.html',
  styles: `
    :host:empty {
      display: none;
    }
  `,
  host: { class: 'grid-form' },
})
export class UnitEditBasicsComponent {
  readonly unitFormGroup = input.required<FormGroup>();

  /**
   * Gets the input itself, not its value: a required input can't be read yet while fields are
   * initialised.
   */
  protected readonly has = unitFieldCheck(this.unitFormGroup);
  protected readonly options = unitOptions;
}
