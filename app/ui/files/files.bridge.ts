/*
 * Loads the file list component and two services on demand, all at once, and returns them under
 * the names the AngularJS side uses, with the component wrapped by downgradeComponent.
 */
import { downgradeComponent } from '@angular/upgrade/static';
import type { LegacyBridge } from '@app/core/legacy/legacy-bridge';

export const lateBridge = async (): Promise<LegacyBridge> => {
  const [{ FilesComponent }, { FileTypeService }, { FileUrlService }] = await Promise.all([
    import('./list/files.component'),
    import('../services/media/file-type.service'),
    import('../services/media/file-url.service'),
  ]);
  return {
    module: 'GEN2FileModule',
    services: { GEN2FileTypeService: FileTypeService, GEN2FileUrlService: FileUrlService },
    directives: { gen2Files: downgradeComponent({ component: FilesComponent }) },
  };
};
