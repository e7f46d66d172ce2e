/*
 * Offers the landlord, confirmed team members and service pros in one picker. `load` asks for both
 * kinds at once and `toAssignee` brings them into one shape, with ids that `AssigneeFormHelper`
 * writes by type. `toOptions` then uses these ids as keys and puts each person under the heading
 * of their type. A choice leaves through `onAssigneeChange` as the whole assignee, not just as its
 * key.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { outputFromObservable } from '@angular/core/rxjs-interop';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { PermissionService } from '@app/core/permissions/permission.service';
import { UserClientRole, UserRole } from '@app/core/user/user-role';
import { UserService } from '@app/core/user/user.service';
import { AssigneeFormHelper, AssigneeType } from '@app/features/contacts/contact/api/assignee';
import type { ContactStatus } from '@app/features/contacts/contact/api/contact-status';
import { UserClientApi } from '@app/features/contacts/contact/api/user-client.api';
import { TeamMemberApi } from '@app/features/team/api/team-member.api';
import type { SelectOption } from '@app/ui/forms/options/select-option';
import { ListPicker } from '@app/ui/patterns/picker/list-picker';
import { PickerFieldComponent } from '@app/ui/patterns/picker/picker-field.component';
import { firstValueFrom } from 'rxjs';

export interface ChosenAssignee {
  /** As `AssigneeFormHelper` writes it: a service pro may have the number of a colleague. */
  id: string;
  type: AssigneeType;
  name: string;
  email?: string | null;
  /** Of a service pro. */
  status?: ContactStatus;
}

/**
 * Headings in the list. A further assignee type needs an entry here, as `toOptions` looks it up by
 * type.
 */
const groups = { [AssigneeType.Landlord]: $localize`Team`, [AssigneeType.Professional]: $localize`Service Pros` };

/**
 * `id` is taken out of `person` before the spread; left in, the raw number would overwrite the
 * transformed id, and a colleague 7 and a service pro 7 would share a key.
 */
const toAssignee = (
  type: AssigneeType,
  { id, ...person }: Omit<ChosenAssignee, 'id' | 'type'> & { id: number | string },
): ChosenAssignee => ({
  id: AssigneeFormHelper.transformId({ id, type })!,
  type,
  ...person,
});

/** Who does the work: the landlord, somebody of the team, or a service pro. `filter` narrows the team. */
@Component({
  selector: 'maintenance-assignee-select',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PickerFieldComponent],
  template: '<picker-field [picker]="this" />',
})
export class MaintenanceAssigneeSelectComponent extends ListPicker<ChosenAssignee> {
  override readonly test = 'select-assignee';
  /**
   * `chosen$` comes from `ListPicker`; this only turns it into an output of the component.
   */
  readonly onAssigneeChange = outputFromObservable(this.chosen$);

  private readonly permissionService = inject(PermissionService);
  private readonly teamMemberApi = inject(TeamMemberApi);
  private readonly userClientApi = inject(UserClientApi);
  private readonly userService = inject(UserService);

  /**
   * `take` is split off because it travels under `custom`, while whatever else comes in narrows
   * the team and leaves the service pros as they are.
   */
  protected async load({ take, ...narrowed }: { take?: number }): Promise<ChosenAssignee[]> {
    // `narrowed` comes last, so a passed filter can replace the defaults for confirmation and
    // roles.
    const filter = { is_confirmed: true, roles: [UserRole.LandlordAdmin], ...narrowed };
    // Neither request waits for the other, but a failure of one fails the whole load. `take` goes
    // to each of them, so with 10 the list can reach 21 entries: 10 and 10, plus the landlord.
    const [team, professionals] = await Promise.all([
      this.teamMemberApi.getItems({ fields: { user: ['name'] }, filter, custom: { take } }),
      this.loadProfessionals(take),
    ]);
    // The landlord is no part of the team request and is put first from the user service, so this
    // entry is there even if both answers are empty.
    return [
      ...[this.userService.master(), ...team].map(({ id, name }) => toAssignee(AssigneeType.Landlord, { id, name })),
      ...professionals.map(({ id, name, email, status }) => toAssignee(AssigneeType.Professional, { id, name, email, status })),
    ];
  }

  protected toOptions(assignees: readonly ChosenAssignee[]): SelectOption[] {
    return assignees.map(({ id, name, type }) => ({ key: id, value: name, group: groups[type] }));
  }

  /**
   * Without the right to view contacts it answers with an empty list and sends no request, so the
   * team can still be chosen.
   */
  private async loadProfessionals(take?: number) {
    if (!this.permissionService.hasPermission(PermissionSection.Contacts, PermissionAction.View)) return [];
    const answer$ = this.userClientApi.getList({
      fields: { userClient: ['name', 'email', 'status'] },
      filter: { roles: [UserClientRole.Professional] },
      custom: { take },
    });
    return (await firstValueFrom(answer$)).list;
  }
}
