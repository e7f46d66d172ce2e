/*
 * Makes the one-line name of a bank account, for code through the service and for templates
 * through the pipe, which hands its input to the same method.
 */
import { Injectable, Pipe, type PipeTransform, inject } from '@angular/core';
import { UtilService } from '@app/ui/services/text/util.service';

interface NamedBank {
  bank_name: string;
  account_name: string;
  last4: string;
}

@Injectable({ providedIn: 'root' })
export class StripeConnectCustomerBankService {
  private readonly utilService = inject(UtilService);

  /** "First Bank, Operating | •••• 6789" */
  getBankName(bank: NamedBank | null | undefined, truncate = true): string {
    if (!bank) return $localize`Unassigned`;
    const name = `${bank.bank_name}, ${bank.account_name}`;
    // Only the names are shortened, never the digits: "First National Bank, Operating" is cut to
    // "First National Bank," and " | •••• 6789" follows.
    return `${truncate ? this.utilService.characters(name, 20) : name} | •••• ${bank.last4}`;
  }
}

/**
 * A pure pipe, so a bank that is changed in place keeps its old name on the page until a new
 * object is passed.
 */
@Pipe({ name: 'stripeConnectBankName' })
export class StripeConnectBankNamePipe implements PipeTransform {
  private readonly stripeConnectCustomerBankService = inject(StripeConnectCustomerBankService);

  transform(bank: NamedBank | null | undefined, truncate = true): string {
    return this.stripeConnectCustomerBankService.getBankName(bank, truncate);
  }
}
