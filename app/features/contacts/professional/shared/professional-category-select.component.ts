/*
 * Offers the categories and services as one select, bound to a form control that the parent owns.
 * The parent therefore sets the validators and reads the value from its own control, and this
 * component emits nothing.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import type { FormControl } from '@angular/forms';
import { ProfessionalCategoriesService } from '@app/features/professional-categories/api/professional-categories.service';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';

/** What somebody works in, of all services: `<professional-category-select [control]="form.controls.category" />`. */
@Component({
  selector: 'professional-category-select',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PicklineFormsModule],
  template: `
    <pickline-select data-test="category" i18n-label label="Category" validationField [formControl]="control()" [options]="options" />
  `,
})
export class ProfessionalCategorySelectComponent {
  readonly control = input.required<FormControl<number | null>>();

  /**
   * Read once for each instance, so the options don't change while the select is on the page. Null
   * in the control stands for no choice.
   */
  protected readonly options = inject(ProfessionalCategoriesService).getAllCategoryOptions('/');
}
