/*
 * Makes the sidebar button usable in AngularJS templates as gen2SidebarOpen, and imports its
 * component when lateBridge is called, not before.
 */
import { downgradeComponent } from '@angular/upgrade/static';
import type { LegacyBridge } from '@app/core/legacy/legacy-bridge';

export const lateBridge = async (): Promise<LegacyBridge> => {
  const { SidebarOpenComponent } = await import('./sidebar-open.component');
  return {
    module: 'GEN2SidebarOpenModule',
    directives: { gen2SidebarOpen: downgradeComponent({ component: SidebarOpenComponent }) },
  };
};
