/** Brings parts of the page into view. */
export class AnchorSmoothScrollService {
  scrollTo(id: string, block: ScrollLogicalPosition = 'start', behavior: ScrollBehavior = 'smooth'): void {
    document.getElementById(id)?.scrollIntoView({ block, behavior: calm(behavior) });
  }

  /** The element itself or, without a glide, the first one within it that carries the attribute. */
  scrollToElement(element: HTMLElement, attribute?: string, block: ScrollLogicalPosition = 'center'): void {
    if (attribute) element.querySelector(`[${CSS.escape(attribute)}]`)?.scrollIntoView({ block });
    else element.scrollIntoView({ block, behavior: calm('smooth') });
  }

  scrollTop(behavior: ScrollBehavior = 'auto'): void {
    document.body.scrollIntoView({ block: 'start', behavior: calm(behavior) });
  }
}

/** For users who asked for less motion. */
const calm = (behavior: ScrollBehavior): ScrollBehavior =>
  globalThis.matchMedia?.('(prefers-reduced-motion: reduce)').matches ? 'instant' : behavior;
