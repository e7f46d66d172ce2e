import { ignoreFailedRequest } from '@app/core/http/ignore-failed-request';

/**
 * Saves a value that is changed without a button. One request after the other, since of two at once the older may arrive last, and what
 * was changed meanwhile goes in one. A refused value is put back.
 */
export class InTurn<Value> {
  private wanted?: Value;
  private isSending = false;

  constructor(
    private readonly send: (value: Value, before: Value) => Promise<unknown>,
    private readonly putBack: (before: Value) => void,
  ) {}

  async keep(value: Value, before: Value): Promise<void> {
    this.wanted = value;
    if (this.isSending) return;
    this.isSending = true;
    let kept = before;
    try {
      while (this.wanted !== kept) {
        const next = this.wanted;
        await this.send(next, kept);
        kept = next;
      }
    } catch (error) {
      this.putBack(kept);
      ignoreFailedRequest(error);
    } finally {
      this.isSending = false;
    }
  }
}
