/*
 * Records the tax consents of a merchant account, and lists and prints its yearly 1099-K forms.
 * Each handler finds the account through the call, and the forms are a fixed list narrowed to that
 * account before anything is searched or shown.
 */
import { escapeHtml } from '@app/ui/services/text/escape-html';
import type { Call } from '../../core/call';
import { notFound } from '../../core/errors';
import { routes } from '../../core/feature';
import { allOptional, anything, choice, record, yesNo } from '../../core/fields';
import { printMarkup } from '../../core/pdf';
import { tellPdf } from '../files/pdf-files';
import { accountOf } from '../payment-provider/provider-accounts';
import { access } from './access';
import { accountIn, nameOf, paymentAccounts } from './accounts';
import { MAPLE } from './accounts.seeds';

interface TaxForm {
  id: string;
  account: string;
  type: string;
  reporting_year: number;
  /** What was paid by card and bank transfer in that year. */
  gross: string;
}

/** The provider makes them each January, for whoever was paid enough. */
const FORMS: readonly TaxForm[] = [
  { id: 'taxform_maple_2023', account: MAPLE, type: 'us_1099_k', reporting_year: 2023, gross: '$48,260.00' },
];

function settle(call: Call): void {
  const account = accountIn(call);
  const settings = allOptional({ tax_info_confirmed: yesNo, paperless_consented: yesNo });
  const { data } = call.body({
    data: record({ type: choice(['user_payment_tax']), attributes: record(settings), relationships: anything }),
  });
  const { tax_info_confirmed, paperless_consented } = data.attributes;
  // Both answers are kept as times. A confirmation that is false or left out keeps the earlier
  // time, while the paperless consent has three cases: left out keeps the time, true sets it to
  // now, and false clears it to null.
  call.store.change(paymentAccounts, account.id, {
    tax: {
      tax_info_confirmed_at: tax_info_confirmed ? call.now : account.tax.tax_info_confirmed_at,
      paperless_consented_at:
        paperless_consented === undefined ? account.tax.paperless_consented_at : paperless_consented ? call.now : null,
    },
  });
}

const formsOf = (call: Call): readonly TaxForm[] => {
  const { gateway_account_id } = accountIn(call);
  return FORMS.filter(({ account }) => account === gateway_account_id);
};

async function print(call: Call): Promise<{ file_url: string }> {
  // Both ways lead to the address of the file.
  void call.query['file_url'];
  // An id that belongs to another account ends here as not found, because only the forms of this
  // one are searched.
  const form = formsOf(call).find(({ id }) => id === call.asked.params['form']);
  if (!form) throw notFound();
  const account = accountIn(call);
  // No more than the last four characters of the tax id are printed: one that ends in 6789 shows
  // asterisks and 6789, a missing one asterisks alone.
  const { company } = accountOf(call, account.gateway_account_id);
  const facts = {
    Filer: 'The payment provider',
    Payee: nameOf(account, call.store),
    "Payee's TIN": company?.tax_id ? `**-***${company.tax_id.slice(-4)}` : '***-**-****',
    '1a Gross amount of payment card and third party network transactions': form.gross,
  };
  // The labels are constants from above and go in as they stand; the values come partly from
  // stored data, so they are escaped.
  const rows = Object.entries(facts).map(([label, value]) => `<tr><td>${label}</td><td>${escapeHtml(value)}</td></tr>`);
  const title = `Form 1099-K ${form.reporting_year}`;
  const content = await printMarkup(`<h1>${title}</h1><table>${rows.join('')}</table>`);
  return { file_url: tellPdf(call, `${title} ${nameOf(account, call.store)}`, content) };
}

export const taxFormRoutes = routes((api) => {
  const path = '/payments/stripe_connect/account/:account';
  api.put(`${path}/tax_settings`, access, settle);
  api.get(`${path}/tax_forms`, access, (call) => {
    const { type, reporting_year } = call.query;
    // The year arrives as text and becomes a number for the strict comparison. Without a type or a
    // year nothing matches, and the list is empty.
    return { list: formsOf(call).filter((form) => form.type === type && form.reporting_year === Number(reporting_year)) };
  });
  api.get(`${path}/tax_forms/:form/download`, access, print);
});
