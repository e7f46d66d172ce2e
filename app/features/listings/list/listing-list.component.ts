/*
 * Lists units together with their listings and decides what the user may do from there. `ListPage`
 * runs the loading: its filter passes through `askedOf`, is joined with the fixed query in `shown`
 * and goes to `UnitApi`. Beside it stand signals for the layout, the website and the permissions.
 * `creation` combines two of them, the right to create and the active website, into one rule with
 * a reason.
 */
import { ChangeDetectionStrategy, Component, computed, inject, signal } from '@angular/core';
import type { FiltersOf } from '@app/core/http/api-record';
import type { JsonApiQuery } from '@app/core/http/json-api-query';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { permissionSignal } from '@app/core/permissions/permission-signal';
import { ActionRule } from '@app/features/payments/api/action-rule';
import type { UnitRecord } from '@app/features/properties/api/unit';
import { UnitApi } from '@app/features/properties/api/unit.api';
import { WebsiteRoute } from '@app/features/website/api/website-route';
import { BtnIconDirective } from '@app/ui/buttons/btn-icon.directive';
import { TooltipDirective } from '@app/ui/display/tooltip/tooltip.directive';
import { SiteUrlService } from '@app/core/links/site-url.service';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { ExplanationBannerModule } from '@app/ui/display/banners/explanation-banner.module';
import { AlignType } from '@app/ui/forms/options/align-type.options';
import { AlignService } from '@app/ui/lists/header/align.service';
import { HeaderPageSettingsComponent } from '@app/ui/lists/header/header-page-settings.component';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { ActionRuleDirective } from '@app/ui/permissions/action-rule.directive';
import { PERMISSION_TOOLTIP } from '@app/ui/permissions/permission-tooltip.directive';
import { MediaService } from '@app/ui/services/viewport/media.service';
import type { ListingFilters } from '../api/listing';
import { ListingEvent } from '../api/listing-event';
import { ListingLinkService } from '../api/listing-link.service';
import { ListingRoute } from '../api/listing-route';
import { LeasingHeaderPageNavComponent } from '../pickers/leasing-header-page-nav.component';
import { ListingListCardComponent } from './listing-list-card.component';
import { ListingRentReportCardComponent } from './listing-rent-report-card.component';
import { type ListedUnitRecord, listingListFilter } from './listing-list.filter';

/**
 * The records are units and the listing hangs on them as a relation, so homes that were never
 * listed can appear too. Only the fields named here are asked for: a card that needs another one
 * must have it added, or it stays undefined. The same goes for relations and `include`.
 */
const shown: Partial<JsonApiQuery<UnitRecord>> = {
  fields: {
    units: ['name', 'type', 'bedrooms', 'bathrooms', 'size', 'price'],
    property: ['name', 'type', 'address1', 'cityAddress', 'currency'],
    listings: ['status', 'contact_name', 'price', 'expired_at', 'unlisted_reason'],
  },
  include: ['avatar', 'property', 'property.avatar', 'listing', 'listing.avatar'],
};

/**
 * The search is put to the unit, while every other filter is about its listing and moves one level
 * down. With `f` as some listing filter, `{ search: 'Oak', f: 1 }` becomes `{ search: 'Oak',
 * listing: { f: 1 } }`.
 */
function askedOf({ search, ...listing }: FiltersOf<ListedUnitRecord>): FiltersOf<UnitRecord> {
  // Spreading an empty string or false adds nothing, so unused parts are left out and `{}` stays
  // `{}`. The listing's part goes by its keys: one that is present with an undefined value still
  // adds `listing`.
  return { ...(search && { search }), ...(Object.keys(listing).length > 0 && { listing: listing as ListingFilters }) };
}

@Component({
  selector: 'listing-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ActionRuleDirective,
    BtnDefaultDirective,
    BtnIconDirective,
    ExplanationBannerModule,
    HeaderPageSettingsComponent,
    LeasingHeaderPageNavComponent,
    ListPageModule,
    ListingListCardComponent,
    ListingRentReportCardComponent,
    TooltipDirective,
  ],
  templateUrl: './listing-list.component.html',
  styles: `
    explanation-banner {
      margin-bottom: var(--space-4);
    }

    .rows {
      display: grid;
      gap: var(--space-2);
    }
  `,
})
export class ListingListComponent {
  private readonly alignService = inject(AlignService);
  protected readonly isMobile = inject(MediaService).isMobile;
  private readonly siteUrlService = inject(SiteUrlService);
  private readonly unitApi = inject(UnitApi);

  protected readonly heading = $localize`Listings`;
  protected readonly alignId = 'listings';
  /**
   * Read once, when the page is made, and horizontal by default. It uses `alignService` and
   * `alignId`, so both must stay above it: fields are set in the order they are written.
   */
  protected readonly align = signal(this.alignService.get(this.alignId, { default: AlignType.Horizontal }));
  /**
   * A small screen gets the list whatever was chosen. `align` itself is left alone, so the choice
   * counts again on a wide one.
   */
  protected readonly isList = computed(() => this.isMobile() || this.align() === AlignType.Column);
  protected readonly wizardLink = ListingRoute.Wizard;
  protected readonly isSiteActive = inject(ListingLinkService).isSiteActive;
  protected readonly siteLink = WebsiteRoute.Domain;
  protected readonly siteName = $localize`My listing website`;
  /**
   * Worked out when it is first read, and again only if a signal read on the way changes.
   */
  protected readonly publicSite = computed(() => this.siteUrlService.getPublicUrl());
  protected readonly ownLink = ListingRoute.List;
  /**
   * Seeing and editing the website's settings are separate rights, so somebody may have the first
   * without the second.
   */
  protected readonly maySeeSite = permissionSignal({ section: PermissionSection.WebsiteSettings, action: PermissionAction.View });
  protected readonly mayEditSite = permissionSignal({ section: PermissionSection.WebsiteSettings, action: PermissionAction.Edit });
  private readonly mayCreate = permissionSignal({ section: PermissionSection.Listings, action: PermissionAction.Create });
  /**
   * The right is checked first, so a user who may not create listings isn't asked to activate the
   * website. With the right but no active site the reason is `site`; with both, creating is
   * allowed. The order matters when both are missing: the reason is then `right`.
   */
  protected readonly creation = computed(() => {
    if (!this.mayCreate()) return ActionRule.forbid('right', PERMISSION_TOOLTIP);
    return this.isSiteActive() ? ActionRule.allow() : ActionRule.forbid('site', $localize`Please activate your listing website first.`);
  });
  protected readonly texts = {
    icon: 'ri-key-2-line',
    empty: $localize`No homes to list yet`,
    description: $localize`Your homes stand here, with those that are on the market.`,
    next: $localize`Add a property first, then list its units from here.`,
    failed: $localize`The listings could not be loaded`,
  };

  /**
   * The right asked for is that of viewing properties, since the rows are units. Creating listings
   * is judged apart from it, in `creation`, so somebody may see the list without being able to add
   * to it.
   */
  protected readonly list = new ListPage({
    filter: listingListFilter,
    take: 12,
    follows: ListingEvent.Changed,
    right: { section: PermissionSection.Properties, action: PermissionAction.View },
    // `custom` and `filter` stand after the spread, so they would win over keys of the same name
    // in `shown`. Each load makes a new query object and leaves the shared constant as it is.
    load: ({ filter, custom }) => this.unitApi.getList({ ...shown, custom, filter: askedOf(filter) }),
  });
}
