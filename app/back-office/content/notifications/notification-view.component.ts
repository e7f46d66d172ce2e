/*
 * Shows one notification for reading, with its status, text, facts and reach. The content type
 * from the route data decides between the dash and the feed variant and selects the API that
 * ViewPage loads from. The computed signals derive what is shown from the loaded record, and they
 * assert that it exists. They may therefore be read only once the page holds a record.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { HybridActivatedRoute } from '@app/core/router/hybrid-activated-route';
import { BadgeComponent } from '@app/ui/display/status/badge.component';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import { type Fact, FactsComponent } from '@app/ui/patterns/view/facts.component';
import { ViewPage } from '@app/ui/patterns/view/view-page';
import { ViewPageModule } from '@app/ui/patterns/view/view-page.module';
import { DateFormatPipe } from '@app/ui/services/dates/date-format.pipe';
import { RichTextComponent } from '@app/ui/services/rich-text/rich-text.component';
import { findOptionLabel } from '@app/ui/services/text/find-option-label';
import type { ContentRecord, ContentType } from '../api/content-type';
import { contentTypes } from '../api/content-types';
import { expirationOptions } from '../api/notification-types';
import { ContentActionService } from '../shared/content-action.service';
import { sentEStatus, sentStatusOf } from '../shared/content-statuses';
import { ClickBarComponent } from './click-bar.component';
import { FeedCompanyOptionsService } from './feed-company-options.service';
import { audienceOf, countryOf, textOf } from './notification-facts';

/** What is told to many people, and who has seen it. */
@Component({
  selector: 'notification-view',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BadgeComponent, ClickBarComponent, DateFormatPipe, EStatusComponent, FactsComponent, RichTextComponent, ViewPageModule],
  templateUrl: './notification-view.component.html',
  styles: `
    .state {
      display: flex;
      flex-wrap: wrap;
      gap: var(--space-2);
      align-items: center;
      margin: var(--space-2) 0 var(--space-4);
    }

    click-bar {
      margin-top: var(--space-4);
    }
  `,
})
export class NotificationViewComponent {
  private readonly contentActionService = inject(ContentActionService);
  private readonly feedCompanyOptions = inject(FeedCompanyOptionsService);
  /**
   * Taken from the snapshot once, so later changes of the route data go unnoticed. It has to stand
   * above isNotice and page, whose initializers use it.
   */
  private readonly type = inject(HybridActivatedRoute).snapshot.data['content'] as ContentType;

  /**
   * Compared by identity: the route must carry the very object from contentTypes, as an equal copy
   * would count as a feed notification.
   */
  protected readonly isNotice = this.type === contentTypes.dash;
  protected readonly statuses = sentEStatus;
  protected readonly page = new ViewPage<ContentRecord>({
    load: (id) => this.contentActionService.apiOf(this.type).getItem(id),
    kind: this.isNotice ? $localize`Dash notification` : $localize`Feed notification`,
    list: { name: this.type.texts.list, link: this.type.url },
    name: ({ name }) => name as string,
    // Gets the whole record, because sent_at decides whether Edit and Send are offered.
    actions: (record) => this.contentActionService.actionsFor(this.type, record),
  });
  protected readonly status = computed(() => sentStatusOf(this.page.record()!));
  protected readonly text = computed(() => textOf(this.page.record()!));
  /**
   * Rows of both variants are listed and isShown picks among them: a dash notification has
   * audience, country, expiration and button, a feed one has audience, country, type and external
   * url. The values of hidden rows are still computed, so they must cope with fields that the
   * other variant lacks.
   */
  protected readonly facts = computed((): Fact[] => {
    const notice = this.page.record()!;
    // The cast is for the compiler alone. Fields can be absent at run time, which is why details
    // is read with ?. below.
    const { button_link, button_text, details, expires_on, type } = notice as Record<string, string> & { details?: { url: string } };
    return [
      { label: $localize`For`, value: audienceOf(notice), test: 'role' },
      { label: $localize`Country`, value: countryOf(notice) ?? $localize`All countries`, test: 'country' },
      { label: $localize`Type`, value: this.feedCompanyOptions.getFeedCompanyMap()[type as never], isShown: !this.isNotice, test: 'type' },
      { label: $localize`External url`, value: details?.url, href: details?.url, isShown: !this.isNotice, isWide: true },
      {
        label: $localize`Expiration Time`,
        value: findOptionLabel(expirationOptions, expires_on) ?? $localize`Never`,
        isShown: this.isNotice,
      },
      { label: $localize`Details button`, value: button_text, href: button_link, isShown: this.isNotice },
    ];
  });
  protected readonly reach = computed((): Fact[] => {
    const { users_count, views_count } = this.page.record()!;
    return [
      { label: $localize`Sent to`, value: this.people(users_count), test: 'users-count' },
      { label: $localize`Viewed by`, value: views_count, isShown: !this.isNotice, test: 'views-count' },
    ];
  });

  /**
   * The default covers an absent count: undefined gives "0 people", 1 gives "1 person" and 2 gives
   * "2 people".
   */
  private people(count = 0): string {
    return count === 1 ? $localize`1 person` : $localize`${count}:count: people`;
  }
}
