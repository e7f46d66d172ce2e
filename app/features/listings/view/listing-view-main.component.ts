/*
 * Supplies the head of the listing page with the cover photo, the status, the time on the market
 * and the rent schedule. It holds no state of its own: each value is looked up or computed from
 * the listing input, and the wording comes from shared label maps and facts.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { PropertyNamePipe } from '@app/features/properties/pickers/property-name.pipe';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import { RibbonComponent } from '@app/ui/display/status/ribbon.component';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { ImageSliderComponent } from '@app/ui/media/image-slider.component';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import { ViewholderPipe } from '@app/ui/services/text/viewholder.pipe';
import type { Listing } from '../api/listing';
import { listingEStatus, rentScheduleI18n } from '../api/listing-labels';
import { ListingFacts } from './listing-facts';

/** What people see first of a listing, whether they can see it, and where. */
@Component({
  selector: 'listing-view-main',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [CurrencyFormatPipe, EStatusComponent, ImageSliderComponent, LinkDirective, PropertyNamePipe, RibbonComponent, ViewholderPipe],
  templateUrl: './listing-view-main.component.html',
  styleUrl: './listing-view-main.component.css',
})
export class ListingViewMainComponent {
  readonly listing = input.required<Listing>();

  private readonly facts = inject(ListingFacts);

  /** From team members who don't work with properties. */
  protected readonly hidden = { name: null };
  /**
   * Label map that the template looks statuses up in; it is a member because imports are out of a
   * template's reach.
   */
  protected readonly statuses = listingEStatus;
  protected readonly time = computed(() => this.facts.marketTime(this.listing()));
  protected readonly schedule = computed(() => rentScheduleI18n[this.listing().rent_schedule]);
  /**
   * The slider takes a list, though it gets one photo at most: the cover, marked as main. Gallery
   * photos stay out, and without a cover the list is empty.
   */
  protected readonly images = computed(() => {
    const { avatar } = this.listing();
    return avatar ? [{ file: avatar, alt: $localize`Listing avatar`, isMain: true }] : [];
  });
}
