import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { CounterType } from '@app/core/counters/counter-type';
import { MediaDesktopDirective } from '@app/ui/services/viewport/media-desktop.directive';
import { MediaMobileDirective } from '@app/ui/services/viewport/media-mobile.directive';
import { MediaService } from '@app/ui/services/viewport/media.service';
import type { NavigationLink } from '../sidebar/navigation.service';
import { SidebarNavigationComponent } from '../sidebar/sidebar-navigation.component';
import { TenantBrowserNativeRedirectComponent } from './tenant-browser-native-redirect.component';
import { TenantHybridNativeRedirectComponent } from './tenant-hybrid-native-redirect.component';

const MESSAGES = '/messages';

const links: NavigationLink[] = [
  { label: $localize`Dashboard`, icon: 'ri-layout-masonry-line', test: 'Dashboard', route: '/' },
  { label: $localize`Rent`, icon: 'ri-money-dollar-circle-line', test: 'rent-item', route: '/transactions' },
  { label: $localize`Requests`, icon: 'ri-tools-line', test: 'maintenance-item', route: '/maintenance' },
  {
    label: $localize`Applications`,
    icon: 'ri-file-list-2-line',
    test: 'applications-item',
    route: '/applications',
    counter: CounterType.Applications,
  },
  { label: $localize`Messaging`, icon: 'ri-chat-1-line', route: MESSAGES, counter: CounterType.Messages },
  { label: $localize`File manager`, icon: 'ri-folder-2-line', test: 'file-manager-item', route: '/file_manager' },
];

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
    <sidebar-navigation [links]="links()">
      <tenant-hybrid-native-redirect *mediaMobile />
      <tenant-browser-native-redirect *mediaDesktop />
    </sidebar-navigation>
  `,
})
export class TenantNavComponent {
  private readonly isMobile = inject(MediaService).isMobile;
  /** Where there is room for it, the messenger has its place in the header. */
  protected readonly links = computed(() => links.filter(({ route }) => this.isMobile() || route !== MESSAGES));
}
