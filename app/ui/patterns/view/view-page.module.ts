import { NgModule } from '@angular/core';
import { TabDirective } from '../../tabs/tabs.component';
import { ViewMainDirective, ViewPageComponent, ViewSideDirective, ViewToolsDirective } from './view-page.component';
import { ViewSectionComponent } from './view-section.component';

/** What the template of a record's page is made of. */
@NgModule({
  imports: [TabDirective, ViewMainDirective, ViewPageComponent, ViewSectionComponent, ViewSideDirective, ViewToolsDirective],
  exports: [TabDirective, ViewMainDirective, ViewPageComponent, ViewSectionComponent, ViewSideDirective, ViewToolsDirective],
})
export class ViewPageModule {}
