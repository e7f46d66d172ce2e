import { ChangeDetectionStrategy, Component, afterNextRender, inject, input } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { FormFrameDirective } from '@app/ui/forms/frame/form-frame.directive';
import { FormRows } from '@app/ui/forms/model/form-rows';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import type { HomeRecord } from '../../api/home-records';
import type { RecordFormData } from './record-kind';

/** The fields of one record, as an entry of its list: what is sent is a change of the home. */
export const recordFormGroup = (key: string, item: HomeRecord | undefined, fields: FormGroup): FormGroup =>
  new FormGroup({ [key]: new FormRows(() => fields, [item]) });

/** The dialog around them. It closes once the host has accepted the change, and keeps what was typed until then. */
@Component({
  selector: 'form[recordForm]',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule],
  template: `
    <modal>
      <modal-title>{{ heading()[isNew ? 'add' : 'edit'] }}</modal-title>
      <modal-body>
        @if (isNew && note()) {
          <p class="note">{{ note() }}</p>
        }
        @if (subheading()) {
          <h3>{{ subheading() }}</h3>
        }
        <ng-content />
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="create-item" type="submit">{{ isNew ? texts.add : texts.edit }}</button>
      </modal-footer>
    </modal>
  `,
  styles: `
    :host {
      display: contents;
    }

    h3 {
      margin-bottom: var(--space-3);
      font-size: var(--text-lg);
    }

    .note {
      margin-bottom: var(--space-4);
      color: var(--muted);
    }
  `,
})
export class RecordFormComponent extends ModalBase<RecordFormData<HomeRecord>, unknown> {
  readonly heading = input.required<{ add: string; edit: string }>();
  readonly subheading = input<string>();
  /** For a new one. */
  readonly note = input<string>();

  protected readonly isNew = !this.modalRef.data.item;
  protected readonly texts = { add: $localize`Add`, edit: $localize`Update` };

  constructor() {
    super();
    const frame = inject(FormFrameDirective);
    frame.sent.subscribe((answer) => this.modalRef.close(answer));
    // A new one is to be sent even with the values that it begins with.
    if (this.isNew) afterNextRender(() => frame.keep({}));
  }
}
