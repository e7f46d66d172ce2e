import { InjectionToken } from '@angular/core';
import type { AbstractControl } from '@angular/forms';
import type { SelectValue } from './select-settings';

/** A picker that wraps a select registers itself here, for the directives on its element. */
export const CONTROL_SELECT = new InjectionToken<{ control: AbstractControl }>('CONTROL_SELECT');

/** A directive on the select may correct every choice before the form gets it, for example to keep a limit. */
export const TEMPORARY_VALUE_CHANGE = new InjectionToken<(value: SelectValue) => SelectValue>('TEMPORARY_VALUE_CHANGE');
