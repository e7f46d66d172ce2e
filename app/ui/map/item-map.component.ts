import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  type ElementRef,
  NgZone,
  PendingTasks,
  ViewEncapsulation,
  afterNextRender,
  effect,
  inject,
  input,
  model,
  output,
  signal,
  viewChild,
} from '@angular/core';
import { StaticUrlConfig } from '@app/core/links/static-url-config';
import type { MapEngine } from './map-engine';
import type { MapBounds, MapItem } from './map-item';

/**
 * Items on a map, beside a list that says the same: `<item-map [countLabel]="countLabel" [items]="items()" [(selected)]="selected" />`.
 * It shows all of them, until the user moves it.
 */
@Component({
  selector: 'item-map',
  changeDetection: ChangeDetectionStrategy.OnPush,
  // The library draws the markers.
  encapsulation: ViewEncapsulation.None,
  template: `
    <div #surface class="map-surface"></div>
    @if (hasFailed()) {
      <p class="map-failure" role="status" i18n>The map can’t be shown here. The list has everything that is on it.</p>
    }
  `,
  styleUrl: './item-map.component.css',
})
export class ItemMapComponent {
  readonly items = input.required<readonly MapItem[]>();
  /** What a marker stands for that has several: "12 jobs". */
  readonly countLabel = input.required<(count: number) => string>();
  readonly selected = model<MapItem['id'] | null>();
  /** To begin with. Once there are none any more, it shows all again. */
  readonly bounds = input<MapBounds | null>();
  /** The user looks at another part. */
  readonly moved = output<MapBounds>();

  protected readonly hasFailed = signal(false);
  private readonly surface = viewChild.required<ElementRef<HTMLElement>>('surface');
  private readonly engine = signal<MapEngine | undefined>(undefined);

  constructor() {
    const [destroyRef, pendingTasks, zone] = [inject(DestroyRef), inject(PendingTasks), inject(NgZone)];
    const draw = async () => {
      const { MapEngine } = await import('./map-engine');
      if (destroyRef.destroyed) return;
      const engine = new MapEngine(this.surface().nativeElement, {
        style: `/config/${StaticUrlConfig.MAP_CONFIG}`,
        bounds: this.bounds(),
        countLabel: this.countLabel(),
        onMove: (bounds) => zone.run(() => this.moved.emit(bounds)),
        onSelect: (id) => zone.run(() => this.selected.set(id)),
      });
      destroyRef.onDestroy(() => engine.remove());
      engine.onError(() => this.hasFailed.set(true));
      this.engine.set(engine);
    };
    // Its pointer and timer events are no business of the page.
    afterNextRender(() => pendingTasks.run(() => zone.runOutsideAngular(draw).catch(() => this.hasFailed.set(true))));
    effect(() => {
      if (this.bounds() === null) zone.runOutsideAngular(() => this.engine()?.showAll());
    });
    effect(() => {
      const [items, selected] = [this.items(), this.selected()];
      zone.runOutsideAngular(() => this.engine()?.show(items, selected));
    });
  }
}
