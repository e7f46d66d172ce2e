/** Nobody stops at the very last pixel. */
const NEAR = 40;

/**
 * Keeps what is read in place while rows come, go or grow: whoever stands at the end stays there, everybody else keeps the row at the top
 * of the list. Rows are the children with the class `row` of the first element with `data-rows`. To be made outside the zone.
 */
export class KeptPlace {
  private isAtEnd = true;
  /** Of the rows, when they were last put in place. */
  private height = 0;
  private anchor?: { row: HTMLElement; offset: number } | null;
  private readonly observer = new ResizeObserver(() => this.restore());
  private readonly listen = () => this.remember();

  constructor(private readonly host: HTMLElement) {
    host.addEventListener('scroll', this.listen, { passive: true });
    // Tells of a new height before it is painted.
    this.observer.observe(host);
    this.observer.observe(this.rows);
  }

  stop(): void {
    this.host.removeEventListener('scroll', this.listen);
    this.observer.disconnect();
  }

  /** With the next change. */
  goToEnd(): void {
    this.isAtEnd = true;
  }

  private get rows(): HTMLElement {
    return this.host.querySelector<HTMLElement>('[data-rows]')!;
  }

  private remember(): void {
    // Rows have come or gone since: where they stand now is nothing that the user has chosen.
    if (this.rows.offsetHeight !== this.height) return;
    const { clientHeight, scrollHeight, scrollTop } = this.host;
    this.isAtEnd = scrollHeight - scrollTop - clientHeight < NEAR;
    let row = rowAt(this.rows.children, scrollTop);
    // What says that more loads stays at the top, and days come and go with the messages before them.
    while (row && !row.matches('.row')) row = row.nextElementSibling as HTMLElement | null;
    this.anchor = row && { row, offset: row.offsetTop - scrollTop };
  }

  private restore(): void {
    this.height = this.rows.offsetHeight;
    if (this.isAtEnd) this.host.scrollTop = this.host.scrollHeight;
    else if (this.anchor) {
      const { row, offset } = this.anchor;
      const { id } = row.dataset;
      // It may have been drawn anew.
      const current = row.isConnected ? row : this.rows.querySelector<HTMLElement>(`:scope > [data-id="${id}"]`);
      if (current) this.host.scrollTop = current.offsetTop - offset;
    }
  }
}

/** The first one that reaches below that height. There may be thousands. */
function rowAt(rows: HTMLCollection, height: number): HTMLElement | null {
  let [low, high] = [0, rows.length - 1];
  while (low < high) {
    const middle = (low + high) >> 1;
    const { offsetTop, offsetHeight } = rows[middle] as HTMLElement;
    if (offsetTop + offsetHeight > height) high = middle;
    else low = middle + 1;
  }
  return rows.item(low) as HTMLElement | null;
}
