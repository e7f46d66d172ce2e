/*
 * Makes sample answers on whether an action is allowed, starting from a random one. The code tells
 * two refusals apart: with a code the action is disallowed, without one it is hidden. The setters
 * change the sample and return it, so calls can be chained.
 */
import { type Members, SampleRandom } from './sample-random';
import { SampleModel } from './sample-model';

/** Whether an action is offered, as `ActionRule` reads it. */
export class ActionRuleSample extends SampleModel {
  allowed = this.randomBoolean();
  code: string | null | undefined;
  message: string | null = null;

  constructor(
    public codes?: Members | readonly string[],
    values?: { allowed?: boolean; code?: string | null },
  ) {
    super();
    this.code = this.allowed ? null : this.randomCode();
    // Without a code it would hide the action.
    const isForbidden = values?.allowed === false && !('code' in values);
    // `{ allowed: false }` gets a random code, while `{ allowed: false, code: null }` keeps its
    // null, because the key is present.
    this.updateSelf(isForbidden ? { ...values, code: this.randomCode() } : values);
  }

  setAsHidden(): this {
    this.updateSelf({ allowed: false, code: null });
    return this;
  }

  setAsAllowed(): this {
    this.updateSelf({ allowed: true, code: null });
    return this;
  }

  /**
   * The default also applies to undefined, so `setTo(false)` draws a code.
   */
  setAsDisallowed(code = this.randomCode()): this {
    this.updateSelf({ allowed: false, code });
    return this;
  }

  setTo(isAllowed: boolean, code?: string): this {
    return isAllowed ? this.setAsAllowed() : this.setAsDisallowed(code);
  }

  randomCode(): string | undefined {
    return this.codes ? SampleRandom.element(Object.values(this.codes) as string[]) : SampleRandom.word();
  }
}
