/**
 * Loads files that a pattern has found, each by itself: a broken one is named in the console, and the others still work.
 * For development alone; the release holds them all.
 */
export async function loadEach<File>(found: Record<string, () => Promise<File>>): Promise<File[]> {
  const files = await Promise.all(
    Object.entries(found).map(([path, load]) => load().catch((error) => console.error(`${path} can't be loaded and was left out.`, error))),
  );
  return files.filter((file) => file !== undefined);
}
