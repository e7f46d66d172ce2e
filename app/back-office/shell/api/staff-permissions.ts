import { AdminSectionAccess, SuperDevopsSectionAccess } from '@app/core/permissions/admin-section-access';
import { UserRole } from '@app/core/user/user-role';

const { Super, Support, Sale, Devops, Marketing, Developer, QA } = UserRole;

/** Users and their money: whoever sees them may also act. */
export class SupportPermission extends AdminSectionAccess {
  protected static override readonly viewers = [Super, Support, Sale];
}

export class TicketContributorPermission extends SupportPermission {}

export class TicketTagPermission extends SupportPermission {
  protected static override readonly managers = [Super, Support];
}

/** Who people are, and the papers by which they prove it. */
export class VerificationPermission extends SupportPermission {
  protected static override readonly managers = [Super, Sale];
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

export class SystemPermission extends SuperDevopsSectionAccess {}

/** Users and figures: open to all who work with customers. */
export class StatisticsPermission extends AdminSectionAccess {
  protected static override readonly viewers = [Super, Support, Sale, Devops, Marketing, Developer, QA];
}

/** E-mails to people who don't use the service yet. */
export class CampaignPermission extends StatisticsPermission {
  protected static override readonly managers = [Super, Marketing];
}

/** Texts that lawyers answer for. */
export class LegalPermission extends AdminSectionAccess {
  protected static override readonly viewers = [Super, UserRole.Legal];
}
