import { type Signal, computed, effect, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import type { AbstractControl } from '@angular/forms';

export const controlValueSignal = <Value>(control: AbstractControl<Value>): Signal<Value> =>
  toSignal(control.valueChanges, { initialValue: control.value });

/** Of a form that a component gets as its input, with what is disabled in it. */
export function rawValueSignal<Control extends AbstractControl>(control: Signal<Control>): Signal<ReturnType<Control['getRawValue']>> {
  const changes = signal(0);
  effect((onCleanup) => {
    const subscription = control().valueChanges.subscribe(() => changes.update((count) => count + 1));
    onCleanup(() => subscription.unsubscribe());
  });
  return computed(() => {
    changes();
    return control().getRawValue();
  });
}
