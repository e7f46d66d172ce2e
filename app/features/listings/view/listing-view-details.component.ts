/*
 * Prepares what the details of a listing show: its terms, photos, video, promotions, amenities,
 * pets and contact, with the actions that edit each. Facts come from a shared helper and are
 * recomputed when the listing input changes. A second source is the last refusal to list a home,
 * which the action service holds as a signal: it is matched to this listing and sorted into the
 * sections where the gaps can be filled. The template takes actions and gaps by the name of the
 * section.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { PropertyHelper } from '@app/features/properties/api/property.helper';
import { ExplanationBannerModule } from '@app/ui/display/banners/explanation-banner.module';
import { CreatedAtDirective } from '@app/ui/display/cards/text-styles';
import { GalleryPreviewYoutubeComponent } from '@app/ui/display/gallery-preview-youtube.component';
import { EContactInfoComponent } from '@app/ui/display/info/e-contact-info.component';
import { AvatarComponent } from '@app/ui/display/avatar/avatar.component';
import { GalleryPreviewComponent } from '@app/ui/media/gallery-preview.component';
import { youtubeWatchUrl } from '@app/ui/media/youtube-watch';
import { PanelMainPlaceholderComponent } from '@app/ui/panels/panel-main-placeholder.component';
import { FactsComponent } from '@app/ui/patterns/view/facts.component';
import { RichTextComponent } from '@app/ui/services/rich-text/rich-text.component';
import { SeeMoreComponent } from '@app/ui/services/text/see-more.component';
import { pluralForm } from '@app/ui/services/text/plural-form';
import { ListingActionService } from '../shared/listing-action.service';
import { ListingEditActionService } from '../actions/listing-edit-action.service';
import type { Listing } from '../api/listing';
import { ListingStatusHelper } from '../api/listing-terms';
import { ListingFacts, hasField, inShort } from './listing-facts';
import { ListingViewRibbonComponent } from './listing-view-ribbon.component';
import { ListingViewSectionComponent } from './listing-view-section.component';

/** As people call what the host has asked for. */
const needed: Record<string, string> = {
  price: $localize`rent`,
  available: $localize`day of availability`,
  contact_id: $localize`contact`,
  avatar: $localize`cover photo`,
  gallery: $localize`one more photo`,
};

/**
 * Fills the Details tab of the listing page, which passes the loaded record in.
 */
@Component({
  selector: 'listing-view-details',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AvatarComponent,
    CreatedAtDirective,
    EContactInfoComponent,
    ExplanationBannerModule,
    FactsComponent,
    GalleryPreviewComponent,
    GalleryPreviewYoutubeComponent,
    ListingViewRibbonComponent,
    ListingViewSectionComponent,
    PanelMainPlaceholderComponent,
    RichTextComponent,
    SeeMoreComponent,
  ],
  templateUrl: './listing-view-details.component.html',
  styleUrl: './listing-view-details.component.css',
})
export class ListingViewDetailsComponent {
  readonly listing = input.required<Listing>();

  /**
   * The listing page provides these facts, so this component and its siblings there share one
   * instance.
   */
  private readonly facts = inject(ListingFacts);
  private readonly listingActionService = inject(ListingActionService);
  private readonly listingEditActionService = inject(ListingEditActionService);

  /**
   * Templates reach members of the class and not imports, hence this alias.
   */
  protected readonly inShort = inShort;
  protected readonly noPets = $localize`No pets`;
  protected readonly lease = computed(() => this.facts.lease(this.listing()));
  protected readonly pets = computed(() => this.facts.pets(this.listing()));
  protected readonly lastStep = computed(() => this.facts.lastStep(this.listing()));
  /**
   * A reason can remain on the record after the status has moved on, so it shows just while the
   * listing is rejected.
   */
  protected readonly declineReason = computed(() => {
    const { decline_reason, status } = this.listing();
    return ListingStatusHelper.isRejected(status) ? decline_reason : null;
  });
  protected readonly has = computed(() => ({
    amenities: hasField(this.listing(), 'amenities'),
    features: hasField(this.listing(), 'features'),
    pets: hasField(this.listing(), 'pets'),
  }));
  protected readonly amenities = computed(() => PropertyHelper.getAmenities(this.listing()));
  protected readonly features = computed(() => PropertyHelper.getFeatures(this.listing()));

