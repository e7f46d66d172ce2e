/*
 * Asks in a small dialog whether the picture should really go, and shows it once more. The opener
 * passes the preview as the modal's data, and the two buttons close it with false or true.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { AvatarBaseDirective } from '../../display/avatar/avatar-parts';
import { ImageLazyComponent } from '../../display/avatar/image-lazy.component';
import { ModalBase } from '../../modal/modal-base';
import { ModalModule } from '../../modal/modal.module';
import type { PicturePreview } from '../../services/media/file-url.service';

/**
 * `UploadAvatarComponent` takes a result that isn't truthy for a refusal, so closing without a
 * result deletes nothing.
 */
@Component({
  selector: 'upload-avatar-delete',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'flex-height' },
  imports: [AvatarBaseDirective, ImageLazyComponent, ModalModule],
  template: `
    <modal size="sm">
      <modal-title i18n>You're about to remove your photo</modal-title>
      <modal-body>
        <p i18n>Are you sure you want to remove it? We’ll replace it with a default avatar.</p>
        <avatar-base size="xxl"><image-lazy [imgLarge]="preview.src" [imgSmall]="preview.lazyLoadSrc" /></avatar-base>
      </modal-body>
      <modal-footer>
        <button btn-default i18n type="button" [modalClose]="false">Cancel</button>
        <button btn color="danger" data-test="confirm" i18n type="button" [modalClose]="true">Yes, I'm sure</button>
      </modal-footer>
    </modal>
  `,
  styles: `
    avatar-base {
      display: grid;
      margin: var(--space-4) auto 0;
      overflow: hidden;
    }

    image-lazy {
      position: absolute;
      inset: 0;
    }
  `,
})
export class UploadAvatarDeleteComponent extends ModalBase<PicturePreview, boolean> {
  /**
   * Taken once when the dialog is created, so it shows the picture as it was at that moment.
   */
  protected readonly preview = this.modalRef.data;
}
