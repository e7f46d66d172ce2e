import { ChangeDetectionStrategy, Component, DestroyRef, type OnInit, inject, input, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup, FormRecord, ReactiveFormsModule } from '@angular/forms';
import { ChartBarsComponent } from '@app/ui/display/chart/chart-bars.component';

import { ChartDonutComponent } from '@app/ui/display/chart/chart-donut.component';
import { ChartHeaderComponent } from '@app/ui/display/chart/chart-header.component';
import { ChartLegendComponent } from '@app/ui/display/chart/chart-legend.component';
import { ChartLoaderDataDirective } from '@app/ui/display/chart/chart-loader-data.directive';
import { ChartTreemapComponent } from '@app/ui/display/chart/chart-treemap.component';
import { ChartWidgetComponent } from '@app/ui/display/chart/chart-widget.component';
import { InfoIconDirective } from '@app/ui/display/status/info-icon.directive';
import { TooltipDirective } from '@app/ui/display/tooltip/tooltip.directive';
import { ControlCheckboxComponent } from '@app/ui/forms/checkbox/control-checkbox.component';
import { PicklineSwitchComponent } from '@app/ui/forms/controls/pickline-switch.component';
import { PicklineSelectComponent } from '@app/ui/forms/select/pickline-select.component';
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

  protected readonly form = new FormGroup<Record<string, FormControl<unknown>>>({});
  protected controls: { key: string; control: NonNullable<Statistic['controls']>[string] }[] = [];

  protected readonly choice = new FormRecord<FormControl<boolean>>({});
  /** The series that are ticked, where there is a choice. */
  protected readonly names = signal<readonly string[] | undefined>(undefined);
  private readonly destroyRef = inject(DestroyRef);

  ngOnInit(): void {
    this.controls = Object.entries(this.statistic().controls ?? {}).map(([key, control]) => ({ key, control }));
    for (const { key, control } of this.controls) this.form.addControl(key, new FormControl(control.value ?? null));
    for (const name of this.statistic().series ?? []) this.choice.addControl(name, new FormControl(true, { nonNullable: true }));
    this.choice.valueChanges.pipe(takeUntilDestroyed(this.destroyRef)).subscribe(() => this.choose());
  }

  /** One has to stay. */
  private choose(): void {
    const controls = Object.entries(this.choice.controls);
    const chosen = controls.filter(([, { value }]) => value);
    for (const [, control] of controls) {
      if (chosen.length === 1 && control.value) control.disable({ emitEvent: false });
      else control.enable({ emitEvent: false });
    }
    this.names.set(chosen.map(([name]) => name));
  }
}
