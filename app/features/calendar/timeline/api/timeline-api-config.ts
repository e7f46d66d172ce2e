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
  /** Notes with a day stand in the calendar, too. */
  readonly hasCalendar: boolean = true;
  /** Notes can be for a colleague. */
  getAssigneeOptions?(): Promise<AssigneeOption[]>;
}

/** Staff have no calendar, nor anybody who reminds them. */
@Injectable()
export class StaffTimelineConfig extends TimelineApiConfig {
  override readonly hasCalendar = false;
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
