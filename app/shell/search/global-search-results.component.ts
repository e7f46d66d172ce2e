import { ChangeDetectionStrategy, Component, Injector, computed, inject, input, output } from '@angular/core';
import { pendingUntilEvent, toObservable, toSignal } from '@angular/core/rxjs-interop';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { PlaceholderNoSearchComponent } from '@app/ui/display/placeholders/placeholder-no-search.component';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { type Observable, Subject, catchError, debounce, distinctUntilChanged, map, of, startWith, switchMap, take, timer } from 'rxjs';
import type { GlobalSearchPagination, GlobalSearchRole } from './global-search';
import { GlobalSearchConfig } from './global-search-config';
import { GlobalSearchListSkeletonsComponent } from './global-search-list-skeletons.component';
import { GlobalSearchListComponent } from './global-search-list.component';
import type { FoundItems } from './global-search.helper';
import { injectSearch } from './inject-search';

interface Found {
  data: FoundItems;
  pagination: GlobalSearchPagination;
  query: string;
  itemsPerPage: number;
}

/** What stands below the field while one types. */
@Component({
  selector: 'global-search-results',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [GlobalSearchListComponent, GlobalSearchListSkeletonsComponent, LinkDirective, PlaceholderNoSearchComponent],
  templateUrl: './global-search-results.component.html',
  styleUrl: './global-search-results.component.css',
  host: { role: 'region', '[attr.aria-label]': 'label', '[style.max-height.px]': 'media.isDesktop() ? desktopHeight : null' },
})
export class GlobalSearchResultsComponent {
  readonly role = input.required<GlobalSearchRole>();
  readonly text = input.required<string>();
  readonly closeGlobalSearch = output<void>();

  protected readonly label = $localize`Search results`;
  protected readonly minLength = GlobalSearchConfig.MIN_QUERY_LENGTH;
  protected readonly desktopHeight = GlobalSearchConfig.DESKTOP_LIST_HEIGHT;
  protected readonly media = inject(MediaService);
  protected readonly isValid = computed(() => isValid(this.text().trim()));
  protected readonly again = new Subject<void>();

  private readonly ask = injectSearch();
  private readonly injector = inject(Injector);

  /** Nothing while the host is asked. */
  protected readonly found = toSignal(
    toObservable(this.text).pipe(
      map((text) => text.trim()),
      debounce(() => timer(GlobalSearchConfig.DEBOUNCE_TIME).pipe(pendingUntilEvent(this.injector))),
      distinctUntilChanged(),
      switchMap((query) => (isValid(query) ? this.search(query) : of(undefined))),
    ),
  );

  private search(value: string): Observable<Found | 'failed' | undefined> {
    const limit = this.media.isMobile() ? 15 : 10;
    return this.ask({ value, limit, role: this.role() }).pipe(
      map((page) => ({ ...page, query: value, itemsPerPage: limit })),
      startWith(undefined),
      catchError((_failure, search) =>
        this.again.pipe(
          take(1),
          switchMap(() => search),
          startWith('failed' as const),
        ),
      ),
    );
  }
}

const isValid = (query: string): boolean => query.length >= GlobalSearchConfig.MIN_QUERY_LENGTH;
