/*
 * Answers three staff requests: the list of cases, one person's whole case, and a link to one of
 * that person's files. The list filters, sorts and only then pages what casesFor finds, while a
 * case is put together from the user, the attempts, phone, card and papers. A file link is made on
 * request, for an id that has to be among the papers of the person in the path. All three routes
 * take the same access rule.
 */
import { VerificationPermission } from '@app/back-office/shell/api/staff-permissions';
import type { ListedVerification, StaffVerification } from '@app/back-office/verification/api/staff-verification';
import { UserType } from '@app/back-office/users/api/staff-user';
import { FraudStatus } from '@app/core/user/fraud-status';
import { type SessionStep, VerificationStep } from '@app/features/verification/api/verification-step';
import type { Call } from '../../core/call';
import { notFound } from '../../core/errors';
import { routes } from '../../core/feature';
import { fullName } from '../../core/user';
import type { Account } from '../accounts/users';
import { recordOf } from '../files/stored-files';
import { userIn } from '../staff-users/access';
import { tellPhone } from '../verification/phone';
import { provettaPapers, verificationOf } from '../verification/records';
import { attemptsAt } from './attempts';
import { type Case, casesFor, tellPerson, waits } from './cases';
import { hasValidLicense } from './licenses';
import { cards, paperOf, toldPapers } from './papers';

export const access = { staff: VerificationPermission };

function list(call: Call) {
  const { display, fraud_status, last_visit, sortbyname, type, user_role, user_type } = call.query;
  const isAny = (asked: unknown) => !asked || asked === 'all';
  // All of it has to hold. A missing fraud status counts as NoStatus and is compared as a string,
  // as the query has it, and a case in no group is dropped.
  const fits = ({ user, groups }: Case) =>
    (isAny(user_role) || user.role === user_role) &&
    (isAny(user_type) || (user.isCompany ? UserType.Company : UserType.Person) === user_type) &&
    (isAny(fraud_status) || String(user.fraud_status ?? FraudStatus.NoStatus) === fraud_status) &&
    groups.some(Boolean);
  // With display, the cases of that group; without it, those that still wait.
  const found = casesFor(call, type as string | undefined)
    .filter(fits)
    .filter((each) => (display ? each.groups.some((group) => group === display) : waits(each)));
  const visit = last_visit === 'DESC' ? -1 : 1;
  // Name goes before last visit, and last visit before the time of request. Somebody without a
  // visit counts as an empty string: first when ascending, last under DESC.
  found.sort((one, other) => {
    if (Number(sortbyname)) return fullName(one.user).localeCompare(fullName(other.user));
    if (!isAny(last_visit)) return visit * (one.user.visited_at ?? '').localeCompare(other.user.visited_at ?? '');
    // Whoever waits for the longest time comes first; of what is decided, the latest.
    return (display ? -1 : 1) * (one.requested_at ?? '').localeCompare(other.requested_at ?? '');
  });
  const { list: shown, pagination } = call.page(found);
  const told = shown.map(({ programme, requested_at, status, user }): ListedVerification => ({
    user: tellPerson(user),
    status,
    programme,
    requested_at,
  }));
  return { list: told, pagination };
}

export function tellCase(call: Call, user: Account): StaffVerification {
  const { store } = call;
  // A step without attempts leaves out its key instead of telling an empty list.
  const at = (step: SessionStep) => {
    const found = attemptsAt(store, user, step);
    return found.length ? { [step]: found } : {};
  };
  const [photos, licenses] = [toldPapers(call, user.id, 'photos'), toldPapers(call, user.id, 'file')];
  const phone = tellPhone(call.seenBy(user.id));
  const [card] = store.by(cards, 'user_id', user.id);
  const [papers] = store.by(provettaPapers, 'user_id', user.id);
  // Sections without data are left out rather than null. The programme hangs on user.provetta, not
  // on the papers: Tessa Moore has none, so her applicant, license and insurance are null and
  // is_license_valid is true, as there is no license to run out.
  return {
    user: { ...tellPerson(user), phone: user.phone, created_at: user.created_at, verification: verificationOf(call, user) },
    ...(photos.length && { id: photos }),
    ...at(VerificationStep.Document),
    ...at(VerificationStep.Address),
    ...at(VerificationStep.IdNumber),
    ...(phone.number && {
      phone: {
        number: phone.number,
        is_mobile: phone.is_mobile,
        information: phone.information,
        bills: toldPapers(call, user.id, 'bills'),
        country: phone.information?.country ?? null,
      },
    }),
    ...(card && { credit_card: card }),
    ...(user.provetta && {
      programme: {
        ...user.provetta,
        applicant: papers?.applicant ?? null,
        license: papers?.license ?? null,
        insurance: papers?.insurance ?? null,
        files: licenses,
        is_license_valid: hasValidLicense(user, call),
      },
    }),
  };
}

const V = '/admin/verification';

export const verificationPageRoutes = routes((api) => {
  api.get(V, access, list);
  api.get(`${V}/:id`, access, (call) => tellCase(call, userIn(call)));
  api.get(`${V}/:id/file_links/:file`, access, (call) => {
    // Searched among this person's papers, so another person's file id ends in the same 404 as one
    // that is no number.
    const file = paperOf(call, userIn(call).id, Number(call.asked.params['file']));
    if (!file) throw notFound('This file is no longer there.');
    const { file_url } = recordOf(call, file);
    return { file_url };
  });
});
