/*
 * Loads the screening requests that require an action and shows them as banners. On wider screens
 * there is one banner per request, each able to decline, after which the list is loaded again. On
 * a phone a single banner gives the number and leads to the applications. Nothing is drawn until
 * items are there, and an empty result leaves the place blank in both layouts.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { ApplicationEvent } from '@app/features/applications/api/application-event';
import { ApplicationRoute } from '@app/features/applications/api/application-route';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { ExplanationBannerModule } from '@app/ui/display/banners/explanation-banner.module';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { ScreeningRequestQuery } from '../api/screening-request-query';
import { ScreeningApi } from '../api/screening.api';
import { HomeScreeningRequestItemComponent } from './home-screening-request-item.component';

/** Reports that wait for the tenant: phones tell how many there are. */
@Component({
  selector: 'home-screening-request-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { '[attr.aria-busy]': '!list.items() && list.isLoading()' },
  imports: [BtnDefaultDirective, ExplanationBannerModule, HomeScreeningRequestItemComponent, RouterLinkDirective],
  template: `
    @if (list.items(); as requests) {
      @if (!isMobile()) {
        @for (screening of requests; track screening.id) {
          <home-screening-request-item [screening]="screening" (decline)="list.reload()" />
        }
      } @else if (requests.length) {
        <explanation-banner class="is-request" type="warning">
          <explanation-banner-title i18n>Screening requested</explanation-banner-title>
          <explanation-banner-description i18n>
            You have {{ requests.length }} reports requested, based on the submitted rental applications.
          </explanation-banner-description>
          <explanation-banner-actions>
            <a btn-default data-test="request-screening-button" i18n size="sm" [routerLink]="link">View applications</a>
          </explanation-banner-actions>
        </explanation-banner>
      }
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-2);
    }
  `,
})
export class HomeScreeningRequestListComponent {
  private readonly screeningApi = inject(ScreeningApi);
  /**
   * A signal read in the template, so turning or resizing the screen swaps the layouts without
   * another load.
   */
  protected readonly isMobile = inject(MediaService).isMobile;
  /**
   * Used by the phone banner, which stands for several requests and so can't lead to one of them.
   */
  protected readonly link = ApplicationRoute.Main;
  /**
   * The template reads items and isLoading from it: the host is marked busy while loading with no
   * items yet, not when known items are refreshed. The number on a phone is the length of the
   * loaded items, not a total told by the server.
   */
  protected readonly list = new ListPage({
    take: 12,
    follows: ApplicationEvent.Changed,
    // Takes just custom from what the list passes, so other parts of its query, paging among them,
    // aren't forwarded here.
    load: ({ custom }) => this.screeningApi.getList({ ...ScreeningRequestQuery.banner, custom, filter: { requires_actions: true } }),
  });
}
