/*
 * Draws the text as a link if the navigation service says that the route is open, and as plain
 * text otherwise. Both forms carry the same data-test value, so a test finds the number in either
 * case.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { NavigationService } from '@app/shell/sidebar/navigation.service';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import type { RawParams } from '@uirouter/core';

/** The number of a request. It leads to the request wherever the user's role has a page for it. */
@Component({
  selector: 'request-link',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [LinkDirective, RouterLinkDirective],
  template: `
    @if (isOpen()) {
      <a data-test="maintenance-request-id" link [queryParams]="queryParams()" [routerLink]="route()">{{ text() }}</a>
    } @else {
      <span data-test="maintenance-request-id">{{ text() }}</span>
    }
  `,
  styles: `
    :host {
      overflow: hidden;
      color: var(--ink);
      font-weight: 600;
      text-overflow: ellipsis;
      white-space: nowrap;
    }
  `,
})
export class RequestLinkComponent {
  readonly text = input.required<string>();
  readonly route = input.required<string>();
  /**
   * Optional, and used by the link alone: whether the route is open is asked without them.
   */
  readonly queryParams = input<RawParams>();

  private readonly navigation = inject(NavigationService);
  /**
   * Computed from the route input, so a row or header that moves on to another request asks again.
   */
  protected readonly isOpen = computed(() => this.navigation.isOpen({ route: this.route() }));
}
