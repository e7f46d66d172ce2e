/*
 * Offers two Angular fields to AngularJS as directives. Their code is imported only when
 * `lateBridge` is called, so it stays out of the bundle until then.
 */
import { downgradeComponent } from '@angular/upgrade/static';
import type { LegacyBridge } from '@app/core/legacy/legacy-bridge';

export const lateBridge = async (): Promise<LegacyBridge> => {
  const { LegacyDateRangeComponent, LegacySelectComponent } = await import('./legacy-fields');
  return {
    module: 'GEN2PicklineModule',
    directives: {
      gen2PicklineDateRange: downgradeComponent({ component: LegacyDateRangeComponent }),
      gen2PicklineSelect: downgradeComponent({ component: LegacySelectComponent }),
    },
  };
};
