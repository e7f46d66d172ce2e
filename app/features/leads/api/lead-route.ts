/*
 * Builds the links to the pages of leads.
 */
import { BaseRoute } from '@app/core/links/base-route';

type Id = number | string;

export class LeadRoute extends BaseRoute {
  /**
   * Static fields are set from top to bottom, so this stays above `List` and `Add`, which read it
   * at once.
   */
  static readonly Main = '/leads';
  static readonly List = LeadRoute.Main;
  static readonly Add = BaseRoute.buildURL(LeadRoute.Main, 'add');
  static readonly Edit = (id: Id) => BaseRoute.buildURL(LeadRoute.Main, id, 'edit');
  static readonly View = (id: Id) => BaseRoute.buildURL(LeadRoute.Main, id, 'view');
}

export const leadList = { name: $localize`Leads`, link: LeadRoute.List };
