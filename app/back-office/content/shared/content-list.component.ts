/*
 * Lists the records of one content type, which the route's data names. From that type come the
 * texts, the filter, the permission to add and the loader, so one component serves them all. Blog,
 * podcasts and shortcodes get a table whose columns are derived from the type's fields; other
 * types get no table. Links and row actions are left to ContentActionService.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { HybridActivatedRoute } from '@app/core/router/hybrid-activated-route';
import { StaffPageNavComponent } from '@app/back-office/shell/shared/staff-page-nav.component';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import type { Column, RowTable } from '@app/ui/patterns/table/column';
import { findOptionLabel } from '@app/ui/services/text/find-option-label';
import { type ContentField, type ContentRecord, type ContentType, mayChange } from '../api/content-type';
import { contentTypes } from '../api/content-types';
import { NotificationCardComponent } from '../notifications/notification-card.component';
import { PostCardComponent } from '../posts/post-card.component';
import { ContentActionService } from './content-action.service';
import { contentFilter } from './content-filter';
import { contentEStatus, hasStatus } from './content-statuses';

const { blog, dash, feeds, laws, podcasts, productUpdates, shortcodes, webinars } = contentTypes;
/**
 * Compared by identity below, so the route must carry the very objects of contentTypes, not
 * copies.
 */
const tables: readonly ContentType[] = [blog, podcasts, shortcodes];

/** What staff have written of one kind, the newest first. */
@Component({
  selector: 'content-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ListPageModule, NotificationCardComponent, PostCardComponent, StaffPageNavComponent],
  templateUrl: './content-list.component.html',
  styles: `
    .notices {
      display: grid;
      grid-template-columns: repeat(auto-fill, minmax(min(100%, 420px), 1fr));
      gap: var(--space-4);
    }
  `,
})
export class ContentListComponent {
  private readonly contentActionService = inject(ContentActionService);
  /**
   * Read once from the snapshot. It stands above the other fields because texts, mayAdd and list
   * use it while they are initialised.
   */
  protected readonly type = inject(HybridActivatedRoute).snapshot.data['content'] as ContentType;

  protected readonly types = { dash, feeds, laws, productUpdates, webinars };
  protected readonly texts = this.type.texts;
  protected readonly mayAdd = mayChange(this.type);
  protected readonly failed = $localize`They could not be loaded`;
  protected readonly list = new ListPage<ContentRecord>({
    filter: contentFilter(this.type),
    take: 12,
    // Custom values are spread last, so they win over a filter value with the same key.
    load: ({ custom, filter }) => this.contentActionService.apiOf(this.type).getList({ ...filter, ...custom }),
    table: tables.includes(this.type) ? this.table() : undefined,
    namesFirstPage: this.type === shortcodes,
  });

  private table(): RowTable<ContentRecord> {
    // Columns keep the order in which the type declares its fields; those without isListed are
    // dropped.
    const listed = Object.entries(this.type.fields).filter(([, { isListed }]) => isListed);
    const status: Column<ContentRecord> = {
      title: $localize`Status`,
      key: 'status',
      status: (record) => record.status,
      options: contentEStatus,
    };
    // Status comes last, and only for types with drafts or recordings.
    return {
      columns: [...listed.map(([key, field]) => columnOf(key, field)), ...(hasStatus(this.type) ? [status] : [])],
      link: (record) => this.contentActionService.linkTo(this.type, record),
      actions: (record) => this.contentActionService.actionsFor(this.type, record),
    };
  }
}

function columnOf(key: string, { kind, label: title, options }: ContentField): Column<ContentRecord> {
  if (kind === 'date' || kind === 'time') return { title, key, day: (record) => record[key] as string };
  // The destructuring reads the record's value under the column's key. With options the stored
  // value is shown as its label, otherwise as it is.
  return { title, key, text: ({ [key]: value }) => (options ? findOptionLabel(options, value as string) : (value as string)) };
}
