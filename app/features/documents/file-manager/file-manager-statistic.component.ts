/*
 * Shows counts and used storage for all files and for three groups of them. Statistics are fetched
 * each time the list stops loading, and switchMap drops an answer still under way when a newer
 * request starts. Errors are caught inside switchMap, because one that reached the outer stream
 * would end all later updates. The template tells three states apart: undefined draws skeletons,
 * null a dash, and an answer the figures, which stay in view while the next one is fetched.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { inBackground } from '@app/core/http/request-context';
import { TooltipDirective } from '@app/ui/display/tooltip/tooltip.directive';
import type { ListPage } from '@app/ui/patterns/list/list-page';
import { catchError, filter, of, switchMap } from 'rxjs';
import { FileApi } from '../api/file.api';
import { type FileStatistic, fullStorageDescription } from '../api/listed-file';

/**
 * In percent, and inclusive: storage counts as full slightly before the last bit is used.
 */
const USED_STORAGE_PERCENT = 99;

/**
 * The share comes as text, and parseFloat reads its leading number and ignores the sign: "99.4%"
 * gives 99.4 and is full, "98.9%" is not. Missing statistics count as 0, and text without a number
 * gives NaN, which compares as false.
 */
export const isStorageFull = (all: Partial<FileStatistic> | undefined): boolean => parseFloat(all?.percent ?? '0') >= USED_STORAGE_PERCENT;

/** How many files there are, and how much of the storage they take. */
@Component({
  selector: 'file-manager-statistic',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [TooltipDirective],
  template: `
    @for (box of boxes; track box.key) {
      <section [attr.aria-label]="box.label" [attr.data-test]="box.label">
        @let group = statistics()?.[box.key];
        @let isFull = box.key === 'all' && isStorageFull(group);
        <h2>
          {{ box.label }}
          @if (isFull) {
            <i class="ri-error-warning-fill" role="img" tabindex="0" [attr.aria-label]="fullStorage" [tooltip]="fullStorage"></i>
          }
        </h2>
        @if (group) {
          <strong data-test="file-count">{{ group.total }}</strong>
          <span data-test="storage-info" i18n>{{ group.total_size }}/{{ group.allowed }} Used</span>
          <div class="bar"><div [class.is-full]="isFull" [style.width]="group.percent"></div></div>
        } @else if (statistics() === null) {
          <strong>—</strong>
        } @else {
          <strong class="skeleton-animation"></strong>
          <span class="skeleton-animation"></span>
        }
      </section>
    }
  `,
  styleUrl: './file-manager-statistic.component.css',
})
export class FileManagerStatisticComponent {
  /**
   * Only its loading state matters here. It is read lazily inside computed, since a required input
   * throws when read before it is set.
   */
  readonly list = input.required<Pick<ListPage<unknown>, 'isLoading'>>();

  private readonly fileApi = inject(FileApi);
  protected readonly isStorageFull = isStorageFull;
  protected readonly fullStorage = fullStorageDescription;
  /**
   * The constant assertion keeps the keys literal, so that each can index the statistics. Only the
   * box with key all can show the warning.
   */
  protected readonly boxes = [
    { key: 'all', label: $localize`All files` },
    { key: 'images', label: $localize`Images` },
    { key: 'documents', label: $localize`Documents` },
    { key: 'videos', label: $localize`Videos` },
  ] as const;

  /** Anew with every answer of the list, which may follow a deletion. Nothing while it loads, null when it has failed. */
  protected readonly statistics = toSignal(
    toObservable(computed(() => this.list().isLoading())).pipe(
      filter((isLoading) => !isLoading),
      switchMap(() => this.fileApi.getStatistics(inBackground()).pipe(catchError(() => of(null)))),
    ),
  );
}
