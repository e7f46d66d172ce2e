/*
 * Shows the name, the content and any attached files of an event's template, for reading only. The
 * template comes complete with the modal data, so nothing is loaded here.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { FilesComponent } from '@app/ui/files/list/files.component';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { RichTextComponent } from '@app/ui/services/rich-text/rich-text.component';
import type { SystemEventTemplate } from '../api/system-event';

/**
 * The never in the base class says that the modal closes without a result, so the opener has
 * nothing to wait for but the closing. The files are left out when there are none.
 */
@Component({
  selector: 'event-template-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FilesComponent, ModalModule, RichTextComponent],
  template: `
    <modal size="md">
      <modal-title>{{ template.name }}</modal-title>
      <modal-body>
        <rich-text [text]="template.content" />
        @if (template.files.length) {
          <files [files]="template.files" />
        }
      </modal-body>
    </modal>
  `,
})
export class EventTemplateModalComponent extends ModalBase<{ template: SystemEventTemplate }, never> {
  protected readonly template = this.modalRef.data.template;
}
