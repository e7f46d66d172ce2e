import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { AppMaintenanceState, MaintenanceModeSocketService } from '@app/core/realtime/maintenance-mode-socket.service';
import { ExplanationBannerModule } from '@app/ui/display/banners/explanation-banner.module';
import { map } from 'rxjs';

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
  protected readonly isDown = toSignal(
    inject(MaintenanceModeSocketService).maintenance$.pipe(map(({ status }) => status !== AppMaintenanceState.AppUp)),
  );
}
