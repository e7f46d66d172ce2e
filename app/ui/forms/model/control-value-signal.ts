import type { Signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import type { AbstractControl } from '@angular/forms';

export const controlValueSignal = <Value>(control: AbstractControl<Value>): Signal<Value> =>
  toSignal(control.valueChanges, { initialValue: control.value });
