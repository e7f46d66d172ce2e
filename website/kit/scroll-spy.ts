import { MediaQuery } from './media-query';

const LINE = 100;

/** Leads to the sections of a page, and marks the one in view. */
export class ScrollSpy {
  static resolveScrollTo(): void {
    for (const link of document.querySelectorAll<HTMLElement>('[data-scroll-to]')) {
      link.addEventListener('click', (event) => {
        event.preventDefault();
        const id = link.dataset['scrollTo']!;
        const section = document.getElementById(id);
        // A section that isn't on this page is looked for on the root page, by the same id.
        if (section) section.scrollIntoView({ behavior: 'smooth', block: 'start' });
        else location.assign(`/#${id}`);
      });
    }
  }

  static resolveScroll(): void {
    const sections = document.querySelectorAll<HTMLElement>('section[id]:not(.not-scrollable)');
    // If several sections cross the line, the last in the document wins, as setActiveLink takes
    // the mark from all other links.
    for (const section of sections) if (ScrollSpy.isInView(section)) ScrollSpy.setActiveLink(section.id);
  }

  static setActiveLink(id?: string): void {
    const links = [...document.querySelectorAll<HTMLElement>(MediaQuery.isMobile ? '.m-mobile-menu .menu-link' : '.m-header .header-link')];
    // A page whose menu leads elsewhere keeps its mark.
    if (!links.some((link) => link.dataset['scrollTo'])) return;
    // Without an id the first link is marked. An id that no link has gives undefined, and then no
    // link keeps a mark.
    const active = id === undefined ? links[0] : links.find((link) => link.dataset['scrollTo'] === id);
    for (const link of links) link.classList.toggle('is-active', link === active);
  }

  static isInView(section: HTMLElement): boolean {
    const { bottom, top } = section.getBoundingClientRect();
    // A section from -300 to 400 is in view. One whose top is at exactly 100 isn't yet.
    return top < LINE && bottom > LINE;
  }
}
