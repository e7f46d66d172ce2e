import { UserRole } from '../user/user-role';

/** Which staff may see a section of the back office, and which of them may change what stands there. */
export class AdminSectionAccess {
  /** Every role, unless a section names some. */
  protected static readonly viewers?: readonly UserRole[];
  /** Whoever may view, unless a section names fewer. */
  protected static readonly managers?: readonly UserRole[];

  static view(role: UserRole | undefined): boolean {
    return !!role && (this.viewers?.includes(role) ?? true);
  }

  static manage(role: UserRole | undefined): boolean {
    return this.view(role) && (this.managers?.includes(role!) ?? true);
  }

  /** For whatever asks by roles, such as a picker of colleagues. */
  static rolesThat(may: 'view' | 'manage'): UserRole[] {
    return Object.values(UserRole).filter((role) => this[may](role));
  }
}
