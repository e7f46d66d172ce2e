/**
 * Opens a viewer at the clicked picture, with the other pictures of the same init call around it.
 * Sizes and sources are read from data attributes once, at init, while the viewer's code waits for
 * a click.
 */
interface Photo {
  img: string;
  width: number;
  height: number;
}

/** Shows pictures as large as the window. */
export class PhotoViewer {
  static init(elements: Iterable<HTMLElement>): void {
    const all = [...elements];
    const photos = all.map(({ dataset: { src = '', width, height } }) => ({ img: src, width: Number(width), height: Number(height) }));
    for (const [index, element] of all.entries()) {
      element.addEventListener('click', (event) => {
        event.preventDefault();
        void PhotoViewer.open(photos, index);
      });
    }
  }

  static async open(photos: readonly Photo[], start = 0): Promise<void> {
    const { createViewer } = await import('./viewer');
    createViewer([...photos], start);
  }
}
