import { Injectable, inject } from '@angular/core';
import { ModalService } from '@app/ui/modal/modal.service';
import { WellDoneService } from '@app/ui/modal/well-done/well-done.service';
import { FileOther } from '@app/ui/services/media/file-other';
import type { Unit } from '../api/unit';
import { AttachmentActionService } from './attachment-action.service';
import type { WellDoneData } from './dialogs/well-done-modal.base';

/** Dialogs about a unit. Each resolves with what is entered, and with nothing when it is dismissed. */
@Injectable({ providedIn: 'root' })
export class UnitActionService {
  private readonly attachmentActionService = inject(AttachmentActionService);
  private readonly modalService = inject(ModalService);
  private readonly wellDoneService = inject(WellDoneService);

  openInformation(unit: Partial<Unit>) {
    return this.modalService.ask(
      import('./dialogs/unit-information-modal.component').then((file) => file.UnitInformationModalComponent),
      unit,
    );
  }

  openDetails(unit: Partial<Unit>) {
    return this.modalService.ask(
      import('./dialogs/unit-details-modal.component').then((file) => file.UnitDetailsModalComponent),
      unit,
    );
  }

  openFeatures(unit: Pick<Unit, 'features' | 'custom_features'>) {
    return this.modalService.ask(
      import('./dialogs/unit-features-modal.component').then((file) => file.UnitFeaturesModalComponent),
      unit,
    );
  }

  openAttachments(files: Unit['files']) {
    return this.attachmentActionService.edit(files, FileOther.UnitFile);
  }

  /** To be called right before the page that follows. */
  openWellDone(data: WellDoneData): void {
    this.wellDoneService.openAfterNavigate(
      import('./dialogs/property-unit-create-well-done-modal.component').then((file) => file.PropertyUnitCreateWellDoneModalComponent),
      data,
    );
  }
}
