/*
 * Prints the copy of a tax form for one recipient. `printForm` gathers payer, recipient, year and
 * amount as labelled facts, turns them into the rows of a table and hands the markup to the PDF
 * printer. The kind of recipient decides which form it is and what the amount is called.
 */
import { UserRole } from '@app/core/user/user-role';
import type { TaxFormData, TaxFormSender } from '@app/features/tax-forms/api/tax-form';
import { taxIdentityTypeI18n } from '@app/features/tax-forms/api/tax-form-labels';
import { escapeHtml } from '@app/ui/services/text/escape-html';
import type { Call } from '../../core/call';
import type { Frozen } from '../../core/declaration';
import { printMarkup } from '../../core/pdf';
import { taxpayerNumber } from '../../core/secret';
import type { ClientRow } from '../contacts/clients';
import { nameOf } from '../contacts/name-of';
import { identityOf } from './tax-identities';

/**
 * Typed by recipient, so that a new kind can't be added without its form and box.
 */
const boxes: Record<TaxFormData['recipient_type'], { form: string; box: string }> = {
  [UserRole.Professional]: { form: '1099-NEC', box: 'Nonemployee compensation' },
  [UserRole.Owner]: { form: '1099-MISC', box: 'Rents' },
};

export const titleOf = ({ recipient_type, year }: TaxFormData): string => `Form ${boxes[recipient_type].form} ${year}`;

type Place = Partial<Record<'address1' | 'address2' | 'city' | 'state' | 'zip' | 'country', string | null>>;

/**
 * Empty parts are dropped before joining, so that a missing state or zip leaves no stray comma,
 * and a missing country no empty line.
 */
const addressOf = ({ address1, address2, city, state, zip, country }: Place): string =>
  [[address1, address2], [city, [state, zip].filter(Boolean).join(' ')], [country]]
    .map((line) => line.filter(Boolean).join(', '))
    .filter(Boolean)
    .join('\n');

const dollars = new Intl.NumberFormat('en-US', { style: 'currency', currency: 'USD' });

/**
 * `amount` has to be a number here, while `paidTo` may give null.
 */
interface Paper extends TaxFormData {
  readonly sender: Frozen<TaxFormSender>;
  readonly client: ClientRow;
  readonly amount: number;
}

/** The recipient needs the payer's number, and knows their own. */
export function printForm({ sender, client, amount, ...about }: Paper, call: Call): Promise<Buffer> {
  // There has to be a tax identity already: without one this throws.
  const { identity_type, payer_id } = identityOf(client.id, call)!;
  // Printed in the order in which they are written here.
  const facts = {
    Payer: [nameOf(sender), addressOf(sender), sender.phone].join('\n'),
    [`Payer's ${taxIdentityTypeI18n[sender.tax.identity_type]}`]: sender.tax.payer_id!,
    Recipient: [nameOf(client), addressOf(client)].join('\n'),
    [`Recipient's ${taxIdentityTypeI18n[identity_type]}`]: taxpayerNumber.masked(payer_id)!,
    'Calendar year': String(about.year),
    [boxes[about.recipient_type].box]: dollars.format(amount),
  };
  // Escaped before the line breaks are put in, else the `<br>` would be printed as text.
  const rows = Object.entries(facts).map(
    ([label, text]) => `<tr><td>${label}</td><td>${escapeHtml(text).replaceAll('\n', '<br>')}</td></tr>`,
  );
  return printMarkup(
    `<h1>${titleOf(about)}</h1><table>${rows.join('')}</table><p>This is a copy. It has not been filed with the tax office.</p>`,
  ) as Promise<Buffer>;
}
