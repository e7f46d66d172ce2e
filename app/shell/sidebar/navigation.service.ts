import { Injectable, inject } from '@angular/core';
import { FeatureFlagService } from '@app/core/flags/feature-flag.service';
import { COMPANY_FILTER } from '@app/core/http/company-filter';
import { PermissionService } from '@app/core/permissions/permission.service';
import { FEATURES } from '@app/core/portals/feature';
import type { NavigationEntry, NavigationLink, NavigationTarget, SettingsItem } from '@app/core/portals/navigation';
import { itemsFor, portalOf } from '@app/core/portals/portal';
import { UserService } from '@app/core/user/user.service';
import type { Country } from '@app/core/model/country';
import { PaymentGatewayHelper } from '@app/features/payments/api/payment-gateway.helper';
import { Company } from '@frontend/global/company/company';
import { UIRouter } from '@uirouter/core';

/** What leads to the pages of the signed-in role. Entries that lead nowhere are kept away. */
@Injectable({ providedIn: 'root' })
export class NavigationService {
  private readonly featureFlags = inject(FeatureFlagService).featureFlags;
  private readonly features = inject(FEATURES);
  private readonly permissionService = inject(PermissionService);
  private readonly urlService = inject(UIRouter).urlService;
  private readonly userService = inject(UserService);
  private readonly user = this.userService.user;
  private readonly companyFilter = inject(COMPANY_FILTER);

  /** In their order. In a `computed`, they follow the user's rights and features. */
  entries(): NavigationEntry[] {
    const portal = portalOf(this.user().role);
    return this.features
      .flatMap(({ navigation }) => itemsFor(portal, navigation))
      .filter((entry) => this.isOpen(entry))
      .sort((one, other) => one.place - other.place);
  }

  /** Those beside the landlord's groups, or of other places. */
  links(...places: NonNullable<NavigationLink['group']>[]): NavigationLink[] {
    return this.entries().filter((entry): entry is NavigationLink => 'icon' in entry && places.includes(entry.group ?? 'sidebar'));
  }

  /** Each with those of its pages that the user may open. */
  settings(): SettingsItem[] {
    const portal = portalOf(this.user().role);
    const owner = this.userService.master();
    return this.features
      .flatMap(({ settings }) => itemsFor(portal, settings))
      .map((item) => ({ ...item, links: item.links.filter((link) => this.isOpen(link) && link.isFor?.(owner) !== false) }))
      .filter(({ links }) => links.length > 0)
      .sort((one, other) => one.place - other.place);
  }

  /** In a `computed`, the answer follows the user's rights and features. */
  isOpen(target: NavigationTarget): boolean {
    if (!this.isAllowed(target)) return false;
    const found = this.urlService.match({ path: target.route });
    // Until the file of "/notes" is there, its stand-in answers to "/notes_archive" as well.
    const { remainder = '' } = (found?.match ?? {}) as { remainder?: string };
    return found?.rule.type === 'STATE' && /^($|\/)/.test(remainder);
  }

  /** Whether its page is for this user, once it is there. */
  isAllowed({ section, action, flag, countries, gateway, isForPM, role, access, isMainOnly }: NavigationTarget): boolean {
    if (section && !this.permissionService.hasPermission(section, action)) return false;
    if (flag && !this.featureFlags()[flag]) return false;
    if (countries && !countries.includes(this.user().country as Country)) return false;
    if (gateway && !PaymentGatewayHelper.isGatewayAllowed(this.userService.master().payments, gateway)) return false;
    if (isForPM && !this.userService.isPM()) return false;
    if (role && ![role].flat().includes(this.user().role!)) return false;
    if (access && !access.view(this.user().role)) return false;
    return !isMainOnly || Company.isKS(this.companyFilter());
  }
}
