import { DestroyRef, type Signal, computed, inject, signal, untracked } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import type { AbstractControl } from '@angular/forms';

/** What a control holds, with what is disabled in it. One that an input brings along is found by a function: `() => this.form().controls.name`. */
export function controlValueSignal<Control extends AbstractControl>(
  control: Control | (() => Control),
): Signal<ReturnType<Control['getRawValue']>> {
  const destroyRef = inject(DestroyRef);
  const found = computed(() => (typeof control === 'function' ? control() : control));
  const changes = computed(() => {
    const count = signal(0);
    const { valueChanges } = found();
    untracked(() => valueChanges.pipe(takeUntilDestroyed(destroyRef)).subscribe(() => count.update((before) => before + 1)));
    return count;
  });
  return computed(() => {
    changes()();
    return found().getRawValue();
  });
}
