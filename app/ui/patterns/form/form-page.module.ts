import { NgModule } from '@angular/core';
import { PicklineFormsModule } from '../../forms/pickline-forms.module';
import { FormListComponent, FormListItemDirective } from './form-list.component';
import { FormPageComponent, FormSectionComponent } from './form-page.component';

/** What the template of a page with a form is made of, the common controls included. */
@NgModule({
  imports: [FormListComponent, FormListItemDirective, FormPageComponent, FormSectionComponent, PicklineFormsModule],
  exports: [FormListComponent, FormListItemDirective, FormPageComponent, FormSectionComponent, PicklineFormsModule],
})
export class FormPageModule {}
