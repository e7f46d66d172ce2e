import { NgModule } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { ValidationFieldDirective } from '@app/ui/forms/validation/validation-field.directive';
import { KsWizardStepDirective, WizardLayoutComponent } from '@app/ui/patterns/wizard/wizard-layout.component';
import { MaintenanceAttachmentsComponent } from '../shared/maintenance-attachments.component';
import { MaintenanceDescriptionComponent } from '../shared/maintenance-description.component';
import { MaintenanceWizardCategoryComponent } from './maintenance-wizard-category.component';
import { MaintenanceWizardLevelComponent } from './maintenance-wizard-level.component';
import { MaintenanceWizardPriorityComponent } from './maintenance-wizard-priority.component';

/** What the wizards of all roles show. */
@NgModule({
  imports: [
    KsWizardStepDirective,
    MaintenanceAttachmentsComponent,
    MaintenanceDescriptionComponent,
    MaintenanceWizardCategoryComponent,
    MaintenanceWizardLevelComponent,
    MaintenanceWizardPriorityComponent,
    ReactiveFormsModule,
    ValidationFieldDirective,
    WizardLayoutComponent,
  ],
  exports: [
    KsWizardStepDirective,
    MaintenanceAttachmentsComponent,
    MaintenanceDescriptionComponent,
    MaintenanceWizardCategoryComponent,
    MaintenanceWizardLevelComponent,
    MaintenanceWizardPriorityComponent,
    ReactiveFormsModule,
    ValidationFieldDirective,
    WizardLayoutComponent,
  ],
})
export class MaintenanceWizardModule {}
