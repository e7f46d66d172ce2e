import type { AbstractControl } from '@angular/forms';
import type { Observable } from 'rxjs';

export type Sending<Answer> = Promise<Answer> | Observable<Answer>;

export interface WizardStep {
  id: string;
  /** One of the wizard's categories. Their steps stand together. */
  category: string;
  title?: string | (() => string);
  description?: string | (() => string);
  /** What is entered here. The wizard's form holds it under the step's id, so it can't be part of another form. */
  control?: AbstractControl;
  /** Its control is a single choice, and choosing moves on. Without a body of its own, the step asks for yes or no. */
  isChoice?: boolean;
  /** The next button waits for an answer that is right, instead of telling what is wrong. */
  isNextHeld?: boolean;
  /** Whether earlier answers, or signals, ask for this step at all. */
  when?: () => boolean;
  /** Runs before the wizard moves on from here, and again once its answers have changed. A failure, or false, keeps the user here. */
  save?: () => Sending<unknown>;
  nextText?: string | (() => string | undefined);
  /** What is entered here outlives no reload: it is asked for again. */
  isSecret?: boolean;
  /** It has been done on an earlier visit. */
  isCompleted?: boolean;
  /** The same, where only the answers before it tell. */
  isDoneBefore?: () => boolean;
  /** The user may go on, but it didn't work out: no check mark tells that it did. */
  hasFailed?: () => boolean;
}

export interface WizardOptions<Answer> {
  /** The titles of the categories by their ids, in their order. */
  categories: Record<string, string>;
  /** In the order of the categories. */
  steps: readonly WizardStep[];
  /** After the last step, with the answers that count, by step. When it fails, or gives false, the wizard stays there. */
  send: (answers: Record<string, unknown>) => Sending<Answer | false>;
  /** Leads on. From now on, nobody is asked about leaving. */
  sent(answer: Answer): unknown;
  finishText?: string;
  /** For forms in a few pages: each category stands there as a whole, under one button. */
  isWholeCategory?: boolean;
  /** Whoever answers the last question of a category moves on by the button, as after a form. */
  isCategoryConfirmed?: boolean;
  /** False for steps that save themselves: they stay done when the user goes back over them. */
  isBackResetCompleted?: boolean;
  /** Whoever leaves finds again what was saved with each step, or with the last one of a category. They are asked only for what came after. */
  savedBy?: 'step' | 'category';
  /** Whether something would be lost, where the fields don't tell. */
  isChanged?: () => boolean;
  /** In the place of the usual question, such as whether a draft shall be deleted. Nothing where the usual one will do. */
  leave?: (isClosed: boolean) => Promise<boolean> | undefined;
  /** Under this name the answers outlive a reload of the tab. They lie open there: nothing for numbers of accounts and the like. */
  storageKey?: string;
}
