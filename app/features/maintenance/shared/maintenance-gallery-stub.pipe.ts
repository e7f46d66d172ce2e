import { Pipe, type PipeTransform, inject } from '@angular/core';
import { MaintenanceStatusPermissionService } from '../api/maintenance-status-permission.service';
import type { MaintenanceStatus } from '../api/maintenance-terms';

/** Says where photos or a video would be, and how they come there while the request can be edited. */
@Pipe({ name: 'maintenanceGalleryStub' })
export class MaintenanceGalleryStubPipe implements PipeTransform {
  private readonly maintenanceStatusPermissionService = inject(MaintenanceStatusPermissionService);

  transform(status: MaintenanceStatus, isGallery: boolean): string {
    const canEdit = this.maintenanceStatusPermissionService.checkPermission('edit', status);
    if (isGallery) return canEdit ? $localize`Edit request and upload photos of the problem` : $localize`No photo`;
    return canEdit ? $localize`Edit request and upload 15 sec. video` : $localize`No video`;
  }
}
