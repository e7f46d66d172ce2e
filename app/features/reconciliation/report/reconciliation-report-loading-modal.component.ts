/*
 * Tells the user to wait while transactions are loaded. It has no buttons and hides the one for
 * closing, takes no data and gives none back; its opener has to close it.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';

/**
 * The dots fade in turn: they share a cycle of 1.2s, and the second and third start 0.2s and 0.4s
 * later. They count as children 1 to 3 because ng-container leaves no element behind; a span
 * around the text would shift the delays.
 */
@Component({
  selector: 'reconciliation-report-loading-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule],
  template: `
    <modal size="sm" [config]="{ btnCloseShow: false }">
      <modal-title i18n>Loading transactions</modal-title>
      <modal-body>
        <p data-test="loading-transactions" i18n>
          Loading transaction may take some time. It depends on the selected date range and the number of transactions.
        </p>
        <p class="wait" role="status"><ng-container i18n>Please wait</ng-container><i>.</i><i>.</i><i>.</i></p>
      </modal-body>
    </modal>
  `,
  styles: `
    .wait {
      margin-top: var(--space-4);
      color: var(--ink);
      font-weight: 600;
    }

    i {
      animation: wait 1.2s infinite;

      &:nth-child(2) {
        animation-delay: 0.2s;
      }

      &:nth-child(3) {
        animation-delay: 0.4s;
      }
    }

    @keyframes wait {
      50% {
        opacity: 0;
      }
    }
  `,
})
export class ReconciliationReportLoadingModalComponent extends ModalBase<undefined, undefined> {}
