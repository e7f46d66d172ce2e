import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { AvatarComponent } from '@app/ui/display/avatar/avatar.component';
import { HomeWidgetModule } from '@app/ui/display/home-widget/home-widget.module';
import { BadgeComponent } from '@app/ui/display/status/badge.component';
import { TooltipDirective } from '@app/ui/display/tooltip/tooltip.directive';
import { homeStatisticWidgetTitleI18n } from '../api/home-statistic-labels';
import type { HomeStatisticWidgetType } from '../api/home-statistic-widget';
import { CardData } from './card-data';
import { HomeCardComponent } from './home-card.component';
import { HomeLists } from './home-lists';

/** A few rows, each of which leads to its page. */
@Component({
  selector: 'home-list-widget',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AvatarComponent, BadgeComponent, HomeCardComponent, HomeWidgetModule, RouterLinkDirective, TooltipDirective],
  template: `
    <home-card
      [attr.data-test]="type()"
      [data]="data"
      [empty]="list().empty"
      [heading]="titles[type()]"
      [info]="list().info"
      [isEmpty]="!data.value()?.length"
      [link]="list().link"
    >
      <home-widget-body widgetList>
        @for (row of data.value(); track row.id) {
          <a widgetListItem [routerLink]="row.link">
            <span class="main">
              <b data-test="card-title">{{ row.title }}</b>
              <small>{{ row.text }}</small>
            </span>
            @if (row.badge; as badge) {
              <badge [color]="badge[1]">{{ badge[0] }}</badge>
            }
            @if (row.end) {
              <span class="end">
                {{ row.end }}
                @if (row.endNote) {
                  <small>{{ row.endNote }}</small>
                }
              </span>
            }
            @if (row.person; as person) {
              <avatar size="sm" [item]="person" [tooltip]="person.name" />
            }
            @if (row.mark; as mark) {
              <i role="img" [attr.aria-label]="mark[0]" [class.is-good]="mark[1]" [tooltip]="mark[0]"></i>
            }
          </a>
        }
      </home-widget-body>
    </home-card>
  `,
  styleUrl: './home-rows.css',
})
export class HomeListWidgetComponent {
  readonly type = input.required<HomeStatisticWidgetType>();

  private readonly lists = inject(HomeLists);
  protected readonly titles = homeStatisticWidgetTitleI18n;
  protected readonly list = computed(() => this.lists.find(this.type()));
  protected readonly data = new CardData(() => this.list().load());
}
