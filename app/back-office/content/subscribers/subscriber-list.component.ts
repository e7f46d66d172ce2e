/*
 * Shows the subscribers of one list, chosen by the type in the route, in a table with an export
 * button. The type picks the heading and texts, and goes along with both the list request and the
 * export. The button is there only while the list is not empty.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { HybridActivatedRoute } from '@app/core/router/hybrid-activated-route';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { WaitingService } from '@app/shell/waiting/waiting.service';
import { EmailComponent } from '@app/ui/forms/choices/email.component';
import { drawnBy } from '@app/ui/patterns/table/column';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { type Subscriber, type SubscriberList, subscriberTexts } from '../api/subscriber';
import { SubscribersApi, SubscribersApiConfig } from '../api/subscribers.api';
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
          <button btn-default data-test="export" i18n icon="ri-download-2-fill" type="button" (click)="export()">Export</button>
        }
      </ng-template>
    </list-page>
  `,
})
export class SubscriberListComponent {
  private readonly subscribersApi = inject(SubscribersApi);
  private readonly waitingService = inject(WaitingService);
  /**
   * Read once when the component is created. It must be a key of subscriberTexts, since heading
   * reads named.title right away.
   */
  private readonly type = inject(HybridActivatedRoute).snapshot.params['type'] as SubscriberList;
  private readonly named = subscriberTexts[this.type];

  protected readonly heading = this.named.title;
  /**
   * In the description, the name between colons after the expression labels the placeholder for
   * translators and is not shown.
   */
  protected readonly texts = {
    icon: 'ri-mail-line',
    empty: $localize`No subscribers`,
    description: $localize`There are no ${this.named.some}:subscribers: on this page.`,
    failed: $localize`The subscribers could not be loaded`,
  };
  protected readonly list = new ListPage<Subscriber>({
    filter: subscriberFilter,
    // Only the custom part of the query is handed on, together with the type.
    load: ({ custom }) => this.subscribersApi.getList(this.type, custom),
    table: {
      columns: [
        { title: $localize`#`, key: 'id', text: ({ id }) => id, width: '80px', card: 'line' },
        { title: $localize`Name`, key: 'name', text: ({ name }) => name, card: 'title' },
        {
          title: $localize`Email`,
          key: 'email',
          cell: drawnBy(EmailComponent, ({ email }: Subscriber) => ({ value: email })),
          card: 'line',
          width: '1.5fr',
        },
        { title: $localize`Company`, key: 'company', text: ({ company }) => company },
        { title: $localize`Job Title`, key: 'job-title', text: ({ job_title }) => job_title },
        { title: $localize`Date`, key: 'date', moment: ({ created_at }) => created_at },
      ],
    },
  });

  /**
   * Adds the way back to the page of all lists, under /subscribers.
   */
  constructor() {
    const breadcrumbService = inject(BreadcrumbService);
    breadcrumbService.addLinkCrumb($localize`Email subscribers`, '/subscribers');
  }

  protected export(): void {
    // The request carries the type but neither search text nor page, so a search in the list does
    // not narrow the export. The void marks that nothing here waits for the promise.
    void this.waitingService.print(SubscribersApiConfig.EXPORT, { params: { file_url: true, type: this.type } }, false);
  }
}
