/*
 * Shows the part of the form that says what is wrong, and fills in the title from the chosen
 * category. It owns no form: the parent passes in its group, and the fields here write straight
 * into it. A subscription set up in the constructor listens to the category control of whichever
 * group is current and writes the category's name into that group's title.
 */
import { ChangeDetectionStrategy, Component, inject, input, signal } from '@angular/core';
import { takeUntilDestroyed, toObservable } from '@angular/core/rxjs-interop';
import type { FormGroup } from '@angular/forms';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { FormSectionComponent } from '@app/ui/patterns/form/form-page.component';
import { distinctUntilChanged, filter, map, switchMap } from 'rxjs';
import { MaintenanceCategoryService } from '../category/api/maintenance-category.service';
import { MaintenanceCategorySelectComponent } from '../category/maintenance-category-select.component';
import { MaintenanceWizardCategorySearchComponent } from '../category/maintenance-wizard-category-search.component';
import { MaintenanceWizardCategoryToggleComponent } from '../category/maintenance-wizard-category-toggle.component';
import { MaintenanceAttachmentsComponent } from '../shared/maintenance-attachments.component';
import { MaintenanceDescriptionComponent } from '../shared/maintenance-description.component';

/** What is wrong: its category, words and pictures. */
@Component({
  selector: 'maintenance-general',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    FormSectionComponent,
    MaintenanceAttachmentsComponent,
    MaintenanceCategorySelectComponent,
    MaintenanceDescriptionComponent,
    MaintenanceWizardCategorySearchComponent,
    MaintenanceWizardCategoryToggleComponent,
    PicklineFormsModule,
  ],
  template: `
    <ng-container [formGroup]="form()">
      <form-section
        heading="Category"
        hint="Search or select the issue category. Only the main category is required, but you can select a sub-category, issue and sub-issue to narrow down the request. Select 'other' option if the category you are looking for isn't here."
        i18n-heading
        i18n-hint
      >
        @if (isSmartSearch()) {
          <maintenance-wizard-category-search
            formControlName="category_id"
            i18n-label
            i18n-placeholder
            label="Category"
            placeholder="Type what is broken"
            validationField
          />
        } @else {
          <maintenance-category-select formControlName="category_id" i18n-label label="Category" validationField />
        }
        <maintenance-wizard-category-toggle [(isSmartSearch)]="isSmartSearch" />
      </form-section>
      <form-section
        heading="Issue details"
        hint="Add any additional request details as a title or description to narrow down the issue."
        i18n-heading
        i18n-hint
      >
        <maintenance-description [form]="form()" />
        <maintenance-attachments [form]="form()" />
      </form-section>
    </ng-container>
  `,
  styles: `
    maintenance-wizard-category-toggle,
    maintenance-attachments {
      margin-top: var(--space-4);
    }

    maintenance-attachments {
      display: block;
      margin-top: var(--space-4);
    }
  `,
})
export class MaintenanceGeneralComponent {
  /**
   * The group is loosely typed, so the compiler does not check its keys. It must hold category_id
   * and title, or the subscription below fails when the form arrives; the description and
   * attachment parts get the same group.
   */
  readonly form = input.required<FormGroup>();

  /**
   * Starts with the plain select. Both ways to choose are bound to category_id, so switching
   * between them keeps the chosen category.
   */
  protected readonly isSmartSearch = signal(false);

  constructor() {
    const maintenanceCategoryService = inject(MaintenanceCategoryService);
    // A required input has no value yet while the constructor runs; toObservable waits for it, and
    // switchMap lets go of the former group if another one comes. The dirty check keeps a saved
    // title: a record patched in by code leaves the category pristine, while a choice by the user
    // marks it dirty before the value is emitted. Repeats are dropped before empty ids are, so 5,
    // 5 names the title once, but 5, null, 5 names it twice.
    toObservable(this.form)
      .pipe(
        switchMap(({ controls: { category_id, title } }) =>
          category_id!.valueChanges.pipe(
            distinctUntilChanged(),
            filter((id) => !!id && category_id!.dirty),
            map((id: number) => ({ title, name: maintenanceCategoryService.getTitle(id) })),
          ),
        ),
        takeUntilDestroyed(),
      )
      // A typed title stays until the category changes.
      .subscribe(({ title, name }) => title!.setValue(name));
  }
}
