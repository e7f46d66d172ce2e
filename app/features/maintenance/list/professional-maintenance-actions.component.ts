/*
 * Offers service pros the ways to a new request or a job. Whoever may find jobs gets one menu on
 * phones and two separate links on wider screens; everybody else gets the link for adding a
 * request at any size. The country is read once, whereas the template keeps asking for the screen
 * size.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { UserService } from '@app/core/user/user.service';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { MenuTriggerDirective } from '@app/ui/display/menu/menu-trigger.directive';
import { type Action, ActionMenuComponent } from '@app/ui/patterns/actions/action-menu.component';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { MaintenanceRoute } from '../api/maintenance-route';

/** How service pros come to more requests: phones have one menu for both ways. Jobs are offered in the USA alone. */
@Component({
  selector: 'professional-maintenance-actions',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ActionMenuComponent, BtnDefaultDirective, BtnDirective, MenuTriggerDirective, RouterLinkDirective],
  template: `
    @if (canFindJobs && isMobile()) {
      <action-menu data-test="maintenance-actions" [actions]="actions">
        <button btn data-test="add" i18n icon="ri-add-line" menuTrigger type="button">Add</button>
      </action-menu>
    } @else {
      @if (canFindJobs) {
        <a btn-default data-test="find-job" i18n icon="ri-briefcase-line" [routerLink]="Route.Search">Find a Job</a>
      }
      <a btn data-test="add" i18n icon="ri-add-line" [routerLink]="Route.Wizard">Add request</a>
    }
  `,
  styles: `
    :host {
      display: contents;
    }
  `,
})
export class ProfessionalMaintenanceActionsComponent {
  protected readonly Route = MaintenanceRoute;
  /**
   * Called right here, so the answer is fixed for the life of the component.
   */
  protected readonly canFindJobs = inject(UserService).isFromUsa();
  /**
   * Kept uncalled, so that the template reads it itself and can switch between menu and links.
   */
  protected readonly isMobile = inject(MediaService).isMobile;
  /**
   * Used by the phone menu only. The links for wider screens are written out in the template, so a
   * new way has to be added in both places.
   */
  protected readonly actions: Action[] = [
    { type: 'find-job', label: $localize`Find a Job`, icon: 'ri-briefcase-line', link: MaintenanceRoute.Search },
    { type: 'add', label: $localize`Add maintenance request`, icon: 'ri-add-line', link: MaintenanceRoute.Wizard },
  ];
}
