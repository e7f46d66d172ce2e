/*
 * A form control whose value is a record of column keys and booleans, drawn as one checkbox per
 * key. The form hands the record in through `writeValue`, `columns` derives the boxes from it, and
 * `choose` gives a changed record back through the callbacks of the base class.
 */
import { ChangeDetectionStrategy, Component, computed, signal } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { ControlCheckboxComponent } from '@app/ui/forms/checkbox/control-checkbox.component';
import { KitControlBase, provideControl } from '@app/ui/forms/controls/kit-control-base';
import { type ReportGenerateOptionalColumn, reportGenerateOptionalColumnTitleI18n } from '../api/report-filters';

/** A box for each column that the host offers. */
@Component({
  selector: 'report-optional-columns',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ControlCheckboxComponent, FormsModule],
  template: `
    @for (column of columns(); track column.key) {
      <control-checkbox
        data-po="optional-checkbox"
        isBoolean
        [attr.data-test]="column.key"
        [ngModel]="column.isChosen"
        [ngModelOptions]="{ standalone: true }"
        (ngModelChange)="choose(column.key, $event)"
        >{{ column.title }}</control-checkbox
      >
    }
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: repeat(auto-fill, minmax(170px, 1fr));
      gap: var(--space-3);
    }
  `,
  providers: provideControl(() => ReportOptionalColumnsComponent),
})
export class ReportOptionalColumnsComponent extends KitControlBase<Record<string, boolean>> {
  private readonly value = signal<Record<string, boolean>>({});
  /**
   * The keys of the value are the offer itself: a column set to `false` has an empty box, while
   * one missing from the record has no box at all.
   */
  protected readonly columns = computed(() =>
    Object.entries(this.value()).map(([key, isChosen]) => ({
      key,
      isChosen,
      title: reportGenerateOptionalColumnTitleI18n[key as ReportGenerateOptionalColumn],
    })),
  );

  override writeValue(value: Record<string, boolean> | null): void {
    // Null, as after a reset, leaves no boxes.
    this.value.set(value ?? {});
  }

  protected choose(key: string, isChosen: boolean): void {
    // A new record is needed, since the signal compares by identity and `columns` would not follow
    // a change in place. With `{ a: true, b: false }`, choosing `b` gives `{ a: true, b: true }`,
    // and the form's earlier value stays untouched.
    this.value.update((value) => ({ ...value, [key]: isChosen }));
    this.onChange(this.value());
    this.onTouched();
  }
}
