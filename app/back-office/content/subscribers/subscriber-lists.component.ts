import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { rxResource } from '@angular/core/rxjs-interop';
import { ApiService } from '@app/core/http/api.service';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { StaffPageNavComponent } from '@app/back-office/shell/shared/staff-page-nav.component';
import { FailurePlaceholderComponent } from '@app/ui/display/placeholders/failure-placeholder.component';
import { HeaderPageComponent, HeaderPageLeftDirective } from '@app/ui/lists/header/header-page';
import { type SubscriberType, subscriberLabels, subscriberTypes } from '../api/subscriber';

/** How many people get which letters. */
@Component({
  selector: 'subscriber-lists',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FailurePlaceholderComponent, HeaderPageComponent, HeaderPageLeftDirective, RouterLinkDirective, StaffPageNavComponent],
  template: `
    <header-page
      ><header-page-left><staff-page-nav i18n-title title="Email subscribers" /></header-page-left
    ></header-page>
    @if (stats.error()) {
      <failure-placeholder (retry)="stats.reload()" />
    } @else {
      <ul [attr.aria-busy]="stats.isLoading()">
        @for (type of types; track type) {
          <li class="m-panel-main-shadow">
            <h2>
              <a [attr.data-test]="type" [routerLink]="'/subscribers/' + type">{{ labels[type] }}</a>
            </h2>
            <b>{{ stats.value()?.[type]?.total ?? '…' }}</b>
          </li>
        }
      </ul>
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

    b {
      color: var(--ink);
      font-size: var(--text-xl);
    }
  `,
})
export class SubscriberListsComponent {
  private readonly apiService = inject(ApiService);

  protected readonly labels = subscriberLabels;
  protected readonly types = subscriberTypes;
  protected readonly stats = rxResource({
    stream: () => this.apiService.get<Record<SubscriberType, { total: number }>>('/admin/subscribers/stats'),
  });

  constructor() {
    inject(BreadcrumbService).addLinkCrumb($localize`Email subscribers`, '/subscribers');
  }
}
