import { computed, linkedSignal } from '@angular/core';
import type { ShownList } from './list-rows.component';

/**
 * The rows of a list that the user has ticked. For a component's field:
 *
 *     protected readonly selection = new Selection(this.list);
 *
 * Another page or filter clears it: nobody changes what is out of sight. Rows that are only read again stay ticked, and so do those that
 * another filter still lists where further rows are added to the others. With `startsTicked`, all are ticked that have not been there before.
 */
export class Selection<Row extends { id: number | string }> {
  readonly selectable = computed(() => this.list.items()?.filter(this.isSelectable) ?? []);
  private readonly ids = linkedSignal({
    source: () => ({ question: this.list.isAppending || this.list.question?.(), rows: this.selectable() }),
    computation: (
      { question, rows },
      previous?: { source: { question: unknown; rows: readonly Row[] }; value: ReadonlySet<Row['id']> },
    ) => {
      const former = previous?.source.question === question ? previous : undefined;
      const known = new Set(former?.source.rows.map(({ id }) => id));
      return new Set(rows.flatMap(({ id }) => ((known.has(id) ? former!.value.has(id) : this.startsTicked) ? id : [])));
    },
  });
  /** As they were read last. */
  readonly rows = computed(() => this.selectable().filter(({ id }) => this.ids().has(id)));
  readonly count = computed(() => this.rows().length);
  readonly isAll = computed(() => !!this.count() && this.count() === this.selectable().length);

  constructor(
    private readonly list: Pick<ShownList<Row>, 'items' | 'question' | 'isAppending'>,
    readonly isSelectable: (row: Row) => boolean = () => true,
    private readonly startsTicked = false,
    /** Why a row can't be ticked: its box is there, and says so. Without a reason there is none. */
    readonly refusal: (row: Row) => string | null | undefined = () => null,
  ) {}

  has({ id }: Row): boolean {
    return this.ids().has(id);
  }

  tick({ id }: Row, isTicked: boolean): void {
    const others = [...this.ids()].filter((other) => other !== id);
    this.ids.set(new Set(isTicked ? [...others, id] : others));
  }

  tickAll(isTicked: boolean): void {
    this.ids.set(new Set(isTicked ? this.selectable().map(({ id }) => id) : []));
  }
}
