/*
 * Lets the user choose who gets a request, saves that through MaintenanceApi and closes with true
 * once it is sent. The select writes its id into the choice control and also reports the whole
 * assignee to choose(), which sets the type and the sharing. save() needs both: the id from the
 * control and the type from choose(). Whether the present assignee is unknown, hidden or absent is
 * read once from the data of the modal.
 */
import { ChangeDetectionStrategy, Component, inject, signal } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { AssigneeFormHelper, AssigneeType } from '@app/features/contacts/contact/api/assignee';
import { AssigneeForm } from '@app/features/contacts/contact/api/assignee.form';
import { ContactStatus } from '@app/features/contacts/contact/api/contact-status';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import type { MaintenanceRequest } from '../api/maintenance';
import { MaintenanceApi } from '../api/maintenance.api';
import { HIDDEN } from '../shared/assigned-to';
import { type ChosenAssignee, MaintenanceAssigneeSelectComponent } from '../pickers/maintenance-assignee-select.component';

/**
 * The parts that the modal reads, so a caller needn't have the complete request.
 */
type Assigned = Pick<MaintenanceRequest, 'id' | 'assignee' | 'property'>;

/** Gives a request to somebody, or takes it back. */
@Component({
  selector: 'maintenance-assign-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [MaintenanceAssigneeSelectComponent, ModalModule, PicklineFormsModule],
  template: `
    <form modal size="sm" [formGroup]="form" [send]="save" (sent)="modalRef.close(true)">
      <modal-title i18n>Assign request</modal-title>
      <modal-body>
        <div class="grid-form">
          @if (isHidden) {
            <p data-test="hidden-assignee" i18n>Somebody whom you may not see has this request. Whoever you choose takes it from them.</p>
          }
          <maintenance-assignee-select
            allowClear
            formControlName="choice"
            i18n-label
            label="Assignee"
            name="assignee.item.id"
            [placeholder]="isHidden ? HIDDEN : unassigned"
            validationField
            [filter]="team"
            (onAssigneeChange)="choose($event)"
          />
          @if (chosen(); as pro) {
            <ng-container formGroupName="assignee">
              <pickline-switch data-test="shared" formControlName="shared" i18n>Share this request with {{ pro.name }}</pickline-switch>
              @if (form.value.assignee?.shared && !pro.email) {
                <ng-container formGroupName="item">
                  <pickline-input
                    data-test="email"
                    formControlName="email"
                    i18n-label
                    i18n-placeholder
                    label="Email"
                    placeholder="Where the invitation goes"
                    validationField
                  />
                </ng-container>
              }
            </ng-container>
          }
        </div>
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="save" i18n type="submit" [disabled]="form.pristine">Save</button>
      </modal-footer>
    </form>
  `,
})
export class MaintenanceAssignModalComponent extends ModalBase<Assigned, true> {
  private readonly maintenanceApi = inject(MaintenanceApi);
  private readonly request = this.modalRef.data;
  /**
   * The id in the form that the select uses, built from id and type. It is null both when nobody
   * has the request and when the assignee may not be seen.
   */
  private readonly current = this.request.assignee?.item
    ? AssigneeFormHelper.transformId({ id: this.request.assignee.item.id, type: this.request.assignee.type })
    : null;

  protected readonly HIDDEN = HIDDEN;
  protected readonly unassigned = $localize`Unassigned`;
  /**
   * An assignee without an item is one that exists but isn't shown. Without an assignee this is
   * false, and the select says 'Unassigned' instead.
   */
  protected readonly isHidden = !!this.request.assignee && !this.request.assignee.item;

  /** Others can't open the request. */
  protected readonly team = { property_id: this.request.property?.id };
  /**
   * Starts with the present assignee. Save is disabled while the form is pristine, and the values
   * patched by choose() don't alter that; a change made by the user does.
   */
  protected readonly form = new FormGroup({ choice: new FormControl(this.current), assignee: new AssigneeForm().formGroup });
  /** Colleagues see it anyway. */
  protected readonly chosen = signal<ChosenAssignee | undefined>(undefined);

  /**
   * Runs when the select reports an assignee, or undefined when it is cleared. The switch for
   * sharing is shown for professionals alone.
   */
  protected choose(assignee: ChosenAssignee | undefined): void {
    const isPro = assignee?.type === AssigneeType.Professional;
    const isKept = assignee?.id === this.current;
    this.chosen.set(isPro ? assignee : undefined);
    // A professional who already has the request keeps the sharing as it was saved. Another one
    // starts with it on if the contact is Accepted and off otherwise, and for anybody else it is
    // false.
    const shared = isPro && (isKept ? this.request.assignee!.shared : assignee.status === ContactStatus.Accepted);
    // Clearing sets the type to undefined, which is how save() knows that nobody is meant.
    this.form.controls.assignee.patchValue({ shared, type: assignee?.type });
  }

  /**
   * An arrow function, because the template hands it over as a value and it must keep its this.
   */
  protected readonly save = () => {
    const { assignee, choice } = this.form.getRawValue();
    const { type, shared, item } = assignee;
    // Without a type there is no id, and the request is sent with assignee null, which takes it
    // back. With one, getId makes the id to send out of the choice and its type.
    const id = type && AssigneeFormHelper.getId({ id: choice ?? undefined, type });
    // An empty email goes out as null and not as an empty string, and a missing answer about
    // sharing as false.
    return this.maintenanceApi.update(this.request.id, {
      assignee: id ? { item: { id, email: item.email || null }, type, shared: !!shared } : null,
    });
  };
}
