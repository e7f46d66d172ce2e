import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { CounterType } from '@app/core/counters/counter-type';
import { counterSignal } from '@app/core/counters/counter-signal';
import { UserService } from '@app/core/user/user.service';
import { CounterBadgeComponent } from '@app/ui/display/status/counter-badge.component';
import { AccountUserComponent } from '../account/account-user.component';
import { HeaderItemDirective } from '../header/header-item.directive';
import { RouterLinkDirective } from '../links/router-link.directive';
import { SidebarOpenComponent } from '../sidebar/sidebar-open.component';

@Component({
  selector: 'landlord-header',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AccountUserComponent, CounterBadgeComponent, HeaderItemDirective, RouterLinkDirective, SidebarOpenComponent],
  templateUrl: './landlord-header.component.html',
})
export class LandlordHeaderComponent {
  protected readonly CounterType = CounterType;
  protected readonly user = inject(UserService).user;
  protected readonly feeds = counterSignal(CounterType.Feeds);
}
