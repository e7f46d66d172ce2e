/*
 * Imports the two upload fields when called and wraps them as AngularJS directives.
 */
import { downgradeComponent } from '@angular/upgrade/static';
import type { LegacyBridge } from '@app/core/legacy/legacy-bridge';

/** Legacy templates bind both by `ng-model`. */
export const lateBridge = async (): Promise<LegacyBridge> => {
  const [{ UploadFileComponent }, { UploadFilesComponent }] = await Promise.all([
    import('./fields/upload-file.component'),
    import('./fields/upload-files.component'),
  ]);
  // AngularJS turns camel case into dashes, so a template writes `gen2-upload-file` for the first.
  return {
    module: 'GEN2UploadModule',
    directives: {
      gen2UploadFile: downgradeComponent({ component: UploadFileComponent }),
      gen2UploadFiles: downgradeComponent({ component: UploadFilesComponent }),
    },
  };
};
