/*
 * Its single provider is what providePortalStart returns for 'staff'.
 */
import { NgModule } from '@angular/core';
import { providePortalStart } from '../../plain/portal-start.service';

@NgModule({ providers: [providePortalStart('staff')] })
export class AppAdminModule {}
