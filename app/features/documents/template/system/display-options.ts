import type { SelectOption } from '@app/ui/forms/options/select-option';
import { type UsState, usStateI18n } from '@app/ui/forms/options/us-state.options';
import type { SystemState } from '../api/document.api';

export const ALL_STATES = 'all';

/** Names a state in the address: "NC". */
export const keyOf = ({ state }: SystemState): string => state?.abbreviation ?? ALL_STATES;

/** The states in which a form can be shown, in the order of the host. */
export const displayOptions = (entries: readonly SystemState[]): SelectOption[] =>
  entries.map((entry) => ({
    key: keyOf(entry),
    value: entry.state ? usStateI18n[entry.state.abbreviation as UsState] : $localize`All states`,
  }));
