import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, type OnInit, type TemplateRef, input, output } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule } from '@angular/forms';
import { BtnDefaultDirective } from '../../../buttons/btn-default.directive';
import { BtnDirective } from '../../../buttons/btn.directive';
import { ControlCheckboxGroupComponent } from '../../../forms/choices/control-checkbox-group.component';
import { ControlCheckboxItemComponent } from '../../../forms/choices/control-checkbox-item.component';
import { ControlRadioGroupComponent } from '../../../forms/choices/control-radio-group.component';
import { ControlRadioPointComponent } from '../../../forms/choices/control-radio-point.component';
import { PicklineAmountComponent } from '../../../forms/controls/pickline-amount.component';
import { PicklineDateRangeWrapperComponent } from '../../../forms/dates/pickline-date-range-wrapper.component';
import type { FilterValue } from '../../../lists/filter/filter-storage.service';
import { isSameValue } from '../../../services/is-same-value';
import type { FilterField } from '../list-filter';
import type { FilterTemplateContext } from './filter-template.directive';

/** Edits one filter of a list on a copy: the rows change with "Apply", and closing it drops what was chosen. */
@Component({
  selector: 'filter-item-popup',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDefaultDirective,
    BtnDirective,
    ControlCheckboxGroupComponent,
    ControlCheckboxItemComponent,
    ControlRadioGroupComponent,
    ControlRadioPointComponent,
    NgTemplateOutlet,
    PicklineAmountComponent,
    PicklineDateRangeWrapperComponent,
    ReactiveFormsModule,
  ],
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
  protected readonly amount = new FormGroup({ gte: new FormControl<number | null>(null), lte: new FormControl<number | null>(null) });

  protected get control(): FormControl {
    return this.form.controls[this.key()]!;
  }

  ngOnInit(): void {
    for (const key of [this.key(), ...(this.field().dependentKeys ?? [])]) this.form.addControl(key, new FormControl(this.value()[key]));
    if (this.field().range === 'amount') this.amount.reset(this.control.value ?? {});
  }

  protected clear(): void {
    this.applied.emit(Object.fromEntries(Object.keys(this.form.controls).map((key) => [key, null])));
  }

  protected apply(): void {
    if (this.form.invalid || this.amount.invalid) return;
    if (this.field().range === 'amount') this.control.setValue(this.amount.value);
    const value = Object.fromEntries(Object.entries(this.form.value).map(([key, each]) => [key, isNothing(each) ? null : each]));
    const key = this.key();
    // A control of its own keeps those that depend on it in line; plain choices know nothing of them.
    const isOther = !this.template() && !isSameValue(value[key], this.value()[key] ?? null);
    this.applied.emit(isOther ? { ...Object.fromEntries(Object.keys(value).map((each) => [each, null])), [key]: value[key] } : value);
  }
}

/** An empty list, or a range without bounds. */
const isNothing = (value: unknown): boolean => typeof value === 'object' && Object.values(value ?? {}).every((each) => each == null);
