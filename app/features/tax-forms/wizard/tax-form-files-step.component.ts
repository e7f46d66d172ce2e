/*
 * Shows a row with a download button for each finished form whose recipient is known. The files
 * come from the wizard and name their recipients just by id; `forms` joins them with the
 * recipients in the shared state, which therefore has to be filled still when this step is shown.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { FileDownloadService } from '@app/ui/files/file-download.service';
import type { TaxFormFile } from '../api/tax-form';
import { TaxFormState } from '../tax-form.state';
import { TaxFormPersonComponent } from './tax-form-person.component';

/** The finished forms. */
@Component({
  selector: 'tax-form-files-step',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDefaultDirective, TaxFormPersonComponent],
  template: `
    @for (form of forms(); track form.file.id) {
      <tax-form-person [item]="form.recipient">
        @if (form.recipient.is_shared) {
          <span about data-test="shared" i18n>A copy was sent</span>
        }
        <button
          btn-default
          data-test="download"
          icon="ri-download-line"
          type="button"
          [attr.aria-label]="form.label"
          (click)="fileDownloadService.download(form.file)"
        >
          <ng-container i18n>Download</ng-container>
        </button>
      </tax-form-person>
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-4);
    }

    span {
      color: var(--brand-word);
      font-size: var(--text-sm);
    }
  `,
})
export class TaxFormFilesStepComponent {
  readonly files = input.required<readonly TaxFormFile[]>();

  private readonly state = inject(TaxFormState);
  protected readonly fileDownloadService = inject(FileDownloadService);
  /**
   * Keeps the order of the files. `flatMap` joins and filters in one go: an empty array adds no
   * row, so three files with two known recipients give two rows.
   */
  protected readonly forms = computed(() =>
    this.files().flatMap(({ recipient_id, file }) => {
      const recipient = this.state.recipients().find(({ id }) => id === recipient_id);
      // The button's visible text is the same in all rows, so the label adds the name. `:name:`
      // names the placeholder for translators and is not shown.
      return recipient ? { file, recipient, label: $localize`Download the form of ${recipient.name}:name:` } : [];
    }),
  );
}
