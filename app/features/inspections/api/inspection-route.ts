/*
 * Builds the addresses of the inspection pages: `/inspection` for the list, and id, `view` and
 * kind for one item, as in `/inspection/1/view/in`.
 */
import { BaseRoute } from '@app/core/links/base-route';
import type { InspectionType } from './inspection-terms';

export class InspectionRoute extends BaseRoute {
  static readonly Main = '/inspection';
  static readonly List = InspectionRoute.Main;
  /** Of an item. */
  static readonly View = (id: number | string, tab: InspectionType) => BaseRoute.buildURL(InspectionRoute.Main, id, 'view', tab);
}

export const inspectionList = { name: $localize`Inspections`, link: InspectionRoute.List };
