import { InjectionToken } from '@angular/core';
import type { ControlSelect } from '@app/ui/forms/select/select-tokens';
import type { PropertySelectComponent } from './property-select.component';

/** The field that chooses a property, for directives on its element. */
export const PROPERTY_SELECT = new InjectionToken<PropertySelectComponent>('PROPERTY_SELECT');

/** Any field from which a property can be created. */
export const PROPERTY_CREATE_SELECT = new InjectionToken<ControlSelect>('PROPERTY_CREATE_SELECT');
