/*
 * Narrows down a category through four fields: the picker for the main one and a select for each
 * of the three levels below. The control's single id is the only record of the choice. `chain`
 * follows it up to the main category, and `lower` derives each select's options and choice from
 * that chain. A choice in a select goes through `chooseBelow` into the control, from which the
 * fields are worked out anew.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { outputFromObservable, toObservable } from '@angular/core/rxjs-interop';
import { FormsModule } from '@angular/forms';
import type { SelectOption } from '@app/ui/forms/options/select-option';
import { PicklineSelectComponent } from '@app/ui/forms/select/pickline-select.component';
import type { SelectKey } from '@app/ui/forms/select/select-settings';
import { ListPicker } from '@app/ui/patterns/picker/list-picker';
import { PickerFieldComponent } from '@app/ui/patterns/picker/picker-field.component';
import { isSameValue } from '@app/ui/services/is-same-value';
import { filter, firstValueFrom } from 'rxjs';
import type { MaintenanceCategoryItem } from './api/maintenance-category';
import { MaintenanceCategoryHelper } from './api/maintenance-category.helper';
import { MaintenanceCategoryOptionHelper } from './api/maintenance-category-option.helper';
import { MaintenanceCategoryService } from './api/maintenance-category.service';

/** One field for each level of the tree. The form holds the id of the deepest category that is chosen. */
@Component({
  selector: 'maintenance-category-select',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FormsModule, PickerFieldComponent, PicklineSelectComponent],
  template: `
    <picker-field class="g-col-md-12" [picker]="this" />
    @for (level of lower(); track level.test) {
      <pickline-select
        allowClear
        class="g-col-md-12"
        [attr.data-test]="level.test"
        [disabled]="control.disabled || !level.options.length"
        [label]="level.label"
        [ngModel]="level.chosen"
        [ngModelOptions]="{ standalone: true }"
        [options]="level.options"
        (ngModelChange)="chooseBelow(level.above, $event)"
      />
    }
  `,
  styles: `
    :host.grid-form {
      display: grid;
    }
  `,
  host: { class: 'grid-form' },
})
export class MaintenanceCategorySelectComponent extends ListPicker<MaintenanceCategoryItem> {
  override readonly test = 'category';
  private readonly maintenanceCategoryService = inject(MaintenanceCategoryService);

  /** From the main category down. */
  private readonly chain = computed(() => MaintenanceCategoryHelper.getParentCategoriesById(Number(this.keys()[0]), this.items() ?? []), {
    equal: isSameValue,
  });
  /**
   * There are three entries whatever is chosen, so the fields keep their places. With Plumbing and
   * Toilet chosen, the first shows Toilet, the second offers what lies below Toilet, and the third
   * is empty and disabled.
   */
  protected readonly lower = computed(() =>
    [
      { test: 'sub-category', label: $localize`Sub-category` },
      { test: 'issue', label: $localize`Issue` },
      { test: 'sub-issue', label: $localize`Sub-issue` },
    ].map((level, index) => {
      const above = this.chain()[index];
      // The check is needed because the helper, given no id, returns the main categories, which
      // would then be offered as sub-categories.
      const below = above ? MaintenanceCategoryHelper.getChildCategories(above.id, this.items() ?? []) : [];
      const options = MaintenanceCategoryOptionHelper.getOptions(below);
      // A level's own choice lies one step further along the chain than the category above it.
      // Past the end of the chain it is null.
      return { ...level, above: above?.id, options, chosen: this.chain()[index + 1]?.id ?? null };
    }),
  );

  /** What the user has chosen, from the main category down. */
  readonly changeCategories = outputFromObservable(toObservable(this.chain).pipe(filter(() => this.control.dirty)));

  /**
   * Asks the service instead of the api, so a tree that has been loaded already is used again.
   */
  protected load(): Promise<MaintenanceCategoryItem[]> {
    return firstValueFrom(this.maintenanceCategoryService.getCategories());
  }

  /**
   * The picker is given the whole tree but offers only its top; null stands for having no parent.
   */
  protected toOptions(categories: readonly MaintenanceCategoryItem[]): SelectOption[] {
    return MaintenanceCategoryOptionHelper.getOptions(MaintenanceCategoryHelper.getChildCategories(null, categories));
  }

  /**
   * The control may hold a deeper category, which is not among the picker's options, so the main
   * category above it is shown as chosen. An empty chain gives an empty list.
   */
  protected override chosenOption(): SelectOption[] {
    return MaintenanceCategoryOptionHelper.getOptions(this.chain().slice(0, 1));
  }

  /** Nothing: the category above is as much as there is to say. */
  protected chooseBelow(above: number | undefined, chosen: SelectKey | null): void {
    // A field whose options have gone lets go of its choice by itself.
    if (!above) return;
    // Setting a value from code does not make a control dirty, and `changeCategories` passes
    // nothing on until it is.
    this.control.markAsDirty();
    // Below Plumbing, choosing Toilet stores 8, and clearing the field stores 1. The shorter chain
    // then empties the deeper fields as well.
    this.control.setValue(chosen ?? above);
  }
}
