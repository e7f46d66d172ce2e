/*
 * Loads matches for the query and role, groups them by type and hands rows to the template.
 * ListPage holds what was loaded; the groups derive from it, and two effects follow it: one
 * announces the total, the other keeps the keyboard in place when rows are added. Choosing a row
 * closes the search and reports the choice.
 */
import { LiveAnnouncer } from '@angular/cdk/a11y';
import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  Injector,
  afterNextRender,
  computed,
  effect,
  inject,
  input,
  output,
} from '@angular/core';
import { pendingUntilEvent } from '@angular/core/rxjs-interop';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { PlaceholderNoSearchComponent } from '@app/ui/display/placeholders/placeholder-no-search.component';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { MoreRowsComponent } from '@app/ui/patterns/list/more-rows.component';
import { CharactersPipe } from '@app/ui/services/text/characters.pipe';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { forkJoin, map } from 'rxjs';
import { type GlobalSearchRole, GlobalSearchType } from './global-search';
import { GlobalSearchConfig } from './global-search-config';
import { GlobalSearchIconComponent } from './global-search-icon.component';
import { GlobalSearchListSkeletonsComponent } from './global-search-list-skeletons.component';
import { GlobalSearchApi } from './global-search.api';
import { type FoundItem, GlobalSearchHelper, type TextPart } from './global-search.helper';
import { SEARCH_TYPES } from './search-types';

/**
 * A type without an entry here is shown under its raw name.
 */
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
  imports: [
    GlobalSearchIconComponent,
    GlobalSearchListSkeletonsComponent,
    LinkDirective,
    MoreRowsComponent,
    PlaceholderNoSearchComponent,
    RouterLinkDirective,
  ],
  templateUrl: './global-search-list.component.html',
  styleUrl: './global-search-list.component.css',
})
export class GlobalSearchListComponent {
  readonly query = input.required<string>();
  readonly role = input.required<GlobalSearchRole>();
  readonly closeGlobalSearch = output<void>();

  private readonly globalSearchApi = inject(GlobalSearchApi);
  private readonly loadTypes = inject(SEARCH_TYPES);
  private readonly injector = inject(Injector);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  /**
   * The page size is settled at creation, 15 on mobile and 10 elsewhere, and doesn't follow a
   * later change of the viewport.
   */
  protected readonly list = new ListPage({
    appends: true,
    take: inject(MediaService).isMobile() ? 15 : 10,
    // The request carries a limit but no page or offset. Matches and types load side by side and
    // both must succeed. The count is that of the list as received, before transformData. Until
    // the first result, pendingUntilEvent keeps the application from counting as stable.
    load: ({ custom: { take: limit = 10 } }) =>
      forkJoin([this.globalSearchApi.getList({ value: this.query(), role: this.role(), limit }), this.loadTypes()]).pipe(
        map(([{ list, pagination }, types]) => ({
          list: GlobalSearchHelper.transformData(list, types),
          pagination: { ...pagination, per_page: limit, count: list.length, total_pages: pagination.last_page },
        })),
        pendingUntilEvent(this.injector),
      ),
  });
  /** By type, in the order in which the first of each stands. */
  protected readonly groups = computed(() => {
    // A Set keeps the order of insertion: Contacts, Reports, Contacts becomes a group of two
    // contacts, then one of a single report. Before anything is loaded there are no groups.
    const items = this.list.items() ?? [];
    return [...new Set(items.map(({ type }) => type))].map((type) => ({
      type,
      title: titles[type] ?? type,
      rows: items.filter((item) => item.type === type).map(toRow),
    }));
  });

  /**
   * Keys of the rows at the last run of the effect below. It is no signal, so writing it there
   * doesn't set the effect off again.
   */
  private known = new Set<string>();

  constructor() {
    const announcer = inject(LiveAnnouncer);
    effect(() => {
      // An empty result is still an array, so "0 found" is announced as well.
      if (this.list.items()) void announcer.announce($localize`${this.list.total()} found`);
    });
    effect(() => {
      const keys = this.groups().flatMap(({ rows }) => rows.map(({ key }) => key));
      // A new row may land in the middle: if c1 and r1 were known and the groups now give c1, c2,
      // r1, the result is 1. Without a new row it is -1, which finds no link and leaves the focus
      // alone.
      const first = keys.findIndex((key) => !this.known.has(key));
      this.known = new Set(keys);
      // The keyboard goes on from the first new one: the button may be gone.
      const isAtButton = this.host.querySelector('button') === document.activeElement;
      // The new links may not be drawn yet, hence the wait. The index counts rows, so it is right
      // only while each row has exactly one link and no other link comes before them.
      if (isAtButton) afterNextRender(() => this.host.querySelectorAll('a')[first]?.focus(), { injector: this.injector });
    });
  }

  /**
   * The total is read before the emit, because listeners run at once and may take the list down.
   */
  protected choose({ type, relation_id, url }: FoundItem, index: number): void {
    if (!url) return;
    const items_count = this.list.total();
    this.closeGlobalSearch.emit();
    this.globalSearchApi.postStatistic({ type, index, q: this.query(), relation_id, items_count }, this.role());
  }
}

/**
 * Builds one or two lines of text. If highlight gives no parts for the title, the plain title
 * stands in, cut to 100 characters; an empty description is dropped. The key has to stay the same
 * across loads, as the focus effect tells new rows by it.
 */
function toRow(item: FoundItem): { key: string; item: FoundItem; lines: TextPart[][] } {
  const title = GlobalSearchHelper.highlight(item, 'title');
  const description = GlobalSearchHelper.highlight(item, 'description');
  const plain = { text: CharactersPipe.transform(item.title, GlobalSearchConfig.MAX_CHARACTERS), isMatch: false };
  return {
    key: [item.type, item.system_type, item.relation_id].join(),
    item,
    lines: [title.length ? title : [plain], description].filter(({ length }) => length),
  };
}
