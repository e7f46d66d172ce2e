/*
 * Puts the crop tool into a dialog and remembers the latest rectangle it reports. The Crop button
 * closes the dialog with that rectangle, which is the result the opener waits for.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ModalBase } from '../../modal/modal-base';
import { ModalModule } from '../../modal/modal.module';
import type { CropData } from './crop-action.service';
import type { CropRectangle } from './crop-options';
import { CropComponent } from './crop.component';

@Component({
  selector: 'crop-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'flex-height' },
  imports: [CropComponent, ModalModule],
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
  /**
   * Undefined until the tool reports its first selection. Crop pressed before that closes with
   * undefined, which CropActionService treats like a cancel.
   */
  protected rectangle?: CropRectangle;
}
