/*
 * Shows the name, type and figures of one unit among several. In a narrow list the fields stand in
 * the usual form grid. From 660px of the list's width they share seven columns, where absent
 * fields turn invisible but keep their place, so that the rows stay aligned. The first column gets
 * 10 of 110 parts, about 9% of the width without the gaps. As the styles aren't encapsulated,
 * their selectors start with this component's tag, or they would reach other forms.
 */
import { ChangeDetectionStrategy, Component, ViewEncapsulation, input } from '@angular/core';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { UnitEditFiguresComponent } from '../forms/unit-edit-figures.component';
import type { UnitFormGroup } from '../forms/unit-form.model';
import { unitOptions } from '../forms/unit-options';

/** A unit among several: a row where there is room. */
@Component({
  selector: 'property-edit-unit',
  changeDetection: ChangeDetectionStrategy.OnPush,
  // The columns reach into the fields that it shares with other forms.
  encapsulation: ViewEncapsulation.None,
  imports: [PicklineFormsModule, UnitEditFiguresComponent],
  template: `
    <div class="grid-form" [formGroup]="unitFormGroup()">
      <pickline-input class="g-col-8" formControlName="name" i18n-label label="Name" validationField />
      <pickline-select class="g-col-16" formControlName="type" i18n-label label="Type" validationField [options]="options.types" />
      <unit-edit-figures [currency]="currency()" [state]="state()" [unitFormGroup]="unitFormGroup()" />
    </div>
  `,
  styles: `
    @container form-list (min-width: 660px) {
      property-edit-unit > .grid-form {
        grid-template-columns: 10fr 19fr 15fr 15fr 17fr 17fr 17fr;
        gap: var(--space-2);

        .pkl-form {
          --pkl-height: 40px;
          --pkl-room: 10px;
        }

        .pkl-form,
        listing-rent-tooltip {
          grid-column-end: auto;
        }

        .is-absent {
          display: block;
          visibility: hidden;
        }

        .is-absent .pkl-label {
          opacity: 1;
          visibility: visible;
        }
      }
    }

    /* On tablets "Studio" needs its place. */
    @container form-list (660px <= width < 740px) {
      property-edit-unit .arrow {
        display: none;
      }
    }
  `,
})
export class PropertyEditUnitComponent {
  /**
   * The row edits the controls of this group directly, so changes are in the property's form at
   * once.
   */
  readonly unitFormGroup = input.required<UnitFormGroup>();
  readonly currency = input.required<string>();
  /** Where the property is. */
  readonly state = input<string | null>();

  /**
   * Templates reach just the members of their class, hence the field for an imported constant.
   */
  protected readonly options = unitOptions;
}
