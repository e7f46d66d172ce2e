/*
 * Reads the bound file into a data URL and shows that, with a blank picture until it is loaded.
 * When `image` changes, the effect's cleanup aborts the former read, so a slow earlier file can't
 * replace a later one.
 */
import { Directive, effect, input, signal } from '@angular/core';
import type { UploaderFileItem } from './uploader-file-item';

const BLANK = `data:image/svg+xml,${encodeURIComponent('<svg xmlns="http://www.w3.org/2000/svg" width="200" height="150" viewBox="0 0 200 150"/>')}`;

/** Shows a picture before it has been sent. */
@Directive({ selector: 'img[imgPreview]', host: { '[src]': 'src()' } })
export class ImgPreviewDirective {
  readonly image = input<UploaderFileItem | null>();
  protected readonly src = signal(BLANK);

  constructor() {
    effect((onCleanup) => {
      const image = this.image();
      this.src.set(BLANK);
      if (!image) return;
      const reader = new FileReader();
      reader.onload = () => this.src.set(reader.result as string);
      reader.readAsDataURL(image.element);
      onCleanup(() => reader.abort());
    });
  }
}
