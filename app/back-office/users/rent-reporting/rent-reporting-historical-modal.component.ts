import { ChangeDetectionStrategy, Component } from '@angular/core';
import type { BackRentPeriod } from '@app/features/credit-bureaus/api/credit-bureau';
import { RentHistoryComponent } from '@app/features/credit-bureaus/shared/rent-history.component';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';

/** The past months that were reported at once. */
@Component({
  selector: 'rent-reporting-historical-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, RentHistoryComponent],
  template: `
    <modal>
      <modal-title i18n>Reported history</modal-title>
      <modal-body><rent-history [periods]="modalRef.data" /></modal-body>
      <modal-footer><button btn-default i18n modalClose type="button">Close</button></modal-footer>
    </modal>
  `,
})
export class RentReportingHistoricalModalComponent extends ModalBase<BackRentPeriod[]> {}
