import { ChangeDetectionStrategy, Component } from '@angular/core';
import { BtnDefaultDirective } from '../../buttons/btn-default.directive';
import { BtnDirective } from '../../buttons/btn.directive';
import { ModalCloseDirective } from '../../modal/close/modal-close.directive';
import { ModalBodyDirective, ModalFooterDirective, ModalTitleDirective } from '../../modal/frame/modal-slots';
import { ModalComponent } from '../../modal/frame/modal.component';
import { ModalBase } from '../../modal/modal-base';
import type { CropData } from './crop-action.service';
import type { CropRectangle } from './crop-options';
import { CropComponent } from './crop.component';

@Component({
  selector: 'crop-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'flex-height' },
  imports: [
    BtnDefaultDirective,
    BtnDirective,
    CropComponent,
    ModalBodyDirective,
    ModalCloseDirective,
    ModalComponent,
    ModalFooterDirective,
    ModalTitleDirective,
  ],
  template: `
    <modal size="lg">
      <modal-title i18n>Crop image</modal-title>
      <modal-body><crop [image]="data.image" [options]="data.options" (crop)="rectangle = $event" /></modal-body>
      <modal-footer>
        <button btn-default i18n modalClose type="button">Cancel</button>
        <button btn data-test="crop-btn" i18n type="button" (click)="modalRef.close(rectangle)">Crop</button>
      </modal-footer>
    </modal>
  `,
})
export class CropModalComponent extends ModalBase<CropData, CropRectangle> {
  protected readonly data = this.modalRef.data;
  protected rectangle?: CropRectangle;
}
