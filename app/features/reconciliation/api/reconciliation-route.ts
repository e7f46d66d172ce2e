/*
 * Holds the in-app addresses of the reconciliation pages under one root; those that need an id are
 * functions.
 */
import { BaseRoute } from '@app/core/links/base-route';

type Id = number | string;

export class ReconciliationRoute extends BaseRoute {
  static readonly Main = '/reconciliation';
  static readonly List = '/reconciliation';
  /**
   * Static fields are set from top to bottom, so Main has to stay above this and WizardAssociate,
   * which read it while the class loads.
   */
  static readonly Wizard = BaseRoute.buildURL(ReconciliationRoute.Main, 'wizard');
  static readonly WizardAssociate = BaseRoute.buildURL(ReconciliationRoute.Main, 'wizard_associate');
  static readonly ToStatement = (id: Id) => BaseRoute.buildURL(ReconciliationRoute.Main, 'report', id, 'statement');
  static readonly ToRegistry = (id: Id) => BaseRoute.buildURL(ReconciliationRoute.Main, 'report', id, 'registry');
  static readonly Match = (reconciliationId: Id, id: Id) => BaseRoute.buildURL(ReconciliationRoute.Main, reconciliationId, 'match', id);
}

export const reconciliationList = { name: $localize`Reconciliation`, link: ReconciliationRoute.List };
