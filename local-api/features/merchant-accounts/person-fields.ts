/*
 * Turns submitted details of a person or a company into checked values. The address, birthday and
 * document kinds first read through simpler kinds, then write their own complaints into
 * place.errors under the field's path and still return a value, so one pass can collect several
 * errors. A person's id_number is passed on only as the result of judgeNumber, and a document only
 * as a yes or no.
 */
import { isPoBox } from '@app/features/payments/api/po-box';
import type { StripeConnectAddress } from '@app/features/payments/api/stripe-connect-account';
import { isEin, isSsn } from '@app/ui/forms/validation/validators/text-rules';
import { anything, date, file, type Kind, maybe, optional, record, text, yesNo } from '../../core/fields';
import { email, judged, phone } from '../contacts/contact-fields';
import { judgeNumber } from '../payment-provider/provider-accounts';

const part = maybe(text(200));
const sentAddress = record({
  line1: part,
  city: part,
  state: part,
  postal_code: part,
  country: part,
  formatted_address: optional(anything),
});

/** Without what forms show of it. */
const address: Kind<StripeConnectAddress> = {
  read(sent, place) {
    const { formatted_address: _, ...read } = sentAddress.read(sent, place) ?? {};
    // The path is extended by line1, so the error belongs to that one input and not to the address
    // as a whole. A missing line is tested as empty text.
    if (isPoBox(read.line1 ?? '')) place.errors[`${place.path}.line1`] = 'PO Boxes are not allowed.';
    return read;
  },
};

const LEGAL_AGE = 18;

const birthday: Kind<string> = {
  read(sent, place) {
    const day = date.read(sent, place);
    const [year = 0] = place.call.today.split('-').map(Number);
    // Both dates are compared as text, which works because year, month and day stand in that
    // order. With today 2024-05-10 the limit is 2006-05-10: born that day passes, a day later
    // doesn't.
    if (day && day > `${year - LEGAL_AGE}${place.call.today.slice(4)}`)
      place.errors[place.path] = `Must be at least ${LEGAL_AGE} years old.`;
    return day;
  },
};

/** What the provider makes of a number: from here on nobody knows it. */
const numberJudged = (wrong: string, isRight: (text: string) => boolean): Kind<ReturnType<typeof judgeNumber>> => {
  const number = judged(11, wrong, isRight);
  // A number that is missing still goes to judgeNumber, as empty text.
  return { read: (sent, place) => judgeNumber(number.read(sent, place) ?? '') };
};

const side = maybe(file);
const DOCUMENTS = ['jpg', 'jpeg', 'png', 'pdf'];

/** Both sides of a document, or none. It is looked at and let go. */
const document: Kind<boolean> = {
  read(sent, place) {
    const sides = record({ front: side, back: side }).read(sent, place) ?? {};
    for (const name of ['front', 'back'] as const) {
      const path = `${place.path}.${name}`;
      // With only the back sent, the error lands on front. With neither sent there is none.
      if (!sides[name] && (sides.front || sides.back)) place.errors[path] = 'Required field';
      // Scan.PDF gives pdf. A name without a dot is taken whole as its ending.
      const ending = sides[name]?.name.split('.').at(-1)!.toLowerCase();
      if (ending && !DOCUMENTS.includes(ending)) place.errors[path] = `Must be a file of the type ${DOCUMENTS.join(', ')}.`;
    }
    // The front can answer for both, since a lone side has left an error above.
    return !!sides.front;
  },
};

const holder = {
  phone: maybe(phone),
  address: maybe(address),
  verification: optional(record({ document: optional(document), additional_document: optional(document) })),
};

/** What was read may come back with what was entered: the provider alone decides about it. */
const told = optional(anything);

export const personFields = {
  ...holder,
  first_name: maybe(text(50, 2)),
  last_name: maybe(text(50, 2)),
  email: maybe(email(128)),
  dob: maybe(birthday),
  id_number: maybe(numberJudged('Must be a valid SSN', isSsn)),
  relationship: optional(
    record({ title: maybe(text(128)), owner: optional(yesNo), director: optional(yesNo), executive: optional(yesNo) }),
  ),
  id: told,
  id_number_provided: told,
  requirements: told,
};

const ein = judged(10, 'Must be a valid EIN', isEin);

export const companyFields = { ...holder, name: maybe(text(64, 2)), tax_id: maybe(ein) };

/** Those of a whole entity, as it was read. */
export const toldOfEntity = { id: told, business_type: told, status: told, email: told, requirements: told, meta: told };
