import { Injectable, inject } from '@angular/core';
import { ModalService } from '@app/ui/modal/modal.service';
import { LoadingService } from '@app/ui/services/progress/loading.service';
import { firstValueFrom } from 'rxjs';

type Id = number | string;

/** What landlords have to confirm before they read a part of a report. */
@Injectable({ providedIn: 'root' })
export class TransUnionActionService {
  private readonly loadingService = inject(LoadingService);
  private readonly modalService = inject(ModalService);
  private lastIncomeInsights?: Id;

  /** Once in a row: whoever gives it up is not asked at each visit. */
  async showIncomeInsightsModal(id: Id): Promise<void> {
    if (this.lastIncomeInsights === id) return;
    this.lastIncomeInsights = id;
    const file = await this.loadingService.withLoader(import('./trans-union-income-insights-modal.component'));
    this.modalService.open(file.TransUnionIncomeInsightsModalComponent, { data: id, disableClose: true });
  }

  /** True once the landlord has agreed. */
  async showEvictionComplianceModal(id: Id): Promise<boolean> {
    const file = await this.loadingService.withLoader(import('./trans-union-eviction-compliance-modal.component'));
    const modal = this.modalService.open(file.TransUnionEvictionComplianceModalComponent, { data: id });
    return (await firstValueFrom(modal.afterClosed$)) === true;
  }
}
