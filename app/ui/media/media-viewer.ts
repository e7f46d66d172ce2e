import BiggerPicture, { type activeItem as ActiveItem, type BiggerPictureInstance } from 'bigger-picture';
import 'bigger-picture/css';
import type { MediaSlide } from './media-item';
import type { MediaViewRef } from './media-view-ref';
import './media-viewer.css';

/** In pixels. Shorter ways are taps with an unsteady finger. */
const SWIPE = 40;

/** The viewer itself, loaded before the first click. It knows keys, wheel and fingers, and gives the focus back. */
export class MediaViewer {
  private readonly frame = Object.assign(document.createElement('div'), { className: 'media-viewer' });
  private readonly viewer: BiggerPictureInstance = BiggerPicture({ target: this.frame });

  constructor(ref: MediaViewRef, slides: readonly MediaSlide[], position: number) {
    document.body.append(this.frame);
    window.addEventListener('keydown', this.closeByKey, true);
    this.viewer.open({
      items: slides.map(toItem),
      position,
      scale: 1,
      intro: 'fadeup',
      onOpen: (container, item) => this.prepare(container, item),
      onUpdate: (container, item) => {
        ref.change$.next();
        // The new slide isn't drawn yet.
        queueMicrotask(() => showVideo(container, item));
      },
      onClose: () => {
        window.removeEventListener('keydown', this.closeByKey, true);
        ref.close$.next();
      },
      onClosed: () => this.frame.remove(),
    });
  }

  private prepare(container: HTMLElement, item: ActiveItem): void {
    container.role = 'dialog';
    container.ariaModal = 'true';
    container.ariaLabel = $localize`Pictures and videos`;
    container.querySelector<HTMLElement>('.bp-x')?.focus();
    showVideo(container, item);

    // Pictures follow the finger by themselves, videos don't.
    let start: Touch | undefined;
    container.addEventListener('touchstart', ({ target, touches }) => {
      start = (target as Element).closest('video-slide') && touches.length === 1 ? touches[0] : undefined;
    });
    container.addEventListener('touchend', ({ changedTouches }) => {
      const way = start ? changedTouches[0]!.clientX - start.clientX : 0;
      if (Math.abs(way) > SWIPE) this.viewer[way < 0 ? 'next' : 'prev']();
    });
  }

  /** What lies behind the viewer, such as a dialog, stays open. */
  private readonly closeByKey = (event: KeyboardEvent): void => {
    if (event.key !== 'Escape') return;
    event.stopImmediatePropagation();
    this.viewer.close();
  };
}

const toItem = (slide: MediaSlide) => ('src' in slide ? { ...slide, img: slide.src } : { video: slide.componentElement, html: '' });

/** While one slide follows another, both are there. */
function showVideo(container?: HTMLElement, item?: ActiveItem): void {
  const slot = [...(container?.querySelectorAll('.bp-html') ?? [])].at(-1);
  if (item?.['video']) slot?.replaceChildren(item['video']);
}
