/*
 * Shows the percentage of a running synchronisation and lets those with the right stop it. The
 * first number comes with the data given at opening, the later ones from two streams of
 * QuickbookService, so the window sends no request to learn the progress. It doesn't close by
 * itself at the end: that takes closeProgressModal, the user, or a successful cancel.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { ProgressLineComponent } from '@app/ui/display/small/progress-line.component';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { merge } from 'rxjs';
import { QuickbookApi } from './api/quickbook.api';
import { QuickbookService } from './quickbook.service';

/**
 * What openProgressModal hands over, fixed for the life of the window. canClose governs the close
 * button, the footer with both its buttons and the sentence about the background; isNewConnection
 * only changes the wording.
 */
interface Progress {
  progress: number;
  canClose: boolean;
  isNewConnection: boolean;
}

/** How far a synchronisation is. Closes with true when it was stopped. */
@Component({
  selector: 'quickbook-progress-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDefaultDirective, BtnDirective, ModalModule, ProgressLineComponent],
  template: `
    <modal size="sm" [config]="{ btnCloseShow: data.canClose }">
      <modal-title i18n>QuickBooks Sync</modal-title>
      <modal-body>
        <p>
          @if (data.isNewConnection) {
            <ng-container i18n>Your books are sent to QuickBooks Online for the first time.</ng-container>
          } @else {
            <ng-container i18n>Your books are sent to QuickBooks Online.</ng-container>
          }
          @if (data.canClose) {
            &ngsp;<ng-container i18n>You may close this window: it goes on in the background.</ng-container>
          }
        </p>
        <div class="bar">
          <progress-line [percent]="percent()" />
          <strong data-test="percent" role="status">{{ percent() }}%</strong>
        </div>
      </modal-body>
      @if (data.canClose) {
        <modal-footer>
          <button btn-default data-test="cancel-sync" i18n type="button" (click)="cancel()">Stop synchronization</button>
          <button btn data-test="close" i18n modalClose type="button">Close</button>
        </modal-footer>
      }
    </modal>
  `,
  styles: `
    p {
      margin-bottom: var(--space-4);
    }

    .bar {
      display: grid;
      grid-template-columns: 1fr 44px;
      gap: var(--space-3);
      align-items: center;
    }

    strong {
      font-variant-numeric: tabular-nums;
      text-align: end;
    }
  `,
})
export class QuickbookProgressModalComponent extends ModalBase<Progress, boolean> {
  private readonly quickbookApi = inject(QuickbookApi);
  private readonly quickbookService = inject(QuickbookService);

  /**
   * Has to stand above percent: fields are set in order, and percent reads the first number from
   * here.
   */
  protected readonly data = this.modalRef.data;
  /**
   * Whichever stream emits last sets the number, so both have to give a percentage. Opened at 40,
   * the window shows 40% until one of them emits, say, 55. toSignal ends the subscription together
   * with the component.
   */
  protected readonly percent = toSignal(merge(this.quickbookService.syncProgress$, this.quickbookService.syncComplete$), {
    initialValue: this.data.progress,
  });

  /**
   * Stops the run on the server, not just the display. The Close button leaves the run alone.
   */
  protected async cancel(): Promise<void> {
    // Waited for, so that the window closes only once the request has succeeded. If it fails, the
    // window stays and goes on showing the progress.
    await this.quickbookApi.cancelSync();
    // The true is what openProgressModal returns, and so tells stopping from merely closing.
    this.modalRef.close(true);
  }
}
