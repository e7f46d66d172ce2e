import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { counterSignal } from '@app/core/counters/counter-signal';
import { CounterType } from '@app/core/counters/counter-type';
import { RouterLinkActiveDirective } from '@app/core/links/router-link-active.directive';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { HybridRouter } from '@app/core/router/hybrid-router';
import { RouterStateService } from '@app/core/router/router-state.service';
import { AccountUserComponent } from '../account/account-user.component';
import { MobileNavItemComponent } from '../frame/mobile-nav-item.component';
import { isWithin } from '../sidebar/sidebar-link';

/** The bar at the bottom edge of a phone. Each role puts a list item of its own in the middle. */
@Component({
  selector: 'mobile-navigation',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AccountUserComponent, MobileNavItemComponent, RouterLinkActiveDirective, RouterLinkDirective],
  templateUrl: './mobile-navigation.component.html',
  styleUrl: './mobile-navigation.component.css',
})
export class MobileNavigationComponent {
  protected readonly messages = counterSignal(CounterType.Messages);
  protected readonly posts = counterSignal(CounterType.BoardPosts);
  protected readonly feeds = counterSignal(CounterType.Feeds);

  private readonly router = inject(HybridRouter);
  private readonly routerState = inject(RouterStateService);
  /** Each of its channels has a page of its own. */
  protected readonly isMessenger = computed(() => !!this.routerState.lastSuccessfulNavigation() && isWithin(this.router.path, '/messages'));
}
