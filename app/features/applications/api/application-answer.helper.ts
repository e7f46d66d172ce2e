/*
 * Decides which fields a question of an application shows, and merges what was entered into the
 * answers.
 */
import type { ApplicationAnswer } from './application';

type Asked = Readonly<
  Pick<ApplicationAnswer, 'is_yes' | 'is_tick_required' | 'is_answer_required_after_yes' | 'is_answer_required_after_no'>
>;

export class ApplicationAnswerHelper {
  static isShowYesNo({ is_tick_required }: Pick<Asked, 'is_tick_required'>): boolean {
    return is_tick_required;
  }

  static isShowExplain({ is_yes, is_tick_required, is_answer_required_after_yes, is_answer_required_after_no }: Asked): boolean {
    if (!is_tick_required) return true;
    // Neither yes nor no has been picked, so there is nothing to explain yet.
    if (is_yes === null) return false;
    return is_yes ? is_answer_required_after_yes : is_answer_required_after_no;
  }

  /** The list as it is, with what the form holds for each. */
  static getUpdatedAnswers<Answer extends Asked>(
    answers: readonly Answer[],
    entered: readonly Pick<ApplicationAnswer, 'is_yes' | 'explain'>[],
  ): Answer[] {
    // Matched by position, not by id, so both lists need the same order. An answer without an
    // entry stays unchanged.
    return answers.map((answer, index) => ({ ...answer, ...entered[index] }));
  }
}
