/**
 * Calls back at once, and whenever one of the figures has changed: no event tells of all that moves an element of the page.
 * Answers with the end of it. Belongs outside Angular's zone.
 */
export function watchFigures(read: () => number[], onChange: () => void): () => void {
  let last = '';
  let frame = 0;
  const look = () => {
    const now = read().join();
    if (now !== last) {
      last = now;
      onChange();
    }
    frame = requestAnimationFrame(look);
  };
  look();
  return () => cancelAnimationFrame(frame);
}
