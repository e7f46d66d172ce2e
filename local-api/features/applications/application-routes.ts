/*
 * Serves the requests that create, fill in, sign, submit and delete applications, along with the
 * profiles that belong to them. Handlers first check that the caller may act, then that the data
 * fits, and only then write to the store. Filling in goes through save, which both creating and
 * changing use, while submitting takes a draft out of that state once nothing is missing. Checks
 * on changing meet in demandChange, and answering and signing add their own on top.
 */
import { UserRole } from '@app/core/user/user-role';
import { NotificationGroupKey } from '@app/features/account-settings/api/notification-group-key';
import { ApplicationCompletedSectionType } from '@app/features/applications/api/application';
import { ApplicationRoute } from '@app/features/applications/api/application-route';
import { ApplicationStatus, ApplicationStatusHelper } from '@app/features/applications/api/application-status';
import type { Call } from '../../core/call';
import { itemDocument } from '../../core/document';
import { forbidden, invalid } from '../../core/errors';
import { routes } from '../../core/feature';
import { type AllOptional, choice, date, idOf, list, maybe, optional, record, type Sent, text, whole, yesNo } from '../../core/fields';
import { fullName, isWithdrawn } from '../../core/user';
import { keepPicture, pictureOf, signatureFields } from '../documents/signatures';
import { mailNews } from '../feed/feed';
import { fileSent, filesSent } from '../files/row-files';
import { homeOf, units } from '../properties/properties';
import { mayCancel, screeningRequests } from '../screenings/requests';
import { askForRequired } from '../screenings/required';
import {
  type ApplicationRow,
  applicationFiles,
  applications,
  isLeftAlone,
  mayAnswer,
  mayChange,
  mayRemove,
  standsAlone,
} from './applications';
import { apply } from './applying';
import { removeApplication } from './draft-ending';
import { isFeePaid } from './fee';
import { missingIn } from './missing';
import { handIn } from './own-profile';
import { keepAvatar, profiles } from './profiles';
import { askingNothing, begin } from './starting';

/**
 * Throws unless the caller may change the application now. The case of an invited renter whose
 * shared application is gone comes first, since that message tells them what to do next.
 */
export function demandChange(application: ApplicationRow, call: Call): void {
  const { status, user_id } = application;
  if (user_id && ApplicationStatusHelper.isDraft(status) && isLeftAlone(application, call)) {
    throw forbidden('The application that you were invited to has ended. To apply on your own, delete this draft first.');
  }
  if (!mayChange(application, call)) throw forbidden('This application can’t be changed now.');
}

function demandAnswering(application: ApplicationRow, call: Call): void {
  demandChange(application, call);
  if (!mayAnswer(application, call)) throw forbidden('Only the applicant can answer and sign.');
}

const files = {
  additional_files: filesSent,
  bank_statement_files: filesSent,
  letter_of_employment_files: filesSent,
  pay_stubs_files: filesSent,
  photo_id_files: filesSent,
  tax_returns_files: filesSent,
  verification_income_files: filesSent,
  filled_documents: filesSent,
};

/**
 * What save may receive. It tells a field that wasn't sent from one sent as null: the first keeps
 * the stored value, the second clears it.
 */
const fields = {
  preferred_move_in_date: maybe(date),
  unit_id: maybe(idOf('units')),
  completed_sections: optional(list(choice(Object.values(ApplicationCompletedSectionType)))),
  ...files,
};

const named = text(64, 0);
/**
 * The avatar is a file and no column of the profile, so the change below takes it out before the
 * rest is written.
 */
const profileFields = {
  name: optional(
    record({
      first: maybe(named),
      middle: maybe(named),
      last: maybe(named),
      company: maybe(text(127, 0)),
      is_company: optional(yesNo),
    }),
  ),
  birthday: maybe(date),
  email: maybe(text(128, 0)),
  phone: maybe(text(24, 0)),
  about: maybe(text(1000, 0)),
  employments_explain: maybe(text(1000, 0)),
  residences_explain: maybe(text(1000, 0)),
  avatar: fileSent,
};

