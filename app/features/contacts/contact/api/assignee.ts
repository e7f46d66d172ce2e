import { UserClientRole, UserRole } from '@app/core/user/user-role';

/** The host's names for who can be given a piece of work. */
export enum AssigneeType {
  /** The landlord or a member of the team. */
  Landlord = 'User',
  Professional = 'UserClient',
}

export interface Assignee {
  type: AssigneeType;
  /** The number, followed by the type: "15User". */
  id: string;
  item?: { role?: string; status?: number } | null;
  /** With the service pro. */
  shared?: boolean | null;
}

type Numbered = Partial<Pick<Assignee, 'id' | 'type'>> | null | undefined;

export class AssigneeFormHelper {
  static getId(assignee: Numbered): number | null {
    if (!assignee?.id) return null;
    const type = assignee.type === AssigneeType.Landlord ? AssigneeType.Landlord : AssigneeType.Professional;
    return Number(assignee.id.replace(type, ''));
  }

  static transformId(assignee: { id?: number | string | null; type: AssigneeType }): string | null {
    return assignee.id ? `${assignee.id}${assignee.type}` : null;
  }

  static getType(landlord?: object | null, professional?: object | null): AssigneeType | null {
    if (landlord) return AssigneeType.Landlord;
    return professional ? AssigneeType.Professional : null;
  }

  static getRole(landlord?: { permissions?: readonly unknown[] } | null, professional?: object | null): UserRole | UserClientRole | null {
    if (professional) return UserClientRole.Professional;
    if (!landlord) return null;
    return landlord.permissions?.length ? UserRole.LandlordAdmin : UserRole.Landlord;
  }
}
