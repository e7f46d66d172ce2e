// The client's own texts, which need this to be read outside a browser.
import '@angular/localize/init';

export { paymentMethodI18n } from '@app/features/accounting/transaction/api/payment-method-labels';
export { extendedTransactionEStatus, transactionReasonI18n } from '@app/features/accounting/transaction/api/transaction-labels';
