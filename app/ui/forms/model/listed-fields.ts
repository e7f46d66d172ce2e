import type { AbstractControl } from '@angular/forms';

interface FieldList {
  readonly name: string;
  readonly keys: readonly string[];
}

const lists = new WeakMap<AbstractControl, FieldList>();

/**
 * Fields that are a list to the host, such as two more phone numbers of a contact: two people may each add one. The changes of that list
 * are sent under its name.
 */
export function listed<Controls extends Record<string, AbstractControl>>(name: string, controls: Controls): Controls {
  const list = { name, keys: Object.keys(controls) };
  for (const control of Object.values(controls)) lists.set(control, list);
  return controls;
}

export const listOf = (control: AbstractControl): FieldList | undefined => lists.get(control);

export const entriesOf = ({ keys }: FieldList, values: unknown): unknown[] => keys.map((key) => Object(values)[key]).filter(Boolean);
