import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { SidebarBannerComponent } from '../sidebar/sidebar-banner.component';
import { nativeAppLinks } from './native-app-links';
import { TenantEventService } from './tenant-event.service';

/** Leads from the browser to the app stores. */
@Component({
  selector: 'tenant-browser-native-redirect',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [SidebarBannerComponent],
  host: { '[hidden]': 'isApp || !links()' },
  templateUrl: './tenant-browser-native-redirect.component.html',
})
export class TenantBrowserNativeRedirectComponent {
  protected readonly events = inject(TenantEventService);
  protected readonly isApp = !!window.isApp;
  protected readonly links = nativeAppLinks();
}
