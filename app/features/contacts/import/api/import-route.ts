/*
 * Builds the address of the import page below the main address of each address book. The notice
 * service compares the current path with these addresses and appends `/done` to them.
 */
import { BaseRoute } from '@app/core/links/base-route';
import { ContactRoute, OwnerRoute, ProfessionalRoute, TenantRoute } from '../../contact/api/contact-route';

export class ImportTenantRoute extends BaseRoute {
  static readonly Wizard = BaseRoute.buildURL(TenantRoute.Main, 'import');
}

export class ImportContactRoute extends BaseRoute {
  static readonly Wizard = BaseRoute.buildURL(ContactRoute.Main, 'import');
}

export class ImportOwnerRoute extends BaseRoute {
  static readonly Wizard = BaseRoute.buildURL(OwnerRoute.Main, 'import');
}

export class ImportProfessionalRoute extends BaseRoute {
  static readonly Wizard = BaseRoute.buildURL(ProfessionalRoute.Main, 'import');
}
