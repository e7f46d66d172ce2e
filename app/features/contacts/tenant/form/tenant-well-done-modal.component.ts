/*
 * Shows what can be done after a tenant has been created: move them in, create another or return
 * to the list. The modal's data gives the name to show and the id for the move-in link; the other
 * links are fixed routes. The move-in button is written once as a template and placed by screen
 * size, and it is left out where the navigation does not open its route.
 */
import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { UserRole } from '@app/core/user/user-role';
import { USER_ROLE_I18N } from '@app/core/user/user-role-i18n';
import { NavigationService } from '@app/shell/sidebar/navigation.service';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { ModalBase } from '@app/ui/modal/modal-base';
import { WellDoneModule } from '@app/ui/modal/well-done/well-done.module';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { TenantRoute } from '../../contact/api/contact-route';
import type { Tenant } from '../api/tenant';

/**
 * The two blocks that place the button exclude each other by isMobile(), so it is drawn at most
 * once: among the actions with an Or below it on a wide screen, in the modal's footer on a phone.
 * Without mayMoveIn neither appears, and the separator goes too.
 */
@Component({
  selector: 'tenant-well-done-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDirective, NgTemplateOutlet, RouterLinkDirective, WellDoneModule],
  template: `
    <ng-template #moveIn>
      <a btn data-test="move-in" i18n [routerLink]="moveInLink">Move in</a>
    </ng-template>

    <well-done-modal size="md">
      <well-done-description data-test="description" i18n
        >You have created a {{ role }} <b>{{ tenant.name }}</b>.</well-done-description
      >
      @if (mayMoveIn && !isMobile()) {
        <well-done-actions><ng-container [ngTemplateOutlet]="moveIn" /></well-done-actions>
        <well-done-separator i18n>Or</well-done-separator>
      }
      <well-done-section-group>
        <well-done-section>
          <well-done-section-title data-test="create-tenant-title" i18n>Create another {{ role }}</well-done-section-title>
          <well-done-section-description data-test="create-tenant-description" i18n
            >Want to create one more {{ role }} profile? Create them here.</well-done-section-description
          >
          <a data-test="create-tenant" i18n wellDoneLink [routerLink]="addLink">Create {{ role.toLowerCase() }}</a>
        </well-done-section>
      </well-done-section-group>
      <well-done-footer><a data-test="back-to-list" i18n wellDoneLink [routerLink]="listLink">Back to list</a></well-done-footer>
      @if (mayMoveIn && isMobile()) {
        <well-done-modal-footer><ng-container [ngTemplateOutlet]="moveIn" /></well-done-modal-footer>
      }
    </well-done-modal>
  `,
})
export class TenantWellDoneModalComponent extends ModalBase<Pick<Tenant, 'id' | 'name'>> {
  /**
   * Comes first because moveInLink reads its id while the fields are initialised in order.
   */
  protected readonly tenant = this.modalRef.data;
  protected readonly isMobile = inject(MediaService).isMobile;
  protected readonly role = inject(USER_ROLE_I18N)[UserRole.Tenant];
  protected readonly addLink = TenantRoute.Add;
  protected readonly listLink = TenantRoute.List;
  protected readonly moveInLink = TenantRoute.Scenario(this.tenant.id);
  /**
   * Asked once, when the modal is built, and after moveInLink, which it needs. It is a plain
   * value, unlike isMobile, which the template calls.
   */
  protected readonly mayMoveIn = inject(NavigationService).isOpen({
    route: this.moveInLink,
    section: PermissionSection.Leases,
    action: PermissionAction.Create,
  });
}
