import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import type { InspectionItem } from '../api/inspection';
import { provideInspectionInfo } from './inspection-info-config';
import { InspectionViewMainComponent } from './inspection-view-main.component';

/** On phones, what stands beside the report elsewhere. */
@Component({
  selector: 'inspection-about-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [InspectionViewMainComponent, ModalModule],
  template: `
    <modal size="md">
      <modal-title i18n>Property and lease</modal-title>
      <modal-body><inspection-view-main [item]="modalRef.data" /></modal-body>
    </modal>
  `,
  providers: [provideInspectionInfo],
})
export class InspectionAboutModalComponent extends ModalBase<InspectionItem> {}
