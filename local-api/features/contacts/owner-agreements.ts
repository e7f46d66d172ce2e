/*
 * Keeps the agreements of owners: lists them page by page, ends and deletes them, and lets
 * contacts be filtered by them. Requests for a single agreement go through find, which also makes
 * sure that the caller sees its owner. An active agreement has to be ended before it can be
 * deleted, so the two routes check the status in opposite ways.
 */
import { AgreementStatus, type OwnerAgreement, OwnerType } from '@app/features/contacts/owner/api/owner-agreement';
import type { Call } from '../../core/call';
import { invalid, notFound } from '../../core/errors';
import { extend, goesWith, routes, seeds, table } from '../../core/feature';
import type { Row, Rows } from '../../core/store';
import { properties } from '../properties/properties';
import { clients } from './clients';

/**
 * Only the id of the property is stored; its name is looked up anew for each answer.
 */
interface AgreementRow extends Row, Readonly<Omit<OwnerAgreement, 'property'>> {
  readonly owner_id: number;
  readonly property_id: number | null;
}

/** Between an owner and whoever manages their homes. */
const agreements = table<AgreementRow>('owner_agreement');
export const agreementsOfOwner = goesWith(clients, agreements, 'owner_id');

const agreementsOf = ({ id }: Row, { store }: { store: Rows }) => store.by(agreements, 'owner_id', id);

export const ownersByAgreement = extend(clients, {
  filters: {
    // Compares two booleans, so whatever is asked other than WithAgreement finds the owners
    // without one.
    owner_contact_type: (owner, asked, call) => (asked === OwnerType.WithAgreement) === agreementsOf(owner, call).length > 0,
    // Takes one status or a list of them; a single matching agreement is enough.
    owner_agreement_status: (owner, asked, call) =>
      agreementsOf(owner, call).some(({ status }) => [asked].flat().map(Number).includes(status)),
  },
});

const section = 'contacts';
const path = '/landlord/owners/agreements';

function find(call: Call): AgreementRow {
  // An agreement whose owner the caller can’t see is answered like one that doesn’t exist.
  const agreement = call.store.find(agreements, Number(call.asked.params['id']));
  const owner = agreement && call.seen(clients, agreement.owner_id);
  if (!owner) throw notFound();
  return agreement;
}

export const agreementRoutes = routes((api) => {
  api.get(path, { section }, (call) => {
    const owner = call.row(clients, Number(call.query['owner_id']));
    // Copied first, as sort would reorder the array it is given. Higher ids come first.
    const { list, pagination } = call.page([...agreementsOf(owner, call)].sort((one, other) => other.id - one.id));
    const tell = ({ owner_id: _owner, property_id, ...agreement }: AgreementRow): OwnerAgreement => {
      // Stays null without a property, and also if the caller doesn’t see it.
      const home = call.seen(properties, property_id);
      return { ...agreement, property: home ? { name: home.name } : null };
    };
    return { list: list.map(tell), pagination };
  });
  api.post(`${path}/:id/end`, { section, action: 'edit' }, (call) => {
    const { id, status } = find(call);
    if (status !== AgreementStatus.Active) throw invalid({}, 'Only an active agreement can be ended.');
    call.store.change(agreements, id, { status: AgreementStatus.Ended, end_date: call.today });
  });
  api.delete(`${path}/:id`, { section }, (call) => {
    const { id, status } = find(call);
    if (status === AgreementStatus.Active) throw invalid({}, 'End this agreement before you delete it.');
    call.store.remove(agreements, id);
  });
});

const { Active, Draft, Ended, Signature } = AgreementStatus;

/**
 * Dates are offsets in days. The fourth row gets id 4 and number 1004, and starts on day 336,
 * right after the active one ends on 335.
 */
export const agreementSeeds = seeds(agreements, (seeded) => [
  ...[
    [Ended, -760, -396],
    [Ended, -395, -31],
    [Active, -30, 335],
    [Signature, 336, 700],
    [Draft, null, null],
  ].map(([status, start, end], index) => ({
    id: index + 1,
    owner_id: 201,
    property_id: [101, 102, 119, 101, 102][index]!,
    number: 1001 + index,
    status: status!,
    start_date: start === null ? null : seeded.day(start),
    end_date: end === null ? null : seeded.day(end),
  })),
  { id: 6, owner_id: 202, property_id: 102, number: 1006, status: Active, start_date: seeded.day(-150), end_date: seeded.day(215) },
]);
