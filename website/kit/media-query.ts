/** Parts of the page that only phones show, or only wider windows. */
export class MediaQuery {
  static get isMobile(): boolean {
    return matchMedia('(max-width: 767.98px)').matches;
  }

  static resolveMedia(): void {
    const { isMobile } = MediaQuery;
    for (const element of document.querySelectorAll<HTMLElement>('[data-media-mobile]')) element.hidden = !isMobile;
    for (const element of document.querySelectorAll<HTMLElement>('[data-media-desktop]')) element.hidden = isMobile;
  }
}
