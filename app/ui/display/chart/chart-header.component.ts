/*
 * Passes the values of its form on to the widget around it, which merges them into the parameters
 * of its requests. It has to stand inside a chart widget, or its creation fails. The form is read
 * once, at the start.
 */
import { ChangeDetectionStrategy, Component, DestroyRef, type OnInit, inject, input } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import type { FormGroup } from '@angular/forms';
import { ChartWidgetComponent } from './chart-widget.component';

/** Title, total and own filter of a chart widget. */
@Component({
  selector: 'chart-header',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `<ng-content />`,
  host: { class: 'd-flex align-items-center' },
})
export class ChartHeaderComponent implements OnInit {
  readonly filterForm = input<FormGroup>();

  private readonly widget = inject(ChartWidgetComponent);
  private readonly destroyRef = inject(DestroyRef);

  ngOnInit(): void {
    const form = this.filterForm();
    if (!form) return;
    // Changes are reported only from now on, so the values at the start are handed over here,
    // without asking for a load.
    this.widget.onFilterPatch(form.value, { loadData: false });
    form.valueChanges.pipe(takeUntilDestroyed(this.destroyRef)).subscribe((value) => this.widget.onFilterPatch(value));
  }
}
