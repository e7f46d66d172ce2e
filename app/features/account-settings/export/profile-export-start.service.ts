/*
 * Opens the export dialog and, once an export has been started there, hands it to the export
 * service. The dialog's code is loaded at the first call.
 */
import { Injectable, inject } from '@angular/core';
import { ExportableType } from '@app/features/exports/api/export-record';
import { ExportService } from '@app/features/exports/api/export.service';
import { ModalService } from '@app/ui/modal/modal.service';

/** Asks what is taken along, and follows the file until it is there. */
@Injectable({ providedIn: 'root' })
export class ProfileExportStartService {
  private readonly exportService = inject(ExportService);
  private readonly modalService = inject(ModalService);

  async start(): Promise<void> {
    const modal = import('./profile-export-modal.component').then((file) => file.ProfileExportModalComponent);
    const started = await this.modalService.ask(modal, undefined);
    // Closed without a start, the dialog gives nothing to follow, so it ends here.
    if (!started) return;
    const { exportable, meta } = started;
    // `percent` and `in_progress` come after `meta`, so the export begins at 0 and as running,
    // whatever `meta` says.
    this.exportService.init({
      id: Number(exportable.id),
      exportable: { ...meta, percent: 0, in_progress: true },
      exportable_type: ExportableType.UserExport,
    });
  }
}
