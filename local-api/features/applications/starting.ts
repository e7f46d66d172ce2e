import { ApplicationStatus } from '@app/features/applications/api/application-status';
import type { ProfileName } from '@app/features/applications/api/renter-profile';
import type { Call } from '../../core/call';
import { tellAccount } from '../accounts/users';
import { units } from '../properties/properties';
import { type ApplicationRow, applicationFiles, applications } from './applications';
import { endLater } from './draft-ending';
import { fillIn } from './own-profile';
import { profiles } from './profiles';
import { applicationSettings, askedBy, settingsFiles } from './settings';

export const noName: ProfileName = { first: null, middle: null, last: null, company: null, is_company: false };

export const emptyProfile = {
  name: noName,
  birthday: null,
  email: null,
  phone: null,
  about: null,
  employments_explain: null,
  residences_explain: null,
  ssn: null,
  driver_license_number: null,
  driver_license_state: null,
};

/** Who was added to it fills in the same, for themselves or together with the first applicant. */
export function beginBeside(call: Call, root: ApplicationRow, added: Pick<ApplicationRow, 'relation' | 'send_invitation'>): ApplicationRow {
  const { id, accountId, unit_id, listing_id, customization, fee_amount, screening_package_type, agreement, signature_required } = root;
  const answers = root.answers.map((answer) => ({ ...answer, is_yes: null, explain: null }));
  const asked = { customization, answers, fee_amount, screening_package_type, agreement, signature_required };
  return begin(call, { accountId, unit_id, listing_id, user_id: null, root_id: id, ...asked, ...added });
}

/** A renter fills it in from now on: with what they have told before, and for a landlord whom they may have to pay. */
export function takeOver(call: Call, { id, updated_at }: ApplicationRow): void {
  const { me, store } = call;
  const application = store.change(applications, id, { user_id: me.id, updated_at: call.stamp(updated_at) });
  fillIn(call, application, me);
  endLater(call, application);
  tellAccount(call, me);
}

type Begun = Pick<ApplicationRow, 'accountId' | 'user_id' | 'unit_id' | 'listing_id'> & Partial<ApplicationRow>;

/** Of one that the landlord has brought about. */
export const askingNothing = { fee_amount: null, agreement: null, signature_required: false };

/** With a profile of its own, and with all that the landlord asks for now. */
export function begin(call: Call, begun: Begun): ApplicationRow {
  const { store, now } = call;
  const application = store.add(applications, {
    status: ApplicationStatus.Draft,
    submitted_at: null,
    created_at: now,
    updated_at: call.stamp(),
    root_id: null,
    send_invitation: false,
    relation: null,
    preferred_move_in_date: null,
    property_id: store.find(units, begun.unit_id)?.property_id ?? null,
    completed_sections: [],
    decision: null,
    ...askedBy(call, begun.accountId),
    ...begun,
  });
  store.add(profiles, { ...emptyProfile, application_id: application.id });
  const { id: settingsId } = store.by(applicationSettings, 'accountId', begun.accountId)[0] ?? {};
  if (settingsId)
    applicationFiles.keep(call, application.id, { blank_documents: settingsFiles.find(call, settingsId, 'application_files') });
  return application;
}
