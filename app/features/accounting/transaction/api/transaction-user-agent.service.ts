import { Injectable, inject } from '@angular/core';
import { UserRoleHelper } from '@app/core/user/user-role';
import { UserService } from '@app/core/user/user.service';
import type { Transaction } from './transaction';
import { TransactionCategory } from './transaction-terms';

export enum TransactionUserAgentType {
  Payer = 'payer',
  Payee = 'payee',
}

export interface TransactionUserAgent {
  type: TransactionUserAgentType;
  avatar?: object | null;
  name: string;
}

type Parties = Pick<Transaction, 'category' | 'client' | 'user'>;
type Person = { name?: string; avatar?: object | null } | null | undefined;

const isReceived = (category: TransactionCategory) => category === TransactionCategory.Credits || category === TransactionCategory.Income;

/** Who pays, and who is paid, as the viewer sees it. */
@Injectable({ providedIn: 'root' })
export class TransactionUserAgentService {
  private readonly userService = inject(UserService);

  getPayer(transaction: Parties): TransactionUserAgent {
    return toAgent(isReceived(transaction.category) ? this.getContact(transaction) : transaction.user);
  }

  getListPayer(transaction: Parties): TransactionUserAgent {
    return toAgent(this.getContact(transaction) ?? transaction.user);
  }

  getCounterparty({ category, client, user }: Parties): TransactionUserAgent {
    if (this.userService.isAdmin()) return toAgent(UserRoleHelper.isLandlordRole(user?.role) ? user : client);
    // Service pros keep the books of jobs of their own.
    const isOwn = this.userService.isLandlordStack() || String(user?.id) === String(this.userService.user().id);
    const isPayer = isReceived(category) === isOwn;
    return toAgent(isOwn ? client : user, isPayer ? TransactionUserAgentType.Payer : TransactionUserAgentType.Payee);
  }

  /** The address book of a landlord is closed to others, who find themselves in it by their own name. */
  private getContact({ client }: Parties): Person {
    return this.userService.isLandlordStack() ? client : (client?.real_user ?? client);
  }
}

const toAgent = (person: Person, type = TransactionUserAgentType.Payer): TransactionUserAgent => ({
  type,
  avatar: person?.avatar,
  name: person?.name ?? '',
});
