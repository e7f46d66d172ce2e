/*
 * Lists the faults of one import row, each with its label, the value that was read and the first
 * message about it. The errors of the row supply the paths; each path is then looked up in the
 * mapped data for the value and in the form for the asterisk.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { type FormGroup, Validators } from '@angular/forms';
import { IMPORT_CONFIG, labelOf } from './import-config';
import type { ImportRow } from './import.api';

/** What is wrong with a row, above the form that corrects it. */
@Component({
  selector: 'import-validation-error-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <i aria-hidden="true" class="ri-error-warning-fill"></i>
    <div>
      <b i18n>The following fields contain validation error.</b>
      <p i18n>In order to proceed, you are required to complete the fields marked with an asterisk only.</p>
      <ul>
        @for (error of errors(); track error.label) {
          <li [attr.data-test]="error.label + '-validation'">
            <b>{{ error.label }}{{ error.isRequired ? ' *' : '' }}</b> - {{ error.value }} ({{ error.text }})
          </li>
        }
      </ul>
    </div>
  `,
  styles: `
    :host {
      display: flex;
      gap: var(--space-3);
      margin-bottom: var(--space-5);
      padding: var(--space-4);
      border-radius: var(--radius);
      background: var(--danger-tint);
      color: var(--text);
      font-size: var(--text-sm);
    }

    i {
      color: var(--danger);
      font-size: 20px;
      line-height: 1;
    }

    b {
      color: var(--ink);
    }

    ul {
      margin-top: var(--space-2);
    }

    li {
      overflow-wrap: anywhere;
    }
  `,
})
export class ImportValidationErrorListComponent {
  readonly row = input.required<ImportRow>();
  /** The edit form, which knows what must be there. */
  readonly form = input.required<FormGroup>();

  private readonly config = inject(IMPORT_CONFIG);
  /**
   * Only the first message of each path is shown. A path without a control in the form gets no
   * asterisk. hasValidator compares by reference, so Validators.required has to be on the control
   * itself, not wrapped in another function.
   */
  protected readonly errors = computed(() =>
    Object.entries(this.row().errors).map(([path, [text]]) => ({
      label: labelOf(this.config, path),
      value: valueAt(this.row().mapped_data, path),
      text,
      isRequired: !!this.form().get(path)?.hasValidator(Validators.required),
    })),
  );
}

/**
 * Follows a dotted path key by key. A null on the way gives '' instead of an error: 'a.b' in { a:
 * null } is ''. Values such as 0 and false are kept.
 */
const valueAt = (data: unknown, path: string): unknown =>
  path.split('.').reduce((found, key) => (found as Record<string, unknown> | null | undefined)?.[key], data) ?? '';
