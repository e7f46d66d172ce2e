/*
 * Draws any card that `HomeLists` describes, without knowing what its rows are about. `type`
 * selects the description, `data` calls its `load`, and the template shows those parts of a row
 * that are filled in. The home card around it covers loading, failure and an empty list. A notice,
 * where the description has one, goes into a slot above the rows and so shows in those states too.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionService } from '@app/core/permissions/permission.service';
import { AvatarComponent } from '@app/ui/display/avatar/avatar.component';
import { HomeWidgetModule } from '@app/ui/display/home-widget/home-widget.module';
import { BadgeComponent } from '@app/ui/display/status/badge.component';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import { TooltipDirective } from '@app/ui/display/tooltip/tooltip.directive';
import { screeningStatusEStatus } from '@app/features/screening/api/screening-status-labels';
import { homeStatisticWidgetTitleI18n } from '../api/home-statistic-labels';
import type { HomeStatisticWidgetType } from '../api/home-statistic-widget';
import { CardActionComponent } from './card-action.component';
import { CardData } from './card-data';
import { cardEvents } from './card-events';
import { HomeCardComponent } from './home-card.component';
import { HomeLists } from './home-lists';

/** A few rows, each of which leads to its page. */
@Component({
  selector: 'home-list-widget',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AvatarComponent,
    BadgeComponent,
    CardActionComponent,
    EStatusComponent,
    HomeCardComponent,
    HomeWidgetModule,
    RouterLinkDirective,
    TooltipDirective,
  ],
  template: `
    @let list = this.list();
    <home-card
      [attr.data-test]="type()"
      [data]="data"
      [empty]="list.empty()"
      [heading]="titles[type()]"
      [info]="list.info"
      [isEmpty]="!data.value()?.length"
      [link]="link()"
      [linkParams]="list.linkParams"
    >
      @if (list.notice?.(); as notice) {
        <p cardNotice class="notice" data-test="notice">
          <i aria-hidden="true" class="ri-user-star-line"></i>
          <span
            ><b>{{ notice.title }}</b> {{ notice.text }}</span
          >
          <card-action [action]="notice.action" />
        </p>
      }
      <home-widget-body widgetList>
        @for (row of data.value(); track row.id) {
          <div widgetListItem>
            @if (row.picture !== undefined) {
              <avatar icon="ri-building-line" size="sm" [item]="row.picture" />
            }
            <div class="main">
              <div>
                @if (row.link; as link) {
                  <a data-test="card-title" [routerLink]="link">{{ row.title }}</a>
                } @else {
                  <b data-test="card-title">{{ row.title }}</b>
                }
                @if (row.badge; as badge) {
                  <badge [color]="badge[1]">{{ badge[0] }}</badge>
                }
              </div>
              <small data-test="card-property">{{ row.text }}</small>
            </div>
            @if (row.end) {
              <span class="end" [class.is-received]="row.isReceived">
                {{ row.end }}
                @if (row.endNote) {
                  <small>{{ row.endNote }}</small>
                }
              </span>
            }
            @for (person of row.people; track $index) {
              <avatar size="sm" [item]="person.item" [tooltip]="person.name" />
            }
            @if (row.screening; as status) {
              <e-status
                data-test="screening-info"
                isIcon
                [isText]="false"
                [options]="screenings"
                [status]="status"
                [tooltip]="screenings[status].text"
              />
            }
            @if (row.action; as action) {
              <card-action [action]="action" [subject]="row.title" />
            }
            @if (row.mark; as mark) {
              <i role="img" [attr.aria-label]="mark[0]" [class.is-good]="mark[1]" [tooltip]="mark[0]"></i>
            }
          </div>
        }
      </home-widget-body>
    </home-card>
  `,
  styleUrl: './home-rows.css',
  styles: `
    :host {
      display: block;
    }

    home-widget-body {
      overflow-y: auto;
      min-height: 0;
    }
  `,
})
export class HomeListWidgetComponent {
  /**
   * Needs an entry in `HomeLists`. For a type without one `find` returns `undefined`, and the
   * first load throws.
   */
  readonly type = input.required<HomeStatisticWidgetType>();

  private readonly lists = inject(HomeLists);
  private readonly permissionService = inject(PermissionService);
  protected readonly titles = homeStatisticWidgetTitleI18n;
  /**
   * Serves twice in a row: as the options of the status icon and, by status, as the source of its
   * tooltip text.
   */
  protected readonly screenings = screeningStatusEStatus;
  /**
   * The descriptions are built once, so the same type gives the same object and this changes only
   * with `type`.
   */
  protected readonly list = computed(() => this.lists.find(this.type()));
  /**
   * `load` runs in an effect, which makes each signal it reads on the way a reason to ask again:
   * `type` through `list`, and for applications also whether leads are open. The events are looked
   * up once, at the first load, so a later change of `type` brings new rows but keeps following
   * the earlier events. Types missing from `cardEvents`, such as maintenance requests, follow
   * nothing.
   */
  protected readonly data = new CardData(
    () => this.list().load(),
    () => cardEvents[this.type()],
  );
  /**
   * Decides whether the header offers "View all". It needs the right to the target and at least
   * one row, so it is absent during the first load and on an empty card, where the empty text may
   * bring its own action.
   */
  protected readonly link = computed(() => {
    const { link, linkSection } = this.list();
    // No `linkSection` means no check here. Expiring leases have one, because their link goes to
    // the tenants: somebody without the right to view contacts sees the rows but no "View all".
    const isOpen = !linkSection || this.permissionService.hasPermission(linkSection, PermissionAction.View);
    // An empty array has length 0 and `undefined` has none, so both end without a link.
    return isOpen && this.data.value()?.length ? link : undefined;
  });
}
