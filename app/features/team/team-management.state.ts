/*
 * Keeps the team's members and the property options in one NGXS state, which the action classes
 * change through their handlers. fetchTeam sets isTeamLoaded along with the members, which tells a
 * team without members from one that has not been fetched. The handlers build new arrays and
 * objects instead of altering the old ones, since selectors notice a change by reference.
 */
import { Injectable, inject } from '@angular/core';
import type { SelectOption } from '@app/ui/forms/options/select-option';
import { Action, Actions, Selector, State, type StateContext, ofActionDispatched } from '@ngxs/store';
import { type Observable, takeUntil, tap } from 'rxjs';
import { TeamManagementApi } from './api/team-management.api';
import type { TeamMember } from './api/team-member';

interface TeamManagementStateModel {
  /** Since the last clear. */
  isTeamLoaded: boolean;
  members: readonly TeamMember[];
  propertyOptions: readonly SelectOption[];
}

export class FetchTeam {
  static readonly type = '[TeamManagement] fetch team';
}

/**
 * Patches the state with whatever it is given, and keys left out keep their values.
 * propertyOptions has no action of its own and is set through this one.
 */
export class UpdateTeamData {
  static readonly type = '[TeamManagement] update data';
  constructor(readonly data: Partial<TeamManagementStateModel>) {}
}

export class AddTeamMember {
  static readonly type = '[TeamManagement] add member';
  constructor(readonly data: TeamMember) {}
}

export class UpdateTeamMember {
  static readonly type = '[TeamManagement] update member';
  constructor(
    readonly id: number,
    readonly data: Partial<TeamMember>,
  ) {}
}

export class SetTeamMembers {
  static readonly type = '[TeamManagement] set team members';
  constructor(readonly members: readonly TeamMember[]) {}
}

export class DeleteTeamMember {
  static readonly type = '[TeamManagement] delete member';
  constructor(readonly id: number) {}
}

export class ClearTeam {
  static readonly type = '[TeamManagement] clear';
}

type Context = StateContext<TeamManagementStateModel>;

const defaults: TeamManagementStateModel = { isTeamLoaded: false, members: [], propertyOptions: [] };

/** The landlord's team, which the pages about it share. */
@State<TeamManagementStateModel>({ name: 'team_management', defaults })
@Injectable()
export class TeamManagementState {
  private readonly actions$ = inject(Actions);
  private readonly teamManagementApi = inject(TeamManagementApi);

  @Selector()
  static isTeamLoaded({ isTeamLoaded }: TeamManagementStateModel): boolean {
    return isTeamLoaded;
  }

  @Selector()
  static members({ members }: TeamManagementStateModel): readonly TeamMember[] {
    return members;
  }

  @Selector()
  static propertyOptions({ propertyOptions }: TeamManagementStateModel): readonly SelectOption[] {
    return propertyOptions;
  }

  /**
   * A second FetchTeam cancels the one under way, so the latest request wins. ClearTeam ends it as
   * well: otherwise a late answer would fill the state again after it was emptied.
   */
  @Action(FetchTeam, { cancelUncompleted: true })
  fetchTeam({ patchState }: Context): Observable<unknown> {
    return this.teamManagementApi.list().pipe(
      takeUntil(this.actions$.pipe(ofActionDispatched(ClearTeam))),
      tap((members) => patchState({ members, isTeamLoaded: true })),
    );
  }

  @Action(UpdateTeamData)
  updateData({ patchState }: Context, { data }: UpdateTeamData): void {
    patchState(data);
  }

  @Action(AddTeamMember)
  addMember({ getState, patchState }: Context, { data }: AddTeamMember): void {
    // The new member goes to the top. Nobody looks for the same id here, so it must not be in the
    // list yet.
    patchState({ members: [data, ...getState().members] });
  }

  @Action(UpdateTeamMember)
  updateMember({ getState, patchState }: Context, { id, data }: UpdateTeamMember): void {
    // The merge is shallow: permissions given in data replace the old ones whole. An unknown id
    // leaves each member as it was.
    patchState({ members: getState().members.map((member) => (member.id === id ? { ...member, ...data } : member)) });
  }

  @Action(SetTeamMembers)
  setMembers({ patchState }: Context, { members }: SetTeamMembers): void {
    patchState({ members });
  }

  @Action(DeleteTeamMember)
  async deleteMember({ getState, patchState }: Context, { id }: DeleteTeamMember): Promise<void> {
    // The API goes first: when it refuses, the error leaves the member in the list. The state is
    // read after the wait, so changes made meanwhile are kept.
    await this.teamManagementApi.delete(id);
    patchState({ members: getState().members.filter((member) => member.id !== id) });
  }

  @Action(ClearTeam)
  clear({ setState }: Context): void {
    // Replaces the whole model, where patchState would merge. The same defaults object is used
    // each time, so its arrays must not be altered in place.
    setState(defaults);
  }
}
