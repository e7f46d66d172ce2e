/*
 * Checks the package helpers and services together against a made-up price list. The form helper
 * is called as it is; the services come from `TestBed`, with `APP_CONFIG` replaced by `priceList`.
 * The cases cover the way from choices to a package and back, add-on prices, contents by state and
 * which cards are shown.
 */
import { TestBed } from '@angular/core/testing';
import { APP_CONFIG } from '@app/core/config/app-config.token';
import { ScreeningPackageCardService } from './screening-package-card.service';
import {
  ScreeningCountySearchType as County,
  ScreeningPackageKind as Kind,
  ScreeningPackageFormHelper,
} from './screening-package-form.helper';
import { ScreeningPackageOptionService, ScreeningReportItem } from './screening-package-option.service';
import { ScreeningPackageAddon, ScreeningPackagePriceService } from './screening-package-price.service';
import { ScreeningConstants, ScreeningPackageType as Type } from './screening-package-type';

/**
 * Has to be called before the first `inject` of a test: the test module can't be configured after
 * that, and the price service reads the config when it is created.
 */
const priceList = (prices: Partial<Record<Type, number>>) => {
  const packages = Object.fromEntries(Object.entries(prices).map(([type, price]) => [type, { price }]));
  TestBed.configureTestingModule({ providers: [{ provide: APP_CONFIG, useValue: { screenings: { packages } } }] });
};
/**
 * The full plus basic package has no price here, as the service works it out.
 */
const PRICES = {
  [Type.TransUnionCredit]: 25,
  [Type.TazWorksBackgroundBasic]: 20.1,
  [Type.TazWorksBackgroundEssential]: 30.3,
  [Type.TazWorksBackgroundPremium]: 40,
  [Type.TransUnionTazWorksFullBasic]: 40,
  [Type.TransUnionTazWorksFullEssential]: 50,
  [Type.TransUnionTazWorksFullPlusEssential]: 61,
};

// The third and fourth rows show that choices which don't apply are ignored: income insights for a
// background check, and both add-ons for a credit check.
it.each([
  [Kind.FullCheck, null, true, Type.TransUnionTazWorksFullPlusBasic],
  [Kind.FullCheck, null, false, Type.TransUnionTazWorksFullBasic],
  [Kind.Background, County.Premium, true, Type.TazWorksBackgroundPremium],
  [Kind.Credit, County.Premium, true, Type.TransUnionCredit],
  [null, null, null, Type.TransUnionCredit],
])('%s with county search %s and income insights %s is %s', (packageType, countySearchType, isIncomeInsightsRequired, type) => {
  const data = { packageType, countySearchType, isIncomeInsightsRequired };
  expect(ScreeningPackageFormHelper.getPackageTypeByAddons(data)).toBe(type);
});

it('finds the choices of every package that can be ordered again, and refuses the others', () => {
  const { getFormDataByPackageType, getPackageTypeByAddons } = ScreeningPackageFormHelper;
  const { activePackages } = ScreeningConstants;
  // There and back for all ten, which fails if a list and the tiers get out of step.
  expect(activePackages.map((type) => getPackageTypeByAddons(getFormDataByPackageType(type)))).toEqual(activePackages);
  const nothing = { packageType: null, countySearchType: null, isIncomeInsightsRequired: null };
  expect(getFormDataByPackageType(null)).toEqual(nothing);
  expect(() => getFormDataByPackageType(Type.TransUnionFull)).toThrow('Screening package type "trans_union_full" is not supported.');
});

it('prices add-ons by what packages with them cost more', () => {
  priceList(PRICES);
  const prices = TestBed.inject(ScreeningPackagePriceService);
  // In the order of the enum: 30.3 − 20.1, 40 − 20.1 and 61 − 50.
  expect(Object.values(ScreeningPackageAddon).map((addon) => prices.getAddonPrice(addon))).toEqual([10.2, 19.9, 11]);
  // The first is 40 + 11, the second is read straight from the list.
  expect([Type.TransUnionTazWorksFullPlusBasic, Type.TransUnionTazWorksFullPlusEssential].map((type) => prices.getPrice(type))).toEqual([
    51, 61,
  ]);
});

it('leaves out of a report what its state forbids', () => {
  priceList(PRICES);
  const options = TestBed.inject(ScreeningPackageOptionService);
  const itemsIn = (state: string | null, type = Type.TransUnionTazWorksFullBasic) => [...options.getOptions(type, state).keys()];
  const { BankruptciesSearch, FullCreditReportWithResidentScore, NationalEvictionSearch } = ScreeningReportItem;
  expect(itemsIn('NJ')).toEqual([FullCreditReportWithResidentScore, BankruptciesSearch, NationalEvictionSearch]);
  expect(itemsIn('NY')).toEqual(itemsIn(null).filter((item) => item !== NationalEvictionSearch));
  // The ban in NJ doesn't touch a background check ordered by itself.
  expect(itemsIn('NJ', Type.TazWorksBackgroundBasic)).toHaveLength(5);
  expect(() => itemsIn(null, Type.TazWorksBackgroundPremium)).toThrow('is not supported');
});

// Each row has the prices, the orderable types and the kinds expected, in the order in which
// `getPackages` builds them. In the third row an essential package can be ordered, but cards stand
// for basic ones, so none matches.
it.each([
  ['all while nobody knows which can be ordered', PRICES, [], [Kind.Background, Kind.FullCheck, Kind.Credit]],
  ['what can be ordered', PRICES, [Type.TransUnionCredit], [Kind.Credit]],
  ['none where basic packages can’t be ordered', PRICES, [Type.TransUnionTazWorksFullEssential], []],
  ['what is sold', { [Type.TransUnionCredit]: 25 }, [], [Kind.Credit]],
])('shows cards of %s', (_which, prices, requestable, kinds) => {
  priceList(prices);
  const cards = TestBed.inject(ScreeningPackageCardService).getPackages('TX', requestable);
  expect(cards.map(({ cardType }) => cardType)).toEqual(kinds);
  // Holds for rows without a full check too: both sides are then empty.
  expect(cards.filter(({ isMostPopular }) => isMostPopular).map(({ cardType }) => cardType)).toEqual(
    kinds.filter((kind) => kind === Kind.FullCheck),
  );
});
