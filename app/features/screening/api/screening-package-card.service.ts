/*
 * Builds a card for each kind of check from its basic package. `getPackages` puts together three
 * cards in a fixed order, then drops those that have no price or are known not to be orderable.
 * The kind comes from the form helper, the contents from the option service and the price from the
 * price service; nothing is kept between calls.
 */
import { Injectable, inject } from '@angular/core';
import { ScreeningPackageFormHelper, ScreeningPackageKind, UnsupportedPackageError } from './screening-package-form.helper';
import { ScreeningPackageOptionService, ScreeningReportItem, type ScreeningReportItems } from './screening-package-option.service';
import { ScreeningPackagePriceService } from './screening-package-price.service';
import { ScreeningPackageType } from './screening-package-type';
import { ScreeningPackageHelper } from './screening-package.helper';

export interface ScreeningPackageCard {
  cardType: ScreeningPackageKind;
  isMostPopular: boolean;
  label: string;
  options: ScreeningReportItems;
  /** The same in one line. */
  summary: string;
  /** Nothing for what isn't sold. */
  price: number | undefined;
  /** Its basic package. */
  requestableType: ScreeningPackageType;
}

const titles: Record<ScreeningPackageKind, string> = {
  [ScreeningPackageKind.Background]: $localize`Background Check`,
  [ScreeningPackageKind.Credit]: $localize`Credit Check`,
  [ScreeningPackageKind.FullCheck]: $localize`Full Check`,
};

/**
 * The order here is the order in the summary, whatever the order of the options. Items without an
 * entry, such as bankruptcies, are left out of it.
 */
const summaries: readonly (readonly [ScreeningReportItem, string])[] = [
  [ScreeningReportItem.NationalCriminalSearch, $localize`Criminal records`],
  [ScreeningReportItem.FullCreditReportWithResidentScore, $localize`Credit report and score`],
  [ScreeningReportItem.NationalEvictionSearch, $localize`Evictions`],
];

@Injectable({ providedIn: 'root' })
export class ScreeningPackageCardService {
  private readonly screeningPackageOptionService = inject(ScreeningPackageOptionService);
  private readonly screeningPackagePriceService = inject(ScreeningPackagePriceService);

  /** All that are sold, while nobody knows which can be ordered. */
  getPackages(state: string | null | undefined, requestableTypes?: readonly ScreeningPackageType[] | null): ScreeningPackageCard[] {
    // The state goes to the full check alone, as `getOptions` gives the other two the same
    // contents in any state.
    const cards = [
      this.getPackageData(ScreeningPackageType.TazWorksBackgroundBasic),
      this.getPackageData(ScreeningPackageType.TransUnionTazWorksFullBasic, state),
      this.getPackageData(ScreeningPackageType.TransUnionCredit),
    ];
    return this.filterPackagesByRequestableTypes(cards, requestableTypes);
  }

  /** Whether it is sold and, as far as anybody knows, can be ordered. */
  isOffered(type: ScreeningPackageType, requestableTypes?: readonly ScreeningPackageType[] | null): boolean {
    // A price of 0 still counts as sold. An empty list is taken like a missing one, as not known,
    // so it rules nothing out.
    return this.screeningPackagePriceService.getPrice(type) != null && (!requestableTypes?.length || requestableTypes.includes(type));
  }

  /**
   * Throws for the larger tiers, which `getOptions` refuses, and for plus checks, which have no
   * card. For the full check in NJ the summary is `Credit report and score · Evictions`, because
   * the criminal search isn't among its options there.
   */
  getPackageData(type: ScreeningPackageType, state?: string | null): ScreeningPackageCard {
    const cardType = this.getCardType(type);
    const options = this.screeningPackageOptionService.getOptions(type, state);
    return {
      cardType,
      isMostPopular: ScreeningPackageHelper.isFullCheck(type),
      label: this.getCardTitle(cardType),
      options,
      summary: summaries.flatMap(([item, text]) => (options.has(item) ? text : [])).join(' · '),
      price: this.screeningPackagePriceService.getPrice(type),
      requestableType: type,
    };
  }

  getCardType(type: ScreeningPackageType): ScreeningPackageKind {
    // The form helper would file a plus check under the full check, so it is turned away before
    // that.
    const kind = ScreeningPackageHelper.isFullPlusCheck(type) ? null : ScreeningPackageFormHelper.getFormPackageType(type);
    if (!kind) throw new UnsupportedPackageError(type);
    return kind;
  }

  getCardTitle(kind: ScreeningPackageKind): string {
    return titles[kind];
  }

  filterPackagesByRequestableTypes(
    cards: readonly ScreeningPackageCard[],
    types?: readonly ScreeningPackageType[] | null,
  ): ScreeningPackageCard[] {
    return cards.filter(({ requestableType }) => this.isOffered(requestableType, types));
  }
}
