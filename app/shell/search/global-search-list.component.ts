import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  ElementRef,
  Injector,
  afterNextRender,
  computed,
  inject,
  input,
  linkedSignal,
  output,
  signal,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { CharactersPipe } from '@app/ui/services/text/characters.pipe';
import { finalize } from 'rxjs';
import { type GlobalSearchPagination, type GlobalSearchRole, GlobalSearchType } from './global-search';
import { GlobalSearchConfig } from './global-search-config';
import { GlobalSearchIconComponent } from './global-search-icon.component';
import { GlobalSearchApi } from './global-search.api';
import { type FoundItem, type FoundItems, GlobalSearchHelper, type TextPart } from './global-search.helper';
import { injectSearch } from './inject-search';

const titles: Partial<Record<string, string>> = {
  [GlobalSearchType.Contacts]: $localize`Contacts`,
  [GlobalSearchType.Properties]: $localize`Properties`,
  [GlobalSearchType.Transactions]: $localize`Transactions`,
  [GlobalSearchType.Reports]: $localize`Reports`,
  [GlobalSearchType.Maintenance]: $localize`Maintenance`,
  [GlobalSearchType.Applications]: $localize`Applications`,
  [GlobalSearchType.Listings]: $localize`Listings`,
  [GlobalSearchType.Leads]: $localize`Leads`,
};

/** What was found, by type, and all further pages of it. */
@Component({
  selector: 'global-search-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDefaultDirective, GlobalSearchIconComponent, RouterLinkDirective],
  templateUrl: './global-search-list.component.html',
  styleUrl: './global-search-list.component.css',
})
export class GlobalSearchListComponent {
  readonly data = input.required<FoundItems>();
  readonly pagination = input.required<GlobalSearchPagination>();
  readonly itemsPerPage = input.required<number>();
  readonly query = input.required<string>();
  readonly role = input.required<GlobalSearchRole>();
  readonly closeGlobalSearch = output<void>();

  protected readonly isLoading = signal(false);
  protected readonly hasFailed = signal(false);
  protected readonly last = linkedSignal(() => this.pagination());
  protected readonly isFullyLoaded = computed(() => this.last().current_page >= this.last().last_page);
  protected readonly groups = computed(() =>
    Object.entries(this.shown()).map(([type, items = []]) => ({ type, title: titles[type] ?? type, rows: items.map(toRow) })),
  );

  private readonly shown = linkedSignal(() => this.data());
  private readonly globalSearchApi = inject(GlobalSearchApi);
  private readonly ask = injectSearch();
  private readonly destroyRef = inject(DestroyRef);
  private readonly injector = inject(Injector);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  protected showMore(): void {
    if (this.isLoading()) return;
    const [value, role, limit] = [this.query(), this.role(), this.itemsPerPage()];
    this.isLoading.set(true);
    this.hasFailed.set(false);
    this.ask({ value, role, limit, page: this.last().current_page + 1 }, this.shown())
      .pipe(
        finalize(() => this.isLoading.set(false)),
        takeUntilDestroyed(this.destroyRef),
      )
      .subscribe({
        next: ({ data, pagination }) => this.show(data, pagination),
        error: () => this.hasFailed.set(true),
      });
  }

  protected choose({ type, relation_id, url }: FoundItem, index: number): void {
    if (!url) return;
    const { total } = this.last();
    this.closeGlobalSearch.emit();
    this.globalSearchApi.postStatistic({ type, index, q: this.query(), relation_id, items_count: total }, this.role());
  }

  private show(data: FoundItems, pagination: GlobalSearchPagination): void {
    const before = new Set(Object.values(this.shown()).flat());
    const first = Object.values(data)
      .flat()
      .findIndex((item) => !before.has(item));
    this.shown.set(data);
    this.last.set(pagination);
    // The keyboard goes on from the first new one: the button may be gone.
    const isAtButton = this.host.querySelector('button') === document.activeElement;
    if (isAtButton) afterNextRender(() => this.host.querySelectorAll('a')[first]?.focus(), { injector: this.injector });
  }
}

function toRow(item: FoundItem): { item: FoundItem; lines: TextPart[][] } {
  const title = GlobalSearchHelper.highlight(item, 'title');
  const description = GlobalSearchHelper.highlight(item, 'description');
  const plain = { text: CharactersPipe.transform(item.title, GlobalSearchConfig.MAX_CHARACTERS), isMatch: false };
  return { item, lines: [title.length ? title : [plain], description].filter(({ length }) => length) };
}
