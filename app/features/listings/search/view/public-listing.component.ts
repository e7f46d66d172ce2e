/*
 * Loads one rental by its id and derives from the record the facts, photos, map point and menu
 * entries to show. Apart from the photo values, the computed ones read `page.record()!` and throw
 * while there is no record, so they may be read only after loading. `ksListing` decides the way of
 * contact: with it, questions, applications and reports use its own ids; without it, messages go
 * through the partner's api, applications open in a new tab, and no report is offered. Changing a
 * favorite loads the record again.
 */
import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, computed, inject, signal } from '@angular/core';
import { AppConfigService } from '@app/core/config/app-config.service';
import { AppEnv } from '@app/core/config/api-config';
import { safeAddress } from '@app/core/http/safe-address';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { ApplicationApi } from '@app/features/applications/api/application.api';
import { ApplicationRoute } from '@app/features/applications/api/application-route';
import { CoolingTypeLabels, LaundryTypeLabels, ParkingTypeLabels, UnitFeatureLabels } from '@app/features/properties/api/unit-labels';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { MenuBtnIconDirective } from '@app/ui/display/menu/menu-btn-icon.directive';
import { MobileHeaderComponent } from '@app/ui/display/page-pieces/mobile-header.component';
import { PhoneComponent } from '@app/ui/forms/phone/phone.component';
import { ItemMapComponent } from '@app/ui/map/item-map.component';
import { GalleryPreviewYoutubeComponent } from '@app/ui/display/gallery-preview-youtube.component';
import { youtubeWatchUrl } from '@app/ui/media/youtube-watch';
import { MediaViewService } from '@app/ui/media/media-view.service';
import type { PartnerMediaRecord } from '@app/ui/media/media-item';
import { NotifyService } from '@app/ui/notify/notify.service';
import { BackBtnComponent } from '@app/ui/page-view/back-btn.component';
import { type Action, ActionMenuComponent } from '@app/ui/patterns/actions/action-menu.component';
import { DialogActionService } from '@app/ui/patterns/actions/dialog-action.service';
import { RecordFailureComponent } from '@app/ui/patterns/record/record-failure.component';
import { RecordPage } from '@app/ui/patterns/record/record-page';
import { type Fact, FactsComponent } from '@app/ui/patterns/view/facts.component';
import { ViewSectionComponent } from '@app/ui/patterns/view/view-section.component';
import { CurrencyService } from '@app/ui/services/currency/currency.service';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { ImageUrlPipe } from '@app/ui/services/media/image-url.pipe';
import { RichTextComponent } from '@app/ui/services/rich-text/rich-text.component';
import { RemoveHtmlTagsPipe } from '@app/ui/services/text/remove-html-tags.pipe';
import { UIRouter } from '@uirouter/core';
import { unitPetTypeI18n } from '../../api/listing-labels';
import { LeaseLengthHelper } from '../../api/lease-length.helper';
import { DwelioConverter } from '../api/dwelio.converters';
import { DwelioRentalApi } from '../api/dwelio-rental.api';
import { ListingSearchRoute } from '../api/listing-search-route';
import { type DwelioListing, listingPropertyTypeI18n } from '../api/rental';
import { ListingViewSharingComponent } from '../../pickers/listing-view-sharing.component';
import { SrcOnErrorDirective } from './src-on-error.directive';

/**
 * Fallback hosts for applying with the partner, used when the configuration gives no `apply_url`.
 * The first is for production, the second for every other environment.
 */
export class DwelioApplicationConfig {
  static readonly HOST = 'https://apply.dwelio.example';
  static readonly TEST_HOST = 'https://test.apply.dwelio.example';
}

