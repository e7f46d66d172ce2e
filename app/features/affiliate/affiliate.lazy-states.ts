import type { Feature } from '@app/core/portals/feature';
import { lazyStates } from '@app/core/portals/lazy-states';
import type { SettingsItem } from '@app/core/portals/navigation';
import { UserRole } from '@app/core/user/user-role';
import { AffiliateRoute } from './api/affiliate';

const shared = {
  role: [UserRole.Landlord, UserRole.Professional],
  isFor: ({ role }: { role?: UserRole }) => role === UserRole.Professional || window.company.isKS,
};

const item: SettingsItem = {
  place: 9,
  icon: 'ri-share-forward-line',
  title: $localize`Affiliate program`,
  description: $localize`Recommend us to others, and get a reward for everybody who stays.`,
  test: 'affiliate',
  links: [
    { label: $localize`Promotions & Balance`, route: AffiliateRoute.PromotionsAndBalance, test: 'promotions', ...shared },
    { label: $localize`Referrals`, route: AffiliateRoute.Referrals, test: 'referrals', ...shared },
    { label: $localize`Payout History`, route: AffiliateRoute.PayoutHistory, test: 'payout-history', ...shared },
  ],
};

const state = lazyStates('affiliate', AffiliateRoute.Main, () => import('./affiliate.states'));

export const feature: Feature = {
  states: { landlord: [state], professional: [state] },
  settings: { landlord: [item], professional: [item] },
};
