import type { ProviderToken } from '@angular/core';

/** What a `*.bridge.ts` file exports as `bridge`: pieces of the current generation, under the names that legacy code knows. */
export interface LegacyBridge {
  /** Id of the legacy module that registers them, beginning with "GEN2". */
  module: string;
  /** Services by their injection name. Both generations share the one instance. */
  services?: Record<string, ProviderToken<unknown>>;
  /** What `downgradeComponent` makes, by the name of the legacy directive: "gen2Frame" is `<gen2-frame>`. */
  directives?: Record<string, unknown>;
}
