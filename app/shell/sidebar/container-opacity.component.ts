/*
 * An empty element whose look depends on the sidebar alone. Its styles apply from 768 px to just
 * under 1200 px; at other widths it has no content and covers nothing. While the sidebar is
 * closed, visibility: hidden also lets clicks through to the page, which a transparent background
 * alone would not.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { SidebarService } from './sidebar.service';

/** Dims the page while the sidebar covers a part of it; a click there closes the sidebar. */
@Component({
  selector: 'container-opacity',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: {
    class: 'container-opacity',
    '[class.visible]': 'sidebarService.isOpen()',
    '(click)': 'sidebarService.closeSidebar()',
  },
  template: '',
  styles: `
    @media (min-width: 768px) and (max-width: 1199.98px) {
      :host {
        position: fixed;
        inset: 0;
        z-index: 100;
        background: transparent;
        visibility: hidden;
        transition:
          background 0.3s,
          visibility 0.3s;
      }

      :host(.visible) {
        background: rgb(16 42 67 / 0.45);
        visibility: visible;
      }
    }
  `,
})
export class ContainerOpacityComponent {
  protected readonly sidebarService = inject(SidebarService);
}
