/*
 * Describes a screening question as the API stores it, with its text in a related record and its
 * flags as attributes. From three of those flags it derives the label for the kind of answer.
 */
import type { Model } from '@app/core/http/api-record';

export const QUESTIONS_MAX_AMOUNT = 20;
export const QUESTION_MAX_LENGTH = 200;

interface QuestionText {
  question: string;
  created_at: string | null;
  updated_at: string | null;
}

/** Asked of every applicant, who says yes or no, or writes a short answer. */
export interface ApplicationQuestionRecord {
  type: 'application_screening_question';
  section: 'applications_settings';
  attributes: {
    is_show: boolean;
    is_tick_required: boolean;
    is_answer_required_after_yes: boolean;
    is_answer_required_after_no: boolean;
  };
  relations: { application_screening_question_text: { type: 'application_screening_question_text'; attributes: QuestionText } };
}

export type ApplicationQuestion = Model<ApplicationQuestionRecord>;

type AnswerType = Pick<ApplicationQuestion, 'is_tick_required' | 'is_answer_required_after_yes' | 'is_answer_required_after_no'>;

/**
 * The tick flag decides first; without it the other two are not looked at. With a tick, one
 * explanation flag is enough: after_yes false and after_no true give "Yes/No with explanation".
 */
export function getAnswerTypeLabel({ is_tick_required, is_answer_required_after_yes, is_answer_required_after_no }: AnswerType): string {
  if (!is_tick_required) return $localize`Short answer`;
  const isExplained = is_answer_required_after_yes || is_answer_required_after_no;
  return isExplained ? $localize`Yes/No with explanation` : $localize`Yes/No`;
}
