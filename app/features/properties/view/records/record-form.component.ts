import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { type AbstractControl, FormGroup } from '@angular/forms';
import { FormFrameDirective } from '@app/ui/forms/frame/form-frame.directive';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import type { HomeRecord } from '../../api/home-records';
import type { RecordFormData } from './record-kind';

/** The fields of one record under the names by which the host refuses them: "insurances.2.company_www". */
export const recordFormGroup = (key: string, position: number, fields: AbstractControl): FormGroup =>
  new FormGroup({ [key]: new FormGroup({ [position]: fields }) });

/** The dialog around them. It closes once the host has accepted the whole list, and keeps what was typed until then. */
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
  protected readonly texts = { add: $localize`Create`, edit: $localize`Update` };

  constructor() {
    super();
    inject(FormFrameDirective).sent.subscribe((answer) => this.modalRef.close(answer));
  }
}
