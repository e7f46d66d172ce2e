/*
 * Puts the states of a template into one short text: five states are listed in full, six give the
 * first five and then dots, and a custom scope without entries gives an empty text.
 */
import { DocumentSettingsType } from '@app/features/documents/template/api/document-scope';
import type { DocumentTemplate } from '@app/features/documents/template/api/document-template';

const MOST_NAMES = 5;

/** The states for which a template is: "Ohio, Texas". */
export function scopeName({ settings_type, settings = [] }: DocumentTemplate): string {
  if (settings_type === DocumentSettingsType.AllStates) return $localize`All states`;
  const names = settings.slice(0, MOST_NAMES).map(({ state }) => state.value);
  return names.join(', ') + (settings.length > MOST_NAMES ? '...' : '');
}
