/*
 * Builds the addresses of the property, import, unit and key pages, and pairs the address of three
 * lists with a translated name. Fixed addresses are computed once when the module loads, those
 * with an id on each call.
 */
import { BaseRoute } from '@app/core/links/base-route';

type Id = number | string;

export enum PropertyViewTab {
  Profile = 'profile',
  Financials = 'financials',
  Specs = 'specs',
  Owners = 'owners',
  Utilities = 'utilities',
}

export enum UnitViewTab {
  Profile = 'profile',
  Specs = 'specs',
  Utilities = 'utilities',
}

export class PropertyRoute extends BaseRoute {
  static readonly Main = '/property';
  static readonly List = '/property';
  /**
   * Static fields are set from top to bottom, so `Main` has to stand above whatever reads it right
   * away.
   */
  static readonly Add = BaseRoute.buildURL(PropertyRoute.Main, 'add');
  static readonly Edit = (id: Id) => BaseRoute.buildURL(PropertyRoute.Main, id, 'edit');
  static readonly View = (id: Id, tab = PropertyViewTab.Profile) => BaseRoute.buildURL(PropertyRoute.Main, id, 'view', tab);
}

export class ImportPropertyRoute extends BaseRoute {
  /**
   * Reads `PropertyRoute.Main` while this class is being set up, so `PropertyRoute` must be
   * declared before it.
   */
  static readonly Main = BaseRoute.buildURL(PropertyRoute.Main, 'import');
  static readonly Wizard = ImportPropertyRoute.Main;
}

/**
 * `$localize` runs as the module loads, so translations have to be loaded earlier.
 */
export const propertyList = { name: $localize`Properties`, link: PropertyRoute.List };

export class PropertyUnitRoute extends BaseRoute {
  static readonly Main = '/units';
  static readonly List = '/units';
  static readonly Add = (propertyId?: Id) => BaseRoute.buildURL(PropertyUnitRoute.Main, 'property', propertyId, 'add');
  /**
   * The property is the first argument but the unit comes first in the path: `Edit(7, 11)` passes
   * on 11, 'property', 7, 'edit'.
   */
  static readonly Edit = (propertyId: Id, id: Id) => BaseRoute.buildURL(PropertyUnitRoute.Main, id, 'property', propertyId, 'edit');
  static readonly View = (propertyId: Id, id: Id, tab = UnitViewTab.Profile) =>
    BaseRoute.buildURL(PropertyUnitRoute.Main, id, 'property', propertyId, 'view', tab);
}

export const unitList = { name: $localize`Units`, link: PropertyUnitRoute.List };

export class PropertyKeyRoute extends BaseRoute {
  static readonly Main = '/keys';
  static readonly List = '/keys';
  static readonly Add = BaseRoute.buildURL(PropertyKeyRoute.Main, 'add');
  static readonly View = (id: Id) => BaseRoute.buildURL(PropertyKeyRoute.Main, id, 'view');
  static readonly Edit = (id: Id) => BaseRoute.buildURL(PropertyKeyRoute.Main, id, 'edit');
}

export const keyList = { name: $localize`Keys`, link: PropertyKeyRoute.List };
