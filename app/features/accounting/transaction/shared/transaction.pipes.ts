/*
 * Gives templates the account name of a transaction. The pipe is pure, so Angular runs it again
 * only for another transaction object.
 */
import { Pipe, type PipeTransform, inject } from '@angular/core';
import type { Transaction } from '../api/transaction';
import { TransactionService } from '../api/transaction.service';

@Pipe({ name: 'transactionAccountName' })
export class TransactionAccountNamePipe implements PipeTransform {
  private readonly transactionService = inject(TransactionService);

  transform(transaction: Transaction): string {
    return this.transactionService.getAccountName(transaction);
  }
}
