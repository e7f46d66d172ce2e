/*
 * Sorts each item by its kind and makes a picture slide, a video slide or null of it. Pictures
 * need a width and a height, so those without a known size are loaded first to measure them.
 * Videos become components that live outside any template until the viewer's `close$` destroys
 * them.
 */
import { ApplicationRef, Injectable, Injector, createComponent, inject } from '@angular/core';
import type { FileRecord } from '../services/media/file-record';
import { FileTypeService } from '../services/media/file-type.service';
import { FileService } from '../services/media/file.service';
import { ImageSize } from '../services/media/image-size';
import { DwelioMediaService } from './dwelio-media.service';
import type { MediaItem, MediaSlide } from './media-item';
import { MediaViewRef } from './media-view-ref';
import { VideoSlideComponent } from './video-slide.component';

/** For pictures that don't tell their size, such as some vector ones. */
const USUAL = { width: 1200, height: 900 };

/** Turns the records of the application into the slides of the viewer. */
@Injectable({ providedIn: 'root' })
export class MediaViewAdapter {
  private readonly app = inject(ApplicationRef);
  private readonly dwelioMediaService = inject(DwelioMediaService);
  private readonly fileService = inject(FileService);
  private readonly fileTypeService = inject(FileTypeService);

  /** Nothing for what can't be shown. */
  async transform(viewer: MediaViewRef, item: MediaItem): Promise<MediaSlide | null> {
    const { id } = item;
    // Must come before the check for `url`, which partner records have too: a partner video would
    // otherwise be loaded as a picture.
    if (this.dwelioMediaService.isPartner(item)) {
      return this.dwelioMediaService.isImage(item) ? loadPicture({ id, alt: item.title, src: item.largeUrl }) : null;
    }
    if ('url' in item) return loadPicture({ id, alt: '', src: item.url });
    if (this.fileTypeService.isVideo(item)) return { id, componentElement: this.renderVideo(viewer, item) };

    const { url, width, height } = this.fileService.getImageSizes(item)?.[ImageSize.Fullsize] ?? {};
    if (!url || !this.fileTypeService.isImage(item)) return null;
    const picture = { id, alt: item.name ?? '', src: url };
    // A size that is missing or 0 is measured by loading the picture.
    return width && height ? { ...picture, width, height } : loadPicture(picture);
  }

  private renderVideo(viewer: MediaViewRef, video: FileRecord): HTMLElement {
    // Created by hand, the component finds its `MediaViewRef` through this injector, so it hears
    // of its own opening of the viewer and no other.
    const slide = createComponent(VideoSlideComponent, {
      environmentInjector: this.app.injector,
      elementInjector: Injector.create({ parent: this.app.injector, providers: [{ provide: MediaViewRef, useValue: viewer }] }),
    });
    slide.setInput('video', video);
    // Without this, later changes of the video's state would never be drawn.
    this.app.attachView(slide.hostView);
    slide.changeDetectorRef.detectChanges();
    viewer.close$.subscribe(() => slide.destroy());
    return slide.location.nativeElement;
  }
}

/**
 * Never rejects: a picture that fails gives null, so it can't spoil the `Promise.all` over the
 * whole gallery.
 */
function loadPicture(picture: { id: MediaItem['id']; alt: string; src: string }): Promise<MediaSlide | null> {
  return new Promise((resolve) => {
    const image = new Image();
    // A picture that loads but reports 0 by 0 becomes 1200 by 900.
    image.onload = () => resolve({ ...picture, width: image.naturalWidth || USUAL.width, height: image.naturalHeight || USUAL.height });
    image.onerror = () => resolve(null);
    image.src = picture.src;
  });
}
