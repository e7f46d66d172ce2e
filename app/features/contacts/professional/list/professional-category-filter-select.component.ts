/*
 * Two linked filter fields: the chosen main category decides which sub-categories are on offer,
 * and the second select is hidden while there are none. The parent owns the form group and this
 * component writes to it. Changing the category clears the services, since they belong to the
 * former one.
 */
import { ChangeDetectionStrategy, Component, DestroyRef, type OnInit, computed, inject, input } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import type { FormControl, FormGroup } from '@angular/forms';
import { ProfessionalCategoriesService } from '@app/features/professional-categories/api/professional-categories.service';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { FilterLimitDirective } from '@app/ui/lists/filter/filter-limit.directive';

/** One main category, then several of its services. */
@Component({
  selector: 'professional-category-filter-select',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FilterLimitDirective, PicklineFormsModule],
  template: `
    <ng-container [formGroup]="parentFormGroup()">
      <pickline-select
        allowClear
        data-test="select-category"
        formControlName="category_id"
        i18n-label
        label="Category"
        validationField
        [options]="categories"
      />
      @if (subcategories().length) {
        <pickline-select
          allowClear
          data-test="select-subcategory"
          filterLimit
          formControlName="subcategory_id"
          i18n-label
          label="Sub-category"
          select="multiple"
          validationField
          [options]="subcategories()"
        />
      }
    </ng-container>
  `,
})
export class ProfessionalCategoryFilterSelectComponent implements OnInit {
  /**
   * Must hold `category_id` and `subcategory_id`; both are read without a check.
   */
  readonly parentFormGroup = input.required<FormGroup<Record<string, FormControl>>>();

  private readonly destroyRef = inject(DestroyRef);
  private readonly professionalCategoriesService = inject(ProfessionalCategoriesService);

  protected readonly categories = this.professionalCategoriesService.getMainCategoryOptions();
  private readonly category = controlValueSignal(() => this.parentFormGroup().controls['category_id']!);
  protected readonly subcategories = computed(() => {
    // An address may name any number.
    const category = this.categories.find(({ key }) => key === this.category());
    // An unknown or empty category gives an empty list, which hides the second select.
    return category ? this.professionalCategoriesService.getSubCategoryOptions(category.key) : [];
  });

  /**
   * Runs here and not in the constructor, as the required input is bound by now. That is outside
   * the injection context, so `takeUntilDestroyed` needs the `DestroyRef` handed to it.
   */
  ngOnInit(): void {
    const { category_id: category, subcategory_id: subcategory } = this.parentFormGroup().controls;
    const first = { category: category!.value, subcategory: subcategory!.value };
    let chosen = first.category;
    category!.valueChanges.pipe(takeUntilDestroyed(this.destroyRef)).subscribe((value) => {
      // Setting the same category again must not wipe the services.
      if (value === chosen) return;
      chosen = value;
      // Returning to the first category brings its services back: starting from 3 with `[31]`,
      // choosing 4 sets null and choosing 3 again sets `[31]`.
      subcategory!.setValue(value === first.category ? first.subcategory : null);
    });
  }
}
