/*
 * Edits copies of a list's filters in a modal and writes them to the list's form in one patch. The
 * copies are made from the values at the moment of opening, so closing it any other way leaves the
 * list as it was. The modal closes without a result, since the form itself carries the change.
 */
import { ChangeDetectionStrategy, Component, type TemplateRef } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule } from '@angular/forms';
import { withoutNothing } from '../../../lists/filter/filter-empty';
import type { FilterValue } from '../../../lists/filter/filter-storage.service';
import { ModalBase } from '../../../modal/modal-base';
import { ModalModule } from '../../../modal/modal.module';
import { FilterControlComponent } from './filter-control.component';
import type { FilterTemplateContext } from './filter-template.directive';
import type { FilteredList } from './filter.component';

export interface FilterMainData {
  list: FilteredList;
  /** What "Reset" puts back. All others become empty. */
  default?: FilterValue;
  templates: Partial<Record<string, TemplateRef<FilterTemplateContext>>>;
}

/** All filters of a list in a panel at the side. The rows change with "Apply". */
@Component({
  selector: 'filter-main',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FilterControlComponent, ModalModule, ReactiveFormsModule],
  templateUrl: './filter-main.component.html',
})
export class FilterMainComponent extends ModalBase<FilterMainData> {
  private readonly mainForm = this.modalRef.data.list.form;

  protected readonly templates = this.modalRef.data.templates;
  /**
   * A filter without a label isn't listed here, but can still get a control below as the dependent
   * of another.
   */
  protected readonly fields = Object.entries(this.modalRef.data.list.filter.fields).filter(([, { label }]) => label);
  /**
   * A key that occurs twice, as a filter and as a dependent, ends up as one control.
   */
  protected readonly form = new FormGroup<Record<string, FormControl>>(
    Object.fromEntries(
      this.fields
        .flatMap(([key, { dependentKeys = [] }]) => [key, ...dependentKeys])
        .map((key) => [key, new FormControl(this.mainForm.value[key])]),
    ),
  );

  protected reset(): void {
    const empty = Object.fromEntries(Object.keys(this.form.controls).map((key) => [key, null]));
    // The defaults come last and win: `{ a: null, b: null }` with a default of `{ a: 1 }` gives `{
    // a: 1, b: null }`. Keys in neither keep their value.
    this.mainForm.patchValue({ ...empty, ...this.modalRef.data.default });
    this.modalRef.close();
  }

  protected apply(): void {
    if (this.form.invalid) return;
    this.mainForm.patchValue(withoutNothing(this.form.value));
    this.modalRef.close();
  }
}
