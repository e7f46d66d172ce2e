/** How many slides stand in rows, and whether the arrows have anywhere to lead. */
export function homeGalleryRows(length: number): { isOneRow: boolean; hasArrows: boolean } {
  // 4 slides give one row with arrows, 5 or 6 give more rows without arrows, and 7 give more rows
  // with them.
  return { isOneRow: length <= 4, hasArrows: length > 6 || length === 4 };
}

/**
 * The most bullets that are visible at once.
 */
const DYNAMIC = 5;

/** Slides that the browser scrolls by itself: they can be swiped, and walked with the arrow keys. This adds arrows and bullets. */
class Slider {
  private readonly block = this.slides.closest<HTMLElement>('.slider');
  private readonly bullets = this.block?.querySelector(':scope > .bullets');
  /**
   * Read once, so slides that are added later are neither counted nor marked.
   */
  private readonly items = [...this.slides.children] as HTMLElement[];
  private active = 0;

  constructor(
    private readonly slides: HTMLElement,
    private readonly options: { isLoop?: boolean; hasArrows?: boolean; onChange?: (index: number) => void } = {},
  ) {
    for (const [name, step] of [['.slider-back', -1] as const, ['.slider-next', 1] as const]) {
      // With `:scope >` only the block's own arrows are found, not those of a slider within one of
      // its slides.
      const arrow = this.block?.querySelector(`:scope > ${name}`);
      if (options.hasArrows === false || this.items.length < 2) arrow?.remove();
      else arrow?.addEventListener('click', () => this.step(step));
    }
    // One bullet for each slide: all but the first, and one more.
    this.bullets?.append(...this.items.slice(1).map(() => document.createElement('i')), document.createElement('i'));
    if (this.items.length < 2) this.bullets?.remove();
    // Swipes, keys and arrows all end in a scroll event, so `active` is derived from the position
    // alone and never set by a click.
    slides.addEventListener('scroll', () => requestAnimationFrame(() => this.follow()), { passive: true });
    this.mark();
  }

  show(index: number): void {
    const item = this.items[index];
    // Both offsets must be measured from the same ancestor, so the scrolling element itself must
    // not be positioned.
    if (item) this.slides.scrollTo({ left: item.offsetLeft - this.slides.offsetLeft, behavior: 'smooth' });
  }

  private step(step: number): void {
    const { clientWidth, scrollLeft, scrollWidth } = this.slides;
    // The 4 pixels allow for fractional positions: with a width of 400 in 1200, a scrollLeft of
    // 797 counts as the end, as 1197 is more than 1196.
    const [isFirst, isLast] = [scrollLeft < 4, scrollLeft + clientWidth > scrollWidth - 4];
    if (this.options.isLoop && step < 0 && isFirst) this.show(this.items.length - 1);
    else if (this.options.isLoop && step > 0 && isLast) this.show(0);
    else this.slides.scrollBy({ left: step * (this.items[0]!.offsetWidth + 10), behavior: 'smooth' });
  }

  private follow(): void {
    const start = this.slides.scrollLeft + this.slides.offsetLeft;
    // With slides at 0, 310 and 620 and a start of 200, the distances are 200, 110 and 420, so
    // index 1 is the nearest.
    const distances = this.items.map(({ offsetLeft }) => Math.abs(offsetLeft - start));
    const nearest = distances.indexOf(Math.min(...distances));
    // Scrolling fires many events, and onChange should hear only of a new slide.
    if (nearest === this.active) return;
    this.active = nearest;
    this.mark();
  }

  private mark(): void {
    const half = Math.floor(DYNAMIC / 2);
    // Keeps the active bullet in the middle, except near the ends. Of 10 slides, index 6 shows
    // bullets 4 to 8, and index 9 shows 5 to 9. With fewer than 5 slides the inner result is
    // negative and becomes 0.
    const first = Math.max(0, Math.min(this.active - half, this.items.length - DYNAMIC));
    for (const [index, bullet] of [...(this.bullets?.children ?? [])].entries()) {
      bullet.classList.toggle('is-active', index === this.active);
      (bullet as HTMLElement).hidden = index < first || index >= first + DYNAMIC;
    }
    this.options.onChange?.(this.active);
  }
}

/** The sliders of listing and home pages. */
export class Galleries {
  /** Again, once a list has got further cards. */
  static initCards(): void {
    for (const pictures of document.querySelectorAll<HTMLElement>('.listing-card-gallery:not(.is-ready)')) {
      // The class keeps a second call from adding bullets and click handlers to the same card
      // again.
      pictures.classList.add('is-ready');
      new Slider(pictures, { isLoop: true });
    }
  }

  static init(): void {
    const slides = (id: string) => document.getElementById(id);
    Galleries.initCards();

    const listing = slides('listing-gallery');
    if (listing) {
      const thumbs = [...(slides('listing-gallery-thumbs')?.children ?? [])] as HTMLElement[];
      const mark = (active: number) => {
        for (const [index, thumb] of thumbs.entries()) thumb.classList.toggle('is-active', index === active);
        const strip = thumbs[active]?.parentElement;
        // Centres the thumb: at 500 in a strip 300 wide, a thumb of 80 gives 500 - 150 + 40 = 390.
        // Only the strip is scrolled, where scrollIntoView could move the page as well.
        strip?.scrollTo({ left: thumbs[active]!.offsetLeft - strip.offsetLeft - strip.clientWidth / 2 + thumbs[active]!.clientWidth / 2 });
      };
      // The constructor already calls `mark` with 0, before `slider` is assigned, so `mark` must
      // not use it.
      const slider = new Slider(listing, { isLoop: true, onChange: mark });
      for (const [index, thumb] of thumbs.entries()) thumb.addEventListener('click', () => slider.show(index));
    }

    const home = slides('home-gallery');
    if (home) {
      // Without the attribute the length is NaN, every comparison fails, and there is neither a
      // single row nor an arrow.
      const { hasArrows, isOneRow } = homeGalleryRows(Number(home.dataset['galleryLength']));
      home.closest('.home-gallery')?.classList.toggle('one-row', isOneRow);
      new Slider(home, { hasArrows });
    }

    const collection = slides('listings-collection');
    if (collection) new Slider(collection, { hasArrows: Number(collection.dataset['collectionLength']) > 3 });
  }
}
