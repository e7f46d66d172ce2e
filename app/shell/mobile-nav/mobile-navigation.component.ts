import { ChangeDetectionStrategy, Component } from '@angular/core';

/** The bar at the bottom edge of a phone. Its entries are list items. */
@Component({
  selector: 'mobile-navigation',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <footer class="ks-is-animating">
      <nav class="m-mobile-navigation ios-fast-click" i18n-aria-label aria-label="Quick access">
        <ul role="menu">
          <ng-content />
        </ul>
      </nav>
    </footer>
  `,
  styles: `
    nav {
      position: fixed;
      inset: auto 0 0;
      z-index: 95;
      padding-bottom: env(safe-area-inset-bottom);
      border-top: 1px solid var(--line);
      background: var(--surface);
    }

    ul {
      display: grid;
      grid-auto-columns: minmax(0, 1fr);
      grid-auto-flow: column;
      align-items: center;
      height: var(--mobile-nav);
      padding: 0;
      list-style: none;
    }
  `,
})
export class MobileNavigationComponent {}