/** Finished sections only add up: two tabs may each know some of them. */
function save(call: Call, application: ApplicationRow, sent: Sent<AllOptional<typeof fields>>): ApplicationRow {
  const { preferred_move_in_date, unit_id, completed_sections = [], ...sentFiles } = sent;
  // Checked before any file is kept, so a refused home leaves the application as it was. The
  // lookup counts on unit_id naming a unit that exists.
  if (unit_id && call.store.find(units, unit_id)!.accountId !== application.accountId) {
    throw invalid({ unit_id: 'This home belongs to another landlord.' });
  }
  applicationFiles.keep(call, application.id, sentFiles);
  // Unit and property move together: a unit_id of null clears both. Sections are joined without
  // duplicates, so stored A and B with sent B and C give A, B and C, and leaving one out doesn't
  // take it back.
  return call.store.change(applications, application.id, {
    ...(preferred_move_in_date !== undefined && { preferred_move_in_date }),
    ...(unit_id !== undefined && { unit_id, property_id: call.store.find(units, unit_id)?.property_id ?? null }),
    completed_sections: [...new Set([...application.completed_sections, ...completed_sections])],
    updated_at: call.stamp(application.updated_at),
  });
}

async function sign(call: Call) {
  const signature = call.body(signatureFields);
  // Asked before the picture is made, so that who may not sign is turned away without that work.
  demandAnswering(call.row(applications), call);
  const drawn = await pictureOf(call, signature);
  // While the picture was awaited, another call may have changed or submitted the application. The
  // row is therefore read and checked again, and the signature is kept only if it still may be.
  const application = call.row(applications);
  demandAnswering(application, call);
  applicationFiles.keep(call, application.id, { signature: keepPicture(call, call.me.accountId, 'Signature', drawn) });
  return itemDocument(call, applications, application);
}

function submit(call: Call) {
  const application = call.row(applications);
  // Stands before demandChange, so that sending twice gets this message and not the general
  // refusal.
  if (!ApplicationStatusHelper.isDraft(application.status)) throw invalid({}, 'This application has been submitted already.');
  demandChange(application, call);
  // Somebody added to another application who has no account yet: neither the one who added them
  // nor the landlord can submit in their place.
  if (application.root_id && !application.user_id) throw forbidden('Only who is invited can submit this application.');
  if (isWithdrawn(application.accountId, call.store)) {
    throw invalid({}, 'This landlord can’t be reached here any more. Nothing was sent: you can delete the draft.');
  }
  // All gaps are reported at once, by field. The signature is asked for only after them, so a
  // renter fills in everything before being sent to sign.
  const missing = missingIn(application, call);
  if (Object.keys(missing).length) throw invalid(missing);
  if (application.signature_required && !applicationFiles.find(call, application.id, 'signature').length) {
    throw invalid({ signature: 'Please sign the application.' });
  }
  if (application.user_id) handIn(call, application);
  // Who pays by hand may have done so already.
  const status = isFeePaid(application, call) ? ApplicationStatus.Accepted : ApplicationStatus.Submitted;
  // A paid fee makes the draft Accepted at once and skips Submitted. In both cases submitted_at is
  // the moment of this call.
  const submitted = { status, submitted_at: call.now, updated_at: call.stamp(application.updated_at) };
  const changed = call.store.change(applications, application.id, submitted);
  // Gets the changed row, so that it works with the new status and not with the draft.
  askForRequired(call, changed);
  return itemDocument(call, applications, changed);
}

function answer(call: Call): void {
  const application = call.row(applications);
  demandAnswering(application, call);
  const { answers } = call.body({
    answers: list(record({ id: whole(1, 1e9), is_yes: maybe(yesNo), explain: maybe(text(1000, 0)) })),
  });
  // Keyed by question id, so the last of two entries for one question wins. The update walks the
  // stored answers: with questions 1 and 2 stored and entries for 2 and 9 sent, 1 stays, 2 is
  // merged and 9 is dropped. Nobody can add a question this way.
  const given = new Map(answers.map(({ id, ...entered }) => [id, entered]));
  call.store.change(applications, application.id, {
    answers: application.answers.map((each) => ({ ...each, ...given.get(each.id) })),
    updated_at: call.stamp(application.updated_at),
  });
}

