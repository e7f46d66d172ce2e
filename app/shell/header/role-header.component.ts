/*
 * Gives its template the role that the parent passes in and the counter of the feeds, and leaves
 * the account, the resource center and the sidebar button to components of their own.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { counterSignal } from '@app/core/counters/counter-signal';
import { CounterType } from '@app/core/counters/counter-type';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { CounterBadgeComponent } from '@app/ui/display/status/counter-badge.component';
import { AccountUserComponent } from '../account/account-user.component';
import { ResourceCenterComponent } from '../resource-center/resource-center.component';
import { SidebarOpenComponent } from '../sidebar/sidebar-open.component';
import { HeaderItemDirective } from './header-item.directive';

/** The header of all roles but the landlord's. Further list items come before the messenger. */
@Component({
  selector: 'role-header',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AccountUserComponent,
    CounterBadgeComponent,
    HeaderItemDirective,
    ResourceCenterComponent,
    RouterLinkDirective,
    SidebarOpenComponent,
  ],
  templateUrl: './role-header.component.html',
})
export class RoleHeaderComponent {
  /**
   * Reading it before the parent has bound it throws, so it can't be used in the constructor.
   */
  readonly role = input.required<string>();

  /**
   * A template sees only members of its class, so the enum needs a field to be used there.
   */
  protected readonly CounterType = CounterType;
  protected readonly feeds = counterSignal(CounterType.Feeds);
}
