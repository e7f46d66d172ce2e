/*
 * Draws the links with which landlords add a request and open the settings. Each one is put under
 * `permissionTooltip` with a right of its own, and the settings link is left out on mobile. The
 * host has `display: contents` and so no box, which makes the links direct items of the layout
 * around it.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { BtnIconDefaultDirective } from '@app/ui/buttons/btn-icon-default.directive';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { PermissionTooltipDirective } from '@app/ui/permissions/permission-tooltip.directive';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { MaintenanceRoute, MaintenanceSettingsRoute } from '../api/maintenance-route';

/** How landlords come to more requests, and to what holds for all of them. */
@Component({
  selector: 'landlord-maintenance-actions',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDirective, BtnIconDefaultDirective, PermissionTooltipDirective, RouterLinkDirective],
  template: `
    @if (!isMobile()) {
      <a
        *permissionTooltip="settingsRight"
        btn-icon-default
        data-test="settings"
        i18n-title
        icon="ri-settings-3-line"
        title="Settings"
        [routerLink]="settingsLink"
      ></a>
    }
    <a *permissionTooltip="addRight" btn data-test="add" i18n icon="ri-add-line" [queryParams]="place()" [routerLink]="addLink"
      >Add request</a
    >
  `,
  styles: `
    :host {
      display: contents;
    }
  `,
})
export class LandlordMaintenanceActionsComponent {
  /** Of the new request, where the page shows a single one. */
  readonly place = input<Record<string, unknown>>();

  /** Phones have no room for the settings. */
  protected readonly isMobile = inject(MediaService).isMobile;
  /**
   * The template adds `place` to this link as query parameters; while it is undefined, the link
   * goes without them.
   */
  protected readonly addLink = MaintenanceRoute.Scenario;
  /**
   * Not the same section as `settingsRight`: adding asks for Create on Workorders, the settings
   * for View on Requests. The two are checked apart from each other, so one link does not speak
   * for the other.
   */
  protected readonly addRight = { section: PermissionSection.Workorders, action: PermissionAction.Create };
  protected readonly settingsLink = MaintenanceSettingsRoute.Request;
  protected readonly settingsRight = { section: PermissionSection.Requests, action: PermissionAction.View };
}
