/*
 * Shows the landlord's premium leads as a filterable list of cards. The `list` object holds the
 * filter, the page size, the needed right and the loader, and the template renders its rows; the
 * loader merges the fixed match query with what the list asks for. The response's meta then
 * decides between two empty states, one for landlords without a home on the market and one for
 * those nobody fits yet. Unverified accounts get a banner above the list.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { UserRole } from '@app/core/user/user-role';
import { USER_ROLE_I18N } from '@app/core/user/user-role-i18n';
import { UserService } from '@app/core/user/user.service';
import { ListingEvent } from '@app/features/listings/api/listing-event';
import { ListingRoute } from '@app/features/listings/api/listing-route';
import { LeasingHeaderPageNavComponent } from '@app/features/listings/pickers/leasing-header-page-nav.component';
import { ListingSelectComponent } from '@app/features/listings/pickers/listing-select.component';
import { canOpenVerification } from '@app/features/verification/api/can-open-verification';
import { VerificationRoute } from '@app/features/verification/api/verification-config';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { ExplanationBannerModule } from '@app/ui/display/banners/explanation-banner.module';
import { FilterLimitDirective } from '@app/ui/lists/filter/filter-limit.directive';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { ListingMatchEvent } from '../api/listing-match-event';
import { ListingMatchApi, listingMatchQuery } from '../api/listing-match.api';
import { ListingMatchCardComponent } from './listing-match-card.component';
import { listingMatchListFilter } from './listing-match-list.filter';

/**
 * In the template, the banner depends on `isVerified`, but its link also needs `canVerify`, so
 * some accounts read the explanation without a way to act on it. The name given to `filterContent`
 * has to match the key in the list's filter, or the listing picker has no control to bind to.
 */
@Component({
  selector: 'listing-match-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ExplanationBannerModule,
    FilterLimitDirective,
    LeasingHeaderPageNavComponent,
    LinkDirective,
    ListPageModule,
    ListingMatchCardComponent,
    ListingSelectComponent,
    RouterLinkDirective,
  ],
  template: `
    <list-page [heading]="heading" [texts]="texts()">
      <leasing-header-page-nav listHeading [title]="heading" />
      @if (!isVerified()) {
        <explanation-banner data-test="verification-banner" listPages type="warning">
          <explanation-banner-title i18n>Your identity isn’t verified yet</explanation-banner-title>
          <explanation-banner-description i18n>Renters are shown to verified account owners alone.</explanation-banner-description>
          @if (canVerify()) {
            <explanation-banner-actions>
              <a link data-test="verify" i18n [routerLink]="verificationLink">Verify your identity</a>
            </explanation-banner-actions>
          }
        </explanation-banner>
      }
      <ng-template listActions>
        @if (isWithoutHomes()) {
          <a *permissionTooltip="listingRight" btn data-test="to-listings" i18n [routerLink]="listingsLink">Go to listings</a>
        }
      </ng-template>
      <ng-template filterContent="listing_ids" let-control>
        <listing-select allowClear filterLimit i18n-label label="Listing" type="multiple" [formControl]="control" />
      </ng-template>
      <ng-template let-matches [listRows]="list">
        <div [class]="isMobile() ? 'card-rows' : 'card-grid'">
          @for (match of matches; track match.id) {
            <listing-match-card [item]="match" />
          }
        </div>
      </ng-template>
    </list-page>
  `,
  styles: `
    explanation-banner {
      margin-bottom: var(--space-4);
    }
  `,
})
export class ListingMatchListComponent {
  private readonly listingMatchApi = inject(ListingMatchApi);
  /**
   * Lower case, because the word is placed in the middle of sentences in `texts`.
   */
  private readonly tenant = inject(USER_ROLE_I18N)[UserRole.Tenant].toLowerCase();
  private readonly userService = inject(UserService);

  protected readonly isMobile = inject(MediaService).isMobile;
  protected readonly heading = $localize`Premium leads`;
  protected readonly listingsLink = ListingRoute.List;
  /**
   * Guards the link to the listings, which is another section than the one this page itself
   * requires in `list`.
   */
  protected readonly listingRight = { section: PermissionSection.Listings, action: PermissionAction.View };
  protected readonly canVerify = computed(() => canOpenVerification(this.userService.user()));
  protected readonly verificationLink = VerificationRoute.Wizard;
  protected readonly isVerified = computed(() => this.userService.isVerified());

  /**
   * Both kinds of event matter here, since a list of matches depends on the renters' side as well
   * as on the landlord's own listings.
   */
  protected readonly list = new ListPage({
    filter: listingMatchListFilter,
    take: 12,
    right: { section: PermissionSection.Leads, action: PermissionAction.View },
    follows: [ListingMatchEvent.Changed, ListingEvent.Changed],
    // The list's query is spread last, so a top-level key it sets replaces the one in
    // `listingMatchQuery` as a whole; `fields` or `include` coming from there would not be merged
    // with the defaults.
    load: (query) => this.listingMatchApi.getList({ ...listingMatchQuery, ...query }),
  });

  /**
   * Compares strictly with 0, because before a response has arrived the meta may be missing. The
   * result is then undefined, which counts as having homes, so nobody is told too early that none
   * is listed.
   */
  protected readonly isWithoutHomes = computed(() => this.list.meta()?.['listed_count'] === 0);
  /**
   * Icon and failure text are the same in both cases; just the title and description of the empty
   * list differ. The `:tenant:` after an expression names the placeholder for translators and
   * isn't part of the displayed text.
   */
  protected readonly texts = computed(() => ({
    icon: 'ri-user-search-line',
    failed: $localize`The premium leads could not be loaded`,
    ...(this.isWithoutHomes()
      ? {
          empty: $localize`No home is on the market`,
          description: $localize`As soon as you list one, you see here which potential ${this.tenant}:tenant: looks for it.`,
        }
      : {
          empty: $localize`Nobody fits yet`,
          description: $localize`As soon as a potential ${this.tenant}:tenant: looks for a home like yours, you can invite them here.`,
        }),
  }));
}
