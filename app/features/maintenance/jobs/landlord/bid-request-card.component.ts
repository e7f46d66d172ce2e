/*
 * Shows one bid as a card with the person, the price, an optional text, a menu and a button to
 * hire. It holds no state of its own: both inputs come from the parent, and the menu and the
 * button hand them to `LandlordBidRequestActionService`. The outcome comes back through the store
 * as a changed request, not through an output of this component.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { VerificationStatusComponent } from '@app/features/verification/shared/verification-status.component';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { ShortInfoAvatarComponent } from '@app/ui/display/info/short-info-avatar.component';
import { MenuBtnIconDirective } from '@app/ui/display/menu/menu-btn-icon.directive';
import { ActionMenuComponent } from '@app/ui/patterns/actions/action-menu.component';
import { BidPricePipe } from '../shared/bid-price.pipe';
import type { MaintenanceRequest } from '../../api/maintenance';
import type { MaintenanceBidRequest } from '../api/maintenance-bid';
import { LandlordBidRequestActionService } from './landlord-bid-request-action.service';

/** Somebody who would do the job, and for how much. */
@Component({
  selector: 'bid-request-card',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ActionMenuComponent,
    BidPricePipe,
    BtnDefaultDirective,
    MenuBtnIconDirective,
    ShortInfoAvatarComponent,
    VerificationStatusComponent,
  ],
  template: `
    <action-menu data-test="bid-menu" [actions]="actions()"><button menuBtnIcon type="button"></button></action-menu>
    @let person = bidRequest().user;
    <short-info-avatar size="lg" [item]="person" />
    <b class="name" data-test="full-name">
      {{ person?.name }} <verification-status [provetta]="person?.provetta" [verification]="person?.verification" />
    </b>
    <span data-test="price">{{ bidRequest() | bidPrice }}</span>
    @if (bidRequest().text; as text) {
      <small data-test="offer">{{ text }}</small>
    }
    <button btn-default data-test="hire" i18n size="sm" type="button" (click)="hire()">Hire</button>
  `,
  styles: `
    :host {
      display: grid;
      position: relative;
      gap: var(--space-1);
      align-content: start;
      justify-items: center;
      padding: var(--space-4) var(--space-3);
      border: 1px solid var(--line);
      border-radius: var(--radius);
      text-align: center;
      overflow-wrap: anywhere;
    }

    action-menu {
      position: absolute;
      top: var(--space-1);
      right: var(--space-1);
    }

    small {
      color: var(--muted);
      font-size: var(--text-sm);
    }

    .name {
      margin-top: var(--space-2);
      color: var(--ink);
      font-weight: 600;
    }

    button[btn-default] {
      margin-top: var(--space-2);
    }
  `,
})
export class BidRequestCardComponent {
  /**
   * The bid shown; its `user` may be null, so the template reads the person with `?.`.
   */
  readonly bidRequest = input.required<MaintenanceBidRequest>();
  /**
   * The request to which the bid belongs. The card doesn't display it, but hiring needs its id to
   * load it again, and ignoring needs its list of bids.
   */
  readonly item = input.required<MaintenanceRequest>();

  private readonly bidRequestActionService = inject(LandlordBidRequestActionService);
  /**
   * Worked out again when either input changes, so the entries act on the current bid and request
   * and not on those from the first rendering.
   */
  protected readonly actions = computed(() => this.bidRequestActionService.actionsFor(this.bidRequest(), this.item()));

  /**
   * Same path as the entry in the menu, including the question beforehand. `void` marks that the
   * promise is left alone on purpose: its boolean isn't needed here.
   */
  protected hire(): void {
    void this.bidRequestActionService.hire(this.bidRequest(), this.item());
  }
}
