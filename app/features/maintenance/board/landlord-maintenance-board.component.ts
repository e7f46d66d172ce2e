/*
 * Shows a landlord's requests as a board inside `landlord-requests`. `requestBoard` joins this
 * role's filter, query and action service; the resulting `list` feeds the frame while the board
 * itself goes to the card template, so both work on the same data. Each card is handed the action
 * service's `tell`.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { BoardCardDirective, BoardPageComponent } from '@app/ui/patterns/board/board-page.component';
import { LandlordMaintenanceActionService } from '../actions/landlord-maintenance-action.service';
import { MaintenanceBoardQuery } from '../api/maintenance-query';
import { MaintenanceApi } from '../api/maintenance.api';
import { LandlordRequestsComponent } from '../list/landlord-requests.component';
import { maintenanceBoardFilter } from '../list/maintenance-list.filter';
import { DragHintComponent } from './drag-hint.component';
import { MaintenanceBoardCardComponent } from './maintenance-board-card.component';
import { boardTexts, requestBoard } from './request-board';

@Component({
  selector: 'landlord-maintenance-board',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BoardCardDirective, BoardPageComponent, DragHintComponent, LandlordRequestsComponent, MaintenanceBoardCardComponent],
  template: `
    <landlord-requests data-test="workorders-board" [heading]="texts.heading" [list]="board.list" [texts]="texts">
      <drag-hint listFilterTool />
      <ng-template>
        <board-page>
          <ng-template let-request [boardCard]="board">
            <maintenance-board-card [item]="request" [tell]="maintenanceActionService.tell" />
          </ng-template>
        </board-page>
      </ng-template>
    </landlord-requests>
  `,
})
export class LandlordMaintenanceBoardComponent {
  private readonly maintenanceApi = inject(MaintenanceApi);

  /**
   * Stands above `board` because field initialisers run from top to bottom: placed below it,
   * `requestBoard` would be given undefined.
   */
  protected readonly maintenanceActionService = inject(LandlordMaintenanceActionService);
  protected readonly texts = boardTexts;
  protected readonly board = requestBoard(this.maintenanceActionService, {
    filter: maintenanceBoardFilter,
    // Runs when the board calls it, not while the field is built, and wraps the query in the
    // landlord's class on its way out.
    load: (query) => this.maintenanceApi.getList(new MaintenanceBoardQuery(query)),
  });
}
