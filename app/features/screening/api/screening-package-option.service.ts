/*
 * Tells what a report holds, as maps from item to text that keep their order. The maps are built
 * as the module loads, the full ones out of the smaller ones, and the service picks one by package
 * type. From the full checks it then takes out what the state forbids. `getOptions` serves cards
 * and refuses the larger tiers, while `getContents` gives the texts alone.
 */
import { Injectable } from '@angular/core';
import { usStateCode } from '@app/ui/forms/options/us-state.options';
import { UnsupportedPackageError } from './screening-package-form.helper';
import { ScreeningPackageHelper } from './screening-package.helper';
import { ScreeningConstants, ScreeningPackageType } from './screening-package-type';

/** What a report can hold. */
export enum ScreeningReportItem {
  NationalCriminalSearch = 'national_criminal_search',
  InstantStateData = 'instant_state_data',
  NationalSexOffenderData = 'national_sex_offender_data',
  OfacMostWantedSearches = 'ofac_most_wanted_searches',
  SsnVerificationAddressHistory = 'ssn_verification_address_history',
  BankruptciesSearch = 'bankruptcies_search',
  FullCreditReportWithResidentScore = 'full_credit_report_with_resident_score',
  NationalEvictionSearch = 'national_eviction_search',
  IncomeInsightsReport = 'income_insights_report',
}

/** With its text, in the order in which it is read. */
export type ScreeningReportItems = ReadonlyMap<ScreeningReportItem, string>;

/**
 * Its keys serve twice: as the contents of a background check and, in `filterOptionsByState`, as
 * the items a state can close. An item added here is therefore also left out of full checks in
 * such a state.
 */
const background: ScreeningReportItems = new Map([
  [ScreeningReportItem.NationalCriminalSearch, $localize`National criminal search`],
  [ScreeningReportItem.InstantStateData, $localize`Instant state data`],
  [ScreeningReportItem.NationalSexOffenderData, $localize`National sex offender data`],
  [ScreeningReportItem.OfacMostWantedSearches, $localize`OFAC and most-wanted lists`],
  [ScreeningReportItem.SsnVerificationAddressHistory, $localize`Social security number and address history`],
]);
const credit: ScreeningReportItems = new Map([
  [ScreeningReportItem.FullCreditReportWithResidentScore, $localize`Full credit report with resident score`],
  [ScreeningReportItem.BankruptciesSearch, $localize`Bankruptcies`],
]);
/**
 * Spreading keeps the order of insertion: five background items, two credit items, then evictions.
 */
const full: ScreeningReportItems = new Map([
  ...background,
  ...credit,
  [ScreeningReportItem.NationalEvictionSearch, $localize`National eviction search`],
]);
const fullPlus: ScreeningReportItems = new Map([...full, [ScreeningReportItem.IncomeInsightsReport, $localize`Income insights`]]);

@Injectable({ providedIn: 'root' })
export class ScreeningPackageOptionService {
  /** Of a basic package: the others search more counties for the same. */
  getOptions(type: ScreeningPackageType, state?: string | null): ScreeningReportItems {
    switch (type) {
      case ScreeningPackageType.TazWorksBackgroundBasic:
        return background;
      case ScreeningPackageType.TransUnionCredit:
        return credit;
      case ScreeningPackageType.TransUnionTazWorksFullBasic:
        return this.filterOptionsByState(full, state);
      case ScreeningPackageType.TransUnionTazWorksFullPlusBasic:
        return this.filterOptionsByState(fullPlus, state);
      default:
        // Reached by the larger tiers too, such as the premium background check.
        throw new UnsupportedPackageError(type);
    }
  }

  /** Of any package, for whoever is looked up. */
  getContents(type: ScreeningPackageType, state?: string | null): string[] {
    // A credit or background check has the same contents in any state, so `state` plays no part
    // until the filter below.
    if (ScreeningPackageHelper.isCreditCheck(type)) return [...credit.values()];
    if (ScreeningPackageHelper.isBackgroundCheck(type)) return [...background.values()];
    const items = ScreeningPackageHelper.isFullPlusCheck(type) ? fullPlus : full;
    return [...this.filterOptionsByState(items, state).values()];
  }

  filterOptionsByState(options: ScreeningReportItems, written: string | null | undefined): ScreeningReportItems {
    // Without a state nothing is known to be forbidden, and the given map itself goes back, not a
    // copy.
    if (!written) return options;
    const state = usStateCode(written);
    const { transUnionBackground, transUnionEviction } = ScreeningConstants.notValidStates;
    // For NJ the five background items are closed, which leaves three of the eight in a full
    // check; for NY it is the eviction search alone.
    const closed = [
      ...(transUnionBackground.includes(state) ? background.keys() : []),
      ...(transUnionEviction.includes(state) ? [ScreeningReportItem.NationalEvictionSearch] : []),
    ];
    // A new map is made because `options` can be a constant that later calls share.
    return new Map([...options].filter(([item]) => !closed.includes(item)));
  }
}
