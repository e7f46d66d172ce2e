/*
 * Loads one listing and spreads it over the page: the head at the side, the home below it, and
 * tabs for details and stats. A ViewPage holds the record, and the children get it as an input, so
 * a reload reaches them all through one signal. The facts helper is provided here and shared by
 * the children. Two side effects live in the constructor: clearing a refusal on leaving, and
 * writing the market status into the address.
 */
import { ChangeDetectionStrategy, Component, DestroyRef, effect, inject } from '@angular/core';
import { EntityKind } from '@app/core/model/entity-kind';
import { TimelineAssigneeConfig } from '@app/features/calendar/timeline/api/timeline-api-config';
import { TimelineBtnDirective } from '@app/features/calendar/timeline/shared/timeline-btn.directive';
import { timelineProviders } from '@app/features/calendar/timeline/shared/timeline-providers';
import { MeasurementPipe } from '@app/features/properties/api/measurement.pipe';
import { BtnIconDefaultDirective } from '@app/ui/buttons/btn-icon-default.directive';
import { ViewPage } from '@app/ui/patterns/view/view-page';
import { ViewPageModule } from '@app/ui/patterns/view/view-page.module';
import { UIRouter } from '@uirouter/core';
import { ListingActionService } from '../shared/listing-action.service';
import { ListingEvent } from '../api/listing-event';
import { ListingApi } from '../api/listing.api';
import { listingList } from '../api/listing-route';
import { ListingMarketingStatus, ListingStatusHelper } from '../api/listing-terms';
import { ListingViewSharingComponent } from '../pickers/listing-view-sharing.component';
import { ListingViewStatsComponent } from '../stats/listing-view-stats.component';
import { ListingFacts } from './listing-facts';
import { ListingViewDetailsComponent } from './listing-view-details.component';
import { ListingViewHomeComponent } from './listing-view-home.component';
import { ListingViewMainComponent } from './listing-view-main.component';

/** A listing keeps up to date here, section by section. */
@Component({
  selector: 'listing-view',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnIconDefaultDirective,
    ListingViewDetailsComponent,
    ListingViewHomeComponent,
    ListingViewMainComponent,
    ListingViewSharingComponent,
    ListingViewStatsComponent,
    TimelineBtnDirective,
    ViewPageModule,
  ],
  template: `
    <view-page>
      <ng-template viewTools>
        @if (page.record(); as listing) {
          @if (listing.meta.public_url; as url) {
            <listing-view-sharing [description]="listing.description" [url]="url" />
          }
          <button
            btn-icon-default
            data-test="timeline"
            i18n-title
            icon="ri-time-line"
            size="sm"
            title="Timeline"
            type="button"
            [timelineBtn]="{ id: +listing.id, type: kind }"
          ></button>
        }
      </ng-template>
      <ng-template let-listing [viewSide]="page"><listing-view-main [listing]="listing" /></ng-template>
      <ng-template viewMore><listing-view-home [listing]="page.record()!" /></ng-template>
      <ng-template i18n-tab tab="Details" tabKey="details"><listing-view-details [listing]="page.record()!" /></ng-template>
      <ng-template i18n-tab tab="Stats" tabKey="stats"><listing-view-stats [listing]="page.record()!" /></ng-template>
    </view-page>
  `,
  styles: `
    @media (max-width: 767.98px) {
      [btn-icon-default] {
        border-color: transparent;
        box-shadow: none;
      }
    }
  `,
  providers: [ListingFacts, MeasurementPipe, timelineProviders(TimelineAssigneeConfig)],
})
export class ListingViewComponent {
  /**
   * Not among the providers here, so this instance comes from outside and can outlive the page,
   * with the refusal it holds.
   */
  private readonly listingActionService = inject(ListingActionService);
  private readonly listingApi = inject(ListingApi);

  /**
   * Tells the timeline button which kind of record the id belongs to.
   */
  protected readonly kind = EntityKind.Listing;
  protected readonly page = new ViewPage({
    // The children depend on what is asked for here. Currency and country of the property, for
    // instance, decide on the payment note and the screening row, and the type of the unit on a
    // syndication row; without them those parts change silently.
    load: (id) =>
      this.listingApi.getItem(id, {
        fields: {
          property: ['name', 'type', 'currency', 'year', 'fullAddress', 'address1', 'city', 'state', 'zip', 'country'],
          units: ['name', 'type', 'bedrooms', 'bathrooms', 'size', 'is_rented'],
          user: ['name'],
        },
        include: ['avatar', 'gallery', 'unit', 'property', 'contact', 'contact.avatar', 'listed_by', 'rules', 'meta'],
      }),
    follows: ListingEvent.Changed,
    kind: $localize`Listing`,
    list: listingList,
    // The id serves as the name, so listing 3 is called "No.3".
    name: ({ id }) => $localize`No.${id}:id:`,
    actions: (listing) => this.listingActionService.actionsFor(listing),
  });

  /**
   * Both inject and effect need an injection context, which the constructor gives.
   */
  constructor() {
    // The refusal sits in a service beyond this page. Left there, it would mark the same gaps
    // again when the listing is next opened, though nobody has just tried to list it.
    inject(DestroyRef).onDestroy(() => this.listingActionService.refused.set(undefined));
    const { globals, stateService } = inject(UIRouter);
    // Whoever counts visits by their address tells listed homes from others.
    effect(() => {
      // The record is the signal that this effect follows: it runs first while nothing is loaded,
      // and again once the record arrives. Route parameters are a plain object and trigger
      // nothing.
      const listing = this.page.record();
      // Skips a page still loading, and respects a status that the address already holds, such as
      // the one written below.
      if (!listing || globals.params['status']) return;
      const status = ListingStatusHelper.isListed(listing.status) ? ListingMarketingStatus.Listed : ListingMarketingStatus.Unlisted;
      // Stays on the current state and adds the parameter, as in
      // /listings/3/details?status=unlisted. Replacing the history entry keeps the back button
      // from landing on the same page without the status.
      void stateService.go('.', { status }, { location: 'replace' });
    });
  }
}