/** A home on the market, for whoever might live there. Renters deal with its landlord where that one is with us, else with the partner. */
@Component({
  selector: 'public-listing',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ActionMenuComponent,
    BackBtnComponent,
    BtnDefaultDirective,
    BtnDirective,
    FactsComponent,
    ImageUrlPipe,
    GalleryPreviewYoutubeComponent,
    ItemMapComponent,
    ListingViewSharingComponent,
    MenuBtnIconDirective,
    MobileHeaderComponent,
    NgTemplateOutlet,
    PhoneComponent,
    RecordFailureComponent,
    RemoveHtmlTagsPipe,
    RichTextComponent,
    RouterLinkDirective,
    SrcOnErrorDirective,
    ViewSectionComponent,
  ],
  templateUrl: './public-listing.component.html',
  styleUrl: './public-listing.component.css',
})
export class PublicListingComponent {
  private readonly appConfigService = inject(AppConfigService);
  private readonly applicationApi = inject(ApplicationApi);
  private readonly currencyService = inject(CurrencyService);
  private readonly dateFormatService = inject(DateFormatService);
  private readonly dialogAction = inject(DialogActionService);
  private readonly dwelioRentalApi = inject(DwelioRentalApi);
  private readonly mediaViewService = inject(MediaViewService);
  private readonly notifyService = inject(NotifyService);
  private readonly router = inject(UIRouter);

  protected readonly isMobile = inject(MediaService).isMobile;
  protected readonly list = { name: $localize`Find a rental`, link: ListingSearchRoute.Search };
  protected readonly page = new RecordPage<DwelioListing>({ load: (id) => this.dwelioRentalApi.getItem(id) });
  /**
   * True while the request for an application with our own landlord is under way. The partner's
   * way doesn't set it.
   */
  protected readonly isApplying = signal(false);
  protected readonly countLabel = (count: number): string => String(count);

  /**
   * Empty while nothing is loaded, so the photo values can be read at any time. The cast goes
   * through `unknown`, which means the compiler doesn't check that the record's items fit the
   * viewer's type.
   */
  protected readonly photos = computed(() => (this.page.record()?.mediaItems ?? []) as unknown as PartnerMediaRecord[]);
  protected readonly video = computed(() => youtubeWatchUrl(this.page.record()!.ksListing?.video_tour_link));
  /** On phones all of them stand in a row. */
  protected readonly shownPhotos = computed(() => (this.isMobile() ? this.photos() : this.photos().slice(0, 5)));
  /**
   * With 12 photos a wide screen shows 5 and this gives 7; on a phone all 12 are shown and it
   * gives 0.
   */
  protected readonly moreCount = computed(() => this.photos().length - this.shownPhotos().length);
  /**
   * Parts that are missing are dropped before joining, so no stray commas remain: without a state,
   * the zip follows the city directly.
   */
  protected readonly address = computed(() => {
    const { address1, city, country, state, zip } = this.page.record()!;
    return [address1, city, state, zip, country].filter(Boolean).join(', ');
  });
  /**
   * A lowest price of 0 counts as not given: 0 and 1800 show 1800, while 1500 and 1800 show 1500.
   * With neither, the result is null and the places that use it put in their own text.
   */
  protected readonly rent = computed(() => this.amount(this.page.record()!.minPrice || this.page.record()!.maxPrice));
  /**
   * A list with a single point. Longitude comes before latitude, and swapping them would put the
   * home elsewhere on the map. Without a rent the point is marked with a dot.
   */
  protected readonly place = computed(() => {
    const { coordinates, listingId } = this.page.record()!;
    return [{ id: listingId, coordinates: [coordinates.longitude, coordinates.latitude] as [number, number], label: this.rent() ?? '•' }];
  });
  /** Whoever takes no applications online is asked first. */
  protected readonly isRequestApply = computed(() => this.page.record()!.ksListing?.enable_receive_online ?? true);

