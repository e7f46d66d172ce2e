/*
 * Holds the addresses of the maintenance pages, so that links are built here and not written out
 * by hand. Fixed addresses are strings, and those that need an id are functions. The strings are
 * put together while the module loads, partly from the routes of accounting and settings, so those
 * modules have to be evaluated first.
 */
import { BaseRoute } from '@app/core/links/base-route';
import { TransactionRoute } from '@app/features/accounting/transaction/api/transaction-route';
import { SettingsRoute } from '@app/features/settings/api/settings-route';

type Id = number | string;

export class MaintenanceRoute extends BaseRoute {
  static readonly Main = '/maintenance';
  /**
   * Static fields are set from top to bottom, so Main has to stay above whatever reads it;
   * otherwise it would still be undefined.
   */
  static readonly List = MaintenanceRoute.Main;
  /** Where service pros find jobs to bid on; the parameter "id" names one. */
  static readonly Search = BaseRoute.buildURL(MaintenanceRoute.Main, 'search');
  /** The choice between wizard and form. */
  static readonly Scenario = BaseRoute.buildURL(MaintenanceRoute.Main, 'scenario');
  static readonly Wizard = BaseRoute.buildURL(MaintenanceRoute.Main, 'wizard');
  static readonly Add = BaseRoute.buildURL(MaintenanceRoute.Main, 'add');
  static readonly DetailsView = BaseRoute.buildURL(MaintenanceRoute.Main, 'details_view');
  /**
   * The id comes last here, but before the verb in View. The routes have to be declared in the
   * same order.
   */
  static readonly Edit = (id: Id) => BaseRoute.buildURL(MaintenanceRoute.Main, 'edit', id);
  static readonly View = (id: Id) => BaseRoute.buildURL(MaintenanceRoute.Main, id, 'view');
  /** The page of a new one, which says that it is there. */
  static readonly Created = (id: Id) => `${MaintenanceRoute.View(id)}?after_add=1`;
}

export class MaintenanceBoardRoute extends BaseRoute {
  static readonly Main = '/maintenance_board';
  static readonly List = MaintenanceBoardRoute.Main;
}

export class MaintenanceRecurringRoute extends BaseRoute {
  static readonly Main = '/maintenance_recurring';
  static readonly List = MaintenanceRecurringRoute.Main;
  static readonly Add = BaseRoute.buildURL(MaintenanceRecurringRoute.Main, 'add');
  static readonly View = (id: Id) => BaseRoute.buildURL(MaintenanceRecurringRoute.Main, id, 'view');
}

/** Where service pros bill a request. */
export class MaintenanceInvoiceRoute extends BaseRoute {
  /**
   * Invoices live below the transactions of accounting, so this address moves along when
   * TransactionRoute.Main changes.
   */
  static readonly Main = BaseRoute.buildURL(TransactionRoute.Main, 'maintenance_invoice');
  static readonly Add = (requestId: Id) => BaseRoute.buildURL(MaintenanceInvoiceRoute.Main, requestId, 'add');
}

export class MaintenanceSettingsRoute extends BaseRoute {
  static readonly Main = BaseRoute.buildURL(SettingsRoute.Main, 'maintenance');
  static readonly Request = BaseRoute.buildURL(MaintenanceSettingsRoute.Main, 'request');
  static readonly Automation = BaseRoute.buildURL(MaintenanceSettingsRoute.Main, 'automation');
}

/**
 * The name is translated once, as the module loads, and doesn't follow a later change of language.
 */
export const maintenanceList = { name: $localize`Requests`, link: MaintenanceRoute.List };
export const maintenanceRecurringList = { name: $localize`Recurring`, link: MaintenanceRecurringRoute.List };
