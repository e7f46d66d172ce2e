import { NgModule } from '@angular/core';
import { TabDirective } from '../../tabs/tabs.component';
import { ViewMainDirective, ViewMoreDirective, ViewPageComponent, ViewSideDirective, ViewToolsDirective } from './view-page.component';
import { ViewSectionComponent } from './view-section.component';

/** What the template of a record's page is made of. */
@NgModule({
  imports: [
    TabDirective,
    ViewMainDirective,
    ViewMoreDirective,
    ViewPageComponent,
    ViewSectionComponent,
    ViewSideDirective,
    ViewToolsDirective,
  ],
  exports: [
    TabDirective,
    ViewMainDirective,
    ViewMoreDirective,
    ViewPageComponent,
    ViewSectionComponent,
    ViewSideDirective,
    ViewToolsDirective,
  ],
})
export class ViewPageModule {}
