import { ChangeDetectionStrategy, Component } from '@angular/core';
import { counterSignal } from '@app/core/counters/counter-signal';
import { CounterType } from '@app/core/counters/counter-type';
import { AccountUserComponent } from '../account/account-user.component';
import { MobileNavItemComponent } from '../frame/mobile-nav-item.component';
import { RouterLinkActiveDirective } from '../links/router-link-active.directive';
import { RouterLinkDirective } from '../links/router-link.directive';
import { MobileNavigationComponent } from '../mobile-nav/mobile-navigation.component';

@Component({
  selector: 'landlord-mobile-nav',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AccountUserComponent, MobileNavItemComponent, MobileNavigationComponent, RouterLinkActiveDirective, RouterLinkDirective],
  templateUrl: './landlord-mobile-nav.component.html',
})
export class LandlordMobileNavComponent {
  protected readonly messages = counterSignal(CounterType.Messages);
  protected readonly posts = counterSignal(CounterType.BoardPosts);
  protected readonly feeds = counterSignal(CounterType.Feeds);
}
