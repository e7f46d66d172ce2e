import { ChangeDetectionStrategy, Component, ViewEncapsulation } from '@angular/core';

/** Holds the banners at the end of a page's header, and is away while none of them shows. */
@Component({
  selector: 'header-banner-container',
  changeDetection: ChangeDetectionStrategy.OnPush,
  encapsulation: ViewEncapsulation.None,
  template: `<ng-content />`,
  styles: `
    header-banner-container {
      display: block;
      position: relative;
      z-index: 200;
      border-bottom: 1px solid var(--line);

      &:not(:has(.header-banner:not([hidden]))) {
        display: none;
      }

      @media (min-width: 768px) {
        position: fixed;
        top: 60px;
        right: 0;
        left: 0;
        border: 0;
        box-shadow: var(--shadow-2);
      }

      @media (min-width: 992px) {
        top: 0;
        box-shadow: none;
      }
    }
  `,
})
export class HeaderBannerContainerComponent {}
