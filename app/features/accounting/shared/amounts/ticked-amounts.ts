import { computed, effect, signal, untracked } from '@angular/core';
import { type FormControl, type FormGroup, FormRecord } from '@angular/forms';
import { totalsOf } from '@app/core/model/money';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import type { Selection } from '@app/ui/patterns/list/selection';

interface AmountRow {
  id: number | string;
  currency: string;
}

/** Rows have amounts while they are ticked: each a form of its own, which the page makes. For a component's field. */
export class TickedAmounts<Row extends AmountRow, Form extends FormGroup = FormGroup<{ amount: FormControl<number | null> }>> {
  /** By the ids of the rows. */
  readonly group = new FormRecord<Form>({});

  private readonly made = signal<ReadonlyMap<Row, Form>>(new Map());
  private readonly value = controlValueSignal(this.group);
  /** One for each currency. */
  readonly totals = computed(() => {
    const value = this.value() as Record<string, { amount: number | null } | undefined>;
    return totalsOf(this.selection.rows(), ({ id }) => value[id]?.amount);
  });

  constructor(
    readonly selection: Selection<Row>,
    private readonly create: (row: Row) => Form,
  ) {
    effect(() => {
      const rows = selection.rows();
      untracked(() => this.follow(rows));
    });
  }

  of(row: Row): Form | undefined {
    return this.made().get(row);
  }

  /** A row that was read again may allow less than before. What was typed stays. */
  private follow(rows: readonly Row[]): void {
    const made = new Map(rows.map((row) => [row, this.made().get(row) ?? this.createAgain(row)]));
    const ids = new Set(rows.map(({ id }) => String(id)));
    for (const id of Object.keys(this.group.controls)) if (!ids.has(id)) this.group.removeControl(id);
    for (const [{ id }, form] of made) if (this.group.controls[id] !== form) this.group.setControl(String(id), form);
    this.made.set(made);
  }

  private createAgain(row: Row): Form {
    const form = this.create(row);
    const former = this.group.controls[row.id];
    if (former) form.reset(former.getRawValue() as never);
    if (former?.dirty) form.markAsDirty();
    return form;
  }
}
