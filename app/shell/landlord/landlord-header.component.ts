/*
 * Gathers what the template of the landlord's header needs: the user, the number of unread feeds
 * and whether there is a search to show. The values are kept as signals, so the header follows a
 * change of user, flag or counter without subscriptions of its own.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { FeatureFlagKey } from '@app/back-office/system/api/feature-flag-key';
import { counterSignal } from '@app/core/counters/counter-signal';
import { CounterType } from '@app/core/counters/counter-type';
import { featureFlagSignal } from '@app/core/flags/feature-flag-signal';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { UserService } from '@app/core/user/user.service';
import { CounterBadgeComponent } from '@app/ui/display/status/counter-badge.component';
import { AccountUserComponent } from '../account/account-user.component';
import { HeaderItemDirective } from '../header/header-item.directive';
import { ShellPiecesComponent, injectShellPieces } from '../frame/shell-pieces.component';
import { LandlordResourceCenterComponent } from '../resource-center/landlord-resource-center.component';
import { SidebarOpenComponent } from '../sidebar/sidebar-open.component';
import { ProductTourItemDirective } from '../tours/product-tour-item.directive';

@Component({
  selector: 'landlord-header',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AccountUserComponent,
    CounterBadgeComponent,
    HeaderItemDirective,
    LandlordResourceCenterComponent,
    ProductTourItemDirective,
    RouterLinkDirective,
    ShellPiecesComponent,
    SidebarOpenComponent,
  ],
  templateUrl: './landlord-header.component.html',
})
export class LandlordHeaderComponent {
  /**
   * A template reaches only members of its class, so the enum has to be a field to be named there.
   */
  protected readonly CounterType = CounterType;
  protected readonly user = inject(UserService).user;
  private readonly pieces = injectShellPieces();
  private readonly isSearchOn = featureFlagSignal(FeatureFlagKey.GlobalSearch);
  /**
   * Takes both the flag and a registered piece: with the flag on but no piece for "global-search",
   * the length is 0 and no room is kept for a search.
   */
  protected readonly hasSearch = computed(() => this.isSearchOn() && this.pieces('global-search').length > 0);
  protected readonly feeds = counterSignal(CounterType.Feeds);
}
