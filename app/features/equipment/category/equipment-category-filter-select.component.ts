/*
 * Filters a list by main category and, where there are any, by sub-category. The main select works
 * on the control this component is bound to, the second on a control of the parent group found by
 * name. A change of the main category first sets the sub-category control and then swaps the
 * options, which also decides whether the second select is shown.
 */
import { ChangeDetectionStrategy, Component, type OnInit, booleanAttribute, inject, input, signal } from '@angular/core';
import { type FormControl, type FormGroup, ReactiveFormsModule } from '@angular/forms';
import { getBoundControl, injectBoundControl } from '@app/ui/forms/controls/bound-control';
import { PassThroughControlDirective } from '@app/ui/forms/controls/pass-through-control.directive';
import { SelectType } from '@app/ui/forms/options/select-type.options';
import { PicklineSelectComponent } from '@app/ui/forms/select/pickline-select.component';
import { EquipmentCategoryOptionService } from '../api/equipment-category-option.service';

/** The filter of a list by category. The list declares both keys, that of the sub-category without a label and as a dependent one. */
@Component({
  selector: 'equipment-category-filter-select',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PicklineSelectComponent, ReactiveFormsModule],
  template: `
    <pickline-select
      data-test="main-category"
      i18n-placeholder
      placeholder="Category"
      [allowClear]="allowClear()"
      [formControl]="control"
      [options]="mainCategories"
    />
    @if (subCategories()?.length) {
      <pickline-select
        data-test="sub-category"
        i18n-placeholder
        placeholder="Sub-categories"
        [allowClear]="allowClear()"
        [formControl]="subControl"
        [options]="subCategories()"
        [select]="subCategoryType()"
      />
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: 10px;
    }

    pickline-select {
      margin-bottom: 0;
    }
  `,
  hostDirectives: [PassThroughControlDirective],
})
export class EquipmentCategoryFilterSelectComponent implements OnInit {
  readonly parentFormGroup = input.required<FormGroup<Record<string, FormControl>>>();
  readonly fieldnameSubCategory = input('subcategory_id');
  readonly allowClear = input(true, { transform: booleanAttribute });
  readonly subCategoryType = input<SelectType | `${SelectType}`>(SelectType.Single);

  private readonly binding = injectBoundControl();
  private readonly equipmentCategoryOptionService = inject(EquipmentCategoryOptionService);
  protected readonly mainCategories = this.equipmentCategoryOptionService.getMainCategories();
  /**
   * Undefined at first, so the second select stays hidden until a main category is known.
   */
  protected readonly subCategories = signal(this.equipmentCategoryOptionService.getSubCategories(null));

  protected get control(): FormControl<number | null> {
    return getBoundControl(this.binding);
  }

  /**
   * The parent group must hold a control of this name, as ngOnInit reads its value right away.
   */
  protected get subControl(): FormControl {
    return this.parentFormGroup().controls[this.fieldnameSubCategory()]!;
  }

  ngOnInit(): void {
    // Both are taken once, before anything changes. Starting with 1 and 10, a switch to 2 clears
    // the sub-category and a return to 1 brings 10 back.
    const [main, sub] = [this.control.value, this.subControl.value];
    this.control.valueChanges.subscribe((value) => {
      // Whoever comes back to the former category finds what was chosen there.
      this.subControl.setValue(value && value === main ? sub : null);
      // A cleared main category gives undefined here, which hides the second select.
      this.subCategories.set(this.equipmentCategoryOptionService.getSubCategories(value));
    });
    // A value that is already there emits no change, so its options are set by hand. Without one
    // the first main category is chosen, and the subscription above, which must exist by then,
    // fills in the options and sets the sub-category to null.
    if (main) this.subCategories.set(this.equipmentCategoryOptionService.getSubCategories(main));
    else this.control.setValue(this.mainCategories[0]!.key);
  }
}
