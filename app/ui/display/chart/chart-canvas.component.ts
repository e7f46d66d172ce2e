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
  untracked,
} from '@angular/core';
import type { EChartsCoreOption, EChartsType } from 'echarts/core';

/** Once somebody is about to see one, those further down are drawn too: they would be missing in print. */
const isWanted = signal(false);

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
    const draw = () =>
      pendingTasks.run(async () => {
        await idle();
        if (destroyRef.destroyed) return;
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
      });
    afterNextRender(() => onceInSight(host, destroyRef, () => isWanted.set(true)));
    effect(() => {
      if (isWanted()) void untracked(draw);
    });
    effect(() => {
      const options = this.options();
      zone.runOutsideAngular(() => this.chart()?.setOption(options, { notMerge: true }));
    });
  }
}

/** The library is larger than a page: it comes once somebody is about to see a chart, and the page has drawn all else. */
function onceInSight(host: HTMLElement, destroyRef: DestroyRef, run: () => void): void {
  if (!('IntersectionObserver' in window)) return run();
  const see = (entries: IntersectionObserverEntry[]) => {
    if (!entries.at(-1)!.isIntersecting) return;
    observer.disconnect();
    run();
  };
  const observer = new IntersectionObserver(see, { rootMargin: '200px' });
  observer.observe(host);
  destroyRef.onDestroy(() => observer.disconnect());
}

const idle = (): Promise<unknown> =>
  'requestIdleCallback' in window ? new Promise((resolve) => requestIdleCallback(resolve, { timeout: 1000 })) : Promise.resolve();
