/*
 * Adds up the named counters and shows the sum as a small badge, or nothing while the sum is 0.
 * The host has no box of its own, so the badge is placed against the nearest positioned element
 * around it.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import type { CounterType } from '@app/core/counters/counter-type';
import { CounterService } from '@app/core/counters/counter.service';

/** How many things wait behind a link, at its corner. */
@Component({
  selector: 'counter-badge',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (sum()) {
      <i class="badge s-animated bounceIn" data-test="counter"> {{ sum() }} </i>
    }
  `,
  styles: `
    /* The link keeps its own layout. */
    :host {
      display: contents;
    }

    .badge {
      position: absolute;
      right: -4px;
      bottom: -4px;
      min-width: 18px;
      padding: 0 5px;
      border-radius: 9px;
      background: var(--danger);
      color: #fff;
      font: 700 11px/18px var(--font);
      text-align: center;
      user-select: none;
    }
  `,
})
export class CounterBadgeComponent {
  readonly counterType = input.required<CounterType | readonly CounterType[]>();

  private readonly counters = inject(CounterService).counterStore;
  /**
   * Flattening lets one type and a list go the same way. A counter without a value adds 0, and a
   * type named twice counts twice.
   */
  protected readonly sum = computed(() => [this.counterType()].flat().reduce((sum, type) => sum + (this.counters()[type] ?? 0), 0));
}
