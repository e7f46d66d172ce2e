/*
 * Carries a request from one status to another and, for finished work, through a report. The
 * status comes from the dialog in `changeStatus` or from the caller of `moveTo`; `save` asks
 * `mayLeaveStatus` and writes it, then `finish` turns the outcome into a boolean. `Resolved` takes
 * another path: `save` hands it back unsent and `finish` goes on to `resolve`, where the report is
 * filled in. Changes are also dispatched as `UpdateRequest`, so that the store can follow.
 */
import { inject } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { ModalService } from '@app/ui/modal/modal.service';
import { NotifyService } from '@app/ui/notify/notify.service';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import { LoadingService } from '@app/ui/services/progress/loading.service';
import { Store } from '@ngxs/store';
import { firstValueFrom } from 'rxjs';
import type { MaintenanceRequest } from '../api/maintenance';
import type { MaintenanceWorkReportQuery } from '../api/maintenance-query';
import { UpdateRequest } from '../api/maintenance-request.state';
import { MaintenanceStatusTransitionService } from '../api/maintenance-status-transition.service';
import { MaintenanceStatus } from '../api/maintenance-terms';
import type { ReportData } from '../working/maintenance-resolve-modal.component';
import { RequestActions, right } from './request-actions';

type Id = Pick<MaintenanceRequest, 'id'>;
/**
 * What a change of status needs: the id to write to, and `bid` and `meta` for a subclass that asks
 * about a lost job.
 */
type Moved = Pick<MaintenanceRequest, 'id' | 'bid' | 'meta'>;

/** For those who work on requests: the one way in which a status changes, wherever somebody does it. */
export abstract class WorkActions extends RequestActions {
  protected readonly modalService = inject(ModalService);
  protected readonly notifyService = inject(NotifyService);
  protected readonly store = inject(Store);
  protected readonly loadingService = inject(LoadingService);
  private readonly maintenanceStatusService = inject(MaintenanceStatusTransitionService);

  /**
   * Set by the subclass after this constructor has run, so it must not be read before then;
   * `resolve` reads it on demand.
   */
  protected abstract readonly reportQuery: MaintenanceWorkReportQuery;
  protected abstract reportOf(request: MaintenanceRequest): Omit<ReportData, 'request'>;

  /** In a dialog. True once it has happened. */
  async changeStatus(request: Moved & Pick<MaintenanceRequest, 'status' | 'author_id'>): Promise<boolean> {
    const dialog = import('../working/maintenance-change-status-modal.component').then(
      (file) => file.MaintenanceChangeStatusModalComponent,
    );
    // The dialog is handed `save`, so the update can run while it is open. The status it answers
    // with is what `finish` judges.
    const status = await this.modalService.ask(dialog, { request, save: (chosen) => this.save(request, chosen) });
    return this.finish(request, status);
  }

  /** To one that was chosen elsewhere. False when the host refuses, or the user steps back: then nothing has changed. */
  async moveTo(request: Moved, status: MaintenanceStatus): Promise<boolean> {
    // `catch` covers `save` alone and makes undefined of a rejection, which `finish` reads as
    // false. An error while the report is loaded still reaches the caller.
    return this.finish(request, await this.save(request, status).catch(() => undefined));
  }

  /** With a report of the work. */
  async resolve({ id }: Id): Promise<boolean> {
    const request = await this.loadingService.withLoader(firstValueFrom(this.maintenanceApi.getItem(id, this.reportQuery)));
    const report = { request, ...this.reportOf(request) };
    const dialog = import('../working/maintenance-resolve-modal.component').then((file) => file.MaintenanceResolveModalComponent);
    const answer = await this.modalService.ask(dialog, report);
    if (!answer) return false;
    // `id` comes last so that the one asked for stands, whatever the answer holds.
    this.store.dispatch(new UpdateRequest(id, { ...answer, id }));
    // Not awaited: this second dialog may still be open when the caller gets true.
    void this.modalService.ask(
      import('../working/maintenance-resolve-well-done.component').then((file) => file.MaintenanceResolveWellDoneComponent),
      report,
    );
    return true;
  }

  status(request: MaintenanceRequest): Action {
    return {
      type: 'status',
      label: $localize`Change status`,
      icon: 'ri-loop-right-line',
      isNext: true,
      isShown: this.maintenanceStatusService.canChangeStatus(request),
      right: right(PermissionAction.Edit),
      run: () => this.changeStatus(request),
    };
  }

  /** Whoever loses something with the former status is asked first. */
  protected mayLeaveStatus(_request: Moved): Promise<boolean> | boolean {
    return true;
  }

  private async finish(request: Id, saved: MaintenanceStatus | undefined): Promise<boolean> {
    return saved === MaintenanceStatus.Resolved ? this.resolve(request) : !!saved;
  }

  private async save(request: Moved, status: MaintenanceStatus): Promise<MaintenanceStatus | undefined> {
    const { id } = request;
    // Asked before the branch for `Resolved`, so that status needs consent as well.
    if (!(await this.mayLeaveStatus(request))) return undefined;
    // The report says so.
    if (status === MaintenanceStatus.Resolved) return status;
    // The order matters: store and notice wait until the host has accepted, and a rejected update
    // leaves both untouched.
    await this.maintenanceApi.update(id, { status });
    this.store.dispatch(new UpdateRequest(id, { status }));
    this.notifyService.success($localize`Status of maintenance request has been updated`);
    return status;
  }
}
