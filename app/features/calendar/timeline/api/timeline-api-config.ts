import { Injectable, inject } from '@angular/core';
import { UserRole } from '@app/core/user/user-role';
import { TeamMemberApi } from '@app/features/team/api/team-member.api';

interface AssigneeOption {
  key: number;
  value: string;
}

/** What the timelines of a feature offer: see `timelineProviders`. */
@Injectable()
export class TimelineApiConfig {
  static readonly TIMELINE = '/timeline';
  static readonly PRINT = '/timeline/print';
  static readonly NOTES = '/notes';
  static readonly NOTES_ITEM = (id: number) => `${TimelineApiConfig.NOTES}/${id}`;

  readonly hasPrint: boolean = false;
  /** Notes can be for a colleague. */
  getAssigneeOptions?(): Promise<AssigneeOption[]>;
}

@Injectable()
export class TimelineAssigneeConfig extends TimelineApiConfig {
  override readonly hasPrint = true;
  private readonly teamMemberApi = inject(TeamMemberApi);

  override async getAssigneeOptions(): Promise<AssigneeOption[]> {
    const filter = { is_confirmed: true, roles: [UserRole.LandlordAdmin] };
    const members = await this.teamMemberApi.getItems({ fields: { user: ['name'] }, filter, custom: { take: 9999 } });
    return members.map(({ id, name }) => ({ key: Number(id), value: name }));
  }
}
