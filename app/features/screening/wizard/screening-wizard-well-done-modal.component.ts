import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ModalBase } from '@app/ui/modal/modal-base';
import { WellDoneModule } from '@app/ui/modal/well-done/well-done.module';

/** The report is ordered. */
@Component({
  selector: 'screening-wizard-well-done-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [WellDoneModule],
  template: `
    <well-done-modal data-test="screening-modal">
      <well-done-description data-test="description">
        @if (isHeld) {
          <ng-container i18n>
            A temporary hold will be placed on your card. You'll only be charged for successfully completed report. Screening will be
            generated as soon as prospective tenant will complete their identity verification.
          </ng-container>
        } @else {
          <ng-container i18n>
            The screening report request has been sent. It will be generated as soon as prospective tenant will complete their portion of
            report.
          </ng-container>
        }
      </well-done-description>
    </well-done-modal>
  `,
})
export class ScreeningWizardWellDoneModalComponent extends ModalBase<boolean> {
  /** The landlord pays. */
  protected readonly isHeld = this.modalRef.data;
}
