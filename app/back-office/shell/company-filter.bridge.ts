/*
 * Offers CompanyFilterService to the legacy side under the module name given here.
 */
import type { LegacyBridge } from '@app/core/legacy/legacy-bridge';
import { CompanyFilterService } from './api/company-filter.service';

export const bridge: LegacyBridge = { module: 'GEN2CompanyFilterModule', services: { CompanyFilterService } };
