/*
 * Gives a report's selects their settings, with a button that leads to the page for creating a
 * missing entry. `getSelectSetting` finds the page in the `creations` table, checks the user and
 * the permission, and puts the same buttons into the layouts for small and medium screens.
 */
import { Injectable, inject } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { PermissionService } from '@app/core/permissions/permission.service';
import { HybridRouter } from '@app/core/router/hybrid-router';
import { UserService } from '@app/core/user/user.service';
import { OwnerRoute, ProfessionalRoute, TenantRoute } from '@app/features/contacts/contact/api/contact-route';
import { PropertyRoute } from '@app/features/properties/api/property-route';
import type { SelectSettings } from '@app/ui/forms/select/select-settings';
import type { ReportSelect } from './report-pages';

const { Contacts, Properties } = PermissionSection;
const professional = { text: $localize`Add service pro`, section: Contacts, link: ProfessionalRoute.Add };

/**
 * A name without an entry, such as `unit_id`, simply gets no button.
 */
const creations: Partial<Record<ReportSelect['name'], typeof professional>> = {
  property_id: { text: $localize`Create property`, section: Properties, link: PropertyRoute.Add },
  tenant_id: { text: $localize`Add tenant`, section: Contacts, link: TenantRoute.Add },
  owner_id: { text: $localize`Add owner`, section: Contacts, link: OwnerRoute.Add },
  provider_id: professional,
  professional_id: professional,
};

/** What the selects of a report offer beside their options: a page for whoever is missing there. */
@Injectable({ providedIn: 'root' })
export class ReportGenerateService {
  private readonly permissionService = inject(PermissionService);
  private readonly router = inject(HybridRouter);
  private readonly userService = inject(UserService);

  getSelectSetting(name: ReportSelect['name']): SelectSettings {
    const creation = creations[name];
    // Owners get no button, whatever their permissions. The missing entry is ruled out first,
    // since its section is read right after. Both constants must stay `const`, or the compiler no
    // longer carries that check over to the handler below.
    const isOffered =
      creation && !this.userService.isOwner() && this.permissionService.hasPermission(creation.section, PermissionAction.Create);
    // Navigation waits for the click; until then only the link is held.
    const buttons = isOffered ? [{ text: creation.text, handler: () => void this.router.navigateByUrl(creation.link) }] : [];
    return { responsive: { xsmall: { buttons }, medium: { buttons, display: 'bubble' } } };
  }
}
