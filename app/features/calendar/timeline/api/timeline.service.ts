/*
 * Opens the timeline of a record in a modal, whose code is imported on the first call.
 */
import { Injectable, inject } from '@angular/core';
import { ModalService } from '@app/ui/modal/modal.service';
import type { TimelineBtnOptions } from './timeline';
import { TimelineApiConfig } from './timeline-api-config';

/** Comes with `timelineProviders`. */
@Injectable()
export class TimelineService {
  private readonly config = inject(TimelineApiConfig);
  private readonly modalService = inject(ModalService);

  async openTimeline(options: TimelineBtnOptions): Promise<void> {
    const modal = import('../modal/timeline-modal.component').then((file) => file.TimelineModalComponent);
    // The config travels with the data, so the modal follows the feature that opened it. Spread
    // order keeps it from being replaced by an option.
    await this.modalService.ask(modal, { ...options, config: this.config });
  }
}
