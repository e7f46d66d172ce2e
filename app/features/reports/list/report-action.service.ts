/*
 * Switches the favourite mark of a report on the host and tells the user the outcome.
 */
import { Injectable, inject } from '@angular/core';
import { NotifyService } from '@app/ui/notify/notify.service';
import { ReportApi } from '../api/report.api';
import type { ReportType } from '../api/report-type';

@Injectable({ providedIn: 'root' })
export class ReportActionService {
  private readonly notifyService = inject(NotifyService);
  private readonly reportApi = inject(ReportApi);

  async toggleFavourite(key: ReportType): Promise<boolean> {
    // The message follows the host's answer, not what the list showed. A failed request rejects to
    // the caller, without any message from here.
    const { is_active } = await this.reportApi.updateFavorite(key);
    this.notifyService.success(is_active ? $localize`Report added to favorites!` : $localize`Report removed from favorites!`);
    return is_active;
  }
}
