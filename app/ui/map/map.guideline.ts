/*
 * Shows an item-map with three sample homes, one of them selected from the start. The two-way
 * binding writes the id of a clicked marker back into the signal.
 */
import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { ItemMapComponent } from './item-map.component';
import type { MapItem } from './map-item';

/** Items by their places. Those that would cover each other are one marker with their number. */
@Component({
  selector: 'guideline-map',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ItemMapComponent],
  template: `<item-map [countLabel]="countLabel" [items]="homes" [(selected)]="selected" />`,
  styles: `
    item-map {
      height: 480px;
    }
  `,
})
export default class MapGuideline {
  protected readonly countLabel = (count: number): string => `${count} homes`;
  /**
   * The first two lie less than 0.01 degrees apart, so from afar they share one marker that says
   * 2.
   */
  protected readonly homes: MapItem[] = [
    { id: 1, coordinates: [-97.742, 30.254], label: '$1,480' },
    { id: 2, coordinates: [-97.735, 30.259], label: '$1,390' },
    { id: 3, coordinates: [-104.99, 39.754], label: '$1,990' },
  ];
  protected readonly selected = signal<MapItem['id'] | null | undefined>(3);
}
