/*
 * Stacks the sections on the home itself: unit details, basic amenities, online applications and,
 * while the listing is listed, syndication. The first two are lists of facts that the shared
 * helper derives from the listing, and one inner template draws both. A section without facts
 * disappears, heading included. The other two are components of their own, which get the whole
 * listing and derive their content themselves.
 */
import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { PanelPieceDirective } from '@app/ui/panels/panel-pieces';
import { ViewholderPipe } from '@app/ui/services/text/viewholder.pipe';
import { ListingEditActionService } from '../actions/listing-edit-action.service';
import type { Listing } from '../api/listing';
import { ListingStatusHelper } from '../api/listing-terms';
import { ListingFacts, inShort, inWords } from './listing-facts';
import { ListingViewApplicationOnlineComponent } from './listing-view-application-online.component';
import { ListingViewSectionComponent } from './listing-view-section.component';
import { ListingViewSyndicationComponent } from './listing-view-syndication.component';

/** What home it is, how people apply for it, and where they find it. */
@Component({
  selector: 'listing-view-home',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ListingViewApplicationOnlineComponent,
    ListingViewSectionComponent,
    ListingViewSyndicationComponent,
    NgTemplateOutlet,
    PanelPieceDirective,
    ViewholderPipe,
  ],
  template: `
    <div class="view-sections">
      @if (home().length) {
        <listing-view-section
          data-test="listing-view-property-info"
          heading="Unit details"
          i18n-heading
          icon="ri-building-line"
          [summary]="inShort(home(), 'unit-type', 'size', 'occupancy')"
        >
          <ng-container [ngTemplateOutlet]="lines" [ngTemplateOutletContext]="{ facts: home() }" />
        </listing-view-section>
      }
      @if (amenities().length) {
        <listing-view-section
          data-test="listing-view-basic-amenities"
          heading="Basic amenities"
          i18n-heading
          icon="ri-home-8-line"
          [actions]="editAmenities()"
          [summary]="inWords(amenities())"
        >
          <ng-container [ngTemplateOutlet]="lines" [ngTemplateOutletContext]="{ facts: amenities() }" />
        </listing-view-section>
      }
      <listing-view-application-online data-test="listing-view-application-online" [listing]="listing()" />
      @if (isListed()) {
        <listing-view-syndication [listing]="listing()" />
      }
    </div>

    <ng-template #lines let-facts="facts">
      <panel-main-list>
        @for (fact of facts; track fact.label) {
          <panel-main-item>
            {{ fact.label }} <panel-main-item-text [attr.data-test]="fact.test">{{ fact.value | viewholder }}</panel-main-item-text>
          </panel-main-item>
        }
      </panel-main-list>
    </ng-template>
  `,
  styles: `
    .view-sections {
      padding-top: 0;
    }
  `,
})
export class ListingViewHomeComponent {
  readonly listing = input.required<Listing>();

  private readonly facts = inject(ListingFacts);
  private readonly listingEditActionService = inject(ListingEditActionService);

  /**
   * These two functions turn facts into the summary line. They are members because the template
   * can't call an import.
   */
  protected readonly inShort = inShort;
  protected readonly inWords = inWords;
  /**
   * Decides whether the syndication section exists at all: once a home is taken off the market,
   * its component is destroyed rather than hidden.
   */
  protected readonly isListed = computed(() => ListingStatusHelper.isListed(this.listing().status));
  /**
   * The template tracks facts by label, so labels must differ within one list. An empty list
   * removes the section.
   */
  protected readonly home = computed(() => this.facts.home(this.listing()));
  /**
   * Goes through the same inner template as the unit details, so both need facts with a label, a
   * value and a name for tests.
   */
  protected readonly amenities = computed(() => this.facts.basicAmenities(this.listing()));
  /**
   * An array even for one action, as the section takes a list. Being computed, it stays the same
   * array until the listing changes; built in the template, it would be a new input value at each
   * check.
   */
  protected readonly editAmenities = computed(() => [this.listingEditActionService.actionFor('basicAmenities', this.listing())]);
}
