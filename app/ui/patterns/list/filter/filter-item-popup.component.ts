import { ChangeDetectionStrategy, Component, type OnInit, type TemplateRef, input, output } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule } from '@angular/forms';
import { BtnDefaultDirective } from '../../../buttons/btn-default.directive';
import { BtnDirective } from '../../../buttons/btn.directive';
import type { FilterValue } from '../../../lists/filter/filter-storage.service';
import { withoutNothing } from '../../../lists/filter/filter-empty';
import { isSameValue } from '../../../services/is-same-value';
import type { FilterField } from '../list-filter';
import { FilterControlComponent } from './filter-control.component';
import type { FilterTemplateContext } from './filter-template.directive';

/** Edits one filter of a list on a copy: the rows change with "Apply", and closing it drops what was chosen. */
@Component({
  selector: 'filter-item-popup',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDefaultDirective, BtnDirective, FilterControlComponent, ReactiveFormsModule],
  templateUrl: './filter-item-popup.component.html',
  styleUrl: './filter-item-popup.component.css',
})
export class FilterItemPopupComponent implements OnInit {
  readonly key = input.required<string>();
  readonly field = input.required<FilterField>();
  readonly value = input.required<FilterValue>();
  readonly template = input<TemplateRef<FilterTemplateContext>>();
  /** The new values of this filter and of those that depend on it. */
  readonly applied = output<FilterValue>();

  protected readonly form = new FormGroup<Record<string, FormControl>>({});

  ngOnInit(): void {
    const { dependentKeys = [], suggested } = this.field();
    for (const key of [this.key(), ...dependentKeys]) this.form.addControl(key, new FormControl(this.value()[key]));
    const control = this.form.controls[this.key()]!;
    if (suggested !== undefined && control.value == null) control.setValue(suggested);
  }

  protected clear(): void {
    this.applied.emit(Object.fromEntries(Object.keys(this.form.controls).map((key) => [key, null])));
  }

  protected apply(): void {
    if (this.form.invalid) return;
    const value = withoutNothing(this.form.value);
    const key = this.key();
    // A control of its own keeps those that depend on it in line; plain choices know nothing of them.
    const isOther = !this.template() && !isSameValue(value[key], this.value()[key] ?? null);
    this.applied.emit(isOther ? { ...Object.fromEntries(Object.keys(value).map((each) => [each, null])), [key]: value[key] } : value);
  }
}
