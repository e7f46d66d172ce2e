import type { LegacyBridge } from '@app/shell/start/legacy-bridge';
import { CompanyFilterService } from './api/company-filter.service';

export const bridge: LegacyBridge = { module: 'GEN2CompanyFilterModule', services: { CompanyFilterService } };