  /**
   * Spreading a missing contact adds nothing, so the result is an object in any case. The name
   * comes last to win over one inside the contact: without a contact, a contact_name of "Office"
   * gives { name: "Office" }.
   */
  protected readonly contact = computed(() => ({ ...this.listing().contact, name: this.listing().contact_name }));

  /**
   * The cover comes first and the gallery keeps its order. Both branches count on gallery being an
   * array, if an empty one.
   */
  protected readonly photos = computed(() => {
    const { avatar, gallery } = this.listing();
    return avatar ? [avatar, ...gallery] : gallery;
  });
  /**
   * Counts the cover too: a cover and four gallery photos make "5 photos". No photos give an empty
   * text rather than a zero.
   */
  protected readonly photoCount = computed(() => {
    const count = this.photos().length;
    return pluralForm(count, { zero: '', single: $localize`1 photo`, plural: $localize`${count}:count: photos` });
  });
  /** Of the video site, whatever else the address holds. */
  protected readonly video = computed(() => youtubeWatchUrl(this.listing().video_tour_link));
  /**
   * Names what is set, not what it says: a ribbon alone gives "Ribbon", both give "Ribbon,
   * Description", neither an empty text.
   */
  protected readonly promotions = computed(() => {
    const { description, ribbon } = this.listing();
    return [ribbon && $localize`Ribbon`, description && $localize`Description`].filter(Boolean).join(', ');
  });

  /**
   * Keyed by section. Labels depend on the content, so that a missing video or description is
   * offered as "Add" and a present one as "Edit"; a changed listing therefore rebuilds the whole
   * set.
   */
  protected readonly actions = computed(() => {
    const service = this.listingEditActionService;
    const listing = this.listing();
    const { description, video_tour_link: video } = listing;
    return {
      terms: [service.actionFor('terms', listing)],
      gallery: [
        service.actionFor('photos', listing, { label: $localize`Edit photos`, icon: 'ri-image-line' }),
        service.actionFor('video', listing, {
          label: video ? $localize`Edit video tour` : $localize`Add video tour`,
          icon: 'ri-movie-line',
        }),
      ],
      promotions: [
        ...service.ribbonActionsFor(listing),
        service.actionFor('description', listing, {
          label: description ? $localize`Edit description` : $localize`Add description`,
          icon: 'ri-text',
        }),
      ],
      amenities: [service.actionFor('amenities', listing)],
      features: [service.actionFor('features', listing)],
      pets: [service.actionFor('petPolicy', listing)],
      contact: [service.actionFor('contact', listing)],
    };
  });

  /** Without which the host has refused to list the home, as far as it is still so. */
  protected readonly missing = computed(() => {
    const listing = this.listing();
    const refused = this.listingActionService.refused();
    // The refusal is shared through the service and may concern another home. Comparing ids keeps
    // its gaps from appearing here, and without a refusal the list is empty.
    const fields = refused?.id === listing.id ? refused.fields : [];
    // Numbers have no length, so they are tested by type. A rent of 0 thus counts as given, while
    // null does not.
    const isEmpty = (field: string) =>
      !(listing[field as 'gallery'] as unknown[] | null)?.length && typeof listing[field as 'price'] !== 'number';
    // Keeps the order in which the refusal lists its fields, not that of the names passed in. With
    // ["contact_id", "price"] refused and no rent set, asking for price and available gives just
    // "rent".
    const among = (...names: string[]) =>
      fields.filter((field) => names.includes(field) && isEmpty(field)).map((field) => needed[field] ?? field);
    // A refused field has to be named here to appear at a section; one that is in none of these
    // lists stays unseen on this tab.
    return { terms: among('price', 'available'), gallery: among('avatar', 'gallery'), contact: among('contact_id') };
  });

  /**
   * May be called only while there is a video, since the assertion silences the type check and
   * tests nothing. With noopener the new page gets no handle on this window.
   */
  protected playVideo(): void {
    window.open(this.video()!, '_blank', 'noopener');
  }
}
