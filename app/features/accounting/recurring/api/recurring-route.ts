/*
 * Names the pages of recurring invoices in one place, so that menus and links build their
 * addresses alike.
 */
import { BaseRoute } from '@app/core/links/base-route';

type Id = number | string;

export class RecurringRoute extends BaseRoute {
  /**
   * Comes first, since static fields are set in order and those below read it.
   */
  static readonly Main = '/recurring';
  static readonly List = RecurringRoute.Main;
  static readonly Expense = BaseRoute.buildURL(RecurringRoute.Main, 'add_expense');
  static readonly Income = BaseRoute.buildURL(RecurringRoute.Main, 'add_income');
  static readonly Clone = (id: Id) => BaseRoute.buildURL(RecurringRoute.Main, 'clone', id);
  static readonly CloneTransaction = (id: Id) => BaseRoute.buildURL(RecurringRoute.Main, 'clone_transaction', id);
  /**
   * Here the id stands before the last part; in the clone routes it comes at the end.
   */
  static readonly Details = (id: Id) => BaseRoute.buildURL(RecurringRoute.Main, id, 'details');
}

export const recurringList = { name: $localize`Recurring`, link: RecurringRoute.List };
