/** Smoothly, unless the user wants no motion. */
export const scrollIntoView = (element: HTMLElement, block: ScrollLogicalPosition): void => {
  const isStill = globalThis.matchMedia?.('(prefers-reduced-motion: reduce)').matches;
  element.scrollIntoView({ behavior: isStill ? 'instant' : 'smooth', block });
};
