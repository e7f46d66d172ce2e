/*
 * Offers adding an application, inviting somebody to apply and requesting a screening. On a phone
 * one button opens a menu made from the actions; elsewhere the template draws two links and a
 * button itself. Both layouts share the routes, the right and inviteApply(), but the entries are
 * written out twice, so a new one has to be added in both places.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { LandlordScreeningRoute } from '@app/features/screening/api/screening-route';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { MenuTriggerDirective } from '@app/ui/display/menu/menu-trigger.directive';
import { type Action, ActionMenuComponent } from '@app/ui/patterns/actions/action-menu.component';
import { PermissionTooltipDirective } from '@app/ui/permissions/permission-tooltip.directive';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { LandlordApplicationRoute } from '../api/application-route';
import { ApplicationActionService } from '../shared/application-action.service';

/** The ways in which a landlord gets an application, or a report. Phones have them in one menu. */
@Component({
  selector: 'application-list-actions',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ActionMenuComponent, BtnDefaultDirective, BtnDirective, MenuTriggerDirective, PermissionTooltipDirective, RouterLinkDirective],
  template: `
    @if (isMobile()) {
      <action-menu [actions]="actions()">
        <button *permissionTooltip="right" btn data-test="add" i18n icon="ri-add-line" menuTrigger type="button">Add</button>
      </action-menu>
    } @else {
      <a *permissionTooltip="right" btn data-test="add-application" i18n icon="ri-add-line" [routerLink]="wizard">Add application</a>
      <button *permissionTooltip="right" btn-default data-test="invite-to-apply" i18n type="button" (click)="inviteApply()">
        Invite to apply
      </button>
      <a *permissionTooltip="right" btn-default data-test="request-screening" i18n [routerLink]="screening">Request screening</a>
    }
  `,
  styles: `
    :host {
      display: contents;
    }
  `,
})
export class ApplicationListActionsComponent {
  private readonly applicationActionService = inject(ApplicationActionService);

  /**
   * The signal itself is kept, not its value, so the template swaps layouts when it changes.
   */
  protected readonly isMobile = inject(MediaService).isMobile;
  /**
   * One right covers all three ways, the screening included. In the phone layout it sits on the
   * button that opens the menu, not on the entries.
   */
  protected readonly right = { section: PermissionSection.Applications, action: PermissionAction.Create };
  protected readonly wizard = LandlordApplicationRoute.Wizard();
  protected readonly screening = LandlordScreeningRoute.Wizard();
  /**
   * Evaluated at first reading, which happens only in the phone layout. It depends on no signal,
   * so the menu keeps getting the same array. An entry has either a link to follow or a function
   * to run.
   */
  protected readonly actions = computed((): Action[] => [
    { label: $localize`Add application`, icon: 'ri-file-add-line', link: this.wizard },
    { label: $localize`Invite to apply`, icon: 'ri-mail-send-line', run: () => this.inviteApply() },
    { label: $localize`Request screening`, icon: 'ri-user-search-line', link: this.screening },
  ]);

  /**
   * Shared by the button's click and the menu entry, so both layouts invite in the same way.
   */
  protected async inviteApply(): Promise<void> {
    await this.applicationActionService.inviteApply();
  }
}
