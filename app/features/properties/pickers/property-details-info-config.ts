import { Injectable } from '@angular/core';
import { PropertyRoute, PropertyUnitRoute } from '../api/property-route';

type Id = number | string;

/** Where the details of a property lead. A page with other addresses provides its own. */
@Injectable({ providedIn: 'root', useFactory: () => new PropertyDetailsInfoRouteConfig() })
export abstract class PropertyDetailsInfoConfig {
  abstract propertyViewRoute(propertyId: Id): string;
  abstract unitViewRoute(propertyId: Id, unitId: Id): string;
}

export class PropertyDetailsInfoRouteConfig extends PropertyDetailsInfoConfig {
  override propertyViewRoute(propertyId: Id): string {
    return PropertyRoute.View(propertyId);
  }

  override unitViewRoute(propertyId: Id, unitId: Id): string {
    return PropertyUnitRoute.View(propertyId, unitId);
  }
}
