/*
 * Runs the typing, searching and choosing of a field with suggestions. Searches and choices go as
 * tasks into one subject, where a new task unsubscribes from the one before, so a late answer
 * cannot change the list or the form. Subclasses supply `search` and `choose`. The suggestions,
 * the active row and the popup change together in `show`, which other methods call instead of
 * setting them apart.
 */
import { Directive, type ElementRef, Injector, type TemplateRef, booleanAttribute, inject, input, signal, viewChild } from '@angular/core';
import { pendingUntilEvent, takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { EMPTY, type Observable, Subject, catchError, defer, finalize, switchMap, tap, timer } from 'rxjs';
import { FieldPopup } from '../controls/field-popup';
import { TextControlBase } from '../controls/text-control-base';

/**
 * Counted after trimming: ' ab ' has two characters and searches nothing.
 */
const MIN_LENGTH = 3;
/**
 * Milliseconds without typing before a search starts.
 */
const DEBOUNCE = 300;

/** A field that suggests while one types. Whatever is asked last wins. Its component is drawn by `suggest-field.html` and provides `FieldPopup`. */
@Directive()
export abstract class SuggestControlBase<Suggestion> extends TextControlBase {
  readonly allowClear = input(false, { transform: booleanAttribute });

  protected readonly suggestions = signal<readonly Suggestion[]>([]);
  /** Where the keyboard stands among them. */
  protected readonly active = signal(-1);
  protected readonly isLoading = signal(false);

  protected readonly injector = inject(Injector);
  private readonly field = viewChild.required<ElementRef<HTMLInputElement>>('field');
  private readonly list = viewChild.required<TemplateRef<unknown>>('list');
  private readonly popup = inject(FieldPopup);
  private readonly tasks = new Subject<Observable<unknown>>();

  /**
   * Errors are caught on the inner task. Caught after `switchMap`, the first failure would end
   * this subscription and no later task would run.
   */
  constructor() {
    super();
    // The user has been told of a failure, and goes on typing.
    this.tasks
      .pipe(
        switchMap((task) => task.pipe(catchError(() => EMPTY))),
        takeUntilDestroyed(),
      )
      .subscribe();
  }

  protected abstract search(text: string): Observable<Suggestion[]>;
  protected abstract choose(suggestion: Suggestion): Observable<unknown>;

  /**
   * The inherited handling comes first, because the text is read from `this.text` right after it.
   */
  protected override onInput(event: Event): void {
    super.onInput(event);
    const text = this.text.value.trim();
    if (text.length < MIN_LENGTH) {
      // Stops a search for the longer text that stood here before; its answer would otherwise open
      // the list again.
      this.tasks.next(EMPTY);
      this.show([]);
    } else {
      // `pendingUntilEvent` keeps the application unstable until the timer fires, so a test that
      // waits for stability finds the search started. Focus is checked when the answer arrives, as
      // the user may have left the field by then.
      this.run(
        timer(DEBOUNCE).pipe(
          pendingUntilEvent(this.injector),
          switchMap(() => this.search(text)),
          tap((found) => this.show(document.activeElement === this.field().nativeElement ? found : [])),
        ),
      );
    }
  }

  protected onChoose(suggestion: Suggestion): void {
    this.show([]);
    this.run(this.choose(suggestion));
  }

  /**
   * Leaves the running task alone, so a chosen suggestion is still completed after the field loses
   * focus.
   */
  protected onBlur(): void {
    this.show([]);
  }

  /**
   * Writes to the field and to the form separately. The form gets what `parse` makes of an empty
   * text, which a subclass may define.
   */
  protected onClearClick(): void {
    this.tasks.next(EMPTY);
    this.show([]);
    this.writeValue('');
    this.onChange(this.parse(''));
    this.field().nativeElement.focus();
  }

  protected onKeydown(event: KeyboardEvent): void {
    const count = this.suggestions().length;
    // Undefined while no row is active (-1), so Enter then keeps its usual effect.
    const chosen = this.suggestions()[this.active()];
    if (!count) {
      return;
    }
    if (event.key === 'ArrowDown') {
      this.moveTo((this.active() + 1) % count);
    } else if (event.key === 'ArrowUp') {
      // With three rows, -1 and 0 both lead to (0 + 3 - 1) % 3 = 2, the last row. Without
      // `Math.max`, -1 would lead to row 1.
      this.moveTo((Math.max(this.active(), 0) + count - 1) % count);
    } else if (event.key === 'Enter' && chosen) {
      this.onChoose(chosen);
    } else if (event.key === 'Escape') {
      // A dialog around the field stays open.
      event.stopPropagation();
      this.show([]);
    } else {
      // Other keys must not reach `preventDefault`, or nothing could be typed while the list is
      // open.
      return;
    }
    event.preventDefault();
  }

  protected show(suggestions: readonly Suggestion[]): void {
    // Read before the signal changes: a list that is already open gets new rows without being
    // opened again.
    const isOpen = this.suggestions().length > 0;
    this.suggestions.set(suggestions);
    this.active.set(-1);
    if (!suggestions.length) {
      this.popup.close();
    } else if (!isOpen) {
      this.popup.openAt(this.field().nativeElement.closest<HTMLElement>('.pkl-box')!, this.list());
    }
  }

  private moveTo(index: number): void {
    this.active.set(index);
    const option = this.popup.element?.querySelectorAll<HTMLElement>('[role=option]')[index];
    const list = option?.offsetParent;
    if (list) {
      // Brings the top of the row to the middle of the list: a row at 300 in a list 200 high
      // scrolls it to 200. The browser limits negative results to 0.
      list.scrollTop = option.offsetTop - list.clientHeight / 2;
    }
  }

  /** In place of whatever runs already. */
  protected run(task: Observable<unknown>): void {
    // `isLoading` is raised on subscription, after `switchMap` has ended the former task and its
    // `finalize` has lowered the flag. Raised before `next`, it would be lowered again at once.
    this.tasks.next(
      defer(() => {
        this.isLoading.set(true);
        return task;
      }).pipe(finalize(() => this.isLoading.set(false))),
    );
  }
}