  /**
   * Only the first ten characters of the date are formatted, which leaves the day and cuts off the
   * time. The label tells whether the rent is for each person or for the home.
   */
  protected readonly terms = computed((): Fact[] => {
    const { availableDateUtc, isPerPerson } = this.page.record()!;
    return [
      { label: $localize`Availability`, value: availableDateUtc && this.dateFormatService.format(availableDateUtc.slice(0, 10), 'date') },
      {
        label: isPerPerson ? $localize`Rent / monthly, per person` : $localize`Rent / monthly`,
        value: this.rent() ?? $localize`Ask for the rent`,
        isStrong: true,
        test: 'rent',
      },
    ];
  });
  /**
   * The strict comparison with 0 matters: 0 bedrooms reads as a studio, while an unknown number
   * stays as it is. The year is hidden when there is none.
   */
  protected readonly details = computed((): Fact[] => {
    const { minBathrooms, minBedrooms, propertyType, squareFeet, yearBuilt } = this.page.record()!;
    return [
      { label: $localize`Rental type`, value: listingPropertyTypeI18n[propertyType] },
      { label: $localize`Bedrooms`, value: minBedrooms === 0 ? $localize`Studio` : minBedrooms },
      { label: $localize`Bathrooms`, value: minBathrooms },
      { label: $localize`Square feet`, value: squareFeet },
      { label: $localize`Year built`, value: yearBuilt, isShown: !!yearBuilt },
    ];
  });
  /**
   * Laundry, parking and cooling aren't fields of their own in the record; the converter finds
   * them in the one list of amenities.
   */
  protected readonly lease = computed((): Fact[] => {
    const { amenities, deposit, leaseDuration } = this.page.record()!;
    const length = leaseDuration && LeaseLengthHelper.previewValue(DwelioConverter.getLeaseLength(leaseDuration));
    const [laundry, parking, cooling] = [
      DwelioConverter.getLaundry(amenities),
      DwelioConverter.getParking(amenities),
      DwelioConverter.getCooling(amenities),
    ];
    // Rows without a value are taken out at the end. A deposit of 0 goes too, since `amount` turns
    // it into null, and so does a lease length that isn't given.
    return [
      { label: $localize`Lease length`, value: length, test: 'lease' },
      { label: $localize`Deposit`, value: this.amount(deposit) },
      { label: $localize`Laundry`, value: laundry && LaundryTypeLabels[laundry] },
      { label: $localize`Parking`, value: parking && ParkingTypeLabels[parking] },
      { label: $localize`Air conditioning`, value: cooling && CoolingTypeLabels[cooling] },
    ].filter(({ value }) => value);
  });
  /**
   * Known features get their translated labels, then the custom ones follow as they were written.
   * Nothing removes duplicates between the two.
   */
  protected readonly amenities = computed(() => {
    const { amenities, customAmenities } = this.page.record()!;
    return [...DwelioConverter.getFeatures(amenities).map((feature) => UnitFeatureLabels[feature]), ...customAmenities];
  });
  /**
   * The allowed kinds are joined into one text, which is empty when there are none. Unlike the
   * lease rows, these aren't filtered; only the policy is hidden when it is missing.
   */
  protected readonly pets = computed((): Fact[] => {
    const listing = this.page.record()!;
    const allowed = DwelioConverter.getPets(listing).map((pet) => unitPetTypeI18n[pet]);
    return [
      { label: $localize`Allowed`, value: allowed.join(', ') },
      { label: $localize`Pet deposit`, value: this.amount(listing.petsDeposit) },
      { label: $localize`Monthly pet fee`, value: this.amount(listing.petsMonthlyFee) },
      { label: $localize`Pet policy`, value: listing.petsDescription, isShown: !!listing.petsDescription, isWide: true },
    ];
  });
  /**
   * `tenantFavoriteId` shows exactly one of the two favorite entries at a time. Reporting needs
   * the uuid of `ksListing`, so its entry is hidden without one, which is also what makes the `!`
   * in its callback hold.
   */
  protected readonly actions = computed((): Action[] => {
    const { ksListing, listingId, tenantFavoriteId } = this.page.record()!;
    return [
      {
        label: $localize`Add to favorites`,
        icon: 'ri-heart-3-line',
        isShown: !tenantFavoriteId,
        run: async () => {
          await this.dwelioRentalApi.addFavorite(listingId);
          this.notifyService.success($localize`Listing added to favorites!`);
          // The id of the favorite comes with the record. Without loading again, the menu would
          // still offer to add it, and removing would have no id to work with.
          this.page.reload();
        },
      },
      {
        label: $localize`Delete from favorites`,
        icon: 'ri-heart-3-fill',
        isShown: !!tenantFavoriteId,
        run: async () => {
          // Removal goes by the id of the favorite and not by that of the listing.
          await this.dwelioRentalApi.removeFavorite(tenantFavoriteId!);
          this.notifyService.success($localize`Listing removed from favorites!`);
          this.page.reload();
        },
      },
      { label: $localize`Report the listing`, icon: 'ri-flag-line', isShown: !!ksListing, run: () => this.report(ksListing!.uuid) },
    ];
  });

