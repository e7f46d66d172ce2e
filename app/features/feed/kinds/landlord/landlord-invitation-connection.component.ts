/*
 * Puts Ignore and Connect buttons under a feed entry in which somebody asks the landlord to
 * connect, or a plain notice when the user may not edit contacts. Both buttons update the same
 * feed item with a different action, and the parent hears of it through the answered callback once
 * the answer has gone through. Connect can take two requests, since a 205 reply leads to a
 * question about linking first.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input, signal } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { PermissionService } from '@app/core/permissions/permission.service';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { InfoType } from '@app/ui/display/info-type.options';
import { ModalService } from '@app/ui/modal/modal.service';
import { NotifyService } from '@app/ui/notify/notify.service';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { FeedAction } from '../../api/feed-action';
import type { FeedItem } from '../../api/feed-item';
import { FeedApi } from '../../api/feed.api';

/** The host has found a contact with that address. */
const RESET_CONTENT = 205;

/** Somebody waits for the landlord's request to connect. */
@Component({
  selector: 'landlord-invitation-connection',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDefaultDirective, BtnDirective],
  template: `
    @if (isAllowed) {
      <button btn-default color="danger" i18n size="sm" type="button" [disabled]="isSending()" (click)="ignore()">Ignore</button>
      <button btn i18n size="sm" type="button" [disabled]="isSending()" (click)="connect()">Connect</button>
    } @else {
      <span i18n>You do not have sufficient permissions</span>
    }
  `,
  styleUrl: '../../shared/feed-buttons.css',
  host: { 'data-test': 'connect-buttons' },
})
export class LandlordInvitationConnectionComponent {
  readonly item = input.required<FeedItem>();
  /**
   * Holds a function, so the code uses two pairs of parentheses: the first reads the input, the
   * second runs the callback.
   */
  readonly answered = input.required<() => void>();

  private readonly confirmAction = inject(ConfirmActionService);
  private readonly feedApi = inject(FeedApi);
  private readonly modalService = inject(ModalService);
  private readonly notifyService = inject(NotifyService);
  /**
   * Read once when the component is created, so a later change of rights does not swap the buttons
   * for the notice.
   */
  protected readonly isAllowed = inject(PermissionService).hasPermission(PermissionSection.Contacts, PermissionAction.Edit);
  protected readonly isSending = signal(false);
  /**
   * The item's own name wins over the one in its details. As ?? passes over null and undefined
   * only, an empty item name stays empty.
   */
  private readonly person = computed(() => this.item().name ?? String(this.item().details['name'] ?? ''));

  protected async ignore(): Promise<void> {
    const isIgnored = await this.confirmAction.run({
      title: $localize`Attention!`,
      description: $localize`Are you sure you want to ignore the request from ${this.person()}:name:? You won’t be able to communicate or transact within ${window.company.title}:brand:.`,
      success: $localize`The request has been declined`,
      send: () => this.feedApi.updateFeed(this.item().id, { action: FeedAction.IgnoreInvite }),
    });
    if (isIgnored) this.answered()();
  }

  protected async connect(): Promise<void> {
    // The buttons are disabled only at the next rendering, so this check stops a second click that
    // comes before it.
    if (this.isSending()) return;
    this.isSending.set(true);
    try {
      const { status } = await this.feedApi.updateFeed(this.item().id, { action: FeedAction.SendInvite });
      // With 205 the matter is not settled yet: link() asks and sends again. A refusal returns
      // here, which skips both the callback and the success message.
      if (status === RESET_CONTENT && !(await this.link())) return;
    } finally {
      // Runs after success, refusal and failure alike, so the buttons work again; a failed request
      // still throws past the lines below.
      this.isSending.set(false);
    }
    this.answered()();
    this.notifyService.success($localize`You have sent the connection request to the user`);
  }

  /**
   * Gives false when the user declines, and then nothing more is sent. On a yes the same action
   * goes out again with is_confirmed, and connect() goes on only after that request succeeds.
   */
  private async link(): Promise<boolean> {
    const isConfirmed = await this.modalService.confirm({
      type: InfoType.Info,
      description: $localize`You already have a contact with this email address.\nYou can link this person to the existing contact.`,
      btnConfirmTitle: $localize`Link to existing contact`,
    });
    if (isConfirmed) await this.feedApi.updateFeed(this.item().id, { action: FeedAction.SendInvite, is_confirmed: true });
    return isConfirmed;
  }
}