/** Its landlord finds it no more. */
function tellWithdrawn(call: Call, application: ApplicationRow): void {
  const { accountId, property_id } = application;
  const home = homeOf(application, call.store);
  const paid = isFeePaid(application, call) ? ' Its fee stays in your books, where you can refund it.' : '';
  mailNews(call, { accountId, section: 'applications', property_id }, NotificationGroupKey.Application, {
    subject: `${fullName(call.me)} has withdrawn an application${home && `: ${home}`}`,
    text: `It was deleted, with all that was sent along.${paid}`,
    link: ApplicationRoute.List,
  });
}

/** Whoever has agreed to nothing hasn't applied: what a landlord has written about them is listed while a report waits for them. */
const isListed = (call: Call) => (application: ApplicationRow) =>
  standsAlone(application) &&
  (!!application.user_id ||
    application.accountId === call.me.accountId ||
    call.rowsBy(screeningRequests, 'application_id', application.id).some((each) => !!each.agreed_at || mayCancel(each)));

export const applicationRoutes = routes((api) => {
  const access = { section: 'applications' };
  api.resource('/applications', applications, {
    fields,
    isListed,
    // The unit goes to begin and is held back from save, which then leaves unit and property as
    // begin has set them.
    create: ({ unit_id = null, ...sent }, call) => {
      const { accountId, role } = call.me;
      if (role === UserRole.Tenant) throw forbidden('Please apply for a home that is listed.');
      return save(call, begin(call, { accountId, unit_id, listing_id: null, user_id: null, ...askingNothing }), sent);
    },
    change: (application, sent, call) => {
      demandChange(application, call);
      return save(call, application, sent);
    },
    remove: (application, call) => {
      if (!mayRemove(application, call)) throw forbidden('This application can’t be deleted now.');
      // When somebody else deletes the application of a renter with an account, the row is only
      // marked as removed. It really goes when the renter deletes it, or when no account stands
      // behind it.
      const isKept = !!application.user_id && application.user_id !== call.me.id;
      if (isKept) call.store.change(applications, application.id, { is_removed: true });
      else {
        // A user_id that gets this far is the caller's own. A draft goes without a word, as it was
        // never handed in. The mail is written before the removal, while what it looks up is still
        // there.
        if (!ApplicationStatusHelper.isDraft(application.status) && application.user_id) tellWithdrawn(call, application);
        removeApplication(call, application);
      }
    },
  });
  // Lets the form ask for the same gaps that submit would report, without changing anything.
  // Success has no content, and a required signature isn't checked here.
  api.get('/applications/:id/validation', access, (call) => {
    const missing = missingIn(call.row(applications), call);
    if (Object.keys(missing).length) throw invalid(missing);
  });
  api.put('/applications/:id/signature', { ...access, isPersonal: 'signature', megabytes: 4 }, sign);
  api.put('/applications/:id/submission', access, submit);
  api.put('/applications/:id/answers', access, answer);

  api.resource(
    '/renter_profiles',
    profiles,
    {
      fields: profileFields,
      change: (profile, { avatar, name, ...sent }, call) => {
        // A profile has no rule of its own here: whether it can change depends on its application.
        demandChange(call.row(applications, profile.application_id), call);
        keepAvatar(call, profile.id, { avatar });
        // The name is merged part by part. If only a new last name comes, the stored first name
        // stays.
        return call.store.change(profiles, profile.id, { ...sent, ...(name && { name: { ...profile.name, ...name } }) });
      },
    },
    access,
  );

  api.post('/applications/apply', { roles: [UserRole.Tenant] }, (call) => apply(call, call.body({ listing_id: whole(1, 1e9) }).listing_id));
});
