/*
 * Builds the paths of the equipment pages and the named link to their list.
 */
import { BaseRoute } from '@app/core/links/base-route';

type Id = number | string;

export class EquipmentRoute extends BaseRoute {
  static readonly Main = '/equipment';
  static readonly List = '/equipment';
  /**
   * Built as the class loads, so Main has to be declared above it.
   */
  static readonly Add = BaseRoute.buildURL(EquipmentRoute.Main, 'add');
  static readonly View = (id: Id) => BaseRoute.buildURL(EquipmentRoute.Main, id, 'view');
  static readonly Edit = (id: Id) => BaseRoute.buildURL(EquipmentRoute.Main, id, 'edit');
}

export const equipmentList = { name: $localize`Equipment`, link: EquipmentRoute.List };
