/*
 * Draws a dark panel with an icon and the projected caption below it. It knows nothing of
 * dragging: whoever uses it decides when it is there. It fills its parent, which therefore has to
 * have a size.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';

/** Lies over a box while files are dragged there. An element "upload-dropzone-description" in it is the caption. */
@Component({
  selector: 'upload-dropzone, [uploadDropzone]',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'upload-dropzone' },
  template: `
    @if (icon(); as icon) {
      <i aria-hidden="true" [class]="icon"></i>
    }
    <ng-content />
  `,
  styles: `
    :host {
      display: flex;
      flex-direction: column;
      align-items: center;
      justify-content: center;
      width: 100%;
      height: 100%;
      border-radius: 6px;
      background: rgb(0 0 0 / 0.6);
      color: #f7c948;
      font-size: 1.125rem;
      font-weight: 700;
      text-transform: uppercase;
    }

    i {
      font-size: 50px;
      font-weight: 400;
      line-height: 1;
    }
  `,
})
export class UploadDropzoneComponent {
  /**
   * Classes for the icon element. An empty value leaves that element out.
   */
  readonly icon = input('ri-upload-cloud-fill');
}
