/*
 * Prints an owner agreement: it gathers the parties with their signatures, builds the HTML and
 * hands both to printFilled. The parties are a map whose keys also make up the tokens of the
 * signature places, in the HTML and in the list of elements alike, and this is how a drawing finds
 * its cell. The order of the map matters too, as the manager is taken to be its first entry.
 */
import { agreementFees } from '@app/features/agreements/api/agreement-fee';
import {
  DocumentAssigneeType,
  type DocumentElement,
  DocumentElementKey as Key,
  DocumentElementType,
} from '@app/features/documents/template/api/document-element';
import { GroupType } from '@app/features/documents/template/api/document-template';
import { escapeHtml } from '@app/ui/services/text/escape-html';
import type { Call } from '../../core/call';
import type { User } from '../../core/user';
import { userTable } from '../../core/user';
import { formatsFor } from '../agreements/template-values';
import { nameOf } from '../contacts/name-of';
import { type People, type Person, printFilled, signedOn } from '../documents/filled-documents';
import { contentOf } from '../files/drawn-pictures';
import { offeredProperties } from './agreement-properties';
import { type AgreementRow, ownersOf, signerFiles, signerOf } from './owner-agreements';

/** Drawn just now, and not stored yet. */
export interface NewSignature {
  /** Nobody for the manager. */
  readonly contactId: number | null;
  readonly signature: Buffer;
  readonly initials: Buffer;
}

/**
 * Owners are keyed by their contact id. The manager has none and is keyed as the sender.
 */
const keyOf = (contactId: number | null): number | DocumentAssigneeType => contactId ?? DocumentAssigneeType.Sender;

/** The manager is the first. */
async function peopleOf(call: Call, agreement: AgreementRow, drawn?: NewSignature): Promise<People> {
  const manager = call.store.find(userTable, agreement.accountId)!;
  const tell = async (contactId: number | null, name: string, email: string | null): Promise<Person> => {
    // A fresh drawing goes before anything stored and is dated now. Without one the left side is
    // undefined, which is not null, so the manager isn't mistaken for the person signing.
    if (drawn?.contactId === contactId) return { ...drawn, name, email, day: signedOn(call.now, manager) };
    const signer = signerOf(agreement, contactId, call.store);
    // Who hasn't signed gets no day and no pictures, only a name and an e-mail.
    if (!signer?.signed_at) return { name, email };
    // Promise.all keeps the order of the places, so the first result is the signature and the
    // second the initials. A signer with a signing time must have both files.
    const [signature, initials] = await Promise.all(
      ['signature', 'initials'].map((place) => contentOf(call, signerFiles.find(call, signer.id, place)[0]!)),
    );
    return { name, email, day: signedOn(signer.signed_at, manager), signature, initials };
  };
  // The manager comes first, then the owners. Promise.all and the map keep this order, whichever
  // pictures are read first.
  const parties = [
    { id: null, name: nameOf(manager), email: manager.email },
    ...ownersOf(agreement, call.store).map((owner) => ({ id: owner.id, name: nameOf(owner), email: owner.email ?? null })),
  ];
  return new Map(await Promise.all(parties.map(async ({ id, name, email }) => [keyOf(id), await tell(id, name, email)] as const)));
}

/**
 * Cells go in as markup, so callers have to escape names before passing them.
 */
const rowOf = (cells: readonly string[], tag = 'td'): string =>
  `<tr>${cells.map((cell) => `<${tag}><p>${cell}</p></${tag}>`).join('')}</tr>`;
const tableOf = (rows: readonly string[]): string => `<table><tbody>${rows.join('')}</tbody></table>`;

const signed = [Key.Signature, Key.Initials, Key.DateSigned];

/**
 * Gives one element for each of the three places of a person. Owner 7 gets tokens ending in "-7"
 * and the assignee_id 7, while the manager is named by assignee_type.
 */
const placesFor = (person: unknown): DocumentElement[] =>
  signed.map((field_key) => ({
    token: `${field_key}-${person}`,
    type: DocumentElementType.Custom,
    field_key,
    ...(typeof person === 'number' ? { assignee_id: person } : { assignee_type: person as DocumentAssigneeType }),
  }));

const BLANK = '_'.repeat(20);

/** Where nobody signs on the screen, there are lines for a pen. */
function signaturesOf(people: People, isSigned: boolean): string {
  const rows = [...people].map(([key, { name }]) => {
    // The token must equal the one in the elements handed to printFilled, so both come from
    // placesFor.
    const places = placesFor(key).map(({ token }) => (isSigned ? `<span class="custom-card" data-token="${token}"></span>` : BLANK));
    return rowOf([escapeHtml(name), ...places]);
  });
  return `<h3>Signatures</h3>${tableOf([rowOf(['Name', 'Signature', 'Initials', 'Date'], 'th'), ...rows])}`;
}

function feesOf(agreement: AgreementRow, call: Call, manager: User): string {
  // The currency comes with each call, so properties in different currencies can stand in one
  // table.
  const amount = (value: number, currency: string) => String(formatsFor(manager, currency).amount(value));
  // Fees kept with the agreement win, even as an empty list, so later changes to a property don't
  // alter them. Until there are some, the chosen properties are shown with their current fees.
  const rows = (agreement.fees ?? offeredProperties(agreement, call).filter(({ id }) => agreement.property.includes(id))).map(
    (property) => {
      const { reserve, management, renewal, service } = agreementFees(property, amount);
      return rowOf([escapeHtml(property.name), String(property.units_count), reserve, management, renewal, service]);
    },
  );
  const titles = ['Property', 'Units', 'Reserve', 'Management fees', 'Renewal fee', 'Service fee'];
  return `<h3>Properties &amp; fees</h3>${tableOf([rowOf(titles, 'th'), ...rows])}`;
}

/** The whole agreement as it stands now: its terms and texts, the properties with their fees, and who has signed. */
export async function printAgreement(call: Call, agreement: AgreementRow, isSigned = false, drawn?: NewSignature): Promise<Buffer> {
  const manager = call.store.find(userTable, agreement.accountId)!;
  const people = await peopleOf(call, agreement, drawn);
  const { day, amount } = formatsFor(manager, agreement.currency);
  const { number, start_date, end_date, termination_fees, templates } = agreement;
  // Relies on the manager being first in the map; the names after it are the owners. They are
  // escaped here because they go straight into the opening sentence.
  const [first, ...owners] = [...people.values()].map(({ name }) => escapeHtml(name));
  // The texts of the templates are markup already and go in as they are. Termination fees of 0 or
  // none leave out their line.
  const content = [
    `<h2>Property management agreement #${escapeHtml(number)}</h2>`,
    `<p>Between ${owners.join(', ')} and ${first}, from ${day(start_date)} to ${day(end_date)}.</p>`,
    termination_fees ? `<p>Termination fees: ${amount(termination_fees)}</p>` : '',
    ...templates.map(({ text }) => text),
    feesOf(agreement, call, manager),
    signaturesOf(people, isSigned),
  ];
  return printFilled(call, people, {
    type: GroupType.AgreementOwner,
    content: content.join(''),
    elements: [...people.keys()].flatMap(placesFor),
  });
}
