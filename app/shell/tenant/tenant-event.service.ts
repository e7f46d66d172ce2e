import { Injectable, inject } from '@angular/core';
import { TagManagerService } from '@app/core/tracking/tag-manager.service';

export type AppPlatform = 'ios' | 'android';

@Injectable({ providedIn: 'root' })
export class TenantEventService {
  private readonly tagManagerService = inject(TagManagerService);

  hybridRedirectClick(platform: AppPlatform): void {
    this.tagManagerService.pushEvent({ event: 'hybrid_app_banner_click', platform });
  }

  nativeRedirectClick(platform: AppPlatform): void {
    this.tagManagerService.pushEvent({ event: 'native_app_banner_click', platform });
  }
}
