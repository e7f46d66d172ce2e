/*
 * Plays the bureaus that screen an applicant: an order is stored, the applicant may have to answer
 * questions, and each part of the report arrives after its own delay. After placeOrder the host
 * either calls startSearch or goes through askIdentity and answerIdentity, which starts the search
 * itself. The search schedules one job for each part, and each job reads the order again before it
 * delivers. Results go back through bureauListener. The full number is kept in memory beside the
 * order and is dropped once the last part is delivered.
 */
import { DateTime } from 'luxon';
import { ScreeningStatus } from '@app/features/screening/api/screening-request';
import type { ScreeningReports } from '@app/features/screening/api/screening-report';
import { ScreeningConstants, type ScreeningPackageType } from '@app/features/screening/api/screening-package-type';
import { ScreeningPackageHelper } from '@app/features/screening/api/screening-package.helper';
import { job, table } from '../../core/feature';
import type { Row } from '../../core/store';
import { MINUTES_PER_DAY } from '../../core/time';
import type { Work } from '../../core/work';
import { bureauListener } from './bureau-news.part';
import { countyReport, evictionReport, incomeReport, nationalReport } from './court-reports';
import { creditReport } from './credit-report';
import { findingsOf, kindOf } from './findings';
import { type IdentityQuestion, askAbout } from './identity-questions';
import type { Subject } from './subject';

/** Both bureaus are played here. The API host asks them by the functions of this file, as it would ask an outside company. */

type Part = 'credit' | 'eviction' | 'income' | 'national' | `county-${number}`;

/**
 * An order with nothing waiting is over: `ended` is null if every part was delivered, and holds a
 * status if it was stopped.
 */
export interface BureauOrder extends Row {
  readonly reference: number;
  readonly subject: Subject;
  /** Of the findings. The social security number stands nowhere. */
  readonly kind: string;
  readonly last4: string;
  readonly ordered_at: string;
  /**
   * Parts still to be delivered. A job whose part is no longer listed does nothing, which is how
   * an order is stopped.
   */
  readonly waiting: readonly Part[];
  /**
   * They hold the right answers too. The list is empty before the first questions and again after
   * identification.
   */
  readonly questions: readonly IdentityQuestion[];
  readonly is_identified: boolean;
  readonly ended: ScreeningStatus | null;
}

export const bureauOrders = table<BureauOrder>('bureau_order');

/** Only while this process runs: the bureaus know whom they look for, and no file does. */
const numbers = new Map<string, string>();
/**
 * The time is part of the key, so an id that came up again at another time would not find an older
 * number.
 */
const numberKey = ({ id, ordered_at }: BureauOrder): string => `${id} ${ordered_at}`;

/**
 * Counted from the start of the search. Counties follow a day apart: 'county-0' takes one day and
 * 'county-1' two.
 */
export const minutesOf = (part: Part): number => {
  const [kind, index] = part.split('-');
  return { credit: 3, eviction: 5, income: 7, national: 60, county: MINUTES_PER_DAY * (1 + Number(index ?? 0)) }[kind as 'credit']!;
};

/** By the size of its search. */
const COUNTIES = 3;

export function partsOf(type: ScreeningPackageType, state: string): Part[] {
  const { isBackgroundCheck, isCreditCheck, isFullCheck, isFullPlusCheck } = ScreeningPackageHelper;
  const { transUnionBackground, transUnionEviction } = ScreeningConstants.notValidStates;
  const isFull = isFullCheck(type) || isFullPlusCheck(type);
  const sizes = ScreeningConstants.activePackages.filter((other) => !isCreditCheck(other)).map((other) => other === type);
  // The place among the active packages without a credit check sets the number of counties, from 1
  // to 3 and then from 1 again: the fifth package has index 4 and gets 2. A package not in that
  // list has index -1 and gets 0.
  const counties = (sizes.indexOf(true) % COUNTIES) + 1;
  // The state only limits full checks; a plain background check is made in each of them.
  const hasBackground = isBackgroundCheck(type) || (isFull && !transUnionBackground.includes(state));
  return [
    ...(isCreditCheck(type) || isFull ? (['credit'] as const) : []),
    ...(isFull && !transUnionEviction.includes(state) ? (['eviction'] as const) : []),
    ...(isFullPlusCheck(type) ? (['income'] as const) : []),
    ...(hasBackground ? (['national', ...Array.from({ length: counties }, (_, index) => `county-${index}` as const)] as const) : []),
  ];
}

interface NewOrder {
  readonly reference: number;
  readonly package_type: ScreeningPackageType;
  /** Of the home. */
  readonly state: string;
  readonly subject: Subject;
  /** Nine digits. */
  readonly ssn: string;
}

/** Nothing is looked up before `startSearch`. */
export function placeOrder(work: Work, { reference, package_type, state, subject, ssn }: NewOrder): void {
  const waiting = partsOf(package_type, state);
  const kind = kindOf(ssn);
  const order = work.store.add(bureauOrders, {
    reference,
    subject,
    kind,
    last4: ssn.slice(-4),
    ordered_at: work.now,
    waiting,
    questions: [],
    // The credit bureau asks whom it knows.
    is_identified: !waiting.includes('credit') || !!findingsOf(kind).isUnknown,
    ended: null,
  });
  // The key needs the id that the store has given, so this can't come before the order is added.
  numbers.set(numberKey(order), ssn);
}

