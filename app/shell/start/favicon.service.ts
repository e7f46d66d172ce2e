import { DOCUMENT, Injectable, inject } from '@angular/core';

/** Element ids of the page's icon links, with the organization's media key and the file that stands in for it. */
const ICONS = [
  ['favicon', 'favicon.ico'],
  ['favicon16', 'favicon-16x16.png'],
  ['favicon32', 'favicon-32x32.png'],
  ['safari_pinned_tab', 'safari-pinned-tab.svg'],
  ['apple_touch_icon', 'apple-touch-icon.png'],
] as const;

@Injectable({ providedIn: 'root' })
export class FaviconService {
  private readonly document = inject(DOCUMENT);

  init(): void {
    for (const [key, file] of ICONS) {
      this.document.getElementById(key)?.setAttribute('href', window.company.media[key]?.file_url ?? file);
    }
  }
}
