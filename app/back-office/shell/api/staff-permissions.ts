import { AdminSectionAccess } from '@app/core/permissions/admin-section-access';
import { UserRole } from '@app/core/user/user-role';

/** Which staff may do what: navigation, pages and pickers ask here, and so do the routes of the host. */
const { Super, Support, Sale, Devops, Marketing, Developer, QA, Legal } = UserRole;

/** Users and their money: whoever sees them may also act. */
export class SupportPermission extends AdminSectionAccess {
  protected static override readonly viewers = [Super, Support, Sale];
}

/** The desk where users' requests are answered. Those who look into faults read along. */
export class TicketPermission extends AdminSectionAccess {
  protected static override readonly viewers = [Super, Support, Sale, Developer, QA];
  protected static override readonly managers = [Super, Support, Sale];
}

/** What is deleted there is gone. */
export class TicketRemovalPermission extends AdminSectionAccess {
  protected static override readonly viewers = [Super];
}

export class TicketContributorPermission extends SupportPermission {}

export class TicketTagPermission extends SupportPermission {
  protected static override readonly managers = [Super, Support];
}

/** Who looks after payments that their payers want back. */
export class DisputeAssigneePermission extends AdminSectionAccess {
  protected static override readonly viewers = [Sale];
}

/** Who people are, and the papers by which they prove it. */
export class VerificationPermission extends SupportPermission {
  protected static override readonly managers = [Super, Sale];
}

/** Why somebody was declined, in the words of whoever has decided. */
export class DecisionReasonPermission extends AdminSectionAccess {
  protected static override readonly viewers = [Super];
}

/** How far somebody is trusted: those who work with customers see it, and one role decides. */
export class FraudPermission extends SupportPermission {
  protected static override readonly managers = [Super];
}

export class DomainPermission extends AdminSectionAccess {
  protected static override readonly viewers = [Super, Support, Devops];
  protected static override readonly managers = [Super, Devops];
}

/** Brands: what is set for one changes the pages of all its users. */
export class OrganizationPermission extends AdminSectionAccess {
  protected static override readonly viewers = [Super];
}

export class SuperDevopsSectionAccess extends AdminSectionAccess {
  protected static override readonly viewers = [Super, Devops];
}

export class SystemPermission extends SuperDevopsSectionAccess {}

/** What happens to the system itself, as it happens. */
export class AdministrationPermission extends AdminSectionAccess {
  protected static override readonly viewers = [Super, Devops, Developer, Support];
}

/** Users and figures: open to all who work with customers. */
export class StatisticsPermission extends AdminSectionAccess {
  protected static override readonly viewers = [Super, Support, Sale, Devops, Marketing, Developer, QA];
}

/** Who somebody is: lists of people say so, and so does each ticket, with the pickers of its desk. */
export class PersonPermission extends AdminSectionAccess {
  protected static override readonly viewers = [...StatisticsPermission.rolesThat('view'), ...TicketPermission.rolesThat('view')];
}

/** E-mails to people who don't use the service yet. */
export class CampaignPermission extends StatisticsPermission {
  protected static override readonly managers = [Super, Marketing];
}

/** Texts that lawyers answer for. */
export class LegalPermission extends AdminSectionAccess {
  protected static override readonly viewers = [Super, Legal];
}

/** The content of the public site. */
export class PromoPermission extends AdminSectionAccess {
  protected static override readonly viewers = [Super, Marketing];
}

/** Names and addresses of people who get the service's letters. */
export class SubscriberPermission extends AdminSectionAccess {
  protected static override readonly viewers = [Super, Sale, Support, Marketing];
}

const oneOf =
  (...roles: UserRole[]) =>
  (role: UserRole | undefined): boolean =>
    !!role && roles.includes(role);

/** What staff may do with a user's account. */
export class UserAccountPermission {
  /** The address to sign in with, the VIP mark and the links. */
  static readonly hasSettingsPermission = oneOf(Super, Support, Sale);
  /** To end an account, and to bring it back. */
  static readonly hasDeletePermission = oneOf(Super, Support, Devops, QA, Sale);
  static readonly hasLoginAsUserPermission = oneOf(Super, Support, Devops, Developer, QA, Sale);
  static readonly hasSessionsPermission = oneOf(Super, Devops, Support, Sale);
}
