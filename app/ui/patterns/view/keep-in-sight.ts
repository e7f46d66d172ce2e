/** What is above may still grow for as long. */
const PATIENCE = 10_000;

/** Leads to an element, and stays there while what is above it loads, until the user moves by themselves. Call it outside Angular's zone. */
export function keepInSight(element: Element): () => void {
  const ending = new AbortController();
  const observer = new ResizeObserver(() => element.scrollIntoView({ behavior: 'instant', block: 'start' }));
  const end = () => {
    observer.disconnect();
    ending.abort();
  };
  observer.observe(element.parentElement!);
  for (const type of ['pointerdown', 'touchstart', 'wheel', 'keydown']) {
    window.addEventListener(type, end, { passive: true, signal: ending.signal });
  }
  const timer = setTimeout(end, PATIENCE);
  ending.signal.addEventListener('abort', () => clearTimeout(timer));
  return end;
}
