/*
 * Form control for several photos, with a zone to add them and tiles below. Finished files come
 * from files() and uploads under way from queue(), both kept by the base class, and the tiles show
 * the finished ones first. The zone is hidden instead of removed when it should not be shown, so
 * it stays in the page.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import type { StoredFile } from '@app/core/model/stored-file';
import { MultipleUploadBase } from '@app/ui/files/fields/multiple-upload-base';
import { UploadZoneComponent } from '@app/ui/files/fields/upload-zone.component';
import { GalleryUploadImageComponent } from '@app/ui/files/gallery/gallery-upload-image.component';
import { GalleryUploadLoadingComponent } from '@app/ui/files/gallery/gallery-upload-loading.component';
import { provideControl } from '@app/ui/forms/controls/kit-control-base';

/** Photos as they are taken: each shows its own way to the host. One that is taken out comes back when the dialog is cancelled. */
@Component({
  selector: 'inspection-photos',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [GalleryUploadImageComponent, GalleryUploadLoadingComponent, UploadZoneComponent],
  providers: [provideControl(() => InspectionPhotosComponent)],
  template: `
    <upload-zone class="main" [field]="$any(this)" [hidden]="!isShowUploadZone()">
      <i aria-hidden="true" class="ri-camera-line"></i> <b i18n>Take photos</b>
    </upload-zone>
    @if (files().length || queue().length) {
      <div class="tiles">
        @for (file of files(); track file.token) {
          <gallery-upload-image data-test="file-item" [file]="file" (remove)="remove($event)" />
        }
        @for (item of queue(); track item.id) {
          <gallery-upload-loading [item]="item" />
        }
      </div>
    }
    @if (isShowError && errorMessage) {
      <p class="pkl-error" [id]="errorId">{{ errorMessage }}</p>
    }
  `,
  styleUrl: './inspection-upload.css',
})
export class InspectionPhotosComponent extends MultipleUploadBase {
  /**
   * Only the value of the control changes; no request is sent from here. The filter builds a new
   * list, so the one the form started with stays whole. Uploads in the queue are not touched.
   */
  protected remove({ token }: StoredFile): void {
    this.change(this.files().filter((file) => file.token !== token));
  }
}
