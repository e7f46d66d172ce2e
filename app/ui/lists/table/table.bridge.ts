/*
 * Imports the table component only when lateBridge is called and wraps it as an AngularJS
 * directive, so gen2Table exists once the promise has settled.
 */
import { downgradeComponent } from '@angular/upgrade/static';
import { downgradeDirective } from '@app/core/legacy/downgrade-directive';
import type { LegacyBridge } from '@app/core/legacy/legacy-bridge';

/** `<table gen2-table>` */
export const lateBridge = async (): Promise<LegacyBridge> => {
  const { TableComponent } = await import('./table.component');
  return {
    module: 'GEN2TableModule',
    directives: { gen2Table: downgradeDirective(downgradeComponent({ component: TableComponent })) },
  };
};
