import { Directive, type Signal } from '@angular/core';
import type { MediaItem } from './media-item';

/** The pictures inside it make one gallery, also those that components inside it show. */
@Directive({ selector: 'media-view-group, [mediaViewGroup]' })
export class MediaViewGroupDirective {
  private readonly pictures = new Map<HTMLElement, Signal<MediaItem>>();

  /** In the order in which the page shows them. */
  get gallery(): MediaItem[] {
    const inOrder = [...this.pictures].sort(([one], [other]) =>
      one.compareDocumentPosition(other) & Node.DOCUMENT_POSITION_FOLLOWING ? -1 : 1,
    );
    return inOrder.map(([, item]) => item());
  }

  add(picture: HTMLElement, item: Signal<MediaItem>): void {
    this.pictures.set(picture, item);
  }

  remove(picture: HTMLElement): void {
    this.pictures.delete(picture);
  }
}
