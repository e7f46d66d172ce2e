/*
 * Offers the service of the bottom navigation to AngularJS code as GEN2MobileNavService.
 */
import type { LegacyBridge } from '@app/core/legacy/legacy-bridge';
import { MobileNavService } from './mobile-nav.service';

export const bridge: LegacyBridge = { module: 'GEN2MobileNavModule', services: { GEN2MobileNavService: MobileNavService } };
