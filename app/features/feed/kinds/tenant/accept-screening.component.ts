/*
 * Renders one link that takes the applicant to the application named in the entry's details.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { ApplicationRoute } from '@app/features/applications/api/application-route';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import type { FeedItem } from '../../api/feed-item';

@Component({
  selector: 'accept-screening',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDirective, RouterLinkDirective],
  template: '<a btn i18n size="sm" [routerLink]="link()">Accept request</a>',
})
export class AcceptScreeningComponent {
  readonly item = input.required<FeedItem>();
  readonly answered = input<() => void>();

  /**
   * Follows the item when it changes. The details must hold application_id: '42' becomes 42, but a
   * missing value would put NaN into the route.
   */
  protected readonly link = computed(() => ApplicationRoute.View(Number(this.item().details['application_id'])));
}
