/*
 * Hosts the listing search widget and connects it to the app's services. After the first render
 * the page loads the widget's code and the renter's preferences, turns these into default filters
 * and mounts the widget with a set of callbacks. Control then runs both ways: header buttons send
 * events on the document, and the widget calls back for data, navigation, favorites and changed
 * preferences. Whether favorites are shown is shared through a signal and the history state.
 */
import { ChangeDetectionStrategy, Component, DestroyRef, NgZone, afterNextRender, inject, signal } from '@angular/core';
import { AppConfigService } from '@app/core/config/app-config.service';
import { StaticUrlConfig } from '@app/core/links/static-url-config';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { WayBack } from '@app/core/router/way-back';
import '@app/shell/frame/whole-window.css';
import { BtnIconDirective } from '@app/ui/buttons/btn-icon.directive';
import { FailurePlaceholderComponent } from '@app/ui/display/placeholders/failure-placeholder.component';
import { MobileHeaderComponent } from '@app/ui/display/page-pieces/mobile-header.component';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { UIRouter } from '@uirouter/core';
import type { ListingModuleConfig, ListingSummary } from '@widgets/listing-search';
import { firstValueFrom } from 'rxjs';
import { DwelioFilterMapper } from './api/dwelio-filter.mapper';
import { DwelioPreferenceListingStorageService } from './api/dwelio-preference-listing-storage.service';
import { DwelioRentalApi } from './api/dwelio-rental.api';
import { ListingSearchRoute } from './api/listing-search-route';
import { NestoraTenantApi } from './api/nestora-tenant.api';
import type { DwelioFilter } from './api/rental';

/**
 * Used both as the id in the template and as the mount target, so the two can't drift apart.
 */
const HOST = 'listing-search';

/** Renters look for a home. Map, list and filters are a widget, which other pages can have too. */
@Component({
  selector: 'listing-search',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnIconDirective, FailurePlaceholderComponent, MobileHeaderComponent],
  template: `
    @if (isMobile()) {
      <mobile-header>
        <button
          slot="left"
          btn-icon
          color="master"
          i18n-title
          icon="ri-arrow-left-line"
          title="Back"
          transparent
          type="button"
          (click)="wayBack.go('/')"
        ></button>
        <ng-container slot="center" i18n>Find a rental</ng-container>
        <button
          slot="right"
          btn-icon
          color="master"
          data-test="show-favorites"
          i18n-title
          title="Favorites"
          transparent
          type="button"
          [attr.aria-pressed]="hasFavorites()"
          [icon]="hasFavorites() ? 'ri-heart-3-fill' : 'ri-heart-3-line'"
          (click)="showFavorites()"
        ></button>
        <button
          slot="right"
          btn-icon
          color="master"
          data-test="show-filters"
          i18n-title
          icon="ri-filter-3-line"
          title="Filters"
          transparent
          type="button"
          [disabled]="hasFavorites()"
          (click)="tell('onToggleFilterEvent', true)"
        ></button>
      </mobile-header>
    }
    @if (hasFailed()) {
      <failure-placeholder i18n-text text="The search could not be loaded" (retry)="begin()" />
    }
    <div class="search" id="${HOST}"></div>
  `,
  styles: `
    .search {
      display: flex;
      flex: 1 1 0;
      flex-direction: column;
      min-height: 0;
    }
  `,
  host: { class: 'whole-window' },
})
export class ListingSearchComponent {
  private readonly appConfigService = inject(AppConfigService);
  private readonly destroyRef = inject(DestroyRef);
  private readonly dwelioRentalApi = inject(DwelioRentalApi);
  private readonly matchStorageService = inject(DwelioPreferenceListingStorageService);
  private readonly nestoraTenantApi = inject(NestoraTenantApi);
  private readonly router = inject(UIRouter);
  private readonly zone = inject(NgZone);
  protected readonly wayBack = inject(WayBack);

  protected readonly isMobile = inject(MediaService).isMobile;
  protected readonly hasFailed = signal(false);
  /** Kept with the step of the history: whoever comes back from a favorite is among them again. */
  protected readonly hasFavorites = signal(!!history.state?.hasFavorites);

  constructor() {
    inject(BreadcrumbService).addLinkCrumb($localize`Find a rental`);
    // The widget mounts into an element of the template, which isn't in the page yet while the
    // constructor runs.
    afterNextRender(() => void this.begin());
  }

