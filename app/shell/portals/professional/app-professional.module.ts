/*
 * Its single provider is what providePortalStart returns for 'professional'.
 */
import { NgModule } from '@angular/core';
import { providePortalStart } from '../../plain/portal-start.service';

@NgModule({ providers: [providePortalStart('professional')] })
export class AppProfessionalModule {}
