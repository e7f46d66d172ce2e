import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ModalBase } from '@app/ui/modal/modal-base';
import { WellDoneModule } from '@app/ui/modal/well-done/well-done.module';

/** The renter has done their part. */
@Component({
  selector: 'screening-request-well-done-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [WellDoneModule],
  template: `
    <well-done-modal>
      <well-done-description data-test="description" i18n>
        The screening report will be generated in few minutes and will be available 30 days.
      </well-done-description>
    </well-done-modal>
  `,
})
export class ScreeningRequestWellDoneModalComponent extends ModalBase {}
