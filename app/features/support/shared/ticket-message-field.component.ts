import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { UploadFilesComponent } from '@app/ui/files/fields/upload-files.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { VellumEditorComponent } from '@app/ui/forms/rich-text/vellum-editor.component';
import { FileOther } from '@app/ui/services/media/file-other';
import type { TicketMessageForm } from './ticket-message.form';

/** Text and files of a reply, and beside these the buttons that are put into it. */
@Component({
  selector: 'ticket-message-field',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PicklineFormsModule, UploadFilesComponent, VellumEditorComponent],
  template: `
    <div [formGroup]="form()">
      @if (form().isPlain) {
        <pickline-textarea
          data-test="message"
          formControlName="message"
          i18n-label
          i18n-placeholder
          label="Your reply"
          placeholder="Write a reply"
          validationField
          [rows]="2"
        />
      } @else if (form().draftKey(); as key) {
        <vellum-editor
          autosave
          data-test="message"
          formControlName="message"
          i18n-label
          label="Your reply"
          type="light"
          validationField
          [autosaveKey]="key"
        />
      }
      <footer>
        <upload-files formControlName="files" name="files" type="attachment" uploaderType="small" validationField [fileType]="fileType">
          <ng-template #title i18n>Add files</ng-template>
        </upload-files>
        <ng-content />
      </footer>
    </div>
  `,
  styles: `
    :host {
      /* What was said before is worth more room. */
      --editor-height: 56px;
    }

    div {
      display: grid;
      gap: var(--space-2);
    }

    footer {
      display: flex;
      flex-wrap: wrap;
      gap: var(--space-2);
      align-items: center;
      justify-content: flex-end;
    }

    upload-files {
      flex: 1 1 220px;
    }
  `,
})
export class TicketMessageFieldComponent {
  readonly form = input.required<TicketMessageForm>();

  protected readonly fileType = FileOther.Feedback;
}
