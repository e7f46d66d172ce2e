import { ChangeDetectionStrategy, Component } from '@angular/core';
import { MediaDesktopDirective } from '@app/ui/services/viewport/media-desktop.directive';
import { MediaMobileDirective } from '@app/ui/services/viewport/media-mobile.directive';
import { SidebarNavigationComponent } from '../sidebar/sidebar-navigation.component';
import { TenantBrowserNativeRedirectComponent } from './tenant-browser-native-redirect.component';
import { TenantHybridNativeRedirectComponent } from './tenant-hybrid-native-redirect.component';

@Component({
  selector: 'tenant-nav',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    MediaDesktopDirective,
    MediaMobileDirective,
    SidebarNavigationComponent,
    TenantBrowserNativeRedirectComponent,
    TenantHybridNativeRedirectComponent,
  ],
  template: `
    <sidebar-navigation>
      <tenant-hybrid-native-redirect *mediaMobile />
      <tenant-browser-native-redirect *mediaDesktop />
    </sidebar-navigation>
  `,
})
export class TenantNavComponent {}
