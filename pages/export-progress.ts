const STEP = 500;
const LAST_STEP = 20;

/** The bar of the page that follows an export. Until the first word from the host it moves a little by itself. */
export class ExportProgress {
  private shown = 0;
  private readonly timer = setInterval(() => {
    if (this.shown > LAST_STEP) this.stop();
    else this.draw(this.shown + 1);
  }, STEP);

  constructor(private readonly block: HTMLElement) {}

  /** What the host tells ends the automatic progress. */
  show(percent: number): void {
    this.stop();
    this.draw(percent);
  }

  private stop(): void {
    clearInterval(this.timer);
  }

  private draw(percent: number): void {
    this.shown = percent;
    // The style sheet chooses the colour by the first digit.
    this.block.dataset['percent'] = percent < 10 ? `0${percent}` : `${percent}`;
    this.block.ariaValueNow = `${percent}`;
    this.block.querySelector<HTMLElement>('.bar')!.style.width = `${percent}%`;
    this.block.querySelector('.label')!.textContent = `${percent}%`;
  }
}
