/*
 * Gathers the questions, messages and the progress window that belong to a synchronisation. The
 * two confirm methods only resolve to the answer and send nothing, while deactivate hands its
 * request over together with the question. There is one instance for the whole app, so the window
 * that openProgressModal keeps in a field can be closed through closeProgressModal by a different
 * caller.
 */
import { Injectable, inject } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { PermissionService } from '@app/core/permissions/permission.service';
import { ModalService } from '@app/ui/modal/modal.service';
import { NotifyService } from '@app/ui/notify/notify.service';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { firstValueFrom } from 'rxjs';
import { QuickbookApi } from './api/quickbook.api';

/**
 * One right for the menu, the activation button, the settings form and the progress window, so
 * that they agree on who may change the connection.
 */
export const quickbookRight = { section: PermissionSection.AccountingSettings, action: PermissionAction.Edit };

/** What is asked, done and said around a synchronisation. */
@Injectable({ providedIn: 'root' })
export class QuickbookActionService {
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly modalService = inject(ModalService);
  private readonly notifyService = inject(NotifyService);
  private readonly permissionService = inject(PermissionService);
  private readonly quickbookApi = inject(QuickbookApi);

  /**
   * Undefined until the first window opens. The type asks for no more than close, so the component
   * needn't be imported up here.
   */
  private progressModal?: { close(isStopped: boolean): void };

  notifySyncEnabled(): void {
    this.notifyService.success($localize`The synchronization of your account has been successfully enabled.`);
  }

  notifySyncError(): void {
    this.notifyService.error($localize`The synchronization of your account has been failed.`);
  }

  confirmUpdateSettings(): Promise<boolean> {
    return this.modalService.confirm({
      title: $localize`Configurations details`,
      description: $localize`Are you sure you would like to update the current configuration? The new configurations will impact your future synchronizations in QuickBooks Online.`,
    });
  }

  confirmManualSync(): Promise<boolean> {
    return this.modalService.confirm({
      title: $localize`QuickBook Sync`,
      description: $localize`Are you sure you want to sync all the contacts, categories and transactions with your QuickBooks account manually? This action can not be undone.`,
      btnConfirmTitle: $localize`Sync now`,
    });
  }

  /** Tells whether it is done. */
  async deactivate(): Promise<boolean> {
    return !!(await this.confirmAction.run({
      title: $localize`Deactivate QuickBooks Sync`,
      description: $localize`Are you sure you want to deactivate the synchronization of all the contacts, categories and transactions with your QuickBooks account?`,
      success: $localize`The changes have been saved`,
      // Passed as a function, so that nothing is sent by merely building the options.
      send: () => this.quickbookApi.deactivate(),
    }));
  }

  /** True when the synchronisation was stopped. */
  async openProgressModal(progress: number, isNewConnection: boolean): Promise<boolean> {
    // Loads the window when it is first needed. The field is set only after this wait, so a call
    // of closeProgressModal before then doesn't reach the new window.
    const { QuickbookProgressModalComponent } = await import('./quickbook-progress-modal.component');
    // Read once per opening. Without the right, the window can't be dismissed and shows neither
    // its close button nor its footer.
    const canClose = this.permissionService.hasPermission(quickbookRight.section, quickbookRight.action);
    const data = { progress, canClose, isNewConnection };
    const modal = (this.progressModal = this.modalService.open(QuickbookProgressModalComponent, {
      id: 'quickbook-progress',
      disableClose: !canClose,
      data,
    }));
    // Waits as long as the window is open. Stopping closes it with true; closeProgressModal gives
    // false, and a window closed without a value counts as false too.
    return !!(await firstValueFrom(modal.afterClosed$));
  }

  closeProgressModal(): void {
    // The false reaches the caller that still waits in openProgressModal, and tells it that nobody
    // stopped the run.
    this.progressModal?.close(false);
  }
}
