/*
 * Draws one link of a group with its optional thumbnail text and counter, marks it while its page
 * is current, and offers itself as SIDEBAR_LINK, through which isActive can be asked for.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { SIDEBAR_LINK, type SidebarLink, activeLinkSignal } from './sidebar-link';
import { SidebarService } from './sidebar.service';

/** A page of a group. */
@Component({
  selector: 'a[sidebarItemLink]',
  changeDetection: ChangeDetectionStrategy.OnPush,
  providers: [{ provide: SIDEBAR_LINK, useExisting: SidebarItemLinkComponent }],
  host: {
    class: 'sub-item-link',
    '[class.active]': 'isActive()',
    '[attr.aria-current]': 'isActive() ? "page" : null',
    '(click)': 'sidebarService.closeChosen()',
  },
  template: `
    @if (thumbnail()) {
      <span class="thumbnail">{{ thumbnail() }}</span>
    }
    <span class="title"><ng-content /></span>
    @if (counter()) {
      <span class="badges s-animated bounceIn" data-test="page-counter">{{ counter() }}</span>
    }
  `,
})
export class SidebarItemLinkComponent implements SidebarLink {
  readonly thumbnail = input<string>();
  readonly counter = input<number>();
  readonly otherRoute = input<string | readonly string[]>();

  /**
   * Must stay below otherRoute, which it takes at creation. With /keys as otherRoute the link is
   * also active on /keys/7, but not on /keysafe, as a slash has to follow.
   */
  readonly isActive = activeLinkSignal(this.otherRoute);
  protected readonly sidebarService = inject(SidebarService);
}
