/*
 * Looks up package prices in the app's config and works out those that aren't listed by
 * themselves. An add-on costs the difference between two listed packages, and the full plus basic
 * package costs the full basic one and income insights together. Where a needed price is missing
 * the answer is undefined, not 0.
 */
import { Injectable, inject } from '@angular/core';
import { AppConfigService } from '@app/core/config/app-config.service';
import { difference, sum } from '@app/core/model/money';
import { ScreeningPackageType } from './screening-package-type';

const {
  TazWorksBackgroundBasic,
  TazWorksBackgroundEssential,
  TazWorksBackgroundPremium,
  TransUnionTazWorksFullBasic,
  TransUnionTazWorksFullEssential,
  TransUnionTazWorksFullPlusBasic,
  TransUnionTazWorksFullPlusEssential,
} = ScreeningPackageType;

/** What costs extra beside a basic package. */
export enum ScreeningPackageAddon {
  BackgroundEssential = 'background_essential',
  BackgroundPremium = 'background_premium',
  IncomeInsights = 'income_insights',
}

/** Two packages that differ in nothing else. */
const pairs: Record<ScreeningPackageAddon, readonly [ScreeningPackageType, ScreeningPackageType]> = {
  [ScreeningPackageAddon.BackgroundEssential]: [TazWorksBackgroundEssential, TazWorksBackgroundBasic],
  [ScreeningPackageAddon.BackgroundPremium]: [TazWorksBackgroundPremium, TazWorksBackgroundBasic],
  [ScreeningPackageAddon.IncomeInsights]: [TransUnionTazWorksFullPlusEssential, TransUnionTazWorksFullEssential],
};

/** The price list of reports. The bureaus are paid in US dollars, whatever the currency of the account. */
@Injectable({ providedIn: 'root' })
export class ScreeningPackagePriceService {
  /**
   * Taken once, when the service is created; a config without `screenings` leaves an empty list,
   * so nothing is sold.
   */
  private readonly packages = inject(AppConfigService).screenings?.packages ?? {};

  /** Nothing for a package that isn't sold. */
  getPrice(type: ScreeningPackageType): number | undefined {
    // This one package is worked out even if the config lists a price for it.
    return type === TransUnionTazWorksFullPlusBasic ? this.getTransUnionFullPlusPrice() : this.packages[type]?.price;
  }

  getAddonPrice(addon: ScreeningPackageAddon): number | undefined {
    // The package with the add-on comes first in each pair; turned round, the difference would
    // change its sign.
    const [more, less] = pairs[addon].map((type) => this.packages[type]?.price);
    return more == null || less == null ? undefined : difference(more, less);
  }

  /**
   * With full basic at 40, full essential at 50 and full plus essential at 61, the add-on is 61 −
   * 50 = 11 and the sum 40 + 11 = 51.
   */
  getTransUnionFullPlusPrice(): number | undefined {
    const full = this.packages[TransUnionTazWorksFullBasic]?.price;
    const insights = this.getAddonPrice(ScreeningPackageAddon.IncomeInsights);
    return full == null || insights == null ? undefined : sum([full, insights]);
  }
}
