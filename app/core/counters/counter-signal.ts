import { type Signal, computed, inject } from '@angular/core';
import type { CounterType } from './counter-type';
import { CounterService } from './counter.service';

/** One figure, for a field of a component or a service. */
export function counterSignal(key: CounterType): Signal<number> {
  const { counterStore } = inject(CounterService);
  return computed(() => counterStore()[key] ?? 0);
}
