/*
 * Registers the affiliate programme for landlords and professionals: its pages, its entry in the
 * settings and its listener for live changes. Pages and listener are loaded on demand, so this
 * code stays small. The links shown depend on the user's affiliate record.
 */
import type { Feature } from '@app/core/portals/feature';
import { lazyStates } from '@app/core/portals/lazy-states';
import type { SettingsItem } from '@app/core/portals/navigation';
import type { User } from '@app/core/user/user';
import { UserRole } from '@app/core/user/user-role';
import { AffiliateRoute } from './api/affiliate';

const role = [UserRole.Landlord, UserRole.Professional];
/**
 * Professionals may take part anywhere, landlords only where the company has `isKS` set.
 */
const mayTakePart = (user: User): boolean => user.role === UserRole.Professional || window.company.isKS;
const shared = { role, isFor: (user: User) => mayTakePart(user) && !!user.affiliate };

const item: SettingsItem = {
  place: 9,
  icon: 'ri-hand-heart-line',
  title: $localize`Affiliate program`,
  description: $localize`Earn the commission for recommending our product and driving leads.`,
  test: 'affiliate-program-title',
  links: [
    { label: $localize`Promotions & Balance`, route: AffiliateRoute.PromotionsAndBalance, test: 'promotions-balance', ...shared },
    { label: $localize`Referrals`, route: AffiliateRoute.Referrals, test: 'referrals', ...shared },
    { label: $localize`Payout History`, route: AffiliateRoute.PayoutHistory, test: 'payout-history', ...shared },
    {
      label: $localize`Affiliate program`,
      route: AffiliateRoute.PromotionsAndBalance,
      test: 'affiliate-program',
      role,
      // The opposite of the condition in `shared`: a user without an affiliate record sees this
      // one link, and with a record the three above. Both ways lead to the promotions page.
      isFor: (user) => mayTakePart(user) && !user.affiliate,
    },
  ],
};

const state = lazyStates('affiliate', AffiliateRoute.Main, () => import('./affiliate.states'));

/**
 * Imported when called, so the service is not part of the first load.
 */
const listen = () => import('./api/affiliate-socket.service').then((file) => file.AffiliateSocketService);

export const feature: Feature = {
  states: { landlord: [state], professional: [state] },
  settings: { landlord: [item], professional: [item] },
  listeners: { landlord: [listen], professional: [listen] },
};
