/*
 * Modal for creating a campaign from a name and an import file. The form calls `save`, and when
 * that has succeeded the modal closes with the result, so whoever opened it receives the new
 * campaign. The template for the import file can be fetched from within the modal without leaving
 * the form.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import type { StoredFile } from '@app/core/model/stored-file';
import { WaitingService } from '@app/shell/waiting/waiting.service';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { UploadFileComponent } from '@app/ui/files/fields/upload-file.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { FileOther } from '@app/ui/services/media/file-other';
import { CacToolApi } from './cac-tool.api';
import { CacToolConfig, type Campaign } from './campaign';

@Component({
  selector: 'cac-tool-add-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [LinkDirective, ModalModule, PicklineFormsModule, UploadFileComponent],
  template: `
    <form modal size="md" [formGroup]="form" [send]="save" (sent)="modalRef.close($event)">
      <modal-title i18n>Create a new campaign</modal-title>
      <modal-body>
        <pickline-input
          data-test="campaign-name-field"
          formControlName="name"
          i18n-label
          i18n-placeholder
          label="Campaign name"
          name="name"
          placeholder="Type name here"
          validationField
        />
        <p>
          <button data-test="template" i18n link type="button" (click)="openTemplate()">Download the import file template here.</button
          >&ngsp;
          <ng-container i18n>Please note! You add up to {{ most }} records to one file.</ng-container>
        </p>
        <upload-file formControlName="file" name="file" validationField [fileType]="fileType">
          <ng-template #description i18n>Import landlords and listings</ng-template>
        </upload-file>
      </modal-body>
      <modal-footer>
        <button btn-default i18n modalClose type="button">Cancel</button>
        <button btn data-test="create" i18n type="submit">Create</button>
      </modal-footer>
    </form>
  `,
  styles: `
    p {
      margin-block: var(--space-4);
    }
  `,
})
export class CacToolAddModalComponent extends ModalBase<undefined, Campaign> {
  private readonly cacToolApi = inject(CacToolApi);
  private readonly waitingService = inject(WaitingService);

  /**
   * Tells the upload field which kind of file it is for.
   */
  protected readonly fileType = FileOther.FileCacToolImport;
  /**
   * Formatted once for the hint, always in the American style whatever the browser's language: a
   * limit of 5000 would read 5,000.
   */
  protected readonly most = CacToolConfig.MAX_RECORDS.toLocaleString('en-US');
  /**
   * The keys are also the fields of the request, as `save` passes the raw value on whole. The file
   * starts as null, so the form is invalid until the upload field has set a stored file.
   */
  protected readonly form = new FormGroup({
    name: new FormControl('', { nonNullable: true, validators: [Validators.required, Validators.maxLength(255)] }),
    file: new FormControl<StoredFile | null>(null, Validators.required),
  });
  /**
   * An arrow function, because the form receives it as an input and calls it without the
   * component.
   */
  protected readonly save = () => this.cacToolApi.create(this.form.getRawValue());

  /**
   * Bound to a button of type `button`, so the click does not submit the form around it.
   */
  protected openTemplate(): void {
    // The template belongs to the class, not to the injected instance. The result is not awaited,
    // so the form stays usable meanwhile.
    void this.waitingService.print(CacToolApi.template);
  }
}
