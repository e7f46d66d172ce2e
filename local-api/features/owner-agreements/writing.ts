/*
 * Lets a manager draft agreements with owners, list them and choose the properties they cover.
 * Terms come first and properties second, and steps_info records which of the two steps is done.
 * Both can change while the agreement is a draft; after that demandDraft refuses. Different owners
 * on the terms undo the choice of properties, since that choice depends on who owns them.
 */
import { UserLandlordMode } from '@app/core/user/user-role';
import { type ManagerAgreement, OwnerAgreementStage, OwnerAgreementType } from '@app/features/agreements/api/owner-agreement-record';
import { AgreementStatus, type OwnerAgreement } from '@app/features/contacts/owner/api/owner-agreement';
import type { Call } from '../../core/call';
import type { Frozen } from '../../core/declaration';
import { invalid } from '../../core/errors';
import { routes } from '../../core/feature';
import { choice, date, idOf, list, maybe, money, numbersOf, text } from '../../core/fields';
import { userTable } from '../../core/user';
import { type ClientRow, clientFiles, clients } from '../contacts/clients';
import { nameOf } from '../contacts/name-of';
import { demandOwned, groupsWith, offeredProperties, ownedBy } from './agreement-properties';
import { type AgreementRow, agreementFiles, agreements, ownersOf } from './owner-agreements';

export const AGREEMENTS = '/landlord/owners/agreements';
export const access = { section: 'contacts' } as const;

const fields = {
  start_date: date,
  end_date: date,
  number: text(32),
  termination_fees: maybe(money),
  currency: maybe(text(3, 3)),
  type: choice(numbersOf<OwnerAgreementType>(OwnerAgreementType)),
  owners: list(idOf('userClient'), 20),
  step: choice(Object.values(OwnerAgreementStage)),
};

export const tellOwner = (client: ClientRow, call: Call) => ({
  id: client.id,
  name: nameOf(client),
  email: client.email ?? null,
  avatar: clientFiles.one('avatar').made(client, call),
});

/**
 * The dates are taken as present because create and update both write them from readTerms.
 */
const tell = (agreement: AgreementRow, call: Call): Frozen<ManagerAgreement> => {
  const { id, number, status, start_date, end_date, termination_fees, currency, type, owners, steps_info } = agreement;
  const ownerClients = ownersOf(agreement, call.store).map((owner) => tellOwner(owner, call));
  const dates = { start_date: start_date!, end_date: end_date! };
  return { id, number, status, ...dates, termination_fees, currency, type, owners, steps_info, ownerClients };
};

/** Whoever has signed, or is asked to, has read certain terms. */
export function demandDraft(call: Call): AgreementRow {
  const agreement = call.row(agreements);
  if (agreement.status !== AgreementStatus.Draft) throw invalid({}, 'This agreement was sent already, so its terms stay as they are.');
  return agreement;
}

function readTerms(call: Call) {
  // The step is accepted in the body but dropped here, so it never reaches the stored row. Missing
  // termination fees become null, which also clears earlier ones on an update.
  const { step: _step, termination_fees = null, currency, ...sent } = call.body(fields);
  // Beginning and end may be the same day; an end before the beginning is refused.
  if (sent.end_date < sent.start_date) throw invalid({ end_date: 'The agreement can’t end before it begins.' });
  if (!ownedBy(sent, call).length) throw invalid({ owners: 'There is no property that belongs to exactly these owners.' });
  // Without a currency in the body, the one of the manager's account is used.
  return { ...sent, termination_fees, currency: currency ?? call.store.find(userTable, call.me.accountId)!.currency };
}

function create(call: Call) {
  const { me, now, store } = call;
  if (store.find(userTable, me.accountId)?.mode !== UserLandlordMode.PM) throw invalid({}, 'Agreements are for property managers.');
  // The body is spread first, so the fixed values below it win over anything of the same name. The
  // property step starts as open, with nothing chosen.
  const agreement = store.add(agreements, {
    ...readTerms(call),
    accountId: me.accountId,
    status: AgreementStatus.Draft,
    steps_info: { terms: true, property: false },
    property: [],
    templates: [],
    fees: null,
    created_at: now,
  });
  return tell(agreement, call);
}

function update(call: Call) {
  // The draft check comes before the body is read, so a sent agreement is refused whatever the new
  // terms are.
  const { id, owners, steps_info } = demandDraft(call);
  const terms = readTerms(call);
  // Others have other properties.
  const isSame = terms.owners.length === owners.length && terms.owners.every((owner) => owners.includes(owner));
  // The order of owners does not matter: going from [3, 5] to [5, 3] keeps the chosen properties
  // and their step. Going to [3, 8] empties the list and opens the step again, so properties of
  // the former owners do not stay behind.
  const chosen = isSame ? { steps_info: { ...steps_info, terms: true } } : { property: [], steps_info: { terms: true, property: false } };
  return tell(call.store.change(agreements, id, { ...terms, ...chosen }), call);
}

function chooseProperties(call: Call): void {
  const agreement = demandDraft(call);
  const { property } = call.body({ property: list(idOf('property')) });
  // Must run before the change: it holds the chosen ids against the owners of this agreement.
  demandOwned(agreement, property, call);
  call.store.change(agreements, agreement.id, { property, steps_info: { terms: true, property: true } });
}

/** As the cards on an owner's page show it. */
function tellCard(agreement: AgreementRow, call: Call): Frozen<OwnerAgreement> {
  const { id, number, status, start_date, end_date, fees, property } = agreement;
  // Where fees are recorded, their names are shown. While fees is null, the names come from the
  // offered properties, narrowed to the chosen ids. Without a name the card gets null instead of
  // an empty text.
  const names =
    fees?.map(({ name }) => name) ??
    offeredProperties(agreement, call)
      .filter((each) => property.includes(each.id))
      .map(({ name }) => name);
  const file = agreementFiles.one('signed_file').made(agreement, call);
  return { id, number, status, start_date, end_date, property: names.length ? { name: names.join(', ') } : null, file };
}

export const agreementWriting = routes((api) => {
  api.get(AGREEMENTS, access, (call) => {
    const { id } = call.row(clients, Number(call.query['owner_id']));
    // Copied before sorting, because sort works in place. The highest id comes first, and the page
    // is cut after sorting.
    const { list: found, pagination } = call.page([...call.rowsBy(agreements, 'owners', id)].sort((one, other) => other.id - one.id));
    return { list: found.map((agreement) => tellCard(agreement, call)), pagination };
  });
  api.get('/landlord/owners/relations', access, (call) => {
    const { id } = call.row(clients, Number(call.query['owner_id']));
    // A group is a list of owner ids, wrapped as owners so that ownersOf can read it like an
    // agreement.
    return groupsWith(id, call).map((group) => ownersOf({ owners: group }, call.store).map((owner) => tellOwner(owner, call)));
  });
  api.post(AGREEMENTS, access, create);
  api.get(`${AGREEMENTS}/:id`, access, (call) => tell(call.row(agreements), call));
  api.put(`${AGREEMENTS}/:id`, access, update);
  api.get(`${AGREEMENTS}/:id/property`, access, (call) => offeredProperties(call.row(agreements), call));
  api.put(`${AGREEMENTS}/:id/property`, access, chooseProperties);
});
