import { Injectable } from '@angular/core';
import { transMapper } from '@app/ui/services/text/trans-mapper.pipe';
import { leaseStatusI18n } from './lease-labels';

@Injectable({ providedIn: 'root' })
export class LeaseOptionService {
  readonly statusOptions = transMapper(leaseStatusI18n);
}
