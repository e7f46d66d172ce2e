import { computed, linkedSignal } from '@angular/core';
import type { ShownList } from './list-rows.component';

/**
 * The rows of a list that the user has ticked. For a component's field:
 *
 *     protected readonly selection = new Selection(this.list);
 *
 * Rows stay ticked as long as they are listed, whatever the filter, and no longer: nobody changes what is out of sight. One that is on its
 * way to the list can be ticked before it is there. With `startsTicked`, all are ticked that have not been there before.
 */
export class Selection<Row extends { id: number | string }> {
  readonly selectable = computed(() => this.list.items()?.filter(this.isSelectable) ?? []);
  private readonly ids = linkedSignal({
    source: this.selectable,
    computation: (rows: readonly Row[], previous?: { source: readonly Row[]; value: ReadonlySet<Row['id']> }) => {
      const known = new Set(previous?.source.map(({ id }) => id));
      const isTicked = (id: Row['id']) => previous?.value.has(id) || (this.startsTicked && !known.has(id));
      return new Set(rows.map(({ id }) => id).filter(isTicked));
    },
  });
  /** As they were read last. */
  readonly rows = computed(() => this.selectable().filter(({ id }) => this.ids().has(id)));
  readonly count = computed(() => this.rows().length);
  readonly isAll = computed(() => !!this.count() && this.count() === this.selectable().length);

  constructor(
    private readonly list: Pick<ShownList<Row>, 'items'>,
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
