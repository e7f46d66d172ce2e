/*
 * Lets the user choose which team members are assigned to a property and hands the chosen ones
 * back to whoever opened the dialog. The checkboxes start from the assignments the property
 * already carries. On submit `save` sends the ids if they were changed, and what it resolves to
 * becomes the result of the modal. With an empty team there are neither boxes nor a save button.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import type { Entered } from '@app/ui/forms/frame/form-frame.directive';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import type { SharedProperty } from '../api/team-management-action.service';
import { TeamManagementApi } from '../api/team-management.api';
import type { TeamMember } from '../api/team-member';

interface PropertyAccess {
  property: SharedProperty;
  members: readonly TeamMember[];
}

/** Which members work with a property. */
@Component({
  selector: 'team-management-property-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, PicklineFormsModule],
  template: `
    <form edits modal data-test="property-access" size="sm" [formGroup]="form" [send]="save" (sent)="modalRef.close($event)">
      <modal-title i18n>Access to {{ property.name }}</modal-title>
      <modal-body>
        @if (members.length) {
          <p i18n>Only the chosen team members see this property, its units, leases, keys and equipment.</p>
          <control-checkbox-group formControlName="ids" i18n-aria-label aria-label="Team members">
            @for (member of members; track member.id) {
              <control-checkbox-item data-test="member" [key]="member.id">{{ member.name }}</control-checkbox-item>
            }
          </control-checkbox-group>
        } @else {
          <p i18n>There is nobody in your team yet. Invite somebody in the settings.</p>
        }
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        @if (members.length) {
          <button btn data-test="confirm" i18n type="submit">Save</button>
        }
      </modal-footer>
    </form>
  `,
  styles: `
    p {
      margin-bottom: var(--space-4);
    }

    control-checkbox-group {
      flex-direction: column;
    }
  `,
})
export class TeamManagementPropertyModalComponent extends ModalBase<PropertyAccess, { admins: TeamMember[] }> {
  private readonly teamManagementApi = inject(TeamManagementApi);

  protected readonly property = this.modalRef.data.property;
  protected readonly members = this.modalRef.data.members;
  /**
   * Ids become numbers because `save` matches them with `includes`, which compares strictly: an
   * assigned '7' would not find the member with id 7. A property without assignments starts with
   * nothing ticked.
   */
  protected readonly form = new FormGroup({
    ids: new FormControl(
      (this.property.assignedAdmins ?? []).map(({ id }) => Number(id)),
      { nonNullable: true },
    ),
  });
  protected readonly save = async (changes: Entered<typeof this.form>) => {
    const { ids } = this.form.getRawValue();
    // An empty array is truthy, so unticking everybody is sent as well. The request is skipped
    // when `changes` has no `ids`.
    if (changes.ids) await this.teamManagementApi.assignToProperty(this.property.id, changes.ids);
    // Built from the full form value and not from `changes`, so the caller gets the assigned
    // members even when nothing was sent. An id without a match in `members` drops out here.
    return { admins: this.members.filter(({ id }) => ids.includes(id)) };
  };
}
