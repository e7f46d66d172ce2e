/*
 * Shows one tile per subscriber list with its title and number of people, each linking to
 * /subscribers/ followed by the type. The figures for all tiles come from a single getStats
 * request through RecordPage; until there is a record, record-share takes the page instead. The
 * heading link's ::after is stretched over the positioned li, so the whole tile can be clicked.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { StaffPageNavComponent } from '@app/back-office/shell/shared/staff-page-nav.component';
import { HeaderPageComponent, HeaderPageLeftDirective } from '@app/ui/lists/header/header-page';
import { RecordPage } from '@app/ui/patterns/record/record-page';
import { RecordShareComponent } from '@app/ui/patterns/record/record-share.component';
import { subscriberLists, subscriberTexts } from '../api/subscriber';
import { SubscribersApi } from '../api/subscribers.api';

/** How many people get which letters. */
@Component({
  selector: 'subscriber-lists',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [HeaderPageComponent, HeaderPageLeftDirective, RecordShareComponent, RouterLinkDirective, StaffPageNavComponent],
  template: `
    <header-page
      ><header-page-left><staff-page-nav i18n-title title="Email subscribers" /></header-page-left
    ></header-page>
    @if (page.record(); as stats) {
      <ul>
        @for (type of types; track type) {
          <li class="m-panel-main-shadow">
            <h2>
              <a [attr.data-test]="type" [routerLink]="'/subscribers/' + type">{{ texts[type].title }}</a>
            </h2>
            @let total = stats[type].total;
            <p>
              <b>{{ total }}</b>&ngsp;<ng-container i18n>{total, plural, =1 {person} other {people}}</ng-container>
            </p>
          </li>
        }
      </ul>
    } @else {
      <record-share [page]="page" />
    }
  `,
  styles: `
    ul {
      display: grid;
      grid-template-columns: repeat(auto-fill, minmax(min(100%, 280px), 1fr));
      gap: var(--space-4);
      margin: var(--space-4) 0;
      padding: 0;
      list-style: none;
    }

    li {
      position: relative;
      padding: var(--space-5);
    }

    h2 {
      font-size: var(--text-md);
      font-weight: 600;

      a::after {
        position: absolute;
        inset: 0;
        content: '';
      }
    }

    p {
      margin: var(--space-1) 0 0;
      color: var(--muted);
    }

    b {
      color: var(--ink);
      font-size: var(--text-xl);
    }
  `,
})
export class SubscriberListsComponent {
  private readonly subscribersApi = inject(SubscribersApi);

  protected readonly texts = subscriberTexts;
  /**
   * Sets the tiles and their order. Each type needs an entry in texts and in the loaded stats,
   * because the template reads title and total straight from them.
   */
  protected readonly types = subscriberLists;
  /**
   * The param is null, as load needs no id from the route. A total of 1 is worded as person, 0 or
   * 2 as people.
   */
  protected readonly page = new RecordPage({ param: null, load: () => this.subscribersApi.getStats() });

  /**
   * The page of a single list adds the same crumb, so both show one path.
   */
  constructor() {
    inject(BreadcrumbService).addLinkCrumb($localize`Email subscribers`, '/subscribers');
  }
}
