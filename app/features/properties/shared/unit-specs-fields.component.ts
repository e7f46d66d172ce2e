/*
 * Shows the selects for bedrooms and bathrooms and the field for the area, each only if the form
 * group passed in has a control for it. The controls are the parent's, so the values land in its
 * form. `path` is put before the name of each field: with "unit." the first is called
 * "unit.bedrooms". The host itself makes no box, so that the fields take their columns in the grid
 * of the parent.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import type { FormGroup } from '@angular/forms';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { transMapper } from '@app/ui/services/text/trans-mapper';
import { BathroomLabels, BedroomLabels } from '../api/unit-labels';

/** How large a home is, as far as its form asks. The fields are columns of the grid around them. */
@Component({
  selector: 'unit-specs-fields',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PicklineFormsModule],
  template: `
    <ng-container [formGroup]="unit()">
      @if (controls()['bedrooms']) {
        <pickline-select
          class="g-col-12"
          formControlName="bedrooms"
          i18n-label
          label="Bedrooms"
          validationField
          [name]="path() + 'bedrooms'"
          [options]="bedrooms"
        />
      }
      @if (controls()['bathrooms']) {
        <pickline-select
          class="g-col-12"
          formControlName="bathrooms"
          i18n-label
          label="Bathrooms"
          validationField
          [name]="path() + 'bathrooms'"
          [options]="bathrooms"
        />
      }
      @if (controls()['size']) {
        <pickline-measurement class="g-col-12" formControlName="size" i18n-label label="Area" validationField [name]="path() + 'size'" />
      }
    </ng-container>
  `,
  styles: `
    :host.grid-form {
      display: contents;
    }
  `,
  host: { class: 'grid-form' },
})
export class UnitSpecsFieldsComponent {
  readonly unit = input.required<FormGroup>();
  /** Under which the host names them. */
  readonly path = input('');

  /**
   * Follows a new form group. A control added to the same group later notifies nothing here, so
   * its field waits for the next check of this view.
   */
  protected readonly controls = computed(() => this.unit().controls);
  protected readonly bedrooms = transMapper(BedroomLabels);
  protected readonly bathrooms = transMapper(BathroomLabels);
}
