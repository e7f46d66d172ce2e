import { DestroyRef, Directive, ElementRef, NgZone, afterNextRender, computed, effect, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Actions, ofActionSuccessful } from '@ngxs/store';
import { AddMessage, UpdateMessage } from '../store/conversation.actions';
import { ConversationStore } from '../store/conversation.store';

/** Nobody stops at the very last pixel. */
const NEAR = 40;

/**
 * Keeps what is read in place while rows come, go or grow: whoever stands at the end stays there, everybody else keeps the message at the
 * top of the list. What the user has written is always shown. The messages are the children with the class `row` of the first element with
 * `data-rows`.
 */
@Directive({ selector: '[scrollWhenMessagesChange]' })
export class ScrollWhenMessagesChangeDirective {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private isAtEnd = true;
  /** Of the rows, when they were last put in place. */
  private height = 0;
  private anchor?: { row: HTMLElement; offset: number } | null;

  constructor() {
    const destroyRef = inject(DestroyRef);
    const zone = inject(NgZone);
    afterNextRender(() =>
      zone.runOutsideAngular(() => {
        this.host.addEventListener('scroll', () => this.remember(), { passive: true });
        // Tells of a new height before it is painted.
        const observer = new ResizeObserver(() => this.restore());
        observer.observe(this.host);
        observer.observe(this.rows);
        destroyRef.onDestroy(() => observer.disconnect());
      }),
    );
    inject(Actions)
      .pipe(ofActionSuccessful(AddMessage, UpdateMessage), takeUntilDestroyed())
      .subscribe(() => (this.isAtEnd = true));
    const { selectedThread } = inject(ConversationStore);
    const threadId = computed(() => selectedThread()?.id);
    effect(() => (this.isAtEnd = !!threadId()));
  }

  private get rows(): HTMLElement {
    return this.host.querySelector<HTMLElement>('[data-rows]')!;
  }

  private remember(): void {
    // Rows have come or gone since: where they stand now is nothing that the user has chosen.
    if (this.rows.offsetHeight !== this.height) return;
    const { clientHeight, scrollHeight, scrollTop } = this.host;
    this.isAtEnd = scrollHeight - scrollTop - clientHeight < NEAR;
    let row = rowAt(this.rows.children, scrollTop);
    // What says that more loads stays at the top, and days come and go with the messages before them.
    while (row && !row.matches('.row')) row = row.nextElementSibling as HTMLElement | null;
    this.anchor = row && { row, offset: row.offsetTop - scrollTop };
  }

  private restore(): void {
    this.height = this.rows.offsetHeight;
    if (this.isAtEnd) this.host.scrollTop = this.host.scrollHeight;
    else if (this.anchor?.row.isConnected) this.host.scrollTop = this.anchor.row.offsetTop - this.anchor.offset;
  }
}

/** The first one that reaches below that height. There may be thousands. */
function rowAt(rows: HTMLCollection, height: number): HTMLElement | null {
  let [low, high] = [0, rows.length - 1];
  while (low < high) {
    const middle = (low + high) >> 1;
    const { offsetTop, offsetHeight } = rows[middle] as HTMLElement;
    if (offsetTop + offsetHeight > height) high = middle;
    else low = middle + 1;
  }
  return rows.item(low) as HTMLElement | null;
}
