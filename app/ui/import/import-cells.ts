/*
 * Two small cells for a row: a pencil button that runs the callback it is given, and the faults of
 * the row as labelled texts in the danger colour. Neither keeps state of its own; what they show
 * and do comes in through required inputs.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { BtnIconDirective } from '../buttons/btn-icon.directive';

/** Opens the dialog that corrects a row. */
@Component({
  selector: 'import-edit',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnIconDirective],
  template: `
    <button
      btn-icon
      color="neutral"
      data-test="edit-row"
      i18n-title
      icon="ri-pencil-line"
      size="sm"
      title="Edit"
      transparent
      type="button"
      [disabled]="isBusy()"
      (click)="edit()()"
    ></button>
  `,
})
export class ImportEditComponent {
  /**
   * The input holds a function, so the template calls twice: `edit()` reads the signal, and the
   * second pair of brackets runs the callback.
   */
  readonly edit = input.required<() => unknown>();
  /** It is being checked. */
  readonly isBusy = input.required<boolean>();
}

/** What the user has to correct before the import starts. */
@Component({
  selector: 'import-faults',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @for (fault of faults(); track fault.label) {
      <span
        ><b>{{ fault.label }}:</b> {{ fault.text }}</span
      >
    }
  `,
  styles: `
    :host {
      color: var(--danger-ink);
      font-size: var(--text-sm);
    }

    span {
      display: inline-block;
      margin-inline-end: var(--space-4);
    }
  `,
})
export class ImportFaultsComponent {
  /**
   * The loop tracks by `label`, so labels have to differ within one row.
   */
  readonly faults = input.required<readonly { label: string; text: string }[]>();
}
