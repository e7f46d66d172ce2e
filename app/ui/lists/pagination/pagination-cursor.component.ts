/*
 * Offers a previous and a next button and emits the cursor that belongs to the one clicked. The
 * parent fetches that page and passes in its new cursors, since nothing is remembered here. With
 * neither cursor the whole pager is hidden.
 */
import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';

export interface Cursors {
  previous_cursor?: string | null;
  next_cursor?: string | null;
}

/** For lists that the host pages by cursors: it knows no numbers, only what comes before and after. */
@Component({
  selector: 'pagination-cursor',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <ul>
      @for (step of steps; track step.key) {
        <li [class]="step.class" [class.disabled]="!pagination()?.[step.key]">
          <button
            type="button"
            [attr.aria-disabled]="!pagination()?.[step.key] || null"
            [attr.aria-label]="step.name"
            [title]="step.name"
            (click)="open(pagination()?.[step.key])"
          >
            <i aria-hidden="true" [class]="step.icon"></i>
          </button>
        </li>
      }
    </ul>
  `,
  host: { class: 'm-paginator m-pagination', '[hidden]': '!pagination()?.previous_cursor && !pagination()?.next_cursor' },
})
export class PaginationCursorComponent {
  readonly pagination = input<Cursors | null>();
  readonly pageChange = output<string>();

  /**
   * The keys are the field names of `Cursors`; `as const` keeps them literal, so the template can
   * use them as an index.
   */
  protected readonly steps = [
    { key: 'previous_cursor', class: 'prev', icon: 'ri-arrow-left-s-line', name: $localize`Previous page` },
    { key: 'next_cursor', class: 'next', icon: 'ri-arrow-right-s-line', name: $localize`Next page` },
  ] as const;

  protected open(cursor?: string | null): void {
    // A button marked with `aria-disabled` still receives clicks, so a missing cursor is stopped
    // here. An empty one counts as missing, as in the template.
    if (cursor) this.pageChange.emit(cursor);
  }
}
