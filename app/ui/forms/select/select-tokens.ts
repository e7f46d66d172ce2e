import { InjectionToken, type ModelSignal } from '@angular/core';
import type { AbstractControl } from '@angular/forms';
import type { SelectKey, SelectSettings, SelectValue } from './select-settings';

/** What a directive can do with the picker on whose element it stands. */
export interface ControlSelect {
  readonly control: AbstractControl;
  readonly settings: ModelSignal<SelectSettings | undefined>;
  /** In a picker of several, in addition to the others. */
  choose(key: SelectKey): void;
  /** Loads the options anew. */
  refresh(): Promise<void>;
}

/** A picker that wraps a select registers itself here, for the directives on its element. */
export const CONTROL_SELECT = new InjectionToken<ControlSelect>('CONTROL_SELECT');

/** A directive on the select may correct every choice before the form gets it, for example to keep a limit. */
export const TEMPORARY_VALUE_CHANGE = new InjectionToken<(value: SelectValue) => SelectValue>('TEMPORARY_VALUE_CHANGE');
