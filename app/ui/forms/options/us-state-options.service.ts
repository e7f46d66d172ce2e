import { Injectable } from '@angular/core';
import { UsState, usStateOptions } from './us-state.options';

const WITHOUT_STATE_LAW = [
  UsState.AmericanSamoa,
  UsState.DistrictColumbia,
  UsState.Guam,
  UsState.MarshallIslands,
  UsState.Micronesia,
  UsState.NorthernMariana,
  UsState.Palau,
  UsState.PuertoRico,
  UsState.VirginIslands,
];

@Injectable({ providedIn: 'root' })
export class UsStateOptionsService {
  readonly options = usStateOptions;
  /** For choices that depend on the law of a state. */
  readonly lawOptions = usStateOptions.filter(({ key }) => !WITHOUT_STATE_LAW.includes(key));
}
