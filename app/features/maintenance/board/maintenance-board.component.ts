/*
 * Chooses between a role's board and a notice that the feature is missing. `board` arrives as a
 * component class, resolved by the route under the same name, and the outlet creates it only while
 * `isOn()` holds. The class sets up its list and loader when it is constructed, so leaving it
 * uncreated is what keeps requests from being sent. Otherwise the page keeps a header with the
 * actions of the user's role.
 */
import { NgComponentOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, type Type, inject, input } from '@angular/core';
import { FeatureFlagKey } from '@app/back-office/system/api/feature-flag-key';
import { featureFlagSignal } from '@app/core/flags/feature-flag-signal';
import { UserRoleHelper } from '@app/core/user/user-role';
import { UserService } from '@app/core/user/user.service';
import { PlaceholderNoFeatureComponent } from '@app/ui/display/placeholders/placeholder-no-feature.component';
import { HeaderPageComponent, HeaderPageLeftDirective, HeaderPageRightDirective } from '@app/ui/lists/header/header-page';
import { LandlordMaintenanceActionsComponent } from '../list/landlord-maintenance-actions.component';
import { MaintenanceHeaderPageNavComponent } from '../list/maintenance-header-page-nav.component';
import { ProfessionalMaintenanceActionsComponent } from '../list/professional-maintenance-actions.component';
import { boardTexts } from './request-board';

/** While the feature is off, nothing is asked for. */
@Component({
  selector: 'maintenance-board',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    HeaderPageComponent,
    HeaderPageLeftDirective,
    HeaderPageRightDirective,
    LandlordMaintenanceActionsComponent,
    MaintenanceHeaderPageNavComponent,
    NgComponentOutlet,
    PlaceholderNoFeatureComponent,
    ProfessionalMaintenanceActionsComponent,
  ],
  template: `
    @if (isOn()) {
      <ng-container [ngComponentOutlet]="board()" />
    } @else {
      <header-page>
        <header-page-left><maintenance-header-page-nav [title]="title" /></header-page-left>
        <header-page-right>
          @if (isProfessional) {
            <professional-maintenance-actions />
          } @else {
            <landlord-maintenance-actions />
          }
        </header-page-right>
      </header-page>
      <placeholder-no-feature />
    }
  `,
})
export class MaintenanceBoardComponent {
  /** That of the user's role. */
  readonly board = input.required<Type<unknown>>();

  protected readonly title = boardTexts.heading;
  /**
   * A plain boolean, read once during construction; the header does not follow later changes to
   * the user.
   */
  protected readonly isProfessional = UserRoleHelper.isProfessionalRole(inject(UserService).user().role);
  /**
   * A signal, unlike the role, so the template can swap the board and the notice while the page is
   * open.
   */
  protected readonly isOn = featureFlagSignal(FeatureFlagKey.RequestBoard);
}
