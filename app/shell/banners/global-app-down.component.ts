/*
 * Shows a maintenance banner for as long as the socket service reports that the app is down.
 * Nothing has to be called: the template follows the signal.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ExplanationBannerModule } from '@app/ui/display/banners/explanation-banner.module';
import { MaintenanceModeSocketService } from './maintenance-mode-socket.service';

@Component({
  selector: 'global-app-down',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ExplanationBannerModule],
  template: `
    @if (isDown()) {
      <explanation-banner type="warning">
        <explanation-banner-description i18n>
          Attention! Maintenance mode is on. Positive vibes are coming your way. We'll be back soon.
        </explanation-banner-description>
      </explanation-banner>
    }
  `,
})
export class GlobalAppDownComponent {
  /**
   * Undefined until the first message, which counts as not down, so no banner flashes up at the
   * start. `toSignal` also ends the subscription with the component.
   */
  protected readonly isDown = toSignal(inject(MaintenanceModeSocketService).isDown$);
}
