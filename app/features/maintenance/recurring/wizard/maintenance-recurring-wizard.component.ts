/*
 * Leads through the creation of a series in three steps, each with its own form group: category,
 * issue and schedule. The wizard gets these groups as the controls of its steps, and on finishing
 * their raw values are merged into one body for the API. The created series then gives a notice
 * and the way to its own page. The groups must be declared before the wizard, as its steps refer
 * to them.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { WayBack } from '@app/core/router/way-back';
import { PropertyGroupMultiDirective } from '@app/features/properties/pickers/property-group-multi.directive';
import { PropertyGroupComponent } from '@app/features/properties/pickers/property-group.component';
import { PropertySelectComponent } from '@app/features/properties/pickers/property-select.component';
import { PropertySelectCreateDirective } from '@app/features/properties/pickers/property-select-create.directive';
import { UnitSelectComponent } from '@app/features/properties/pickers/unit-select.component';
import { askedPlace } from '@app/features/properties/shared/place.controls';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { NotifyService } from '@app/ui/notify/notify.service';
import { KsWizardStepDirective, WizardLayoutComponent } from '@app/ui/patterns/wizard/wizard-layout.component';
import { Wizard } from '@app/ui/wizard/wizard';
import type { MaintenanceRecurring } from '../../api/maintenance-recurring';
import { MaintenanceRecurringApi } from '../../api/maintenance-recurring.api';
import { MaintenanceRecurringRoute, maintenanceRecurringList } from '../../api/maintenance-route';
import { MaintenanceCategoryHelper } from '../../category/api/maintenance-category.helper';
import { MaintenanceCategorySelectComponent } from '../../category/maintenance-category-select.component';
import { descriptionControls } from '../../shared/issue-controls';
import { MaintenanceDescriptionComponent } from '../../shared/maintenance-description.component';
import { MaintenanceRecurringScheduleComponent } from '../shared/maintenance-recurring-schedule.component';
import { bodyOf, scheduleControls } from '../shared/maintenance-recurring.form';

/** Plans a service that comes again. */
@Component({
  selector: 'maintenance-recurring-wizard',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    KsWizardStepDirective,
    MaintenanceCategorySelectComponent,
    MaintenanceDescriptionComponent,
    MaintenanceRecurringScheduleComponent,
    PicklineFormsModule,
    PropertyGroupComponent,
    PropertyGroupMultiDirective,
    PropertySelectComponent,
    PropertySelectCreateDirective,
    UnitSelectComponent,
    WizardLayoutComponent,
  ],
  templateUrl: './maintenance-recurring-wizard.component.html',
  styles: `
    maintenance-recurring-schedule {
      display: block;
      margin-top: var(--space-4);
    }
  `,
})
export class MaintenanceRecurringWizardComponent {
  private readonly maintenanceRecurringApi = inject(MaintenanceRecurringApi);
  private readonly notifyService = inject(NotifyService);
  private readonly wayBack = inject(WayBack);

  /**
   * Leaving the wizard leads to the list of series.
   */
  protected readonly exitLink = MaintenanceRecurringRoute.List;
  /**
   * Bound to its helper so that it still works when called as a member of this component.
   */
  protected readonly titleOf = MaintenanceCategoryHelper.getTitle.bind(MaintenanceCategoryHelper);
  /**
   * A group of its own, so that the first step can be checked without the others. Null together
   * with required means that a category must be chosen.
   */
  protected readonly category = new FormGroup({ category_id: new FormControl<number | null>(null, Validators.required) });
  /**
   * Starts without a title or text, unlike in the create modal, where the opener may supply them.
   */
  protected readonly issue = new FormGroup(descriptionControls());
  /**
   * The property starts with the one that was asked for when the wizard was opened, and must be
   * set in the end; the unit is optional and starts empty. The schedule controls get no days in
   * advance, so they read the user's settings, which needs the injection context that field
   * initializers have.
   */
  protected readonly schedule = new FormGroup({
    property_id: new FormControl(askedPlace().property_id, Validators.required),
    unit_id: new FormControl<number | null>(null),
    ...scheduleControls(),
  });

  protected readonly wizard = new Wizard<MaintenanceRecurring>({
    categories: { general: $localize`General` },
    steps: [
      {
        id: 'category',
        category: 'general',
        title: $localize`Category`,
        description: $localize`Select the issue category. Only the main category is required, but you can select a sub-category, issue and sub-issue to narrow down the request. Select 'other' option if the category you are looking for isn't here.`,
        control: this.category,
      },
      {
        id: 'issue',
        category: 'general',
        title: $localize`Issue details`,
        description: $localize`Add any additional request details as a title or description to narrow down the issue.`,
        control: this.issue,
      },
      {
        id: 'schedule',
        category: 'general',
        title: $localize`Schedule details`,
        description: $localize`Select the property and the schedule details for this recurring maintenance request.`,
        control: this.schedule,
      },
    ],
    finishText: $localize`Create`,
    storageKey: 'maintenance-recurring',
    // Merges the three groups into one flat object, so their control names must not overlap: on a
    // clash the later group would win without a warning. The raw values also include controls that
    // are disabled. The body then carries the text as its description.
    send: () =>
      this.maintenanceRecurringApi.create(
        bodyOf({ ...this.category.getRawValue(), ...this.issue.getRawValue(), ...this.schedule.getRawValue() }),
      ),
    // Runs with the created series, whose id the server has just given and the address of the new
    // page needs.
    sent: ({ id }) => {
      this.notifyService.success($localize`Recurring request has been created`);
      // Moves on to the new series instead of back to the list, where the exit link would lead.
      this.wayBack.goOn(MaintenanceRecurringRoute.View(id));
    },
  });

  constructor() {
    const breadcrumbService = inject(BreadcrumbService);
    // The crumbs are added in the order in which they are read: the list as a link, then the
    // current page as plain text.
    breadcrumbService.addLinkCrumb(maintenanceRecurringList.name, maintenanceRecurringList.link);
    breadcrumbService.addCrumb($localize`Create`);
  }
}
