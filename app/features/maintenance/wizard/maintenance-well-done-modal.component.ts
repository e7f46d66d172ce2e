/*
 * Confirms a new maintenance request by its number and, as soon as it is known, the name of its
 * property. The number arrives with the modal's data, and the name is fetched in the background.
 * Until the answer is there, and for good if the fetch fails, the shorter sentence is shown.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { inBackground } from '@app/core/http/request-context';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { ModalModule } from '@app/ui/modal/modal.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { WellDoneModule } from '@app/ui/modal/well-done/well-done.module';
import { catchError, map, of } from 'rxjs';
import { MaintenanceRoute } from '../api/maintenance-route';
import { MaintenanceApi } from '../api/maintenance.api';

/**
 * What the opener hands over. The answer is typed as true alone, so there is no false to expect
 * from a modal that was merely closed.
 */
interface NewRequest {
  id: string;
  /** Offers to name somebody for it. */
  isUnassigned?: boolean;
}

/** After a new request. Closes with true for whoever wants to name somebody for it. */
@Component({
  selector: 'maintenance-well-done-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, RouterLinkDirective, WellDoneModule],
  template: `
    <well-done-modal>
      <well-done-description data-test="description">
        @if (place(); as place) {
          <ng-container i18n
            >You have created a new maintenance request <b data-test="maintenance-id-dialog">#{{ id }}</b> for
            <b data-test="property-address-dialog">{{ place }}</b></ng-container
          >
        } @else {
          <ng-container i18n
            >You have created a new maintenance request <b data-test="maintenance-id-dialog">#{{ id }}</b></ng-container
          >
        }
      </well-done-description>
      <well-done-footer>
        <well-done-actions>
          @if (isUnassigned) {
            <button btn data-test="assign" i18n type="button" (click)="modalRef.close(true)">Add assignee</button>
          }
          <a data-test="back-to-list" i18n modalClose wellDoneLink [routerLink]="listLink">Back to list</a>
        </well-done-actions>
      </well-done-footer>
    </well-done-modal>
  `,
})
export class MaintenanceWellDoneModalComponent extends ModalBase<NewRequest, true> {
  /**
   * Must stay above the field for the place, whose initialiser already uses this id for its call.
   * Fields are set from top to bottom, so further down it would still be undefined there.
   */
  protected readonly id = this.modalRef.data.id;
  /**
   * Left out, it hides the button for adding an assignee, as happens when the wizard opens this
   * modal with an id alone.
   */
  protected readonly isUnassigned = this.modalRef.data.isUnassigned;
  protected readonly listLink = MaintenanceRoute.List;
  /** The success stands without it. */
  protected readonly place = toSignal(
    inject(MaintenanceApi)
      .getItem(this.id, { fields: { maintenance_request: ['title'], property: ['name'] }, include: ['property'] }, inBackground())
      .pipe(
        map(({ property }) => property?.name),
        catchError(() => of(undefined)),
      ),
  );
}
