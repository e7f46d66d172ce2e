/*
 * Turns the raw text of the field into two answers for the template. isValid follows the text at
 * once, while query waits for a pause in typing, drops a repeat of the last trimmed text, and then
 * holds either that text or false where it is too short. Until the first pause has passed query is
 * undefined, so its readers have three cases to tell apart. "smi", "smit" and "smi " in quick
 * succession yield a single "smi".
 */
import { ChangeDetectionStrategy, Component, Injector, computed, inject, input, output } from '@angular/core';
import { pendingUntilEvent, toObservable, toSignal } from '@angular/core/rxjs-interop';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { debounce, distinctUntilChanged, map, timer } from 'rxjs';
import type { GlobalSearchRole } from './global-search';
import { GlobalSearchConfig } from './global-search-config';
import { GlobalSearchListSkeletonsComponent } from './global-search-list-skeletons.component';
import { GlobalSearchListComponent } from './global-search-list.component';

/** What stands below the field while one types. */
@Component({
  selector: 'global-search-results',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [GlobalSearchListComponent, GlobalSearchListSkeletonsComponent],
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
  /**
   * Trimmed just as in query, so that spaces don't count towards the length and both judge the
   * same text.
   */
  protected readonly isValid = computed(() => isValid(this.text().trim()));

  /**
   * Kept for pendingUntilEvent, which runs again for each text inside debounce, when the injection
   * context of the constructor is long gone.
   */
  private readonly injector = inject(Injector);

  /** What the host is asked for. */
  protected readonly query = toSignal(
    toObservable(this.text).pipe(
      map((text) => text.trim()),
      debounce(() => timer(GlobalSearchConfig.DEBOUNCE_TIME).pipe(pendingUntilEvent(this.injector))),
      distinctUntilChanged(),
      map((query) => isValid(query) && query),
    ),
  );
}

const isValid = (query: string): boolean => query.length >= GlobalSearchConfig.MIN_QUERY_LENGTH;
