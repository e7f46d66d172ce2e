/*
 * Holds the sort direction of one column and passes changes on to a form, a group and listeners.
 * Clicks, keys and the `direction` input all go through `change`, which reports; `writeValue`,
 * `clear` and the first direction set the state silently. Without a form or a group it works
 * alone.
 */
import {
  Directive,
  ElementRef,
  InjectionToken,
  type OnInit,
  type Signal,
  booleanAttribute,
  computed,
  effect,
  forwardRef,
  inject,
  input,
  output,
  signal,
  untracked,
} from '@angular/core';
import { type ControlValueAccessor, NG_VALUE_ACCESSOR } from '@angular/forms';
import { SortDirection } from '@app/core/model/sort-direction';

/** Where it is provided, the first direction is reported too, not only what the user changes. */
export const SORT_EMIT_INIT_VALUE = new InjectionToken<boolean>('SORT_EMIT_INIT_VALUE');

/** Keeps one sorted column at a time. */
export const SORT_GROUP = new InjectionToken<{ readonly isDisabled: Signal<boolean>; onSort(changed: SortDirective): void }>('SORT_GROUP');

/** A click sorts ascending, then descending, then not at all. */
@Directive({
  selector: 'sort, [sort]',
  host: {
    class: 'm-sort',
    '[attr.aria-disabled]': 'isOff() || null',
    '[attr.aria-sort]': 'isHead ? order() : null',
    '[attr.role]': 'isHead ? null : "button"',
    '[attr.title]': 'name',
    '[attr.tabindex]': 'isOff() ? -1 : 0',
    '[class.ascending]': 'current() === "ASC"',
    '[class.descending]': 'current() === "DESC"',
    '[class.is-disabled]': 'isOff()',
    '(click)': 'turn()',
    '(keydown.enter)': '$event.preventDefault(); turn()',
    '(keydown.space)': '$event.preventDefault(); turn()',
  },
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: forwardRef(() => SortDirective), multi: true }],
})
export class SortDirective implements ControlValueAccessor, OnInit {
  readonly key = input<string>();
  /** Sorted one way or the other, but always sorted. */
  readonly disableClear = input(false, { transform: booleanAttribute });
  /**
   * Undefined leaves the state alone, whereas null means unsorted.
   */
  readonly direction = input<SortDirection | null>();
  readonly isDisabled = input(false, { transform: booleanAttribute });
  readonly sortChange = output<SortDirection | null>();
  /** The same as `disableClear`, for directives that carry this one. */
  isAlwaysSorted = false;

  private readonly group = inject(SORT_GROUP, { optional: true });
  private readonly isFirstReported = inject(SORT_EMIT_INIT_VALUE, { optional: true });
  private readonly isOffByForm = signal(false);
  /**
   * Alone, a column starts ascending; in a group it starts unsorted, since only one may be sorted.
   */
  readonly current = signal<SortDirection | null>(this.group ? null : SortDirection.ASC);

  protected readonly name = $localize`Sort`;
  /** It stays the name of its column for those who hear the table. */
  protected readonly isHead = inject<ElementRef<Element>>(ElementRef).nativeElement.localName === 'th';
  /**
   * An unsorted column finds no entry and gives "none".
   */
  protected readonly order = computed(
    () => ({ [SortDirection.ASC]: 'ascending', [SortDirection.DESC]: 'descending' })[this.current()!] ?? 'none',
  );
  protected readonly isOff = computed(() => this.isDisabled() || this.isOffByForm() || !!this.group?.isDisabled());

  private onChange: (direction: SortDirection | null) => void = () => undefined;
  private onTouched: () => void = () => undefined;

  constructor() {
    // Only the input is tracked. If `current`, which `change` reads, were tracked too, a click
    // would run this again and bring the input's old direction back.
    effect(() => {
      const direction = this.direction();
      if (direction !== undefined) untracked(() => this.change(direction));
    });
  }

  ngOnInit(): void {
    const direction = this.direction();
    // Set directly, so that neither the form nor the group hears of the starting direction.
    if (direction !== undefined) this.current.set(direction);
    if (this.isFirstReported) this.sortChange.emit(this.current());
  }

  /** Another column is sorted now. */
  clear(): void {
    // Tells neither the form nor `sortChange`; the group empties the form controls itself.
    this.current.set(null);
  }

  protected turn(): void {
    if (this.isOff()) return;
    // From descending, the next step is null, or ascending again where clearing is off. From null
    // it starts at ascending.
    const next = {
      [SortDirection.ASC]: SortDirection.DESC,
      [SortDirection.DESC]: this.disableClear() || this.isAlwaysSorted ? SortDirection.ASC : null,
    };
    const current = this.current();
    this.onTouched();
    this.change(current ? next[current] : SortDirection.ASC);
  }

  private change(direction: SortDirection | null): void {
    // Stops repeats, such as an input that returns the direction just emitted.
    if (direction === this.current()) return;
    // The order matters: the group reads `current` for its event, and the form should hold the new
    // value before the group empties the other controls.
    this.current.set(direction);
    this.onChange(direction);
    this.group?.onSort(this);
    this.sortChange.emit(direction);
  }

  writeValue(value: SortDirection | null): void {
    // Comes from the form, so nothing is reported back. An empty value means ascending where
    // clearing is off.
    this.current.set(value || (this.disableClear() ? SortDirection.ASC : null));
  }

  registerOnChange(onChange: (direction: SortDirection | null) => void): void {
    this.onChange = onChange;
  }

  registerOnTouched(onTouched: () => void): void {
    this.onTouched = onTouched;
  }

  setDisabledState(isDisabled: boolean): void {
    // Kept apart from `isDisabled`, an input that can't be written from here; either one is enough
    // to switch the column off.
    this.isOffByForm.set(isDisabled);
  }
}
