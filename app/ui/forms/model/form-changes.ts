import { type AbstractControl, FormArray, FormGroup, FormRecord } from '@angular/forms';
import { type ListChanges, keyOf, mergeList } from '@app/core/http/list-changes';
import { isSameValue } from '../../services/is-same-value';
import { FormRows } from './form-rows';
import { entriesOf, listOf } from './listed-fields';

/** What a record held, and how its field writes it. */
const rewritten = new WeakMap<AbstractControl, { stored: unknown; value: unknown }>();

/** For fields that hold a record's value in a way of their own, such as dates: nobody has changed anything by that. */
export function rewriteValue<Value>(control: AbstractControl<Value>, value: Value): void {
  rewritten.set(control, { stored: control.value, value });
  control.setValue(value, { emitModelToViewChange: false });
}

const companions = new WeakMap<AbstractControl, readonly AbstractControl[]>();

/** Fields that make sense together alone, such as those of an address, or an amount and its currency: who changes one sends all. */
export function together<Controls extends Record<string, AbstractControl>>(controls: Controls): Controls {
  const all = Object.values(controls);
  for (const control of all) companions.set(control, all);
  return controls;
}

/** Disabled controls don't count, whatever the stored value holds for them. */
export const isChanged = (control: AbstractControl, stored: unknown): boolean => changesOf(control, stored) !== undefined;

/** What differs from the stored value, as the host merges it: some fields of a group, and `ListChanges`. Nothing where nothing differs. */
export function changesOf(control: AbstractControl, stored: unknown): unknown {
  if (control.disabled) return undefined;
  if (control instanceof FormGroup) return changesOfGroup(control, stored);
  if (control instanceof FormArray) return changesOfArray(control, listIn(stored));
  const { stored: original, value } = rewritten.get(control) ?? {};
  const isRewritten = !!original && original === stored && value === control.value;
  if (isRewritten || isSameValue(control.value ?? null, stored ?? null)) return undefined;
  return Array.isArray(control.value) ? changesOfValues(listIn(stored), control.value) : (control.value ?? null);
}

const listIn = (value: unknown): readonly unknown[] => (Array.isArray(value) ? value : []);

function changesOfGroup(group: FormGroup, stored: unknown): object | undefined {
  const sent = Object.entries<AbstractControl>(group.controls).flatMap(([key, child]) => {
    const list = listOf(child);
    if (list) {
      const changes = changesOfValues(entriesOf(list, stored), entriesOf(list, group.getRawValue()));
      return changes && child.enabled ? [[list.name, changes]] : [];
    }
    const change = changesOf(child, Object(stored)[key]);
    if (change !== undefined) return [[key, change]];
    return isAlong(child, stored) ? [[key, child.value]] : [];
  });
  // The user has taken some of its keys away.
  const gone = group instanceof FormRecord ? Object.keys(Object(stored)).filter((key) => !group.contains(key)) : [];
  const changes = [...sent, ...gone.map((key) => [key, null])];
  return changes.length ? Object.fromEntries(changes) : undefined;
}

/** Whether a field that makes sense with this one alone has changed. */
function isAlong(control: AbstractControl, group: unknown): boolean {
  const names = Object.entries<AbstractControl>((control.parent as FormGroup).controls);
  const others = companions.get(control) ?? [];
  return (
    control.enabled && names.some(([key, other]) => other !== control && others.includes(other) && isChanged(other, Object(group)[key]))
  );
}

function changesOfArray(array: FormArray, before: readonly unknown[]): unknown {
  const { controls } = array;
  if (array instanceof FormRows && !array.isWhole && controls.every((row) => row instanceof FormGroup)) {
    const rows = controls.map((row) => row.value as object);
    return changesOfList(before, rows, (place, former) => changesOf(controls[place]!, former));
  }
  const isOther = controls.length !== before.length || controls.some((child, place) => isChanged(child, before[place]));
  return isOther ? array.value : undefined;
}

/** Chosen values, files and the like. Those that nothing tells apart travel whole. */
function changesOfValues(before: readonly unknown[], now: readonly unknown[]): unknown {
  const isTold = [before, now].every((list) => new Set(list.map(keyOf).filter(Boolean)).size === list.length);
  if (!isTold) return now;
  const changes = changesOfList(before, now, (place, former) => (isSameValue(now[place], former) ? undefined : now[place]));
  const order = now.map(idOf);
  return isSameValue(mergeList(before, changes ?? {}).map(idOf), order) ? changes : { ...changes, order };
}

const idOf = (entry: unknown) => (typeof entry === 'object' && entry ? (entry as { id?: unknown }).id : entry);

/** An entry without an id is new, unless it stood there when the others were saved. */
function changesOfList(
  before: readonly unknown[],
  now: readonly unknown[],
  changeOf: (place: number, former: unknown) => unknown,
): ListChanges | undefined {
  const added: Record<number, unknown> = {};
  const changed: Record<number, object> = {};
  for (const [place, entry] of now.entries()) {
    const former = formerOf(entry, place, before);
    const change = changeOf(place, former);
    if (former === undefined || (change && !keyOf(entry))) added[place] = entry;
    else if (change) changed[place] = { id: idOf(entry), ...(change as object) };
  }
  const kept = new Set(now.map(keyOf));
  const removed = before.filter((entry) => keyOf(entry) && !kept.has(keyOf(entry))).map(idOf);
  const parts = Object.entries({ added, changed, removed }).filter(([, part]) => Object.keys(part).length);
  return parts.length ? Object.fromEntries(parts) : undefined;
}

const formerOf = (entry: unknown, place: number, before: readonly unknown[]): unknown => {
  const key = keyOf(entry);
  return key === undefined && keyOf(before[place]) === undefined ? before[place] : before.find((each) => key && keyOf(each) === key);
};
