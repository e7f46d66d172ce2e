import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, type TemplateRef, computed, input, signal } from '@angular/core';
import { takeUntilDestroyed, toObservable } from '@angular/core/rxjs-interop';
import { closeNotice } from '@app/core/http/error-body';
import { catchError, of, switchMap, tap } from 'rxjs';
import { LinkDirective } from '../../buttons/link.directive';
import { SwimlanePageTotalComponent } from '../../lists/header/swimlane-page-total.component';
import { focusKeeper } from './keep-focus';
import type { LoadLane } from './list-lanes';
import type { ListAnswer } from './list-page';
import type { RowsContext } from './list-rows.component';

const TAKE = 4;

/** The rows of a lane, a few at a time. "Show next" adds to them. */
@Component({
  selector: 'lane-rows',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [LinkDirective, NgTemplateOutlet, SwimlanePageTotalComponent],
  templateUrl: './lane-rows.component.html',
  host: { tabindex: '-1' },
  styles: `
    .skeleton-animation {
      height: var(--list-row-height, 67px);
      border-radius: var(--radius-lg);
      background-color: var(--surface);
      opacity: 0.5;
    }
  `,
})
export class LaneRowsComponent<Row> {
  readonly load = input.required<LoadLane<Row>>();
  readonly template = input.required<TemplateRef<RowsContext<Row>>>();

  protected readonly answer = signal<ListAnswer<Row> | undefined>(undefined);
  protected readonly isLoading = signal(true);
  protected readonly hasFailed = signal(false);
  protected readonly hasNext = computed(() => (this.answer()?.list.length ?? 0) < (this.answer()?.pagination.total ?? 0));
  private readonly keepFocus = focusKeeper();
  /** All from the first row on: none repeats or is skipped when others come and go meanwhile. */
  private readonly wanted = signal({ take: TAKE });

  constructor() {
    toObservable(computed(() => [this.load(), this.wanted().take] as const, { equal: () => false }))
      .pipe(
        tap(() => this.isLoading.set(true)),
        switchMap(([load, take]) => load(take).pipe(catchError((error) => of(closeNotice(error))))),
        takeUntilDestroyed(),
      )
      .subscribe((answer) => {
        this.isLoading.set(false);
        this.hasFailed.set(!answer);
        if (!answer) return;
        this.keepFocus();
        this.answer.set(answer);
      });
  }

  protected showNext(): void {
    this.wanted.set({ take: (this.answer()?.list.length ?? 0) + TAKE });
  }

  protected tryAgain(): void {
    this.wanted.set({ ...this.wanted() });
  }
}
