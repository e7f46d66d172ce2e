import { type AbstractControl, FormGroup } from '@angular/forms';
import { type ListChanges, isListChanges, keyOf, mergeList } from '@app/core/http/list-changes';
import { isPlainObject } from '@app/core/model/object.helper';
import { changesOf } from './form-changes';
import { FormRows } from './form-rows';
import { entriesOf, listOf } from './listed-fields';

/**
 * Brings a form up to date with a record that others may have changed since it was `saved`. What the user has changed stays. Gives what
 * is saved from then on.
 */
export const layRecord = (form: FormGroup, saved: unknown, record: object): unknown => lay(form, saved, changesOf(form, saved), record);

type Named = Readonly<Record<string, unknown>>;

function lay(control: AbstractControl, saved: unknown, changes: unknown, now: unknown): unknown {
  // Not every field is one of the record.
  if (now === undefined) return changes === undefined ? control.getRawValue() : saved;
  if (control instanceof FormGroup) {
    const [before, changed, fields] = [saved, changes, now].map((value) => Object(value) as Named);
    const laid = Object.entries<AbstractControl>(control.controls).map(([key, child]) => {
      const list = listOf(child);
      const changes = list && changed![list.name];
      if (!changes) return [key, lay(child, before![key], changed![key], fields![key])];
      child.patchValue(mergeList(entriesOf(list, now), changes)[list.keys.indexOf(key)] ?? null, { onlySelf: true });
      return [key, fields![key]];
    });
    control.updateValueAndValidity({ onlySelf: true });
    return Object.fromEntries(laid);
  }
  if (control instanceof FormRows && Array.isArray(now)) {
    const hasIds = now.every((entry) => isPlainObject(entry) && keyOf(entry));
    if (hasIds && (changes === undefined || isListChanges(changes))) return layRows(control, saved, changes ?? {}, now);
    if (changes === undefined) (control as FormRows<AbstractControl, unknown>).fill(now);
  }
  if (changes === undefined) control.patchValue(now, { onlySelf: true });
  else if (isListChanges(changes) && Array.isArray(now)) control.patchValue(mergeList(now, changes), { onlySelf: true });
  return changes === undefined ? control.getRawValue() : now;
}

/** Entries of others come and go. Those without an id are in the record by now, unless the user has just added them. */
function layRows(rows: FormRows<AbstractControl, unknown>, saved: unknown, changes: ListChanges, now: readonly unknown[]): unknown {
  const { added = {}, changed = {}, removed = [] } = changes;
  const entries = new Map(now.map((entry) => [keyOf(entry), entry]));
  const before = new Map([saved].flat().map((entry) => [keyOf(entry), entry]));
  const laid = new Map<unknown, unknown>(entries);
  for (const [place, row] of [...rows.controls.entries()].reverse()) {
    const key = keyOf(row.getRawValue());
    const entry = key && entries.get(key);
    if (entry) laid.set(key, lay(row, before.get(key), changed[place], entry));
    else if (!added[place] && !changed[place]) rows.removeAt(place, { emitEvent: false });
    // The host will say that it is gone.
    else if (key) laid.set(key, before.get(key));
  }
  const shown = new Set([...rows.controls.map((row) => keyOf(row.getRawValue())), ...removed.map(String)]);
  for (const [place, entry] of now.entries()) {
    if (shown.has(keyOf(entry))) continue;
    const row = rows.create(entry);
    rows.insert(place, row, { emitEvent: false });
    laid.set(keyOf(entry), row.getRawValue());
  }
  rows.updateValueAndValidity({ onlySelf: true });
  return [...laid.values()];
}
