import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import type { Pagination } from '@app/core/http/json-api.service';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { HybridActivatedRoute } from '@app/core/router/hybrid-activated-route';
import { FileDownloadService } from '@app/ui/files/file-download.service';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { firstValueFrom } from 'rxjs';
import { type Subscriber, type SubscriberType, subscriberLabels } from '../api/subscriber';
import { subscriberFilter } from './subscriber.filter';

/** Who gets the letters of one kind. */
@Component({
  selector: 'subscriber-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDefaultDirective, ListPageModule],
  template: `
    <list-page [heading]="heading" [list]="list" [texts]="texts">
      <ng-template listActions>
        @if (!list.isEmpty()) {
          <button btn-default data-test="export" i18n icon="ri-download-2-line" type="button" (click)="export()">Export</button>
        }
      </ng-template>
    </list-page>
  `,
})
export class SubscriberListComponent {
  private readonly apiService = inject(ApiService);
  private readonly fileDownloadService = inject(FileDownloadService);
  private readonly type = inject(HybridActivatedRoute).snapshot.params['type'] as SubscriberType;

  protected readonly heading = subscriberLabels[this.type] ?? $localize`Subscribers`;
  protected readonly texts = {
    icon: 'ri-mail-line',
    empty: $localize`No subscribers`,
    description: $localize`There are no ${this.heading.toLowerCase()}:subscribers: on this page.`,
    failed: $localize`The subscribers could not be loaded`,
  };
  protected readonly list = new ListPage<Subscriber>({
    filter: subscriberFilter,
    load: ({ custom }) =>
      this.apiService.get<{ list: Subscriber[]; pagination: Pagination }>('/admin/subscribers', { params: { ...custom, type: this.type } }),
    table: {
      columns: [
        { title: $localize`Name`, text: ({ name }) => name, note: ({ email }) => email },
        { title: $localize`Company`, key: 'company', text: ({ company }) => company },
        { title: $localize`Job Title`, key: 'job-title', text: ({ job_title }) => job_title },
        { title: $localize`Date`, key: 'date', day: ({ created_at }) => created_at },
      ],
    },
  });

  constructor() {
    inject(BreadcrumbService).addLinkCrumb($localize`Email subscribers`, '/subscribers');
  }

  protected async export(): Promise<void> {
    const params = { type: this.type };
    const { file_url } = await firstValueFrom(this.apiService.get<{ file_url: string }>('/admin/subscribers/export', { params }));
    await this.fileDownloadService.download({ file_url, name: `${this.heading}.csv` });
  }
}
