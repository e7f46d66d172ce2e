import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  ElementRef,
  NgZone,
  PendingTasks,
  afterNextRender,
  effect,
  inject,
  input,
  signal,
} from '@angular/core';
import type { EChartsCoreOption, EChartsType } from 'echarts/core';

/** The surface that a chart is drawn on, in the size of its box. */
@Component({
  selector: 'chart-canvas',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: '',
  host: { role: 'img', '[attr.aria-label]': 'label()' },
  styles: `
    :host {
      display: block;
      position: absolute;
      inset: 0;
    }
  `,
})
export class ChartCanvasComponent {
  readonly options = input.required<EChartsCoreOption>();
  /** What the picture shows, in words. */
  readonly label = input.required<string>();

  private readonly chart = signal<EChartsType | undefined>(undefined);

  constructor() {
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    const destroyRef = inject(DestroyRef);
    const pendingTasks = inject(PendingTasks);
    const zone = inject(NgZone);
    afterNextRender(() =>
      pendingTasks.run(async () => {
        const { createChart } = await import('./chart-engine');
        if (destroyRef.destroyed) return;
        // Its pointer and timer events are no business of the page.
        zone.runOutsideAngular(() => {
          const chart = createChart(host);
          const observer = new ResizeObserver(() => chart.resize());
          observer.observe(host);
          destroyRef.onDestroy(() => {
            observer.disconnect();
            chart.dispose();
          });
          this.chart.set(chart);
        });
      }),
    );
    effect(() => {
      const options = this.options();
      zone.runOutsideAngular(() => this.chart()?.setOption(options, { notMerge: true }));
    });
  }
}
