/*
 * Fills the place of a report with a short explanation and a link to the wizard that orders one.
 * The applicant comes from the address of the current page, and the link carries that id on to the
 * landlord's wizard. The permission directive around the link gets the right to create for
 * applications.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import {
  PlaceholderActionsDirective,
  PlaceholderDescriptionDirective,
  PlaceholderTitleDirective,
} from '@app/ui/display/placeholders/placeholder-slots';
import { PlaceholderComponent } from '@app/ui/display/placeholders/placeholder.component';
import { routeParamSignal } from '@app/ui/forms/model/route-param-signal';
import { PermissionTooltipDirective } from '@app/ui/permissions/permission-tooltip.directive';
import { LandlordScreeningRoute } from '../api/screening-route';

/** Of an applicant whom nobody has screened yet. */
@Component({
  selector: 'screening-start',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDirective,
    PermissionTooltipDirective,
    PlaceholderActionsDirective,
    PlaceholderComponent,
    PlaceholderDescriptionDirective,
    PlaceholderTitleDirective,
    RouterLinkDirective,
  ],
  template: `
    <div class="m-panel-main-shadow">
      <placeholder icon="ri-shield-user-line">
        <placeholder-title i18n>No screenings</placeholder-title>
        <placeholder-description i18n>
          A report tells of credit, evictions and offenses. It is made once the applicant has agreed.
        </placeholder-description>
        <placeholder-actions>
          <a *permissionTooltip="right" btn data-test="new-screening" i18n [routerLink]="link()">New screening</a>
        </placeholder-actions>
      </placeholder>
    </div>
  `,
  styles: `
    div {
      background: var(--surface);
    }
  `,
})
export class ScreeningStartComponent {
  /**
   * This page calls its parameter application_id, while the landlord's wizard reads applicationId.
   * LandlordScreeningRoute builds the second address, so the two names need not match here.
   */
  private readonly applicationId = routeParamSignal<number>('application_id');
  /**
   * The same section and action that the wizard's own state names, so link and page ask for one
   * right.
   */
  protected readonly right = { section: PermissionSection.Applications, action: PermissionAction.Create };
  /**
   * Reads the signal while the template renders, so the link follows when the page moves on to
   * another applicant.
   */
  protected readonly link = () => LandlordScreeningRoute.Wizard(this.applicationId());
}