/**
 * If a reference was ordered more than once, the last order counts.
 */
const orderOf = ({ store }: Work, reference: number): BureauOrder | undefined => store.by(bureauOrders, 'reference', reference).at(-1);

/** Whether the applicant has to answer questions first. */
export const isAsking = (work: Work, reference: number): boolean => !orderOf(work, reference)!.is_identified;

/**
 * Only for an order that is identified. Otherwise its jobs would find it unidentified when they
 * run, do nothing and not be scheduled again.
 */
export const startSearch = (work: Work, reference: number): void => search(work, orderOf(work, reference)!);

export const askedIdentity = (work: Work, reference: number): readonly IdentityQuestion[] => orderOf(work, reference)?.questions ?? [];

/** New ones each time. */
export function askIdentity(work: Work, reference: number): readonly IdentityQuestion[] {
  // The new questions replace the old, so answers to an earlier set no longer count.
  const order = orderOf(work, reference)!;
  return work.store.change(bureauOrders, order.id, { questions: askAbout(order.subject) }).questions;
}

/** Whether all answers to the last questions are right. The search begins then. */
export function answerIdentity(work: Work, reference: number, answers: readonly string[]): boolean {
  const order = orderOf(work, reference)!;
  // `every` is true for an empty list, so without the check of the length an order that was never
  // asked anything would pass. Answers are matched by position.
  const isRight = order.questions.length > 0 && order.questions.every(({ right }, index) => answers[index] === right);
  if (isRight) identify(work, order);
  return isRight;
}

/**
 * The questions are cleared in the same step, so sending the right answers again fails and starts
 * no second search.
 */
export function identify(work: Work, { id }: BureauOrder): void {
  search(work, work.store.change(bureauOrders, id, { is_identified: true, questions: [] }));
}

/** What hasn't been found by then is not looked for. */
export function withdrawOrder(work: Work, reference: number): void {
  const order = orderOf(work, reference);
  // Jobs already scheduled stay scheduled, but find their part gone. Unlike endOrder, this tells
  // the host nothing.
  if (order) work.store.change(bureauOrders, order.id, { waiting: [], ended: ScreeningStatus.Canceled });
}

/**
 * All parts are scheduled at once and run side by side; none waits for another.
 */
const search = (work: Work, { id, waiting }: BureauOrder): void =>
  waiting.forEach((part) => work.later(delivery, minutesOf(part), { order: id, part }));

export const delivery = job<{ order: number; part: string }>('screening_delivery', ({ order, part }, work) => {
  // Days can pass between scheduling and delivery, so the job carries only the id and looks at the
  // order as it is now.
  const found = work.store.find(bureauOrders, order);
  if (found?.is_identified && found.waiting.includes(part as Part)) deliver(work, found, part as Part);
});

export function deliver(work: Work, order: BureauOrder, part: Part): void {
  const waiting = order.waiting.filter((other) => other !== part);
  // Stored before the host is told, so a listener that looks at the order finds this part already
  // gone.
  work.store.change(bureauOrders, order.id, { waiting });
  tell(work, { reference: order.reference, reports: reportOf(work, order, part), isComplete: !waiting.length });
  // Must come after the report is made, which still reads the number. `order` is the row from
  // before the change, but the id and time in its key stay the same.
  if (!waiting.length) numbers.delete(numberKey(order));
}

/** It ends as bureaus can end one. Whoever has to say who they are can still call. */
export function endOrder(work: Work, { id, reference }: BureauOrder, ended: ScreeningStatus): void {
  // With IdRequired the parts keep waiting, so that identify can start the search later; jobs that
  // run until then are skipped. Any other status empties the list for good.
  work.store.change(bureauOrders, id, ended === ScreeningStatus.IdRequired ? { is_identified: false } : { waiting: [], ended });
  tell(work, { reference, ended });
}

export function tell(work: Work, news: Parameters<ReturnType<typeof bureauListener>['hear']>[1]): void {
  for (const { hear } of work.registry.of(bureauListener)) hear(work, news);
}

function reportOf(work: Work, order: BureauOrder, part: Part): ScreeningReports {
  const { subject, kind, last4 } = order;
  const findings = findingsOf(kind);
  // The map doesn't outlive the process. After a restart the report shows five X and the last four
  // digits, which again makes nine places.
  const ssn = numbers.get(numberKey(order)) ?? `XXXXX${last4}`;
  return makeReport(subject, findings, part, ssn, DateTime.fromMillis(work.time, { zone: 'UTC' }));
}

/**
 * Reads neither the store nor the clock: everything it needs is passed in.
 */
export function makeReport(
  subject: Subject,
  findings: ReturnType<typeof findingsOf>,
  part: Part,
  ssn: string,
  now: DateTime,
): ScreeningReports {
  switch (part) {
    case 'credit':
      return { trans_union_credit_report: creditReport(subject, findings, ssn, now) };
    case 'eviction':
      return { trans_union_eviction_report: evictionReport(subject, findings, now) };
    case 'income':
      return { trans_union_income_insights_report: incomeReport(subject, findings) };
    case 'national':
      return { taz_works_reports: [nationalReport(subject, findings, ssn, now)] };
    default:
      // All county parts end up here, and 'county-2' passes on 2. Each delivery holds a list with
      // just its own report, so several of them have to be put together by the receiver.
      return { taz_works_reports: [countyReport(subject, findings, Number(part.split('-')[1]), now)] };
  }
}
