/*
 * Decides by which methods a contact may not pay a receiver. There are two levels: a row for a
 * single contact, and defaults for each role in the receiver's accounting settings. blockedOf
 * takes the contact's row or else the role's default, without mixing them. changeDefaults writes
 * to contacts' rows itself but only returns the new defaults, so its caller has to save them.
 */
import { UserClientRole } from '@app/core/user/user-role';
import type { AccountingSettings } from '@app/core/user/user';
import {
  BlockedPaymentGroup,
  type BlockedByRole,
  type BlockedPayments,
  type PayerRole,
} from '@app/features/payments/api/blocked-payment-method.helper';
import { PaymentGateway } from '@app/features/payments/api/payment-gateway';
import { goesWith, table } from '../../core/feature';
import { optional, record, yesNo } from '../../core/fields';
import type { Row, Rows, Store } from '../../core/store';
import { userTable } from '../../core/user';
import { type ClientRow, clients } from '../contacts/clients';
import { contactIn } from '../contacts/connected';

export interface BlockedRow extends Row {
  clientId: number;
  blocked: BlockedPayments;
}

/** With what a contact may not pay, whatever holds for the others. */
export const blockedPayments = table<BlockedRow>('blocked_payments');

export const blockedOfContact = goesWith(clients, blockedPayments, 'clientId');

const { StripeConnect } = PaymentGateway;

export const methodsSent = record({ card: optional(yesNo), bank_account: optional(yesNo) });
const ofRole = optional(record({ [StripeConnect]: methodsSent }));
export const blockedByRole = record({ [UserClientRole.Tenant]: ofRole, [UserClientRole.Owner]: ofRole });

/**
 * Takes the first row, so a second one for the same contact would have no effect.
 */
export const ownBlocked = ({ id }: Pick<ClientRow, 'id'>, store: Rows): BlockedRow | undefined =>
  store.by(blockedPayments, 'clientId', id)[0];

const defaultsOf = (accountId: number, store: Rows): BlockedByRole =>
  (store.find(userTable, accountId)?.settings['accounting'] as AccountingSettings | undefined)?.blocked_payments ?? {};

/** Without settings of their own, those of the role count. */
export function blockedOf(payerId: number, receiverId: number, store: Rows): BlockedPayments | null {
  // A contact's own row hides the default completely: if the row blocks only cards and the role
  // blocks bank accounts, only cards are blocked. Null means that the payer is no contact or
  // nothing was set.
  const contact = contactIn({ store }, receiverId, payerId);
  if (!contact) return null;
  return ownBlocked(contact, store)?.blocked ?? defaultsOf(receiverId, store)[contact.role as PayerRole] ?? null;
}

/** Contacts with settings of their own. */
export const adjustedContacts = (accountId: number, store: Rows): readonly ClientRow[] =>
  store.all(blockedPayments).flatMap(({ clientId }) => {
    // The table holds rows of all accounts. Those of another account, or whose client isn't found,
    // drop out as empty arrays.
    const contact = store.find(clients, clientId);
    return contact?.accountId === accountId ? contact : [];
  });

/**
 * Merges method by method, with the sent value winning: known card true and sent bank_account true
 * give both, while sent card false replaces only the card.
 */
const join = (known: BlockedPayments | undefined, sent: BlockedPayments): BlockedPayments => ({
  ...known,
  [StripeConnect]: { ...known?.[StripeConnect], ...sent[StripeConnect] },
});

/** Gives the new defaults. For everybody, they count beside what was set for a contact alone too. */
export function changeDefaults(accountId: number, sent: BlockedByRole, group: BlockedPaymentGroup, store: Store): BlockedByRole {
  const known = defaultsOf(accountId, store);
  const roles = Object.entries(sent) as [PayerRole, BlockedPayments][];
  if (group === BlockedPaymentGroup.All) {
    for (const contact of adjustedContacts(accountId, store)) {
      const change = sent[contact.role as PayerRole];
      // There is a row for certain, as adjustedContacts starts from these rows.
      const { id, blocked } = ownBlocked(contact, store)!;
      if (change) store.change(blockedPayments, id, { blocked: join(blocked, change) });
    }
  }
  // Roles that weren't sent keep their known defaults.
  return { ...known, ...Object.fromEntries(roles.map(([role, change]) => [role, join(known[role], change)])) };
}
