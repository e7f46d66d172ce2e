/*
 * Keeps several sort columns exclusive and reports their changes as one event. Each
 * `SortDirective` inside finds the group by `SORT_GROUP` and calls `onSort` after it has changed;
 * the group then empties the others and emits. Columns are matched to form controls by position,
 * so both must come in the same order.
 */
import { type AfterContentInit, Directive, booleanAttribute, contentChildren, inject, input, output } from '@angular/core';
import { ControlContainer, type FormGroup } from '@angular/forms';
import type { SortDirection } from '@app/core/model/sort-direction';
import { SORT_GROUP, SortDirective } from './sort.directive';

export interface SortChange {
  key: string;
  direction: SortDirection | null;
}

/** Columns of which one is sorted. They are told apart by their keys, or by the controls of a form group on the same element. */
@Directive({
  selector: 'sort-group, [sortGroup]',
  host: { class: 'sort-group' },
  providers: [{ provide: SORT_GROUP, useExisting: SortGroupDirective }],
})
export class SortGroupDirective implements AfterContentInit {
  readonly isDisabled = input(false, { transform: booleanAttribute });
  readonly sortChange = output<SortChange>();

  /**
   * Only a form group on this very element counts, not one further out.
   */
  private readonly form = inject(ControlContainer, { self: true, optional: true });
  private readonly columns = contentChildren(SortDirective, { descendants: true });

  ngAfterContentInit(): void {
    // Checked once, when the content is first there; columns that come later aren't checked.
    const fault = faultOf(this.columns(), this.controls?.length);
    if (fault) throw new Error(`[sortGroup]: ${fault}`);
  }

  onSort(changed: SortDirective): void {
    const columns = this.columns();
    const at = columns.indexOf(changed);
    const controls = (this.form?.control as FormGroup | undefined)?.controls ?? {};
    // With three controls and the second column changed, `at` is 1, so the first and third become
    // null. Controls that are empty already are left alone, which spares needless value events.
    Object.values(controls).forEach((control, index) => index !== at && control.value && control.setValue(null));
    columns.filter((column) => column !== changed).forEach((column) => column.clear());
    // The key goes first, then the name of the control at the same position.
    this.sortChange.emit({ key: changed.key() ?? this.controls?.[at] ?? '', direction: changed.current() });
  }

  private get controls(): string[] | undefined {
    return this.form ? Object.keys((this.form.control as FormGroup).controls) : undefined;
  }
}

function faultOf(columns: readonly SortDirective[], controls: number | undefined): string | undefined {
  // Columns without a key drop out here, so a shorter list means that some lack one.
  const keys = columns.flatMap((column) => column.key() ?? []);
  if (columns.length < 2) return 'must contain more than 2 elements';
  if (controls !== undefined && !keys.length) {
    return controls === columns.length ? undefined : 'the number of [sort] elements must match the number of controls in the "formGroup"';
  }
  if (new Set(keys).size < keys.length) return '"key" values cannot be duplicated';
  if (!keys.length) return 'should use "key" or "formControlName" (within "fromGroup") for each sort element in the group';
  if (keys.length < columns.length) return '"key" should be defined for each sort element in the group';
  return columns.some((column) => column.disableClear()) ? 'cannot work with the "disableClear" parameter' : undefined;
}
