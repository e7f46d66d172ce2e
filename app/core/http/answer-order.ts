/** Answers may overtake each other: what was asked for last counts, whatever arrives afterwards. */
export class AnswerOrder {
  private asked = 0;
  private readonly answered = new Map<string, number>();

  /** For a question that is asked now. Once its answer is there, tells whether that still counts, or a part of it. */
  ask(): (part?: string) => boolean {
    const turn = ++this.asked;
    return (part = '') => {
      if (turn < (this.answered.get(part) ?? 0)) return false;
      this.answered.set(part, turn);
      return true;
    };
  }
}
