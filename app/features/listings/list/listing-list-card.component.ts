/*
 * Works out what a card shows of a unit, whether or not the unit has a listing. The computed
 * values follow `item`: photo and price come from the listing first and fall back on the home's
 * own data. Whether a new listing may be made is not judged here but handed in through `creation`,
 * so the cards of a list can share one answer.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import type { ActionRuleResult } from '@app/features/payments/api/action-rule';
import { MeasurementPipe } from '@app/features/properties/api/measurement.pipe';
import type { Unit } from '@app/features/properties/api/unit';
import { PropertyNamePipe } from '@app/features/properties/pickers/property-name.pipe';
import { bathroomsOf, bedroomsOf } from '@app/features/properties/shared/unit-texts';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { CardModule } from '@app/ui/display/cards/card.module';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import type { AlignType } from '@app/ui/forms/options/align-type.options';
import { ActionRuleDirective } from '@app/ui/permissions/action-rule.directive';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { AvatarUrlPipe } from '@app/ui/services/media/avatar-url.pipe';
import { ImageSize } from '@app/ui/services/media/image-size';
import { ViewholderPipe } from '@app/ui/services/text/viewholder.pipe';
import { listingEStatus } from '../api/listing-labels';
import { ListingWizardHelper } from '../api/listing-link.service';
import { ListingRoute } from '../api/listing-route';
import { ListingStatus } from '../api/listing-terms';
import { marketTime } from '../api/market-time';

/** A home with what is known of its listing. */
@Component({
  selector: 'listing-list-card',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ActionRuleDirective,
    AvatarUrlPipe,
    CardModule,
    CurrencyFormatPipe,
    EStatusComponent,
    LinkDirective,
    MeasurementPipe,
    PropertyNamePipe,
    RouterLinkDirective,
    ViewholderPipe,
  ],
  templateUrl: './listing-list-card.component.html',
  styleUrl: './listing-list-card.component.css',
})
export class ListingListCardComponent {
  /**
   * The listing may be missing and is read with care throughout. The property must be loaded,
   * since the photo reads it without a check.
   */
  readonly item = input.required<Unit>();
  /**
   * Typed as the enum's plain strings, so a template can pass the word without having the enum at
   * hand.
   */
  readonly align = input<`${AlignType}`>('column');
  /** Whether homes can be listed now. */
  readonly creation = input.required<ActionRuleResult>();

  private readonly dateFormatService = inject(DateFormatService);
  protected readonly photoSize = ImageSize.Preview;
  protected readonly statuses = listingEStatus;
  protected readonly wizardLink = ListingRoute.Wizard;
  protected readonly viewLink = ListingRoute.View;

  /** Whatever never was on the market isn't there now either. */
  protected readonly status = computed(() => this.item().listing?.status ?? ListingStatus.Unlisted);
  /**
   * Without a listing this gives back the empty value itself, so the template has to cope with no
   * time. The date service is passed along because `marketTime` is a plain function and is called
   * outside the constructor.
   */
  protected readonly time = computed(() => {
    const { listing } = this.item();
    return listing && marketTime(listing, this.dateFormatService);
  });
  /**
   * The first picture there is: the listing's, then the unit's, then the property's. The list has
   * to include all three relations, or a later one is shown although an earlier one exists.
   */
  protected readonly photo = computed(() => this.item().listing?.avatar ?? this.item().avatar ?? this.item().property.avatar);
  /**
   * A listing at 1200 for a unit at 1000 shows 1200; without a listing it shows 1000. With `??` a
   * listed price of 0 would stay 0 and not give way to the unit's.
   */
  protected readonly rent = computed(() => this.item().listing?.price ?? this.item().price);
  protected readonly bedrooms = computed(() => bedroomsOf(this.item()));
  protected readonly bathrooms = computed(() => bathroomsOf(this.item()));
  /**
   * The listing is passed on unchecked, so the helper also answers for a home that has none.
   */
  protected readonly isToBeListed = computed(() => ListingWizardHelper.isWizardRequired(this.item().listing));
}
