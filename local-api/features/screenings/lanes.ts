import { extend } from '../../core/feature';
import { counted } from '../../core/rules';
import { units } from '../properties/properties';
import { screeningRequests } from './requests';

export const screeningsOfUnit = extend(units, {
  relations: { meta: { of: 'unit_meta', attributes: { screenings_count: counted('screenings', screeningRequests, 'unit_id') } } },
});
