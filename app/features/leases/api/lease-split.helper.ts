import { fromCents, toCents } from '@app/core/model/money';
import { LeaseInvoicingType } from './lease';

interface SplitLease {
  roommate_invoicing_type?: LeaseInvoicingType | null;
  residents?: readonly unknown[];
}

export class LeaseSplitHelper {
  /** Whether each tenant gets invoices of their own. */
  static canSplit({ roommate_invoicing_type, residents }: SplitLease): boolean {
    return roommate_invoicing_type === LeaseInvoicingType.Separated && (residents?.length ?? 0) > 1;
  }

  /** Equal shares that add up to the total: the last one takes what rounding leaves. */
  static split(total: number, count: number): number[] {
    const share = Math.round(toCents(total) / count);
    let rest = toCents(total);
    return Array.from({ length: count }, (_, index) => {
      // Many small shares, each rounded up, would come to more than there is.
      const cents = index === count - 1 ? rest : Math.min(share, rest);
      rest -= cents;
      return fromCents(cents);
    });
  }

  /** What is stored of each client's share, or the client where nothing is. */
  static getSplitOrClients<Client extends { id: number | string }, Share extends { client_id: number | string }>(
    clients: readonly Client[],
    split: readonly Share[] | null | undefined,
  ): (Client | Share)[] {
    return clients.map((client) => split?.find(({ client_id }) => Number(client_id) === Number(client.id)) ?? client);
  }
}
