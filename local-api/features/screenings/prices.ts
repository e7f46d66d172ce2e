import { ScreeningPackageType } from '@app/features/screening/api/screening-package-type';
import { configuration } from '../configuration/configuration.part';

/** In US dollars. Each larger search costs 10.00 more, and income insights do. */
export const screeningPrices: Partial<Record<ScreeningPackageType, number>> = {
  [ScreeningPackageType.TransUnionCredit]: 25,
  [ScreeningPackageType.TazWorksBackgroundBasic]: 20,
  [ScreeningPackageType.TazWorksBackgroundEssential]: 30,
  [ScreeningPackageType.TazWorksBackgroundPremium]: 40,
  [ScreeningPackageType.TransUnionTazWorksFullBasic]: 40,
  [ScreeningPackageType.TransUnionTazWorksFullEssential]: 50,
  [ScreeningPackageType.TransUnionTazWorksFullPremium]: 60,
  [ScreeningPackageType.TransUnionTazWorksFullPlusBasic]: 50,
  [ScreeningPackageType.TransUnionTazWorksFullPlusEssential]: 60,
  [ScreeningPackageType.TransUnionTazWorksFullPlusPremium]: 70,
};

export const screeningConfiguration = configuration(({ origin }) => ({
  screenings: {
    packages: Object.fromEntries(Object.entries(screeningPrices).map(([type, price]) => [type, { price }])),
    portal_url: `${origin}/dev/screening`,
  },
}));
