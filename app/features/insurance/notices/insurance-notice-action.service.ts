/*
 * Opens the legal texts, loading the component of a dialog only when it is asked for. The methods
 * share one pattern: a dynamic import is started and the modal service is handed the promise of
 * the component class. Callers get nothing back, so they can't tell when a text was closed.
 */
import { Injectable, inject } from '@angular/core';
import { ModalService } from '@app/ui/modal/modal.service';

/** Legal texts of the insurer, each in a dialog of its own. */
@Injectable({ providedIn: 'root' })
export class InsuranceNoticeActionService {
  private readonly modalService = inject(ModalService);

  openElectronicConseptModal(): void {
    const content = import('./insurance-electronic-consept-modal.component');
    // `ask` is given the class and not the module, hence the `then` that picks the export. `void`
    // marks the promise as deliberately not awaited.
    void this.modalService.ask(
      content.then((file) => file.InsuranceElectronicConseptModalComponent),
      undefined,
    );
  }

  openDisclosuresModal(): void {
    const content = import('./insurance-disclosures-modal.component');
    void this.modalService.ask(
      content.then((file) => file.InsuranceDisclosuresModalComponent),
      undefined,
    );
  }

  openFraudNoticesModal(): void {
    const content = import('./insurance-fraud-notices-modal.component');
    void this.modalService.ask(
      content.then((file) => file.InsuranceFraudNoticesModalComponent),
      undefined,
    );
  }

  openRecurringPaymentModal(): void {
    const content = import('./insurance-recurring-payment-modal.component');
    void this.modalService.ask(
      content.then((file) => file.InsuranceRecurringPaymentModalComponent),
      undefined,
    );
  }
}
