/*
 * Shows a queued picture with a local preview, its progress and a way to cancel it. The queue item
 * is the only state: the progress signal is read from it in the template, and cancelling acts on
 * it directly.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { BtnIconDirective } from '../../buttons/btn-icon.directive';
import { ProgressLineComponent } from '../../display/small/progress-line.component';
import { ImgPreviewDirective } from '../engine/img-preview.directive';
import type { UploaderFileItem } from '../engine/uploader-file-item';

/** A picture on its way into a gallery. */
@Component({
  selector: 'gallery-upload-loading',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnIconDirective, ImgPreviewDirective, ProgressLineComponent],
  template: `
    <img class="waiting" imgPreview [alt]="item().name" [image]="item()" />
    <progress-line [aria-label]="item().name" [percent]="item().progress().percent" />
    <button btn-icon color="neutral" icon="ri-close-line" i18n-title size="xs" title="Cancel" type="button" (click)="giveUp()"></button>
  `,
  styleUrl: './gallery-tile.css',
})
export class GalleryUploadLoadingComponent {
  readonly item = input.required<UploaderFileItem>();

  /**
   * The upload is stopped first and the item is then taken away, so it is not removed while still
   * being sent.
   */
  protected giveUp(): void {
    this.item().cancel();
    this.item().remove();
  }
}
