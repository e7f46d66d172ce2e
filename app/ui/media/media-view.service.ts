import { Injectable, NgZone, inject } from '@angular/core';
import { NotifyService } from '../notify/notify.service';
import { LoadingService } from '../services/progress/loading.service';
import type { MediaItem, MediaSlide } from './media-item';
import { MediaViewRef } from './media-view-ref';
import { MediaViewAdapter } from './media-view.adapter';
import type { MediaViewer } from './media-viewer';

/** Legacy code that answers swipes of the whole page. */
interface SwipeMediator {
  getGlobalActive(): { priority: number }[];
}

/** Shows photos and videos in front of everything. */
@Injectable({ providedIn: 'root' })
export class MediaViewService {
  private readonly loadingService = inject(LoadingService);
  private readonly mediaViewAdapter = inject(MediaViewAdapter);
  private readonly notifyService = inject(NotifyService);
  private readonly zone = inject(NgZone);
  private viewer?: Promise<typeof MediaViewer>;
  private isOpen = false;

  load(): Promise<typeof MediaViewer> {
    this.viewer ??= import('./media-viewer').then((file) => file.MediaViewer);
    // A line that was lost for a moment may be back for the next picture.
    this.viewer.catch(() => (this.viewer = undefined));
    return this.viewer;
  }

  /** Begins with the opened item, or with the first of an opened list. */
  async open(opened: MediaItem | readonly MediaItem[], gallery: readonly MediaItem[] = []): Promise<void> {
    // A second click, while the first one still loads.
    if (this.isOpen) return;
    this.isOpen = true;
    const ref = new MediaViewRef();
    ref.close$.subscribe(() => (this.isOpen = false));
    try {
      const items = gallery.length ? gallery : [opened].flat();
      const loading = Promise.all([this.load(), ...items.map((item) => this.mediaViewAdapter.transform(ref, item))]);
      const [Viewer, ...found] = await this.loadingService.withLoader(loading);
      const slides = found.filter((slide): slide is MediaSlide => !!slide);
      if (!slides.length) {
        this.notifyService.error($localize`This file can't be shown.`);
        return ref.close$.next();
      }
      const start = 'length' in opened ? 0 : slides.findIndex(({ id }) => id === opened.id);
      this.holdSwipes(ref);
      this.zone.runOutsideAngular(() => new Viewer(ref, slides, Math.max(0, start)));
    } catch (error) {
      ref.close$.next();
      throw error;
    }
  }

  /** Swipes and taps inside the viewer must not reach the page behind it. */
  private holdSwipes(ref: MediaViewRef): void {
    const handlers = window.$injector?.get<SwipeMediator>('SwipeMediatorService').getGlobalActive() ?? [];
    const priorities = handlers.map(({ priority }) => priority);
    handlers.forEach((handler) => (handler.priority = -1));
    const header = window.isApp && window.mobile?.device.isIOS() ? document.querySelector('.iOS_header') : null;
    header?.classList.add('event_pointer_none');
    ref.close$.subscribe(() => {
      handlers.forEach((handler, index) => (handler.priority = priorities[index]!));
      // The tap that closes the viewer isn't over yet.
      setTimeout(() => header?.classList.remove('event_pointer_none'), 500);
    });
  }
}
