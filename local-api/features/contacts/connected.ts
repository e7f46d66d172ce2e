import { ContactStatus } from '@app/features/contacts/contact/api/contact-status';
import type { Call } from '../../core/call';
import type { Rows } from '../../core/store';
import { type ClientRow, clients } from './clients';

/** In the address book of one account, connected or not. */
export const contactIn = ({ store }: { readonly store: Rows }, accountId: number, other: number): ClientRow | undefined =>
  store.by(clients, 'relation_id', other).find((client) => client.accountId === accountId);

/** There too, as long as both are connected. */
export const contactOf = ({ store }: Pick<Call, 'store'>, accountId: number, other: number): ClientRow | undefined =>
  store.by(clients, 'relation_id', other).find((client) => client.accountId === accountId && client.status === ContactStatus.Accepted);

/** Tenants and owners have no address book: they are connected by standing in that of the other. */
export const areConnected = (call: Pick<Call, 'store'>, one: number, other: number): boolean =>
  !!contactOf(call, one, other) || !!contactOf(call, other, one);
