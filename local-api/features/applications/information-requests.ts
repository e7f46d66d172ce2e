/*
 * Keeps what a landlord still wants to know about an application, as one stored request whose
 * sections shrink while the renter answers. The function request writes that row or widens it, and
 * answerSections narrows it or removes it. Both complete and takeAnswers end in answerSections:
 * one for sections the renter leaves empty on purpose, the other for changes found in the work
 * itself.
 */
import { ApplicationStatus, ApplicationStatusHelper } from '@app/features/applications/api/application-status';
import type { ApplicationSectionType } from '@app/features/applications/api/information-request';
import { Call } from '../../core/call';
import { invalid, notFound } from '../../core/errors';
import { extend, goesWith, table } from '../../core/feature';
import type { Row } from '../../core/store';
import type { Work } from '../../core/work';
import { type ApplicationRow, applications, isOpen } from './applications';
import { changedSections } from './changed-sections';
import { recordsIn } from './profiles';

interface RequestRow extends Row {
  application_id: number;
  sections: readonly { readonly type: ApplicationSectionType; readonly details: string }[];
}

/** There is one at a time: a second one adds its sections. */
export const informationRequests = table<RequestRow>('application_information_request');
export const requestsGo = goesWith(applications, informationRequests, 'application_id');

/**
 * The first row is the only one, since request changes a known row instead of adding another.
 */
const requestOf = ({ id }: Row, { store }: Pick<Work, 'store'>): RequestRow | undefined =>
  store.by(informationRequests, 'application_id', id)[0];

export const withInformationRequest = extend(applications, {
  attributes: {
    // For a closed application the condition gives false, the empty object takes its place and the
    // attribute is null, even while a row is still stored.
    information_request: (application, call) => {
      // Whoever has decided asks for nothing any more.
      const { id, sections } = (isOpen(application) && requestOf(application, call)) || {};
      return id && sections ? { id, sections } : null;
    },
  },
});

export function request(call: Call, application: ApplicationRow, sections: RequestRow['sections']): void {
  const known = requestOf(application, call);
  // A section asked for again takes its new details: with pets and incomes known and pets asked
  // again, only incomes is kept, and the new pets entry follows it.
  const kept = known?.sections.filter(({ type }) => !sections.some((other) => other.type === type)) ?? [];
  if (known) call.store.change(informationRequests, known.id, { sections: [...kept, ...sections] });
  else call.store.add(informationRequests, { application_id: application.id, sections });
}

/** With the last answer the application is an updated one. */
export function answerSections(work: Work, application: ApplicationRow, answered: readonly ApplicationSectionType[]): void {
  const request = requestOf(application, work);
  const left = request?.sections.filter(({ type }) => !answered.includes(type)) ?? [];
  if (request && left.length) work.store.change(informationRequests, request.id, { sections: left });
  else if (request) work.store.remove(informationRequests, request.id);
  // While one section is left, InfoRequested stays. Without a request left is empty as well, so
  // the status alone decides. A Submitted application becomes Updated by a change even if nobody
  // has asked.
  const isAnswered = application.status === ApplicationStatus.InfoRequested && !left.length;
  if (isAnswered || application.status === ApplicationStatus.Submitted) {
    work.store.change(applications, application.id, { status: ApplicationStatus.Updated });
  }
}

/** The renter has nothing to add there. */
export function complete(call: Call, id: number, sections: readonly ApplicationSectionType[]): void {
  const request = call.store.find(informationRequests, id);
  const application = call.seen(applications, request?.application_id);
  if (!application || application.user_id !== call.me.id) throw notFound();
  // Records and the statement that there are none would contradict each other, so one filled
  // section refuses the whole call before anything is written.
  const isTold = (section: ApplicationSectionType) => !!recordsIn(application, section, call).length;
  if (sections.some(isTold)) throw invalid({}, 'Please delete what stands there first.');
  // The Set keeps a section that is named twice only once.
  const told_nothing = [...new Set([...(application.told_nothing ?? []), ...sections])];
  call.store.change(applications, application.id, { told_nothing });
  answerSections(call, application, sections);
}

/** Whatever a renter changes after the submission answers the landlord, wherever it is kept. */
export function takeAnswers(work: Work): void {
  if (!(work instanceof Call) || !work.user) return;
  for (const [id, sections] of changedSections(work)) {
    const [application, before] = [work.store.find(applications, id), work.former(applications, id)];
    // The status from before this work counts: a call that submits a draft had a draft before, so
    // what it changes is no answer.
    const isByRenter = application?.user_id === work.user.id && before && !ApplicationStatusHelper.isDraft(before.status);
    if (isByRenter) answerSections(work, application, [...sections]);
  }
}
