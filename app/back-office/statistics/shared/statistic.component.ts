/*
 * Builds the filters and the tick boxes of one figure from its description and keeps what was
 * chosen in signals. `ngOnInit` makes the controls and subscribes to them. From then on `follow`
 * takes over each change of the filters and opens or closes those that depend on others, while
 * `choose` does the same for the ticked series. The formatter and the shown names are computed
 * from these signals. The period comes from outside, in `filter`, and is kept apart from the
 * figure's own filters.
 */
import { ChangeDetectionStrategy, Component, DestroyRef, type OnInit, computed, inject, input, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup, FormRecord, ReactiveFormsModule } from '@angular/forms';
import { ChartBarsComponent } from '@app/ui/display/chart/chart-bars.component';

import { ChartDonutComponent } from '@app/ui/display/chart/chart-donut.component';
import { ChartHeaderComponent } from '@app/ui/display/chart/chart-header.component';
import { ChartLegendComponent } from '@app/ui/display/chart/chart-legend.component';
import { ChartLoaderDataDirective } from '@app/ui/display/chart/chart-loader-data.directive';
import { ChartSharesComponent } from '@app/ui/display/chart/chart-shares.component';
import { ChartTreemapComponent } from '@app/ui/display/chart/chart-treemap.component';
import { ChartWidgetComponent } from '@app/ui/display/chart/chart-widget.component';
import { InfoIconDirective } from '@app/ui/display/status/info-icon.directive';
import { TooltipDirective } from '@app/ui/display/tooltip/tooltip.directive';
import { ControlCheckboxComponent } from '@app/ui/forms/checkbox/control-checkbox.component';
import { PicklineSwitchComponent } from '@app/ui/forms/controls/pickline-switch.component';
import { PicklineSelectComponent } from '@app/ui/forms/select/pickline-select.component';
import { startWith } from 'rxjs';
import type { Statistic } from './statistics-page';

/** A figure with its title, its own filters and its charts. */
@Component({
  selector: 'statistic',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ChartBarsComponent,
    ChartDonutComponent,
    ChartHeaderComponent,
    ChartLegendComponent,
    ChartLoaderDataDirective,
    ChartSharesComponent,
    ChartTreemapComponent,
    ChartWidgetComponent,
    ControlCheckboxComponent,
    InfoIconDirective,
    PicklineSelectComponent,
    PicklineSwitchComponent,
    ReactiveFormsModule,
    TooltipDirective,
  ],
  templateUrl: './statistic.component.html',
  styleUrl: './statistic.component.css',
})
export class StatisticComponent implements OnInit {
  readonly statistic = input.required<Statistic>();
  readonly filter = input.required<object>();

  protected readonly ring = { height: 160 };
  protected readonly form = new FormGroup<Record<string, FormControl<unknown>>>({});
  /**
   * Filled once in `ngOnInit`, so an instance keeps the controls of the statistic it began with.
   */
  protected controls: { key: string; control: NonNullable<Statistic['controls']>[string] }[] = [];

  private readonly ownFilter = signal<Readonly<Record<string, unknown>>>({});
  /**
   * The function goes first; the fixed formatter applies where there is no function or where it
   * returns nothing for these filters.
   */
  protected readonly formatter = computed(() => this.statistic().formatterFor?.(this.ownFilter()) ?? this.statistic().formatter);

  protected readonly choice = new FormRecord<FormControl<boolean>>({});
  /** The series that are ticked, where there is a choice. */
  protected readonly names = signal<readonly string[] | undefined>(undefined);
  /**
   * What was ticked goes before what the filters suggest. Until the first tick changes, `names` is
   * undefined and `namesFor` decides.
   */
  protected readonly shownNames = computed(() => this.names() ?? this.statistic().namesFor?.(this.ownFilter()));
  private readonly destroyRef = inject(DestroyRef);

  /**
   * Required inputs have no value yet in the constructor, so the controls can only be built here.
   * In both forms they are added before the subscription, because `addControl` emits too and would
   * start the handlers with a form that is half built.
   */
  ngOnInit(): void {
    this.controls = Object.entries(this.statistic().controls ?? {}).map(([key, control]) => ({ key, control }));
    for (const { key, control } of this.controls) this.form.addControl(key, new FormControl(control.value ?? null));
    // The first run, caused by `startWith`, applies the initial values, so that dependent filters
    // are closed from the beginning. Its null isn't used, as the raw value is read from the form.
    // That contains disabled controls too, which `value` would leave out.
    this.form.valueChanges.pipe(startWith(null), takeUntilDestroyed(this.destroyRef)).subscribe(() => this.follow(this.form.getRawValue()));
    for (const name of this.statistic().series ?? []) this.choice.addControl(name, new FormControl(true, { nonNullable: true }));
    this.choice.valueChanges.pipe(takeUntilDestroyed(this.destroyRef)).subscribe(() => this.choose());
  }

  private follow(filter: Readonly<Record<string, unknown>>): void {
    this.ownFilter.set(filter);
    for (const { key, control } of this.controls) {
      const own = this.form.controls[key]!;
      // Acts only if the state has to change, so a filter that stays open keeps what was chosen in
      // it.
      if (control.isOpen && control.isOpen(filter) !== own.enabled) {
        // A filter that opens is just enabled. One that closes first goes back to its starting
        // value, so that it opens with that the next time. `emitEvent: false` keeps these steps
        // from calling `follow` again while it runs.
        if (own.disabled) own.enable({ emitEvent: false });
        else own.reset(control.value, { emitEvent: false });
        if (!control.isOpen(filter)) own.disable({ emitEvent: false });
      }
    }
  }

  /** One has to stay. */
  private choose(): void {
    // Read from the controls, since the value of the form leaves out a disabled one, and the last
    // ticked box is just that.
    const controls = Object.entries(this.choice.controls);
    const chosen = controls.filter(([, { value }]) => value);
    for (const [, control] of controls) {
      // With A, B and C, unticking A and B locks C. Ticking A again makes two, and all are
      // enabled. Without `emitEvent: false` each of these calls would lead back here.
      if (chosen.length === 1 && control.value) control.disable({ emitEvent: false });
      else control.enable({ emitEvent: false });
    }
    // In the order of `series`, not in that of the ticking.
    this.names.set(chosen.map(([name]) => name));
  }
}
