/*
 * Builds the addresses of the pages for tenants, owners, service pros and a service pro's own
 * contacts. Each class joins its parts onto Main through BaseRoute.buildURL, and the map and
 * function at the end pick a class by role. Static fields are set in the order they are written,
 * so Main has to stay above List and Add, which read it while the class is being set up. The arrow
 * functions read it only when they are called.
 */
import { BaseRoute } from '@app/core/links/base-route';
import { UserClientRole } from '@app/core/user/user-role';

type Id = number | string;

export class TenantRoute extends BaseRoute {
  static readonly Main = '/users/tenants';
  static readonly List = TenantRoute.Main;
  static readonly Add = BaseRoute.buildURL(TenantRoute.Main, 'add');
  static readonly Edit = (id: Id) => BaseRoute.buildURL(TenantRoute.Main, id, 'edit');
  static readonly View = (id: Id) => BaseRoute.buildURL(TenantRoute.Main, id, 'view');
  static readonly Scenario = (id: Id) => BaseRoute.buildURL(TenantRoute.Main, id, 'scenario');
  static readonly LeaseAdd = (id: Id) => BaseRoute.buildURL(TenantRoute.Main, id, 'movein_classic');
  static readonly LeaseWizard = (id: Id) => BaseRoute.buildURL(TenantRoute.Main, id, 'movein_wizard');
  static readonly LeaseView = (id: Id, leaseId: Id) => BaseRoute.buildURL(TenantRoute.Main, id, 'leases', leaseId);
  /**
   * Takes the finished address of the lease as its first part, so a change to LeaseView moves this
   * page and the agreement along with it.
   */
  static readonly LeaseEnd = (id: Id, leaseId: Id) => BaseRoute.buildURL(TenantRoute.LeaseView(id, leaseId), 'end');
  static readonly LeaseAgreement = (id: Id, leaseId: Id) => BaseRoute.buildURL(TenantRoute.LeaseView(id, leaseId), 'agreement');
}

export class OwnerRoute extends BaseRoute {
  static readonly Main = '/users/owners';
  static readonly List = OwnerRoute.Main;
  static readonly Add = BaseRoute.buildURL(OwnerRoute.Main, 'add');
  /**
   * Called through addressBookRoutes without knowing the class, so it has to take the id alone,
   * just as in TenantRoute and ProfessionalRoute. The same goes for Edit.
   */
  static readonly View = (id: Id) => BaseRoute.buildURL(OwnerRoute.Main, id, 'view');
  static readonly Edit = (id: Id) => BaseRoute.buildURL(OwnerRoute.Main, id, 'edit');
  static readonly Agreements = (id: Id) => BaseRoute.buildURL(OwnerRoute.Main, id, 'agreements');
}

/** Of a service pro, who has no other contacts. */
export class ContactRoute extends BaseRoute {
  static readonly Main = '/contacts';
  static readonly List = ContactRoute.Main;
  static readonly Add = BaseRoute.buildURL(ContactRoute.Main, 'add');
  static readonly Edit = (id: Id) => BaseRoute.buildURL(ContactRoute.Main, id, 'edit');
  static readonly View = (id: Id) => BaseRoute.buildURL(ContactRoute.Main, id, 'view');
}

/**
 * The name is translated once, as the module loads, so translations have to be in place before
 * that.
 */
export const clientList = { name: $localize`Contacts`, link: ContactRoute.List };

export class ProfessionalRoute extends BaseRoute {
  static readonly Main = '/users/professionals';
  static readonly List = ProfessionalRoute.Main;
  static readonly Add = BaseRoute.buildURL(ProfessionalRoute.Main, 'add');
  static readonly View = (id: Id) => BaseRoute.buildURL(ProfessionalRoute.Main, id, 'view');
  static readonly Edit = (id: Id) => BaseRoute.buildURL(ProfessionalRoute.Main, id, 'edit');
}

/** Of whoever stands in the address book of a landlord. */
export const addressBookRoutes = {
  [UserClientRole.Tenant]: TenantRoute,
  [UserClientRole.Owner]: OwnerRoute,
  [UserClientRole.Professional]: ProfessionalRoute,
};

/** The page of such a contact. */
export const getContactLink = ({ id, role }: { id: Id; role: UserClientRole }): string | null =>
  role === UserClientRole.Client ? null : addressBookRoutes[role].View(id);
