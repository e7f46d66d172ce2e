import { ChangeDetectionStrategy, Component, ViewEncapsulation } from '@angular/core';
import { GlobalAppDownComponent } from './global-app-down.component';
import { GlobalMaintenanceModeComponent } from './global-maintenance-mode.component';

/** What concerns everybody stays at the foot of the window, above each other and never over the end of the page. */
@Component({
  selector: 'global-banners',
  changeDetection: ChangeDetectionStrategy.OnPush,
  // It stands above the bottom navigation of the shell around it.
  encapsulation: ViewEncapsulation.None,
  host: { class: 'fixed-bottom alert-wrap', role: 'status' },
  imports: [GlobalAppDownComponent, GlobalMaintenanceModeComponent],
  template: `
    <global-app-down />
    <global-maintenance-mode />
  `,
  styles: `
    .alert-wrap {
      position: sticky;
      bottom: 0;
      z-index: 80;

      @media (max-width: 767.98px) {
        .with-mobile-navigation & {
          bottom: calc(var(--mobile-nav) + env(safe-area-inset-bottom));
        }
      }

      .explanation-banner {
        border-radius: 0;
        box-shadow: 0 -1px 0 var(--line);
      }
    }
  `,
})
export class GlobalBannersComponent {}
