/*
 * Shows the people on the other side of an invoice, each with a title and, where there is one, a
 * link to their page. `contacts` decides by the kind of user who is looking: landlord accounts see
 * the clients, others see the clients only on their own invoice and otherwise its user. The
 * template links a contact whose `link` is set and writes a plain name for null. Title and tab are
 * worked out once for the invoice and are the same for all its contacts.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { UserService } from '@app/core/user/user.service';
import { ContactRoute, getContactLink } from '@app/features/contacts/contact/api/contact-route';
import { TenantTab } from '@app/features/contacts/tenant/api/tenant-type';
import { ShortInfoAvatarComponent } from '@app/ui/display/info/short-info-avatar.component';
import { PermissionTooltipDirective } from '@app/ui/permissions/permission-tooltip.directive';
import type { Transaction } from '../api/transaction';
import { TransactionService } from '../api/transaction.service';
import { TransactionUserAgentService, TransactionUserAgentType } from '../api/transaction-user-agent.service';

/** Who stands on the other side of an invoice. */
@Component({
  selector: 'transaction-view-client',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PermissionTooltipDirective, RouterLinkDirective, ShortInfoAvatarComponent],
  template: `
    @for (contact of contacts(); track contact.id) {
      <div>
        <short-info-avatar size="md" [item]="contact" />
        <p>
          <small>{{ title() }}</small>
          @if (contact.link) {
            <a *permissionTooltip="right" data-test="payer-payee" link-contact [queryParams]="{ tab: tab() }" [routerLink]="contact.link">
              {{ contact.name }}
            </a>
          } @else {
            <span data-test="payer-payee">{{ contact.name }}</span>
          }
        </p>
      </div>
    } @empty {
      @if (item().client_id !== null) {
        <p>
          <small>{{ title() }}</small>
          <ng-container i18n>Hidden from you</ng-container>
        </p>
      }
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-3);
    }

    div {
      display: flex;
      gap: var(--space-3);
      align-items: center;
    }

    p {
      min-width: 0;
      margin: 0;
      color: var(--ink);
      font-weight: 600;
      overflow-wrap: anywhere;
    }

    small {
      display: block;
      color: var(--muted);
      font-size: var(--text-sm);
      font-weight: 400;
    }
  `,
})
export class TransactionViewClientComponent {
  /**
   * Names only the fields that are read here, so that something smaller than a whole transaction
   * can be shown too.
   */
  readonly item = input.required<
    Pick<Transaction, 'category' | 'client' | 'clients' | 'user'> & {
      /**
       * Matters only when `contacts` is empty. Null then shows nothing, as there is nobody to
       * name, while an id or a missing value shows that the contact is hidden.
       */
      client_id?: number | null;
      meta?: Pick<Transaction['meta'], 'account_section'>;
    }
  >();

  private readonly transactionService = inject(TransactionService);
  private readonly transactionUserAgentService = inject(TransactionUserAgentService);
  private readonly userService = inject(UserService);

  protected readonly right = { section: PermissionSection.Contacts, action: PermissionAction.View };
  /**
   * Both branches add `link` to a copy of the contact and leave the object from the invoice
   * unchanged. For a user outside the landlord accounts, somebody else's invoice gives exactly one
   * entry, so the empty case of the template can't come up there.
   */
  protected readonly contacts = computed(() => {
    const { clients, user } = this.item();
    if (!this.userService.isLandlordStack()) {
      // Compared as strings, so that an id of 7 equals "7" whichever form the two sources use.
      const isOwn = String(user.id) === String(this.userService.user().id);
      return isOwn ? clients.map((contact) => ({ ...contact, link: ContactRoute.View(contact.id) })) : [{ ...user, link: null }];
    }
    // Nobody has a page for the accounts of the service itself.
    return clients.map((contact) => ({ ...contact, link: contact.real_user?.meta?.is_system ? null : getContactLink(contact) }));
  });
  /**
   * One tab for all the links: with two or more clients they open at the leases, with one at the
   * transactions.
   */
  protected readonly tab = computed(() => (this.item().clients.length > 1 ? TenantTab.Leases : TenantTab.Transactions));
  /**
   * The home is asked about first, because its invoices bear the manager's title whichever side
   * would pay. Only the others go on to the counterparty, which is titled as payer or payee.
   */
  protected readonly title = computed(() => {
    if (this.transactionService.isOfHome(this.item())) return $localize`Property manager`;
    const { type } = this.transactionUserAgentService.getCounterparty(this.item());
    return type === TransactionUserAgentType.Payer ? $localize`Payer` : $localize`Payee`;
  });
}