  /**
   * Also run by the retry button, so it starts by clearing the earlier failure.
   */
  protected async begin(): Promise<void> {
    this.hasFailed.set(false);
    try {
      // Both load side by side. If either fails, nothing is mounted and the placeholder appears.
      const [{ mountListingModule }, preferences] = await Promise.all([
        import('@widgets/listing-search'),
        firstValueFrom(this.nestoraTenantApi.getNestora()),
      ]);
      // Whoever has left meanwhile gets no map.
      if (this.destroyRef.destroyed) return;
      // The stored preferences are translated to the partner's filter names before they serve as
      // defaults.
      const config = this.configure(DwelioFilterMapper.transformNestoraFilterToDwelio(preferences));
      // Its pointer and timer events are no business of the page.
      const unmount = this.zone.runOutsideAngular(() => mountListingModule(HOST, config));
      // Ties the widget's life to the page's: leaving the page unmounts it.
      this.destroyRef.onDestroy(unmount);
    } catch {
      // Reached by a failed import or request, and by an error thrown while configuring or
      // mounting.
      this.hasFailed.set(true);
    }
  }

  protected showFavorites(): void {
    // Asks for the opposite of what is shown now. The signal stays as it is until onShow reports
    // the change.
    this.tell('onToggleListEvent', !this.hasFavorites());
  }

  protected tell(name: string, show: boolean): void {
    // The widget isn't an Angular child with inputs, so requests to it travel as events on the
    // document, with the wanted state in detail.show.
    document.dispatchEvent(new CustomEvent(name, { detail: { show } }));
  }

  /**
   * Builds what the widget needs to work on its own: map settings, default filters and the
   * callbacks through which it reaches the app's services.
   */
  private configure(preferred: DwelioFilter): ListingModuleConfig {
    const api = this.dwelioRentalApi;
    // The widget is mounted outside Angular's zone, so its callbacks would run there too. This
    // wrapper brings each one back in, so that change detection follows, and hands arguments and
    // result through unchanged.
    const inZone =
      <Given extends unknown[], Answer>(run: (...given: Given) => Answer) =>
      (...given: Given) =>
        this.zone.run(() => run(...given));
    // From listing id to favorite id. The widget names a home by its listing, but removing a
    // favorite takes the favorite's own id, so get and add must have recorded it first. Each mount
    // starts with an empty map.
    const favorites = new Map<number, number>();
    return {
      map: {
        accessToken: this.appConfigService.mapboxToken ?? '',
        style: `/config/${StaticUrlConfig.MAP_CONFIG}`,
        geocodingUrl: `${this.appConfigService.externalApiUrl}/geocoding/v5/mapbox.places`,
        getPoints: inZone((filter) => api.getPoints(filter as DwelioFilter)),
        onClickPoint: inZone((id) => firstValueFrom(api.getItem(id))),
      },
      listing: {
        getList: inZone(async (filter) => {
          const match = await this.matchStorageService.take();
          // Without a match nothing is spread. With one, its two fields come last and win over
          // fields of the same name in the filter.
          return api.getList({ ...(filter as DwelioFilter), ...(match && { MatchId: match.id, MatchSignature: match.signature }) });
        }),
        onView: inZone(({ listingId }: ListingSummary) => void this.router.urlService.url(ListingSearchRoute.View(listingId))),
      },
      favorite: {
        get: inZone(async (filter) => {
          const answer = await api.getFavorites(filter);
          // An entry may come without its listing; it is skipped here, as there is no listing id
          // to file it under.
          for (const { listing, tenantFavoriteId } of answer.items) if (listing) favorites.set(listing.listingId, tenantFavoriteId);
          return answer;
        }),
        add: inZone(async (id) => void favorites.set(id, (await api.addFavorite(id)).tenantFavoriteId)),
        remove: inZone((id) => api.removeFavorite(favorites.get(id)!)),
        isShown: this.hasFavorites(),
        onShow: inZone((hasFavorites) => {
          // Replaces the current step instead of adding one, so switching favorites on and off
          // doesn't lengthen the way back. Spreading the old state keeps what others have stored
          // in it.
          history.replaceState({ ...history.state, hasFavorites }, '');
          this.hasFavorites.set(hasFavorites);
        }),
      },
      preferences: {
        onUpdate: inZone(({ Address, ...filter }) =>
          this.nestoraTenantApi.updateNestora(DwelioFilterMapper.transformDwelioFilterToNestora({ ...(filter as DwelioFilter), Address })),
        ),
      },
      filters: { default: preferred, price: { symbol: '$' } },
    };
  }
}
