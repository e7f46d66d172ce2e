// The client's own texts, which need this to be read outside a browser.
import '@angular/localize/init';

export { paymentMethodI18n } from '@app/features/accounting/transaction/api/payment-method-labels';
export { transactionReasonI18n, transactionStatusI18n } from '@app/features/accounting/transaction/api/transaction-labels';
