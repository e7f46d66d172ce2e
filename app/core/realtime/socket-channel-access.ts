import { UserRole } from '../user/user-role';

const administration: (string | undefined)[] = [UserRole.Super, UserRole.Devops, UserRole.Developer, UserRole.Support];
const moderators: (string | undefined)[] = [UserRole.Super, UserRole.Support, UserRole.Sale];

/** Which staff the realtime service lets into the channels of the back office. */
export class SocketChannelAccess {
  static readonly isAdministration = (role: string | undefined) => administration.includes(role);
  static readonly isModerator = (role: string | undefined) => moderators.includes(role);
}
