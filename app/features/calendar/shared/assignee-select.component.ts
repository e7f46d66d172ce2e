/*
 * Lets a form pick who a task is assigned to. The component is itself the picker that its template
 * hands to the field: `load` fetches the people and `toOptions` turns them into choices.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { outputFromObservable } from '@angular/core/rxjs-interop';
import { UserRole } from '@app/core/user/user-role';
import { UserService } from '@app/core/user/user.service';
import { TeamMemberApi } from '@app/features/team/api/team-member.api';
import type { SelectOption } from '@app/ui/forms/options/select-option';
import { ListPicker } from '@app/ui/patterns/picker/list-picker';
import { PickerFieldComponent } from '@app/ui/patterns/picker/picker-field.component';

export interface Colleague {
  id: number | string;
  name: string;
  email: string;
  phone?: string;
}

/** The account owner, or somebody of the team who has come. */
@Component({
  selector: 'assignee-select',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PickerFieldComponent],
  template: '<picker-field [picker]="this" />',
})
export class AssigneeSelectComponent extends ListPicker<Colleague> {
  override readonly test = 'assignee-select';
  readonly colleagueChange = outputFromObservable(this.chosen$);

  private readonly teamMemberApi = inject(TeamMemberApi);
  private readonly userService = inject(UserService);

  /**
   * The account owner is put in front of the fetched members. `custom` narrows only the request
   * for the team, so the owner is part of every result.
   */
  protected async load(custom: object): Promise<Colleague[]> {
    const filter = { is_confirmed: true, roles: [UserRole.LandlordAdmin] };
    return [
      this.userService.master(),
      ...(await this.teamMemberApi.getItems({ fields: { user: ['name', 'email', 'phone'] }, filter, custom })),
    ];
  }

  /**
   * Ids may come as text, while forms keep numbers: "7" becomes 7, so that a stored assignee
   * matches its option.
   */
  protected toOptions(colleagues: readonly Colleague[]): SelectOption[] {
    return colleagues.map(({ id, name }) => ({ key: Number(id), value: name }));
  }
}
