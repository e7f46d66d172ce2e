/*
 * Shows the Accept and Decline buttons of a connection request and carries out the answer.
 * Declining goes through a confirmation dialog; accepting sends at once, tells the parent and then
 * opens a dialog that suits the outcome. An owner just gets a notice, while for a tenant the
 * number of rentals before and after accepting decides between the dashboard and the messenger. A
 * single signal disables both buttons while an acceptance is under way.
 */
import { ChangeDetectionStrategy, Component, inject, input, signal } from '@angular/core';
import { HomeRoute } from '@app/core/links/home-route';
import { HybridRouter } from '@app/core/router/hybrid-router';
import { UserRoleHelper } from '@app/core/user/user-role';
import { UserService } from '@app/core/user/user.service';
import { UserStateService } from '@app/core/user/user-state.service';
import { RentalApi } from '@app/features/leases/api/rental.api';
import { MessengerRoute } from '@app/features/messenger/api/messenger-route';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { ModalService } from '@app/ui/modal/modal.service';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { firstValueFrom } from 'rxjs';
import { FeedAction } from '../../api/feed-action';
import type { FeedItem } from '../../api/feed-item';
import { FeedApi } from '../../api/feed.api';

/** A landlord wants to connect with a tenant or an owner. */
@Component({
  selector: 'invitation-feed-connection',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDefaultDirective, BtnDirective],
  template: `
    <button btn-default color="danger" i18n size="sm" type="button" [disabled]="isSending()" (click)="decline()">Decline</button>
    <button btn i18n size="sm" type="button" [disabled]="isSending()" (click)="accept()">Accept</button>
  `,
  styleUrl: '../../shared/feed-buttons.css',
  host: { 'data-test': 'connect-buttons' },
})
export class InvitationFeedConnectionComponent {
  readonly item = input.required<FeedItem>();
  /**
   * A callback handed in as an input, hence the double call further down: the first pair of
   * parentheses reads the signal, the second runs the function.
   */
  readonly answered = input.required<() => void>();

  private readonly confirmAction = inject(ConfirmActionService);
  private readonly feedApi = inject(FeedApi);
  private readonly modalService = inject(ModalService);
  private readonly rentalApi = inject(RentalApi);
  private readonly router = inject(HybridRouter);
  private readonly userStateService = inject(UserStateService);
  /**
   * Read once on creation; a role that changes later is not noticed by this instance.
   */
  private readonly isOwner = UserRoleHelper.isOwnerRole(inject(UserService).user().role);
  protected readonly isSending = signal(false);

  protected async decline(): Promise<void> {
    const { id, details } = this.item();
    const sender = String(details['senderFullName']);
    // The request is passed as a function, so that it can wait for the user's consent. The result
    // tells whether the item is to be reported as answered.
    const isDeclined = await this.confirmAction.run({
      title: $localize`Attention!`,
      description: $localize`Are you sure you want to decline the connection request from ${sender}:sender:? Please note, you have to be connected with the landlord or property manager to communicate and transact online.`,
      success: $localize`The connection request has been declined`,
      send: () => this.feedApi.updateFeed(id, { action: FeedAction.DeclineConnection }),
    });
    // When the result is false the parent hears nothing, and the item stays unanswered.
    if (isDeclined) this.answered()();
  }

  protected async accept(): Promise<void> {
    const { id, details } = this.item();
    // There is no await between this check and setting the flag, so a second click cannot slip in
    // and send the answer twice.
    if (this.isSending()) return;
    this.isSending.set(true);
    let homes = 0;
    try {
      // Has to come before the answer is sent, because a lease shared earlier counts as the
      // tenant's once they are connected; counted afterwards, it would not show as new.
      homes = await this.countHomes();
      await this.feedApi.updateFeed(id, { action: FeedAction.AcceptConnection });
    } finally {
      // Runs on failure too, so the buttons work again. The error itself still leaves the method,
      // and neither the callback nor a dialog follows.
      this.isSending.set(false);
    }
    // Called before the dialogs, so the parent need not wait for the user to close them. The
    // details were taken out at the start and don't depend on the item any more.
    this.answered()();
    // Connected they are, whether this page learns it now or later.
    void this.userStateService.refreshUserData().catch(() => undefined);
    const sender = String(details['senderFullName']);
    if (this.isOwner) {
      await this.modalService.confirm({
        title: $localize`Well done!`,
        description: $localize`You are now connected with a ${sender}:sender:.\nOnce a property manager assigns the properties to you, you will be able to view the reports, receive owner distributions and approve request bids.`,
        btnConfirmTitle: $localize`Ok, got it!`,
        btnCancelShow: false,
      });
      // Owners stop here: their rentals are not counted, and the dialog has no choice to act on.
      return;
    }
    // With 0 rentals before and 1 now, the lease is there and the dashboard is offered. If either
    // count failed it is NaN, every comparison with NaN is false, and the tenant is offered to ask
    // for the lease instead.
    if ((await this.countHomes()) > homes) {
      const isLooking = await this.modalService.confirm({
        title: $localize`Well done!`,
        description: $localize`You are now connected with ${sender}:sender:, who has shared your lease with you.\nYour rent, papers and repairs stand on the dashboard.`,
        btnConfirmTitle: $localize`Go to the dashboard`,
      });
      if (isLooking) void this.router.navigate([HomeRoute.View]);
      return;
    }
    const isAsking = await this.modalService.confirm({
      title: $localize`Well done!`,
      description: $localize`You are now connected with ${sender}:sender:.\nOnce the landlord shares a lease with you, you’ll be able to pay rent online and submit maintenance requests.`,
      btnConfirmTitle: $localize`Request to share the lease`,
    });
    if (isAsking) void this.router.navigate([MessengerRoute.List]);
  }

  /** Of a tenant: a lease that was shared before is theirs once they are connected. Where that can't be read, nothing is more. */
  private async countHomes(): Promise<number> {
    // Saves owners the request; the result plays no part in their branch.
    if (this.isOwner) return 0;
    // A failed read becomes NaN and does not reject, so that it can neither block the acceptance
    // nor hide the dialog after it.
    return firstValueFrom(this.rentalApi.getRentals()).then(
      ({ length }) => length,
      () => NaN,
    );
  }
}
