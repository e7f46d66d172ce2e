/*
 * Warns the tenant when the rental service says that this lease's landlord refuses online
 * payments, and otherwise draws nothing. The decision and the link to the chat are both computed
 * from the rental given as input, so they follow when another lease is passed in.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import type { Lease } from '@app/features/leases/api/lease';
import { MessengerChannelName } from '@app/features/messenger/api/messenger-channel';
import { MessengerRoute } from '@app/features/messenger/api/messenger-route';
import { SupportAddRoute } from '@app/features/support/api/ticket-route';
import { LinkTextDirective } from '@app/ui/buttons/link-text.directive';
import { ExplanationBannerModule } from '@app/ui/display/banners/explanation-banner.module';
import { RentalService } from '../api/rental.service';

/** Says that a landlord takes no online payments. */
@Component({
  selector: 'online-payment-banner',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ExplanationBannerModule, LinkTextDirective, RouterLinkDirective],
  template: `
    @if (isRefused()) {
      <explanation-banner data-test="online-payment-banner" type="warning">
        <explanation-banner-description i18n>
          Your landlord {{ rental().landlord.name }} doesn't accept online payments yet. You may
          <a link-text [queryParams]="chat()" [routerLink]="messages">send your landlord a message</a> or contact our
          <a link-text [routerLink]="ticketLink">technical support</a> and we'll be happy to provide you with more details.
        </explanation-banner-description>
      </explanation-banner>
    }
  `,
})
export class OnlinePaymentBannerComponent {
  readonly rental = input.required<Lease>();

  private readonly rentalService = inject(RentalService);
  protected readonly messages = MessengerRoute.List;
  protected readonly ticketLink = SupportAddRoute.Ticket;
  /**
   * Query parameters for the messages link, naming the landlord and the tenant chat channel, so
   * that the link carries whom to write to.
   */
  protected readonly chat = computed(() => ({ clientId: this.rental().landlord.id, channel: MessengerChannelName.TenantChat }));
  /**
   * The rule itself lives in the service; keeping it there lets other screens ask the same
   * question and get the same answer.
   */
  protected readonly isRefused = computed(() => this.rentalService.refusesOnlinePayments(this.rental()));
}
