/*
 * Edits a team member or invites a new one, depending on whether a member was passed in. Changes
 * to an existing member are sent right away. For somebody new, saving waits for the properties,
 * opens the dialog for the rights and sends one invitation with everything. The options for
 * properties are looked up in the store first and fetched if there are none.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { storeWith } from '@app/core/store-with';
import { PropertyApi } from '@app/features/properties/api/property.api';
import type { Entered } from '@app/ui/forms/frame/form-frame.directive';
import type { SelectOption } from '@app/ui/forms/options/select-option';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { firstValueFrom, from } from 'rxjs';
import { TeamManagementActionService } from '../api/team-management-action.service';
import { TeamManagementApi } from '../api/team-management.api';
import type { PermissionList, TeamMember } from '../api/team-member';
import { TeamManagementState, UpdateTeamData } from '../team-management.state';
import { TeamMemberForm } from './team-member.form';

/** Who a member is, and with which properties they work. Somebody new gets their rights next, and is invited with both. */
@Component({
  selector: 'team-management-member-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, PicklineFormsModule],
  templateUrl: './team-management-member-modal.component.html',
})
export class TeamManagementMemberModalComponent extends ModalBase<TeamMember | undefined, TeamMember> {
  private readonly propertyApi = inject(PropertyApi);
  private readonly store = storeWith(TeamManagementState);
  private readonly teamManagementActionService = inject(TeamManagementActionService);
  private readonly teamManagementApi = inject(TeamManagementApi);
  /**
   * Decides title, button and the path that saving takes, so it must be set before the fields
   * below that read it.
   */
  protected readonly member = this.modalRef.data;
  private readonly properties = this.loadProperties();
  /**
   * Undefined until rights were chosen once, then kept for as long as this dialog lives.
   */
  private permissions?: PermissionList;

  protected readonly form = new TeamMemberForm(this.member).formGroup;
  protected readonly title = this.member ? $localize`Edit team member` : $localize`Invite team member`;
  protected readonly button = this.member ? $localize`Save` : $localize`Next`;
  /**
   * Undefined until the options have come.
   */
  protected readonly options = toSignal(from(this.properties));

  /** Nothing once the user has gone back from the rights. */
  protected readonly save = async (changes: Entered<typeof this.form>): Promise<TeamMember | undefined> => {
    // The rights dialog is skipped here: an edit sends just the changes it is given.
    if (this.member) return this.teamManagementApi.update(changes, this.member.id);
    // Until they are there, nobody has chosen among them.
    await this.properties;
    // Read after the wait, so that what was typed meanwhile is included.
    const entered = this.form.getRawValue();
    // Rights from an earlier try go back in with the entered data, so that they needn't be chosen
    // from scratch.
    const permissions = await this.teamManagementActionService.editPermissions({ ...entered, permissions: this.permissions });
    if (!permissions) return undefined;
    // A refused address is corrected here: the rights are chosen already.
    this.permissions = permissions;
    return this.teamManagementApi.invite({ ...entered, permissions });
  };

  private async loadProperties(): Promise<readonly SelectOption[]> {
    const known = this.store.selectSnapshot(TeamManagementState.propertyOptions);
    const options = known.length ? known : await this.fetchProperties();
    if (!this.member) this.form.patchValue({ allowedProperties: options.map(({ key }) => Number(key)) });
    return options;
  }

  private async fetchProperties(): Promise<readonly SelectOption[]> {
    const query = { fields: { property: ['name' as const] }, filter: { display: 'all' as const }, custom: { take: 9999 } };
    const { list } = await firstValueFrom(this.propertyApi.getItems(query));
    // Keys are numbers, as are the ids in allowedProperties: an id of "12" becomes 12.
    const propertyOptions = list.map(({ id, name }) => ({ key: Number(id), value: name }));
    // Puts the options where loadProperties looks before it fetches.
    this.store.dispatch(new UpdateTeamData({ propertyOptions }));
    return propertyOptions;
  }
}
