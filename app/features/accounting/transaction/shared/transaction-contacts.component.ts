/*
 * Shows who is on the other side of a transaction, trying the cases in a fixed order. Several
 * clients appear as avatars, or on mobile as the first name and a count; otherwise the contact
 * that TransactionService finds for the current user is named. Without such a contact, the
 * client_id decides between a note that the contact is hidden and the details text.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { AvatarListDirective } from '@app/ui/display/avatar/avatar-parts';
import { AvatarComponent } from '@app/ui/display/avatar/avatar.component';
import { MediaService } from '@app/ui/services/viewport/media.service';
import type { Transaction } from '../api/transaction';
import { TransactionService } from '../api/transaction.service';

/**
 * The number of avatars before the rest becomes a count. Five contacts give three avatars and
 * "+2", but on mobile the first name and "+4".
 */
const SHOWN = 3;

/** Who stands on the other side: one by name, several by their avatars. */
@Component({
  selector: 'transaction-contacts',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AvatarComponent, AvatarListDirective],
  template: `
    @let several = contacts();
    @if (several.length > 1 && !isMobile()) {
      <avatar-list [attr.data-test]="'avatar-' + several[0]!.name">
        @for (contact of several.slice(0, SHOWN); track contact.id) {
          <avatar size="sm" [item]="contact" [title]="contact.name" />
        }
      </avatar-list>
      @if (several.length > SHOWN) {
        <span>+{{ several.length - SHOWN }}</span>
      }
    } @else if (several.length > 1) {
      {{ several[0]!.name }} +{{ several.length - 1 }}
    } @else if (client(); as contact) {
      @if (!isMobile()) {
        <avatar size="sm" [item]="contact" />
      }
      <span class="name">{{ contact.name }}</span>
    } @else if (item().client_id !== null) {
      <span class="hidden" i18n>Hidden contact</span>
    } @else {
      <span class="hidden name">{{ item().details }}</span>
    }
  `,
  styles: `
    :host {
      display: flex;
      gap: var(--space-2);
      align-items: center;
      min-width: 0;
    }

    .hidden {
      color: var(--muted);
    }

    .name {
      overflow: hidden;
      text-overflow: ellipsis;
    }
  `,
})
export class TransactionContactsComponent {
  /**
   * The template compares client_id strictly with null: only null leads to the details, while a
   * missing client_id counts as a hidden contact.
   */
  readonly item = input.required<
    Pick<Transaction, 'client' | 'clients' | 'user'> & { client_id?: number | null; details?: string | null; meta: object }
  >();

  private readonly transactionService = inject(TransactionService);
  /**
   * The template can't see the constant of the module, only this field.
   */
  protected readonly SHOWN = SHOWN;
  protected readonly isMobile = inject(MediaService).isMobile;
  /**
   * A missing list becomes an empty one. With fewer than two entries the template ignores the list
   * and turns to client.
   */
  protected readonly contacts = computed(() => this.item().clients ?? []);
  /**
   * The cast is needed because the input asks for only a few fields of a transaction.
   */
  protected readonly client = computed(() => this.transactionService.getClientByUser(this.item() as Transaction));
}
