import { NgModule } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { BtnDirective } from '../../buttons/btn.directive';
import { HeaderPageAlignComponent } from '../../lists/header/header-page-align.component';
import { PermissionTooltipDirective } from '../../permissions/permission-tooltip.directive';
import { FilterTemplateDirective } from './filter/filter-template.directive';
import { ListActionsDirective, ListPageComponent } from './list-page.component';
import { ListRowsComponent, ListRowsDirective } from './list-rows.component';
import { RowTickComponent } from './row-tick.component';
import { SelectionBarComponent } from './selection-bar.component';

/** What the templates of lists are made of. */
@NgModule({
  imports: [
    BtnDirective,
    FilterTemplateDirective,
    HeaderPageAlignComponent,
    ListActionsDirective,
    ListPageComponent,
    ListRowsComponent,
    ListRowsDirective,
    PermissionTooltipDirective,
    ReactiveFormsModule,
    RouterLinkDirective,
    RowTickComponent,
    SelectionBarComponent,
  ],
  exports: [
    BtnDirective,
    FilterTemplateDirective,
    HeaderPageAlignComponent,
    ListActionsDirective,
    ListPageComponent,
    ListRowsComponent,
    ListRowsDirective,
    PermissionTooltipDirective,
    ReactiveFormsModule,
    RouterLinkDirective,
    RowTickComponent,
    SelectionBarComponent,
  ],
})
export class ListPageModule {}
