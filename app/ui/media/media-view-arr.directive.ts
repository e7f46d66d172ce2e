import { Directive, inject, input } from '@angular/core';
import type { MediaItem } from './media-item';
import { MediaViewService } from './media-view.service';

/** A click opens all these items in the viewer, the first one first. */
@Directive({ selector: '[mediaViewArr]', host: { '(click)': 'open()' } })
export class MediaViewArrDirective {
  private readonly mediaViewService = inject(MediaViewService);

  readonly mediaViewArr = input.required<readonly MediaItem[]>();

  constructor() {
    void this.mediaViewService.load();
  }

  protected open(): Promise<void> {
    return this.mediaViewService.open(this.mediaViewArr());
  }
}
