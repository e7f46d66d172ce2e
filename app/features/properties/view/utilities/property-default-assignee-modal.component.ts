/*
 * Lets the user pick an assignee, explains what the choice means, and creates or updates the
 * assignment. Two values run side by side: the form control holds one id made of the person's id
 * and type, while `chosen` holds what the select reports. The explanation, the Save button and the
 * request body are all built from `chosen`, not from the control. The form is given `save` to send
 * with, and its sent event closes the modal.
 */
import { ChangeDetectionStrategy, Component, computed, inject, signal } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { AssigneeFormHelper, AssigneeType } from '@app/features/contacts/contact/api/assignee';
import { ContactStatus } from '@app/features/contacts/contact/api/contact-status';
import { MaintenanceDefaultAssigneeApi } from '@app/features/maintenance/api/maintenance-default-assignee.api';
import {
  type ChosenAssignee,
  MaintenanceAssigneeSelectComponent,
} from '@app/features/maintenance/pickers/maintenance-assignee-select.component';
import { ExplanationMessageComponent } from '@app/ui/display/explanation-message/explanation-message.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import type { DefaultAssigneeData } from './property-default-assignee-action.service';

/** Chooses who gets the new maintenance requests of a property. */
@Component({
  selector: 'property-default-assignee-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ExplanationMessageComponent, MaintenanceAssigneeSelectComponent, ModalModule, PicklineFormsModule],
  template: `
    <form modal size="sm" [formGroup]="form" [send]="save" (sent)="modalRef.close($event)">
      <modal-title i18n>Default assignee</modal-title>
      <modal-body>
        <maintenance-assignee-select
          allowClear
          formControlName="assignee_id"
          i18n-label
          i18n-placeholder
          label="Assignee"
          placeholder="Unassigned"
          validationField
          [filter]="team"
          (onAssigneeChange)="chosen.set($event)"
        />
        <explanation-message aria-live="polite" [attr.data-test]="outlook()">
          @let name = chosen()?.name;
          @switch (outlook()) {
            @case ('nobody') {
              <ng-container i18n>Choose who gets the new maintenance requests of {{ property.name }}, whoever reports them.</ng-container>
            }
            @case ('team') {
              <ng-container i18n>New maintenance requests of {{ property.name }} are assigned to {{ name }}.</ng-container>
            }
            @case ('connected') {
              <ng-container i18n
                >New maintenance requests of {{ property.name }} are assigned to {{ name }}, and shared at once.</ng-container
              >
            }
            @case ('unconnected') {
              <ng-container i18n>{{ name }} isn't connected with you yet, and won't see the requests that are assigned.</ng-container>
            }
          }
        </explanation-message>
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="save" i18n type="submit" [disabled]="!chosen()">Save</button>
      </modal-footer>
    </form>
  `,
})
export class PropertyDefaultAssigneeModalComponent extends ModalBase<DefaultAssigneeData, true> {
  private readonly defaultAssigneeApi = inject(MaintenanceDefaultAssigneeApi);
  /**
   * Set when an existing assignment is edited, undefined when a first one is made. It decides both
   * the starting value of the form and whether `save` updates or creates. The form's initializer
   * reads it, so it has to be set before that.
   */
  private readonly assignee = this.modalRef.data.assignee;

  protected readonly property = this.modalRef.data.property;
  /** Others can't open its requests. */
  protected readonly team = { property_id: this.property.id };
  /**
   * A new assignment starts with null, which `required` rejects; an edited one starts with its
   * person selected. The type goes into the control value along with the id, as an id alone
   * doesn't tell which type of assignee it belongs to.
   */
  protected readonly form = new FormGroup({
    assignee_id: new FormControl(
      this.assignee ? AssigneeFormHelper.transformId({ id: this.assignee.assignable.id, type: this.assignee.type }) : null,
      Validators.required,
    ),
  });
  /**
   * Undefined until the select reports a choice, even if the control began with a value. Save
   * stays disabled for as long.
   */
  protected readonly chosen = signal<ChosenAssignee | undefined>(undefined);
  /**
   * Names the case that the template explains, and serves as its test attribute too. The landlord
   * type is settled before the status is looked at, so it gives "team" with any status. For the
   * other types Accepted gives "connected", and every other status, a missing one included, gives
   * "unconnected".
   */
  protected readonly outlook = computed(() => {
    // The empty object lets the destructuring work while nothing is chosen: both names are then
    // undefined, and the next line answers "nobody".
    const { type, status } = this.chosen() ?? {};
    if (!type) return 'nobody';
    if (type === AssigneeType.Landlord) return 'team';
    return status === ContactStatus.Accepted ? 'connected' : 'unconnected';
  });

  protected readonly save = async () => {
    // The assertion rests on the template, which disables Save while `chosen` is undefined.
    // Another way to call this method would have to check first.
    const { id, type } = this.chosen()!;
    // The property's id may be a string, and the body takes a number: "42" is sent as 42.
    const body = { property_id: Number(this.property.id), type, assignee_id: AssigneeFormHelper.getId({ id, type })! };
    // Updates go by the id of the assignment itself, not by that of the person, who is named in
    // the body.
    if (this.assignee) await this.defaultAssigneeApi.update(this.assignee.id, body);
    else await this.defaultAssigneeApi.create(body);
    // Reached after the request has succeeded; a failure rejects before it. Without `as const` the
    // type would widen to boolean and no longer match the result `true` that the class declares.
    return true as const;
  };
}
