/*
 * Holds back what is typed and writes it to the list's control after a pause, or at once on Enter
 * or when the focus leaves. All three ways end in `apply`, which forgets the timer and the pending
 * text, so one entry is written at most once. The shown value follows the control, also when
 * something else changes it.
 */
import { ChangeDetectionStrategy, Component, DestroyRef, NgZone, inject, input } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import type { FormControl } from '@angular/forms';
import { startWith, switchMap } from 'rxjs';

/** So long nobody types any more who wants to see something. */
const PAUSE = 300;

/** The search of a list: a chip that one types into, among its filters or in its header. */
@Component({
  selector: 'filter-search, header-page-search',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <label [class.is-active]="value()">
      <i aria-hidden="true" class="ri-search-line"></i>
      <input
        type="search"
        autocomplete="off"
        data-test="search"
        i18n-aria-label
        aria-label="Search"
        i18n-placeholder
        placeholder="Search"
        [value]="value() ?? ''"
      />
    </label>
  `,
  styleUrl: './filter-search.component.css',
  host: { class: 'filter-search', '(input)': 'type($event)', '(keydown.enter)': 'apply()', '(focusout)': 'apply()' },
})
export class FilterSearchComponent {
  readonly control = input.required<FormControl<unknown>>();

  private readonly zone = inject(NgZone);
  protected readonly value = toSignal(
    toObservable(this.control).pipe(switchMap((control) => control.valueChanges.pipe(startWith(control.value)))),
  );
  /**
   * Undefined while nothing waits to be written. An empty string is different: the user has
   * emptied the field.
   */
  private typed?: string;
  private timer?: ReturnType<typeof setTimeout>;

  constructor() {
    inject(DestroyRef).onDestroy(() => clearTimeout(this.timer));
  }

  protected type({ target }: Event): void {
    this.typed = (target as HTMLInputElement).value;
    clearTimeout(this.timer);
    // The wait runs outside the zone, so it doesn't keep the app from being stable. The callback
    // goes back in, because setting the control must be noticed by change detection.
    this.timer = this.zone.runOutsideAngular(() => setTimeout(() => this.zone.run(() => this.apply()), PAUSE));
  }

  protected apply(): void {
    clearTimeout(this.timer);
    // Blank text is no search: "  " becomes null, and " oak " becomes "oak".
    const text = this.typed?.trim() || null;
    const isTyped = this.typed !== undefined;
    // Forgotten at once, so that the `focusout` after an Enter can't write the same text again
    // over a control that has been changed meanwhile.
    this.typed = undefined;
    if (isTyped && text !== (this.control().value ?? null)) this.control().setValue(text);
  }
}
