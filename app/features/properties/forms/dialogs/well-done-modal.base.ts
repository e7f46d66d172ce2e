/*
 * Holds what the well-done dialogs share after something was created: the data, the links and the
 * checks for the next steps. Subclasses add the texts and their own links. Listing and moving in
 * are offered by two flags, worked out once at construction from the unit's ID and the navigation
 * service.
 */
import { Directive, inject } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import type { NavigationTarget } from '@app/core/portals/navigation';
import { UserRole } from '@app/core/user/user-role';
import { USER_ROLE_I18N } from '@app/core/user/user-role-i18n';
import { LeaseRoute } from '@app/features/leases/api/lease-route';
import { NavigationService } from '@app/shell/sidebar/navigation.service';
import { ModalBase } from '@app/ui/modal/modal-base';
import { MediaService } from '@app/ui/services/viewport/media.service';

export interface WellDoneData {
  propertyID: number | string;
  /** Of what has been created. */
  name: string;
  /** That can be let now; a property may have none yet. */
  unitID?: number | string;
}

/** The next steps of a new rental, as far as their pages are there. */
@Directive()
export abstract class WellDoneModalBase extends ModalBase<WellDoneData> {
  /**
   * Subclasses set these after the fields of this class, so nothing here may read them during
   * construction.
   */
  protected abstract readonly texts: Record<'created' | 'another' | 'question' | 'create', string>;
  protected abstract readonly addLink: string;
  protected abstract readonly listLink: string;

  private readonly navigationService = inject(NavigationService);
  protected readonly data = this.modalRef.data;
  protected readonly isMobile = inject(MediaService).isMobile;
  protected readonly tenant = inject(USER_ROLE_I18N)[UserRole.Tenant];
  protected readonly listingLink = '/listings/wizard';
  /**
   * Built even without a unit; mayMoveIn is false in that case.
   */
  protected readonly moveInLink = LeaseRoute.Scenario(this.data.propertyID, this.data.unitID ?? '');
  /**
   * Calls isOpen during initialisation, so navigationService, data and the link have to be
   * declared above it.
   */
  protected readonly mayList = this.isOpen({
    route: this.listingLink,
    section: PermissionSection.Listings,
    action: PermissionAction.Create,
  });
  protected readonly mayMoveIn = this.isOpen({
    route: this.moveInLink,
    section: PermissionSection.Leases,
    action: PermissionAction.Create,
  });

  /**
   * Both steps need a unit, so a missing ID, or one of 0, gives false before the navigation
   * service is asked.
   */
  private isOpen(target: NavigationTarget): boolean {
    return !!this.data.unitID && this.navigationService.isOpen(target);
  }
}
