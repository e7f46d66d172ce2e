/*
 * Lets a form choose a main category and then one of its sub-categories. The chosen main category
 * is read from the form's value and determines the options of the second select; an effect keeps
 * the sub-category control in step with them.
 */
import { ChangeDetectionStrategy, Component, computed, effect, inject, input } from '@angular/core';
import type { FormGroup } from '@angular/forms';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { EquipmentCategoryOptionService } from '../api/equipment-category-option.service';

/** What a piece of equipment is, in two steps. Stands among the fields of a `grid-form`. */
@Component({
  selector: 'equipment-category-select',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PicklineFormsModule],
  template: `
    <ng-container [formGroup]="form()">
      <pickline-select
        class="g-col-md-12"
        data-test="main-category"
        formControlName="main_category_id"
        i18n-label
        label="Category"
        validationField
        [options]="mainCategories"
      />
      <pickline-select
        class="g-col-md-12"
        data-test="sub-category"
        formControlName="sub_category_id"
        i18n-label
        label="Sub-category"
        name="category_id"
        validationField
        [options]="subCategories()"
      />
    </ng-container>
  `,
  styles: `
    :host.grid-form {
      display: contents;
    }
  `,
  host: { class: 'grid-form' },
})
export class EquipmentCategorySelectComponent {
  /** With `categoryControls`. */
  readonly form = input.required<FormGroup>();

  private readonly equipmentCategoryOptionService = inject(EquipmentCategoryOptionService);
  private readonly value = controlValueSignal(this.form);
  /**
   * A signal of its own, so that changes of other fields leave this number equal and go no
   * further. The effect below changes the form itself through reset, enable and disable, and would
   * otherwise set itself off again.
   */
  private readonly main = computed(() => this.value().main_category_id as number | null);
  protected readonly mainCategories = this.equipmentCategoryOptionService.getMainCategories();
  /**
   * Empty while no main category is chosen, which disables the second select.
   */
  protected readonly subCategories = computed(() => this.equipmentCategoryOptionService.getSubCategories(this.main()) ?? []);

  constructor() {
    effect(() => {
      // The group must contain this control.
      const sub = this.form().controls['sub_category_id']!;
      const options = this.subCategories();
      // A record that is laid into the form brings both at once.
      if (!options.some(({ key }) => key === sub.value)) sub.reset();
      // A disabled control does not count towards validity and is left out of the form's value. A
      // main category without others below, such as 6, can thus be submitted, and chosenCategory
      // falls back to it.
      if (options.length) sub.enable();
      else sub.disable();
    });
  }
}
