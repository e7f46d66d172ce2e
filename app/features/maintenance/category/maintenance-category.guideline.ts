/*
 * Shows a category field that can be filled in two ways, by search or by stepped selects. The
 * toggle is bound two-way to one boolean signal, and the template renders whichever field that
 * signal asks for. Both fields are bound to the same form control, so swapping them destroys a
 * component but not the chosen category.
 */
import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { MaintenanceCategorySelectComponent } from './maintenance-category-select.component';
import { MaintenanceWizardCategorySearchComponent } from './maintenance-wizard-category-search.component';
import { MaintenanceWizardCategoryToggleComponent } from './maintenance-wizard-category-toggle.component';

/** Both ways to a category write into the same control. */
@Component({
  selector: 'guideline-maintenance-category',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    MaintenanceCategorySelectComponent,
    MaintenanceWizardCategorySearchComponent,
    MaintenanceWizardCategoryToggleComponent,
    ReactiveFormsModule,
  ],
  template: `
    <section>
      @if (isSmartSearch()) {
        <maintenance-wizard-category-search label="Category" placeholder="What is it about?" [formControl]="category" />
      } @else {
        <maintenance-category-select label="Category" [formControl]="category" />
      }
      <maintenance-wizard-category-toggle [(isSmartSearch)]="isSmartSearch" />
    </section>
  `,
  styles: `
    section {
      display: grid;
      gap: var(--space-4);
    }
  `,
})
export default class MaintenanceCategoryGuideline {
  /**
   * Holds a category id of any level, or null as long as nothing is chosen.
   */
  protected readonly category = new FormControl<number | null>(null);
  protected readonly isSmartSearch = signal(false);
}
