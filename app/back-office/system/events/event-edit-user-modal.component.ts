/*
 * Lets another member of staff be chosen as the user of a system event. The staff is loaded when
 * the modal opens and feeds both the select and the name of the current user, so one request
 * serves the two. If loading fails, a retry takes the place of the fields. Saving sends the chosen
 * id and closes the modal with the result.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { rxResource } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup, type ValidationErrors, Validators } from '@angular/forms';
import { FailurePlaceholderComponent } from '@app/ui/display/placeholders/failure-placeholder.component';
import { PicklineInputStubComponent } from '@app/ui/forms/controls/pickline-input-stub.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { EventApi } from '../api/event.api';
import { type SystemEvent, staffUserLabel } from '../api/system-event';

@Component({
  selector: 'event-edit-user-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FailurePlaceholderComponent, ModalModule, PicklineFormsModule, PicklineInputStubComponent],
  template: `
    <form modal size="md" [formGroup]="form" [send]="save" (sent)="modalRef.close($event)">
      <modal-title i18n>Edit user</modal-title>
      <modal-body>
        @if (staff.error()) {
          <failure-placeholder i18n-text text="The staff could not be loaded" (retry)="staff.reload()" />
        } @else {
          <div class="grid-form">
            <pickline-input-stub i18n-label label="Current user" [value]="current()" />
            @if (options().length) {
              <pickline-select formControlName="user_id" i18n-label label="Other users" validationField [options]="options()" />
            }
          </div>
        }
      </modal-body>
      <modal-footer>
        <button btn-default i18n modalClose type="button">Cancel</button>
        <button btn data-test="confirm" i18n type="submit">Confirm</button>
      </modal-footer>
    </form>
  `,
})
export class EventEditUserModalComponent extends ModalBase<{ current_user_id: number | null; item_id: number }, SystemEvent> {
  private readonly eventApi = inject(EventApi);
  private readonly data = this.modalRef.data;

  /**
   * The request takes no parameters, so it runs once on opening and again only through reload.
   */
  protected readonly staff = rxResource({ stream: () => this.eventApi.getAdmins() });
  /**
   * hasValue is asked first because reading the value of a failed resource throws. While loading
   * or after a failure the options are empty, and the template then leaves the select out.
   */
  protected readonly options = computed(() =>
    (this.staff.hasValue() ? this.staff.value() : []).map((user) => ({ key: user.id, value: staffUserLabel(user) })),
  );
  /**
   * Undefined while the staff is loading, when the event has no user, or when the user is not
   * among the loaded staff.
   */
  protected readonly current = computed(() => this.options().find(({ key }) => key === this.data.current_user_id)?.value);
  /**
   * Starts with the current user, which findSame refuses, so the form is invalid until somebody
   * else is chosen. That also covers the time before the staff has arrived. Without a current user
   * the start is null, which required refuses as well.
   */
  protected readonly form = new FormGroup({
    user_id: new FormControl(this.data.current_user_id, [Validators.required, ({ value }) => this.findSame(value as number)]),
  });

  /**
   * The form has the single control user_id, so its raw value is exactly the change to send.
   * Another control would end up in the request too.
   */
  protected readonly save = () => this.eventApi.updateEvent(this.data.item_id, this.form.getRawValue());

  /**
   * The current user is among the options as well, so choosing them again has to be refused here.
   */
  private findSame(id: number | null): ValidationErrors | null {
    return id === this.data.current_user_id ? { pattern: { reason: $localize`User has not changed` } } : null;
  }
}
