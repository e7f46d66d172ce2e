import { MaintenanceFaqUrlConfig } from '@app/ui/display/external-link/faq-url-config';

/** Articles of the help site: paths for `supportSiteUrl`. */
export class SettingsMaintenanceFaqUrlConfig {
  static readonly AUTOMATIC_ASSIGNEE = MaintenanceFaqUrlConfig.ASSIGN_TO_PROFESSIONAL;
  static readonly PROPERTY_ASSIGNEE = MaintenanceFaqUrlConfig.ASSIGN_TO_PROFESSIONAL;
  static readonly REVIEW_REQUESTS = MaintenanceFaqUrlConfig.CHANGE_STATUS;
  static readonly COMMUNICATION = MaintenanceFaqUrlConfig.CREATE;
}
