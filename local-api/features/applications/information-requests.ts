import { ApplicationStatus, ApplicationStatusHelper } from '@app/features/applications/api/application-status';
import { ApplicationSectionType, attachmentTypes } from '@app/features/applications/api/information-request';
import { Call } from '../../core/call';
import { notFound } from '../../core/errors';
import { extend, goesWith, table } from '../../core/feature';
import type { Row } from '../../core/store';
import type { Work } from '../../core/work';
import { files } from '../files/stored-files';
import { type ApplicationRow, applications, isOpen } from './applications';
import { profiles, recordSections } from './profiles';

interface RequestRow extends Row {
  application_id: number;
  sections: readonly { readonly type: ApplicationSectionType; readonly details: string }[];
}

/** There is one at a time: a second one adds its sections. */
export const informationRequests = table<RequestRow>('application_information_request');
export const requestsGo = goesWith(applications, informationRequests, 'application_id');

const requestOf = ({ id }: Row, { store }: Pick<Work, 'store'>): RequestRow | undefined =>
  store.by(informationRequests, 'application_id', id)[0];

export const withInformationRequest = extend(applications, {
  attributes: {
    information_request: (application, call) => {
      // Whoever has decided asks for nothing any more.
      const { id, sections } = (isOpen(application) && requestOf(application, call)) || {};
      return id && sections ? { id, sections } : null;
    },
  },
});

export function request(call: Call, application: ApplicationRow, sections: RequestRow['sections']): void {
  const known = requestOf(application, call);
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
  answerSections(call, application, sections);
}

/** Whatever a renter changes after the submission answers the landlord, wherever it is kept. */
export function takeAnswers(work: Work): void {
  if (!(work instanceof Call) || !work.user) return;
  const { store } = work;
  const changed = new Map<number, Set<ApplicationSectionType>>();
  const note = (id: number | null | undefined, section: ApplicationSectionType) => {
    if (id) changed.set(id, (changed.get(id) ?? new Set()).add(section));
  };
  for (const { section, resource } of recordSections) {
    for (const { profile_id } of work.changed(resource)) {
      note(store.find(profiles, profile_id)?.application_id, section as ApplicationSectionType);
    }
  }
  for (const { application_id } of work.changed(profiles)) note(application_id, ApplicationSectionType.Applicant);
  for (const { id, root_id, preferred_move_in_date } of work.changed(applications)) {
    note(root_id, ApplicationSectionType.AdditionalOccupants);
    if (work.former(applications, id)?.preferred_move_in_date !== preferred_move_in_date) note(id, ApplicationSectionType.Applicant);
  }
  for (const { owner, place } of work.changed(files)) {
    const isAttachment = owner?.type === applications.type && attachmentTypes.some((type) => place?.endsWith(type));
    if (isAttachment) note(owner.id, ApplicationSectionType.Attachments);
  }
  for (const [id, sections] of changed) {
    const [application, before] = [store.find(applications, id), work.former(applications, id)];
    const isByRenter = application?.user_id === work.user.id && before && !ApplicationStatusHelper.isDraft(before.status);
    if (isByRenter) answerSections(work, application, [...sections]);
  }
}
