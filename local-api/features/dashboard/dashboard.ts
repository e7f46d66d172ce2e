/*
 * Decides which cards of the dashboard somebody may see, and keeps their choice of which are shown
 * and in what order. The same check filters the settings and guards the figures behind the cards.
 * A choice is stored as the user sent it and completed when read, so a change of rights takes
 * effect without rewriting it.
 */
import { UserRole, UserRoleHelper } from '@app/core/user/user-role';
import {
  type HomeStatisticWidgetSetting,
  HomeStatisticWidgetType,
  homeStatisticRights,
  homeStatisticWidgets,
} from '@app/features/dashboard/api/home-statistic-widget';
import type { Call } from '../../core/call';
import { forbidden } from '../../core/errors';
import { routes, table } from '../../core/feature';
import { choice, record, yesNo } from '../../core/fields';
import type { Row } from '../../core/store';
import { authData } from '../accounts/auth-data.part';

/** Everybody in a team has a choice of their own. */
const choices = table<Row & { user_id: number; settings: readonly Pick<HomeStatisticWidgetSetting, 'type' | 'is_enabled'>[] }>(
  'dashboard_choice',
);

/** They have their place. */
const FIXED = [HomeStatisticWidgetType.WidgetCalendar, HomeStatisticWidgetType.WidgetRecentlyViewedUnits];

/**
 * A card belongs to a wide area and may have a narrower section of its own. The section decides as
 * soon as the user's permissions name it, even if it is named to refuse; otherwise the area does.
 * Somebody with the books allowed and the deposits refused therefore doesn't see the deposits.
 */
export function maySeeWidget(call: Call, type: HomeStatisticWidgetType): boolean {
  const [area, own] = homeStatisticRights[type];
  const isNamed = !!own && call.me.permissions.some(({ section }) => section === own);
  return call.may(isNamed ? own : area, 'view');
}

/** Refuses the figures of a card that somebody may not see. */
export function demandWidget(call: Call, type: HomeStatisticWidgetType): void {
  if (!maySeeWidget(call, type)) throw forbidden();
}

const landlords = { roles: [UserRole.Landlord, UserRole.LandlordAdmin] };

/**
 * Chosen cards come first in their chosen order, then the rest in the standard order; the set
 * keeps the first place of each. With B and A chosen out of A, B and C, the order is B, A, C.
 * Cards without a choice are on, and fixed ones are on even if the choice says otherwise.
 */
function settingsOf(call: Call): HomeStatisticWidgetSetting[] {
  const chosen = call.store.by(choices, 'user_id', call.me.id)[0]?.settings ?? [];
  const types = [...chosen.map(({ type }) => type), ...homeStatisticWidgets];
  return [...new Set(types)]
    .filter((type) => maySeeWidget(call, type))
    .map((type) => ({
      type,
      is_enabled: FIXED.includes(type) || (chosen.find((each) => each.type === type)?.is_enabled ?? true),
      can_be_disabled: !FIXED.includes(type),
    }));
}

/**
 * Other roles get no settings at all, rather than an empty list.
 */
export const dashboardData = authData((call) =>
  UserRoleHelper.isLandlordStackRole(call.me.role) ? { dashboard_statistics_settings: settingsOf(call) } : {},
);

/**
 * The last field is accepted because the settings are sent back as they were given, but it is
 * dropped before storing: it is worked out anew each time.
 */
const setting = record({ type: choice(Object.values(HomeStatisticWidgetType)), is_enabled: yesNo, can_be_disabled: yesNo });

export const dashboardRoutes = routes((api) =>
  api.put('/widgets/settings', landlords, (call) => {
    const settings = call.bodyList(setting).map(({ type, is_enabled }) => ({ type, is_enabled }));
    // There is one row for each user, replaced as a whole on later changes.
    const [known] = call.store.by(choices, 'user_id', call.me.id);
    if (known) call.store.change(choices, known.id, { settings });
    else call.store.add(choices, { user_id: call.me.id, settings });
    // Answers with the completed settings, not the ones sent: cards that were left out come back
    // at the end, and those the user may not see are missing.
    return settingsOf(call);
  }),
);