  /**
   * The order of the calls is the order of the trail: the link to the search first, then this
   * page.
   */
  constructor() {
    const crumbs = inject(BreadcrumbService);
    crumbs.addLinkCrumb(this.list.name, this.list.link);
    crumbs.addCrumb($localize`Listing`);
  }

  /**
   * Hands over the full list and not just the five shown, so the photos behind the count are
   * included.
   */
  protected showPhoto(photo: PartnerMediaRecord): void {
    void this.mediaViewService.open(photo, this.photos());
  }

  /**
   * May be called only when there is a video, as the `!` takes that for granted. With `noopener`
   * the opened page gets no handle on this one.
   */
  protected playVideo(): void {
    window.open(this.video()!, '_blank', 'noopener');
  }

  /**
   * The two dialogs expect different data: one an object with the uuid, the other the bare listing
   * number. Mixing them up would send the message to the wrong address or to none.
   */
  protected async sendMessage(): Promise<void> {
    const { ksListing, listingId } = this.page.record()!;
    const success = $localize`Thank you! Your message has been sent!`;
    if (ksListing) {
      // Loaded on demand, so the dialog's code isn't fetched until somebody writes. The dialog
      // service takes the promise as it is.
      const dialog = import('./listing-send-question-modal.component').then((file) => file.ListingSendQuestionModalComponent);
      await this.dialogAction.run(dialog, { uuid: ksListing.uuid }, success);
    } else {
      const dialog = import('./dwelio-lead-send-message-modal.component').then((file) => file.DwelioLeadSendMessageModalComponent);
      await this.dialogAction.run(dialog, listingId, success);
    }
  }

  /** Who has applied already comes to that application. */
  protected async apply(): Promise<void> {
    const { applicationUrl, ksListing, listingId, partnerPropertyId } = this.page.record()!;
    // This branch reaches `window.open` without an `await` before it. Browsers may block a new tab
    // that is no longer tied to the click, so keep it that way.
    if (!ksListing) {
      const { HOST, TEST_HOST } = DwelioApplicationConfig;
      const { appEnv, services } = this.appConfigService;
      // A configured address goes first, whatever the environment is.
      const host = services?.dwelio?.apply_url ?? (appEnv === AppEnv.Production ? HOST : TEST_HOST);
      const own = `${host}/#/0/tenant/applications/apply/${partnerPropertyId}/${listingId}`;
      // The address in the record is used only if it begins with `http` and `safeAddress` returns
      // something for it. Otherwise the one built above is opened, so there is always a place to
      // go.
      window.open((applicationUrl?.startsWith('http') && safeAddress(applicationUrl)) || own, '_blank', 'noopener');
      return;
    }
    this.isApplying.set(true);
    try {
      const { application_id } = await this.applicationApi.apply(ksListing.id);
      this.router.urlService.url(ApplicationRoute.Edit(application_id));
    } finally {
      // Runs after a failure too. Otherwise the page would stay marked as applying and a second
      // try could be held up.
      this.isApplying.set(false);
    }
  }

  /**
   * Takes the uuid as a parameter because the caller has already made sure that `ksListing` is
   * there.
   */
  private async report(uuid: string): Promise<void> {
    const dialog = import('./listing-report-modal.component').then((file) => file.ListingReportModalComponent);
    await this.dialogAction.run(dialog, { uuid }, $localize`Thank you! We will look at this listing.`);
  }

  /**
   * Gives null for 0 as well as for null, so callers can't tell a free item from an unknown one.
   * The currency is that of the loaded record.
   */
  private amount(value: number | null): string | null {
    return value ? this.currencyService.getAmount(value, this.page.record()!.currencyCode) : null;
  }
}
