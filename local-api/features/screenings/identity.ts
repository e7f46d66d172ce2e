import { ScreeningStatus } from '@app/features/screening/api/screening-request';
import { type ScreeningVerification, VerificationResult } from '@app/features/screening/api/screening-request-body';
import type { Call } from '../../core/call';
import { invalid, notFound } from '../../core/errors';
import { job } from '../../core/feature';
import { list, record, text } from '../../core/fields';
import { millisecondsOf, toServerTime } from '../../core/time';
import type { Work } from '../../core/work';
import { answerIdentity, askIdentity, askedIdentity } from '../screening-bureaus/bureau-orders';
import { type ScreeningRow, isApplicant, screeningRequests } from './requests';

const TRIES = 3;
const MINUTES = 5;

/** The bureau waits for this applicant, or has given up on them. */
function checked(call: Call): ScreeningRow {
  const request = call.row(screeningRequests);
  const isDue = request.is_awaiting_renter_identity_verification || request.status === ScreeningStatus.IdRequired;
  if (!isApplicant(request, call.me) || !isDue) throw notFound('There is nothing to answer here.');
  return request;
}

const secondsLeft = ({ answer_until }: ScreeningRow, { time }: Work): number =>
  answer_until ? Math.max(0, Math.round((millisecondsOf(answer_until) - time) / 1000)) : 0;

function tell(call: Call, request: ScreeningRow): ScreeningVerification {
  const seconds_left = secondsLeft(request, call);
  return {
    questions: seconds_left
      ? askedIdentity(call, request.id).map(({ text: question, choices }) => ({ text: question, choices: [...choices] }))
      : [],
    seconds_left,
    attempts_left: request.status === ScreeningStatus.IdRequired ? 0 : TRIES - request.tries,
  };
}

export const running = (call: Call): ScreeningVerification => tell(call, checked(call));

/** Whoever reloads the page goes on with the same questions, by the same clock. */
export function start(call: Call): ScreeningVerification {
  const request = checked(call);
  if (secondsLeft(request, call) || request.tries >= TRIES || request.status === ScreeningStatus.IdRequired) return tell(call, request);
  askIdentity(call, request.id);
  const tries = request.tries + 1;
  if (tries === TRIES) call.later(lastChance, MINUTES, request.id);
  return tell(call, call.store.change(screeningRequests, request.id, { tries, answer_until: toServerTime(call.time + MINUTES * 60_000) }));
}

const block = ({ store }: Pick<Work, 'store'>, { id }: ScreeningRow): ScreeningRow =>
  store.change(screeningRequests, id, {
    status: ScreeningStatus.IdRequired,
    is_awaiting_renter_identity_verification: false,
    answer_until: null,
  });

/** Somebody has left the page for good. */
export const lastChance = job('end the last identity check', (id: number, work) => {
  const request = work.store.find(screeningRequests, id);
  if (request?.is_awaiting_renter_identity_verification) block(work, request);
});

export function answer(call: Call): { result: VerificationResult } {
  const request = checked(call);
  const { answers } = call.body({ answers: list(record({ choice_key: text(10) }), 20) });
  if (request.status === ScreeningStatus.IdRequired) return { result: VerificationResult.Blocked };
  if (!secondsLeft(request, call)) {
    if (!request.answer_until) throw invalid({}, 'Please read the questions first.');
    return { result: request.tries < TRIES ? VerificationResult.Timeout : VerificationResult.Blocked };
  }
  const isRight = answerIdentity(
    call,
    request.id,
    answers.map(({ choice_key }) => choice_key),
  );
  if (isRight) {
    call.store.change(screeningRequests, request.id, {
      status: ScreeningStatus.InProcess,
      is_awaiting_renter_identity_verification: false,
      answer_until: null,
    });
    return { result: VerificationResult.Passed };
  }
  if (request.tries >= TRIES) {
    block(call, request);
    return { result: VerificationResult.Blocked };
  }
  call.store.change(screeningRequests, request.id, { answer_until: null });
  return { result: VerificationResult.Incorrect };
}
