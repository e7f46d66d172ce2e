import { Pipe, type PipeTransform, inject } from '@angular/core';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { DateTime } from '@app/ui/services/dates/date-time';
import type { Transaction } from '../api/transaction';
import { TransactionCategory } from '../api/transaction-terms';
import { TransactionService } from '../api/transaction.service';

@Pipe({ name: 'transactionAccountName' })
export class TransactionAccountNamePipe implements PipeTransform {
  private readonly transactionService = inject(TransactionService);

  transform(transaction: Transaction): string {
    return this.transactionService.getAccountName(transaction);
  }
}

/** Whether money comes in for whoever looks. */
@Pipe({ name: 'transactionIncome' })
export class TransactionIncomePipe implements PipeTransform {
  private readonly transactionService = inject(TransactionService);

  transform(transaction: Transaction): boolean {
    return this.transactionService.getCategoryByUser(transaction) === TransactionCategory.Income;
  }
}

/** Without the year, where it is this one. */
@Pipe({ name: 'transactionTableDate' })
export class TransactionTableDatePipe implements PipeTransform {
  private readonly dateFormatService = inject(DateFormatService);

  transform(date: string | null | undefined): string {
    if (!date) return '';
    const isThisYear = DateTime.from(date).getYear() === DateTime.from().getYear();
    return this.dateFormatService.format(date, isThisYear ? 'shortdate' : 'date');
  }
}

@Pipe({ name: 'transactionTableMonth' })
export class TransactionTableMonthPipe implements PipeTransform {
  transform(date: string): string {
    return DateTime.from(date).format('MMMM yyyy');
  }
}
