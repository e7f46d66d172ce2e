/*
 * Renders the figures of a unit on the parent's form group, for unit forms and for the import
 * dialog alike. With display: contents the host makes no box of its own, so its fields become
 * items of the surrounding grid.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import type { FormGroup } from '@angular/forms';
import { ListingRentTooltipComponent } from '@app/features/listings/pickers/listing-rent-tooltip.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { unitFieldCheck } from './unit-field-check';
import { unitOptions } from './unit-options';

/** The rooms, the area and the money of a unit, as columns of the grid around it. */
@Component({
  selector: 'unit-edit-figures',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ListingRentTooltipComponent, PicklineFormsModule],
  templateUrl: './unit-edit-figures.component.html',
  styles: `
    :host.grid-form {
      display: contents;
    }

    .is-absent {
      display: none;
    }
  `,
  host: { class: 'grid-form' },
})
export class UnitEditFiguresComponent {
  readonly unitFormGroup = input.required<FormGroup>();
  /**
   * Required, as the form group holds amounts without saying what currency they are in.
   */
  readonly currency = input.required<string>();
  /** Where the property is. */
  readonly state = input<string | null>();

  protected readonly has = unitFieldCheck(this.unitFormGroup);
  protected readonly options = unitOptions;
}
