/*
 * Shows a modal that logs a call with a lead, or changes one logged before. The data of the modal
 * decides which: with an `id` it is a change, without one an addition. The result of the call is
 * asked here, while the remaining fields are drawn by `lead-logged-fields` on the same form group.
 * `save` resolves with the stored call, and the modal closes with it.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import type { Entered } from '@app/ui/forms/frame/form-frame.directive';
import { ControlRadioTagComponent } from '@app/ui/forms/choices/control-radio-tag.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { transMapper } from '@app/ui/services/text/trans-mapper';
import type { LeadCall } from '../api/lead';
import { leadCallResultI18n } from '../api/lead-labels';
import type { LeadCallResult } from '../api/lead-terms';
import { LeadTimelineApi } from '../api/lead-timeline.api';
import { LeadLoggedFieldsComponent } from './lead-logged-fields.component';
import { loggedControls, timeControl } from './logged';

@Component({
  selector: 'lead-log-call-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ControlRadioTagComponent, LeadLoggedFieldsComponent, ModalModule, PicklineFormsModule],
  template: `
    <form modal size="sm" [edits]="call.id" [formGroup]="form" [send]="save" (sent)="modalRef.close($event)">
      <modal-title i18n>Log a call</modal-title>
      <modal-body>
        <control-radio-group
          aria-label="Result of the call"
          data-test="call-result"
          formControlName="result"
          i18n-aria-label
          name="result"
          validationField
        >
          @for (option of results; track option.key) {
            <control-radio-tag [key]="option.key">{{ option.value }}</control-radio-tag>
          }
        </control-radio-group>
        <lead-logged-fields kind="call" [form]="form" />
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="create" type="submit">{{ submit }}</button>
      </modal-footer>
    </form>
  `,
})
export class LeadLogCallModalComponent extends ModalBase<Pick<LeadCall, 'lead_id'> & Partial<LeadCall>, LeadCall> {
  private readonly leadTimelineApi = inject(LeadTimelineApi);

  /**
   * Comes before the fields below, which read it as they are set.
   */
  protected readonly call = this.modalRef.data;
  protected readonly results = transMapper(leadCallResultI18n);
  protected readonly submit = this.call.id ? $localize`Update` : $localize`Create`;
  /**
   * `call_at` has to keep this name, since `lead-logged-fields` binds to it for the kind `call`.
   * The result starts as null for a new call, so the user has to choose one.
   */
  protected readonly form = new FormGroup({
    result: new FormControl<LeadCallResult | null>(this.call.result ?? null, Validators.required),
    ...loggedControls(this.call),
    call_at: timeControl(this.call.call_at),
  });

  /**
   * An arrow function keeps `this` when the form calls it through `[send]`.
   */
  protected readonly save = (entered: Entered<typeof this.form>): Promise<LeadCall> => {
    const { id, lead_id } = this.call;
    // With `{ id: 9, lead_id: 4 }` this patches `/leads/calls/9` with what the form hands over.
    // With `{ lead_id: 4 }` alone, the line below posts all values of the form, and adds the lead
    // because the path doesn't name it.
    if (id) return this.leadTimelineApi.updateCall(id, entered as Partial<LeadCall>);
    return this.leadTimelineApi.addCall({ lead_id, ...(this.form.getRawValue() as Partial<LeadCall>) });
  };
}
