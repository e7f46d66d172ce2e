/*
 * Registers its host element with the nearest group, if there is one, and starts loading the
 * viewer before any click. Without a group the item opens alone.
 */
import { DestroyRef, Directive, ElementRef, inject, input } from '@angular/core';
import type { MediaItem } from './media-item';
import { MediaViewGroupDirective } from './media-view-group.directive';
import { MediaViewService } from './media-view.service';

/** A click opens the item in the viewer, among those of its group. */
@Directive({ selector: '[mediaView]', host: { '(click)': 'open()' } })
export class MediaViewDirective {
  private readonly group = inject(MediaViewGroupDirective, { optional: true });
  private readonly mediaViewService = inject(MediaViewService);

  readonly mediaView = input.required<MediaItem>();

  constructor() {
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    // Hands over the signal unread: a required input has no value yet in the constructor, and the
    // group reads the current one at each click.
    this.group?.add(host, this.mediaView);
    inject(DestroyRef).onDestroy(() => this.group?.remove(host));
    void this.mediaViewService.load();
  }

  protected open(): Promise<void> {
    return this.mediaViewService.open(this.mediaView(), this.group?.gallery);
  }
}
