import { NativePlugin } from '@app/core/mobile/native-plugins';
import type { PackageOptionService } from '../../core/user/package-option.service';
import type { StoreService } from '../../core/user/store.service';

/** In months. */
const MIN_REGISTERED_DURATION = 3;
const DELAY_FOR_POPUP = 3000;

/** Asks landlords who have known the phone app for a while to rate it. */
export class RateUsService {
  static readonly $inject = ['PackageOptionService', 'StoreService'];

  constructor(
    private readonly packageOptionService: PackageOptionService,
    private readonly storeService: StoreService,
  ) {}

  get isRateUsAvailable(): boolean {
    const { auth } = this.storeService;
    const host = window.mobile?.pluginHost;
    if (!host?.isPluginAvailable(NativePlugin.RateUs) || !auth.created_at || !auth._masterOrSelf()._isLandlord()) return false;
    const platforms = this.packageOptionService.getPackageOption('mobile_rate_us')?.feature_flag?.for_platforms;
    return !!platforms?.includes(host.getPlatform()) && hasPassed(auth.created_at, MIN_REGISTERED_DURATION);
  }

  launchRateUs(): void {
    if (this.isRateUsAvailable) setTimeout(() => void window.mobile?.rateUsApi?.callRateUs(), DELAY_FOR_POPUP);
  }
}

/** Without the date library, which the frame of landlords needn't wait for. */
function hasPassed(since: string, months: number): boolean {
  const date = new Date(since);
  return date.setMonth(date.getMonth() + months) <= Date.now();
}
