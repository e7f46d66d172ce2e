/*
 * Offers two selects that depend on each other: a main category, and several of the categories
 * directly below it. The main value lives in the bound control and is mirrored in a signal, from
 * which the sub-category options are computed. A change of the main category updates that signal
 * first and then resets or restores the sub-category control in the parent form.
 */
import { ChangeDetectionStrategy, Component, type OnInit, computed, input, signal } from '@angular/core';
import { type FormControl, type FormGroup, ReactiveFormsModule } from '@angular/forms';
import { getBoundControl, injectBoundControl } from '@app/ui/forms/controls/bound-control';
import { PassThroughControlDirective } from '@app/ui/forms/controls/pass-through-control.directive';
import { SelectOptionsHelper } from '@app/ui/forms/options/select-options.helper';
import { PicklineSelectComponent } from '@app/ui/forms/select/pickline-select.component';
import { FilterLimitDirective } from '@app/ui/lists/filter/filter-limit.directive';
import type { MaintenanceFilterCategory } from '../api/maintenance.api';

/** The filter of a list by main category, and by some of those below it. */
@Component({
  selector: 'maintenance-categories-filter-element',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FilterLimitDirective, PicklineSelectComponent, ReactiveFormsModule],
  template: `
    <pickline-select
      allowClear
      data-test="category-select"
      i18n-placeholder
      placeholder="Category"
      [formControl]="control"
      [options]="mainCategories()"
    />
    <pickline-select
      allowClear
      data-test="sub-category-select"
      filterLimit
      i18n-placeholder
      placeholder="Sub-categories"
      select="multiple"
      [formControl]="subCategory"
      [options]="subCategories()"
    />
  `,
  styles: `
    :host {
      display: grid;
      gap: 10px;
      margin-bottom: 20px;
    }

    pickline-select {
      margin-bottom: 0;
    }
  `,
  hostDirectives: [PassThroughControlDirective],
})
export class MaintenanceCategoriesFilterElementComponent implements OnInit {
  readonly parentFormGroup = input.required<FormGroup<Record<string, FormControl>>>();
  /** The control of those below. */
  readonly fieldnameSubCategory = input('sub_category_id');
  /** Of two levels. Nothing while they load. */
  readonly categories = input.required<readonly MaintenanceFilterCategory[] | undefined>();

  private readonly binding = injectBoundControl();
  /**
   * Mirrors the main control as a number, because a computed signal does not notice changes of a
   * form control. Null stands for no choice: null, an empty text and texts that are no number all
   * end up there.
   */
  private readonly chosen = signal<number | null>(null);
  protected readonly mainCategories = computed(() => this.optionsBelow(null));
  /**
   * Without a main category the list is empty rather than the top level, which a parent of null
   * would give.
   */
  protected readonly subCategories = computed(() => (this.chosen() ? this.optionsBelow(this.chosen()) : []));

  protected get control(): FormControl<number | string | null> {
    return getBoundControl(this.binding);
  }

  protected get subCategory(): FormControl {
    return this.parentFormGroup().controls[this.fieldnameSubCategory()]!;
  }

  ngOnInit(): void {
    // The address has texts.
    this.chosen.set(Number(this.control.value) || null);
    // Remembers the pair the element opened with. Opened with main 1 and sub [11], a switch to 2
    // sets the sub-categories to null, and a switch back to 1 sets [11] again. Sub-categories
    // picked later are not remembered.
    const former = { main: this.chosen(), sub: this.subCategory.value as unknown };
    this.control.valueChanges.subscribe((value) => {
      this.chosen.set(Number(value) || null);
      // Whoever comes back to the category finds those again.
      this.subCategory.setValue(this.chosen() === former.main ? former.sub : null);
    });
  }

  /**
   * Main categories are those whose parent_id is null. The comparison is strict, so a parent given
   * as the text "1" would match nothing, which is why chosen holds numbers. While the categories
   * load, the result is undefined and not an empty list.
   */
  private optionsBelow(parent: number | null) {
    const found = this.categories()?.filter(({ parent_id }) => parent_id === parent);
    return found && SelectOptionsHelper.transform(found);
  }
}
