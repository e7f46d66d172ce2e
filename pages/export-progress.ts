/** Draws how far an export is on the page that follows it. */
export function showProgress(block: HTMLElement, percent: number): void {
  // The style sheet chooses the colour by the first digit.
  block.dataset['percent'] = percent < 10 ? `0${percent}` : `${percent}`;
  block.ariaValueNow = `${percent}`;
  block.querySelector<HTMLElement>('.bar')!.style.width = `${percent}%`;
  block.querySelector('.label')!.textContent = `${percent}%`;
}
