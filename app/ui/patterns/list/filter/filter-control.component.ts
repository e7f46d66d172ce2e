/*
 * Looks up one filter's control by key in a form that the parent owns, so what is edited lands
 * there directly and the parent decides when it counts. An amount range takes a detour: its two
 * bounds live in a small group of their own, which is filled once from the control and then writes
 * back into it.
 */
import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, type OnInit, type TemplateRef, input } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule } from '@angular/forms';
import { ControlCheckboxGroupComponent } from '../../../forms/choices/control-checkbox-group.component';
import { ControlCheckboxItemComponent } from '../../../forms/choices/control-checkbox-item.component';
import { ControlRadioGroupComponent } from '../../../forms/choices/control-radio-group.component';
import { ControlRadioPointComponent } from '../../../forms/choices/control-radio-point.component';
import { PicklineAmountComponent } from '../../../forms/controls/pickline-amount.component';
import { PicklineDateRangeWrapperComponent } from '../../../forms/dates/pickline-date-range-wrapper.component';
import { ValidationFieldDirective } from '../../../forms/validation/validation-field.directive';
import type { FilterField } from '../list-filter';
import type { FilterTemplateContext } from './filter-template.directive';

/** What edits the value of one filter: as its field declares it, or the page's own control. */
@Component({
  selector: 'filter-control',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ControlCheckboxGroupComponent,
    ControlCheckboxItemComponent,
    ControlRadioGroupComponent,
    ControlRadioPointComponent,
    NgTemplateOutlet,
    PicklineAmountComponent,
    PicklineDateRangeWrapperComponent,
    ReactiveFormsModule,
    ValidationFieldDirective,
  ],
  templateUrl: './filter-control.component.html',
  styles: `
    :host {
      display: block;
    }

    /* Fields bring their own. */
    .name {
      margin-bottom: var(--space-2);
      color: var(--ink);
      font-weight: 600;
    }

    control-radio-group,
    control-checkbox-group {
      display: grid;
      grid-template-columns: repeat(auto-fill, minmax(150px, 1fr));
      /* As far from what follows as a field is. */
      margin-bottom: 20px;
    }

    .bounds {
      display: grid;
      grid-template-columns: 1fr 1fr;
      gap: var(--space-2);
    }
  `,
})
export class FilterControlComponent implements OnInit {
  readonly key = input.required<string>();
  readonly field = input.required<FilterField>();
  readonly form = input.required<FormGroup<Record<string, FormControl>>>();
  readonly template = input<TemplateRef<FilterTemplateContext>>();

  /**
   * The form keeps both bounds as one value, `{ gte, lte }`, while each of the two needs a control
   * of its own to be edited.
   */
  protected readonly amount = new FormGroup({ gte: new FormControl<number | null>(null), lte: new FormControl<number | null>(null) });

  /**
   * The form must hold a control under this key before this is read: the `!` checks nothing at run
   * time.
   */
  protected get control(): FormControl {
    return this.form().controls[this.key()]!;
  }

  ngOnInit(): void {
    if (this.field().range !== 'amount') return;
    // Filled before anyone listens: `reset` emits too, and with the subscription first, merely
    // opening would turn a control of null into `{ gte: null, lte: null }`.
    this.amount.reset(this.control.value ?? {});
    // Typing 10 as the lower bound sets the control to `{ gte: 10, lte: null }`. It goes one way:
    // a later change of the control doesn't come back into the bounds.
    this.amount.valueChanges.subscribe((value) => this.control.setValue(value));
  }
}
