/*
 * Shows a service pro's requests as a board. Unlike the landlord's, which leaves the frame to
 * `landlord-requests`, it puts the list page together itself from heading, drag hint, actions and
 * rows. `board.list` drives the rows, and the board goes to the card template, where each request
 * is drawn with the action service's `tell`.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { BoardCardDirective, BoardPageComponent } from '@app/ui/patterns/board/board-page.component';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { ProfessionalMaintenanceActionService } from '../actions/professional-maintenance-action.service';
import { MaintenanceProBoardQuery } from '../api/maintenance-query';
import { MaintenanceApi } from '../api/maintenance.api';
import { MaintenanceHeaderPageNavComponent } from '../list/maintenance-header-page-nav.component';
import { professionalMaintenanceBoardFilter } from '../list/maintenance-list.filter';
import { ProfessionalMaintenanceActionsComponent } from '../list/professional-maintenance-actions.component';
import { DragHintComponent } from './drag-hint.component';
import { MaintenanceBoardCardComponent } from './maintenance-board-card.component';
import { boardTexts, requestBoard } from './request-board';

@Component({
  selector: 'professional-maintenance-board',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BoardCardDirective,
    BoardPageComponent,
    DragHintComponent,
    ListPageModule,
    MaintenanceBoardCardComponent,
    MaintenanceHeaderPageNavComponent,
    ProfessionalMaintenanceActionsComponent,
  ],
  template: `
    <list-page data-test="workorders-board" [heading]="texts.heading" [texts]="texts">
      <maintenance-header-page-nav listHeading [title]="texts.heading" />
      <drag-hint listFilterTool />
      <ng-template listActions><professional-maintenance-actions /></ng-template>
      <ng-template [listRows]="board.list">
        <board-page>
          <ng-template let-request [boardCard]="board">
            <maintenance-board-card [item]="request" [tell]="maintenanceActionService.tell" />
          </ng-template>
        </board-page>
      </ng-template>
    </list-page>
  `,
})
export class ProfessionalMaintenanceBoardComponent {
  private readonly maintenanceApi = inject(MaintenanceApi);

  /**
   * Has to be set before `board`, whose initialiser reads it at once.
   */
  protected readonly maintenanceActionService = inject(ProfessionalMaintenanceActionService);
  protected readonly texts = boardTexts;
  /**
   * `requestBoard` calls `inject`, which throws outside an injection context. A field initialiser
   * is one; a click handler or a later callback is not.
   */
  protected readonly board = requestBoard(this.maintenanceActionService, {
    filter: professionalMaintenanceBoardFilter,
    // The api method is the same as for landlords, so what sets the roles apart here is the query
    // class.
    load: (query) => this.maintenanceApi.getList(new MaintenanceProBoardQuery(query)),
  });
}
