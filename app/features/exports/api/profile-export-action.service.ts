import type { Type } from '@angular/core';
import { Injectable, inject } from '@angular/core';
import type { ModalBase } from '@app/ui/modal/modal-base';
import { ModalService } from '@app/ui/modal/modal.service';
import { ExportService } from './export.service';
import type { StartedExport } from './export.api';

/** Exports the data of the own account, as a dialog asks for it. */
@Injectable({ providedIn: 'root' })
export class ProfileExportActionService {
  private readonly exportService = inject(ExportService);
  private readonly modalService = inject(ModalService);

  /** The dialog closes with what `export` of the API has answered. */
  async export(modalComponent: Promise<Type<ModalBase<undefined, StartedExport>>>): Promise<void> {
    const started = await this.modalService.ask(modalComponent, undefined);
    if (started) this.exportService.begin(started);
  }
}
