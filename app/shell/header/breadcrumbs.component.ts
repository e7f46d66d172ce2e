/*
 * Draws the crumbs of `BreadcrumbService` as links, and the last one as plain text for the current
 * page. `way` and `last` split the same signal, and the template asks `address` where each link
 * goes.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { BreadcrumbService, type Crumb } from '@app/core/router/breadcrumb.service';
import { UIRouter } from '@uirouter/core';

/** The way to the current page. */
@Component({
  selector: 'breadcrumbs',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [RouterLinkDirective],
  template: `
    @if (last(); as last) {
      <nav i18n-aria-label aria-label="Breadcrumbs">
        <ol>
          @for (crumb of way(); track $index) {
            <li>
              <a [routerLink]="address(crumb)" [queryParams]="crumb.type === 'link' ? crumb.params : null">{{ crumb.label }}</a>
            </li>
          }
          <li aria-current="page" class="text-truncate">{{ last.label }}</li>
        </ol>
      </nav>
    }
  `,
  styleUrl: './breadcrumbs.component.css',
})
export class BreadcrumbsComponent {
  private readonly router = inject(UIRouter);
  /**
   * `requireSync` throws unless `crumbs$` emits on subscription; in return the signal holds a list
   * from the start.
   */
  private readonly crumbs = toSignal(inject(BreadcrumbService).crumbs$, { requireSync: true });

  /**
   * With the crumbs A, B and C this is A and B, and `last` is C.
   */
  protected readonly way = computed(() => this.crumbs().slice(0, -1));
  /** The dashboard alone leads nowhere. */
  protected readonly last = computed(() => (this.crumbs().length > 1 ? this.crumbs().at(-1) : undefined));

  protected address(crumb: Crumb): string | null | undefined {
    if (crumb.type === 'link') return crumb.url;
    const state = crumb.state ? this.router.stateRegistry.get(crumb.state) : null;
    // The parameters of a state go into its address here, which is why the template passes query
    // parameters for links alone. An unknown state gives undefined, not an error.
    return state?.$$state?.().url?.format(crumb.params);
  }
}
