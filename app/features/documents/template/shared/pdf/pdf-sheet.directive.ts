/*
 * Keeps a canvas in the host while its page is near the window of the viewer, and empties the host
 * when it isn't. An `IntersectionObserver` sets `isNear`, and an effect draws again when that, the
 * page or the scale changes.
 */
import { DestroyRef, Directive, ElementRef, NgZone, afterNextRender, effect, inject, input, signal } from '@angular/core';
import type { PdfPage } from './pdf-document';
import { PdfEditorService } from './pdf-editor.service';

/** Draws a page while it is in sight, or soon will be. All of a long document would fill gigabytes. */
@Directive({ selector: '[pdfSheet]', host: { 'aria-hidden': 'true' } })
export class PdfSheetDirective {
  readonly pdfSheet = input.required<PdfPage>();

  private readonly isNear = signal(false);

  constructor() {
    const sheet = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    const { scale } = inject(PdfEditorService);
    const [zone, destroyRef] = [inject(NgZone), inject(DestroyRef)];
    afterNextRender(() => {
      const root = sheet.closest('.pdf-pages');
      const tell = (entries: IntersectionObserverEntry[]) => this.isNear.set(entries.at(-1)!.isIntersecting);
      // The margin adds one height of the window above and below, so a page is drawn before it
      // scrolls in.
      const observer = zone.runOutsideAngular(() => new IntersectionObserver(tell, { root, rootMargin: '100% 0px' }));
      observer.observe(sheet);
      destroyRef.onDestroy(() => observer.disconnect());
    });
    effect((onCleanup) => {
      const [page, size] = [this.pdfSheet(), scale()];
      if (!this.isNear()) return sheet.replaceChildren();
      const canvas = document.createElement('canvas');
      const { done, cancel } = zone.runOutsideAngular(() => page.draw(canvas, size));
      // What was drawn for another size stays until then.
      done.then(
        () => sheet.replaceChildren(canvas),
        () => undefined,
      );
      // A new size, a page out of reach or the end of the directive cancels the drawing.
      onCleanup(cancel);
    });
  }
}
