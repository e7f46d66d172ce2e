import type { HttpRequest } from '@angular/common/http';
import { type Observable, defer, finalize, lastValueFrom, tap } from 'rxjs';

/** The forms that wait for an answer, the latest at the end. */
const underWay: Sending[] = [];

/**
 * What a form or an action sends, until it has worked. Nobody who presses the button again can know whether the host had done it before:
 * so a request that is repeated bears the same mark, also when something was changed since. The host gives its first answer again, and
 * changes there what has changed.
 */
export class Sending {
  /** The mark of each request, of this try and of those before: the host carries out the same one once. */
  private marks = new Map<string, string>();
  private formerMarks = this.marks;
  private readonly unanswered = new Set<string>();

  /** With `isMessage` another text is another message: it doesn't take the place of one that may have arrived. */
  constructor(private readonly isMessage = false) {}

  /** For a request that goes out just now. One that somebody else sends meanwhile gets a mark too, which does no harm. */
  static markOf(request: HttpRequest<unknown>): string | undefined {
    // What form data holds can't be compared.
    return request.method === 'GET' || request.body instanceof FormData ? undefined : underWay.at(-1)?.mark(request);
  }

  static answered(mark: string): void {
    for (const sending of underWay) sending.unanswered.delete(mark);
  }

  /** Whether something was sent that has no answer yet. A form may also wait for what its user says in a dialog. */
  get isWaiting(): boolean {
    return this.unanswered.size > 0;
  }

  run<Answer>(send: () => Promise<Answer> | Observable<Answer>): Promise<Answer> {
    // A try may end before it comes to what an earlier one has sent.
    this.formerMarks = this.isMessage ? this.marks : new Map([...this.formerMarks, ...this.marks]);
    this.marks = new Map();
    this.unanswered.clear();
    underWay.push(this);
    const sent = defer(send).pipe(
      // It has arrived: whoever sends the same once more now means it.
      tap({ complete: () => this.forget() }),
      finalize(() => underWay.splice(underWay.indexOf(this), 1)),
    );
    return lastValueFrom(sent, { defaultValue: undefined as Answer });
  }

  private mark({ method, urlWithParams, body }: HttpRequest<unknown>): string {
    const address = `${method} ${urlWithParams} `;
    let request = `${address}${JSON.stringify(body)}`;
    while (this.marks.has(request)) request += ' again';
    const mark = this.formerMarks.get(request) ?? this.markOfChanged(address) ?? crypto.randomUUID();
    this.marks.set(request, mark);
    this.unanswered.add(mark);
    return mark;
  }

  /** What an earlier try has sent may still be without an answer: a wizard goes through its steps once more before it comes to that. */
  private forget(): void {
    const answered = new Set(this.marks.values());
    this.formerMarks = new Map([...this.formerMarks].filter(([, mark]) => !answered.has(mark)));
    this.marks.clear();
  }

  /** Where several were sent to one address, nothing tells which of them has changed. */
  private markOfChanged(address: string): string | undefined {
    const marksIn = (marks: Map<string, string>) =>
      new Set([...marks].flatMap(([request, mark]) => (request.startsWith(address) ? mark : [])));
    const [mark, ...others] = marksIn(this.formerMarks);
    return this.isMessage || others.length || marksIn(this.marks).size ? undefined : mark;
  }
}
