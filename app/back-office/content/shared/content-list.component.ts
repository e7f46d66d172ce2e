import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { HybridActivatedRoute } from '@app/core/router/hybrid-activated-route';
import { StaffPageNavComponent } from '@app/back-office/shell/shared/staff-page-nav.component';
import type { EStatusOption } from '@app/ui/display/status/e-status-options';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import type { Column } from '@app/ui/patterns/table/column';
import { findOptionLabel } from '@app/ui/services/text/find-option-label';
import { type ContentField, type ContentRecord, ContentStatus, type ContentType } from '../api/content-type';
import { ContentApi } from '../api/content.api';
import { contentFilter } from './content-filter';

const draft: EStatusOption = { text: $localize`Draft`, color: 'inactive', icon: 'ri-draft-line' };
const statuses = { [ContentStatus.Draft]: draft, [ContentStatus.Published]: { text: $localize`Published`, color: 'primary' as const } };
const sentStatuses = { draft, sent: { text: $localize`Sent`, color: 'primary' as const } };

/** What staff have written of one kind, the newest first. */
@Component({
  selector: 'content-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ListPageModule, StaffPageNavComponent],
  template: `
    <list-page [heading]="texts.list" [list]="list" [texts]="{ empty: texts.empty, description: texts.description, failed }">
      <staff-page-nav listHeading [title]="texts.list" />
      <ng-template listActions>
        <a btn data-test="add" icon="ri-add-line" [routerLink]="type.url + type.addUrl">{{ texts.add }}</a>
      </ng-template>
    </list-page>
  `,
})
export class ContentListComponent {
  private readonly confirmAction = inject(ConfirmActionService);
  protected readonly type = inject(HybridActivatedRoute).snapshot.data['content'] as ContentType;
  private readonly contentApi = new ContentApi(this.type);

  protected readonly texts = this.type.texts;
  protected readonly failed = $localize`They could not be loaded`;
  protected readonly list = new ListPage<ContentRecord>({
    filter: contentFilter(this.type),
    take: 12,
    load: ({ custom, filter }) => this.contentApi.getList({ ...filter, ...custom }),
    table: {
      columns: [...this.columns(), ...this.marks()],
      link: ({ id, sent_at }) => (sent_at ? null : this.linkTo(id)),
      actions: (record) => this.actionsFor(record),
    },
  });

  private columns(): Column<ContentRecord>[] {
    const listed = Object.entries(this.type.fields).filter(([, { isListed }]) => isListed);
    return listed.map(([key, field]): Column<ContentRecord> => {
      const { kind, label: title } = field;
      if (kind === 'date' || kind === 'time') return { title, key, day: (record) => record[key] as string };
      return { title, key, text: (record) => told(field, record[key]) };
    });
  }

  private marks(): Column<ContentRecord>[] {
    const { hasDrafts, isSent } = this.type;
    const title = $localize`Status`;
    if (isSent) {
      return [
        { title, key: 'status', status: ({ sent_at }) => (sent_at ? 'sent' : 'draft'), options: sentStatuses },
        {
          title: $localize`Viewed by`,
          key: 'views',
          text: ({ sent_at, users_count = 0, views_count = 0 }) =>
            sent_at ? $localize`${views_count}:views: of ${users_count}:users:` : null,
        },
      ];
    }
    return hasDrafts ? [{ title, key: 'status', status: ({ status }) => status, options: statuses }] : [];
  }

  private actionsFor({ id, sent_at }: ContentRecord): Action[] {
    const { isSent } = this.type;
    return [
      { label: $localize`Edit`, icon: 'ri-pencil-line', link: this.linkTo(id), type: 'edit', isShown: !sent_at },
      { label: $localize`Send`, icon: 'ri-send-plane-line', type: 'send', isShown: !!isSent && !sent_at, run: () => this.send(id) },
      { label: $localize`Delete`, icon: 'ri-delete-bin-line', type: 'remove', isDanger: true, run: () => this.remove(id) },
    ];
  }

  private linkTo(id: number): string {
    return this.type.url + this.type.editUrl.replace(':id', String(id));
  }

  private async send(id: number): Promise<boolean> {
    return !!(await this.confirmAction.run({
      title: $localize`Attention!`,
      description: $localize`Everybody for whom it is gets it now. It can’t be changed afterwards.`,
      btnConfirmTitle: $localize`Send`,
      btnConfirmColor: 'primary',
      send: () => this.contentApi.send(id),
      success: $localize`It has been sent`,
    }));
  }

  private async remove(id: number): Promise<boolean> {
    const { done, ...question } = this.texts.removal;
    return !!(await this.confirmAction.run({
      ...question,
      btnConfirmTitle: $localize`Delete`,
      send: () => this.contentApi.delete(id),
      success: done,
    }));
  }
}

const told = ({ options }: ContentField, value: unknown): string =>
  options ? (findOptionLabel(options, value as string) ?? '') : String(value ?? '');
