import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { SidebarService } from './sidebar.service';

/** An invitation at the foot of the sidebar. Of the closed one, the rail shows the icon and one word. */
@Component({
  selector: 'sidebar-banner, [sidebarBanner]',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'sidebar-banner', '[class]': 'color()', '[class.visible]': 'sidebarService.isOpen()' },
  template: '<ng-content />',
})
export class SidebarBannerComponent {
  readonly color = input<'info' | 'master' | 'warning' | 'alert' | 'primary' | 'danger'>('master');

  protected readonly sidebarService = inject(SidebarService);
}
