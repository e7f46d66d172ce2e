/*
 * Lets the user pick a category from a searchable list, then refine the choice with a row of
 * buttons. The base picker loads the items through one method and turns them into options through
 * another, and it keeps the chosen item that the buttons are derived from. A click on a button
 * goes through the same choosing step as the list does, so the control, the chosen item and the
 * row move on together.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { outputFromObservable } from '@angular/core/rxjs-interop';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import type { SelectOption } from '@app/ui/forms/options/select-option';
import { ListPicker } from '@app/ui/patterns/picker/list-picker';
import { PickerFieldComponent } from '@app/ui/patterns/picker/picker-field.component';
import { filter, firstValueFrom } from 'rxjs';
import type { MaintenanceCategoryItem } from './api/maintenance-category';
import { MaintenanceCategoryHelper } from './api/maintenance-category.helper';
import { MaintenanceCategoryOptionHelper } from './api/maintenance-category-option.helper';
import { MaintenanceCategoryService } from './api/maintenance-category.service';

/** Finds a category of any level by its name and by those above it. What lies below the found one, or beside it, is offered at a click. */
@Component({
  selector: 'maintenance-wizard-category-search',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDefaultDirective, PickerFieldComponent],
  template: `
    <picker-field [picker]="this" />
    <div class="offered">
      @for (category of offered(); track category.id) {
        <button
          btn-default
          size="sm"
          type="button"
          [attr.aria-pressed]="category === chosen()"
          [attr.data-test]="category.name"
          [class.selected]="category === chosen()"
          [color]="category === chosen() ? 'primary' : 'neutral'"
          (click)="onSelectCategory(category)"
        >
          {{ category.name }}
        </button>
      }
    </div>
  `,
  styles: `
    .offered {
      display: flex;
      flex-wrap: wrap;
      gap: var(--space-2);
      margin-top: var(--space-3);

      &:empty {
        display: none;
      }
    }
  `,
})
export class MaintenanceWizardCategorySearchComponent extends ListPicker<MaintenanceCategoryItem> {
  override readonly test = 'category-search';
  private readonly maintenanceCategoryService = inject(MaintenanceCategoryService);

  /** The user has found another one. */
  readonly categoryChange = outputFromObservable(this.chosen$.pipe(filter(() => this.control.dirty)));

  /**
   * With children below the chosen category, those are offered. A leaf offers its parent's
   * children instead, itself among them, which is when a button appears pressed. A leaf without a
   * parent offers nothing, and so does an empty choice.
   */
  protected readonly offered = computed(() => {
    const chosen = this.chosen();
    // Until the list has loaded there are no items, so an empty list stands in.
    const below = (id: number | null) => MaintenanceCategoryHelper.getChildCategories(id, this.items() ?? []);
    if (!chosen) return [];
    const children = below(chosen.id);
    return children.length || !chosen.parent_id ? children : below(chosen.parent_id);
  });

  protected load(): Promise<MaintenanceCategoryItem[]> {
    return firstValueFrom(this.maintenanceCategoryService.getCategories());
  }

  protected toOptions(categories: readonly MaintenanceCategoryItem[]): SelectOption[] {
    return MaintenanceCategoryOptionHelper.getSearchOptions(categories);
  }

  protected onSelectCategory({ id }: MaintenanceCategoryItem): void {
    // Has to come before the choice: the change output looks at the dirty flag when the chosen
    // item is emitted, and would swallow this click on a pristine control.
    this.control.markAsDirty();
    this.choose(id);
  }
}
