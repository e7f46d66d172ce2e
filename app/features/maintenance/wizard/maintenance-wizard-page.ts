/*
 * Carries the report of a maintenance request from loading the categories to the page where the
 * user ends up. Once the categories are there, a wizard is built from the detail steps, the steps
 * of the role and the priority. At the end of a section the server validates what has been
 * answered so far, and the last send creates the request. Both calls build their data through
 * requestOf, so a field added there reaches both.
 */
import { inject } from '@angular/core';
import { isPlainObject } from '@app/core/model/object.helper';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { WayBack } from '@app/core/router/way-back';
import { UserService } from '@app/core/user/user.service';
import { WellDoneService } from '@app/ui/modal/well-done/well-done.service';
import { NamedFormats } from '@app/ui/services/dates/date-formats.options';
import { toDateTime } from '@app/ui/services/dates/date-time';
import { WizardPage } from '@app/ui/patterns/wizard/wizard-page';
import { Wizard } from '@app/ui/wizard/wizard';
import type { WizardStep } from '@app/ui/wizard/wizard-options';
import type { MaintenanceForm, MaintenanceRequest } from '../api/maintenance';
import { MaintenanceRoute, maintenanceList } from '../api/maintenance-route';
import { MaintenanceWizardSection as Section } from '../api/maintenance-terms';
import { MaintenanceApi } from '../api/maintenance.api';
import { MaintenanceCategoryService } from '../category/api/maintenance-category.service';
import { MaintenanceWizardStep as Step, levelSteps } from './maintenance-wizard-step';
import { MaintenanceWizardForm } from './maintenance-wizard.form';

/**
 * Keyed by step and spread into the steps as they are built. The steps of a role bring their own
 * texts and need no entry here.
 */
const texts: Partial<Record<Step, Pick<WizardStep, 'title' | 'description'>>> = {
  [Step.DetailsCategory]: { title: $localize`What is it about?`, description: $localize`Choose what fits best.` },
  [Step.DetailsSubCategory]: {
    title: $localize`Please specify the request`,
    description: $localize`Select the sub-category of the issue below.`,
  },
  [Step.DetailsIssue]: { title: $localize`Define the problem`, description: $localize`Please select the option below.` },
  [Step.DetailsSubIssue]: { title: $localize`Add final details`, description: $localize`Please select the option below.` },
  [Step.DetailsDescribe]: {
    title: $localize`Describe the problem`,
    description: $localize`Since when is it there, and what have you tried?`,
  },
  [Step.DetailsFiles]: { title: $localize`Can you show it?`, description: $localize`A photo or a short video often saves a visit.` },
  [Step.Priority]: { title: $localize`Request priority`, description: $localize`How urgent the issue is?` },
};

interface RoleSection {
  title: string;
  /** Their controls are groups with the names of the request, or choices. */
  steps: readonly Omit<WizardStep, 'category'>[];
}

/** A wizard that reports something: it begins and ends for everybody in the same way, around the questions of a role. For a component's field. */
export class MaintenanceWizardPage extends WizardPage<unknown, MaintenanceRequest> {
  readonly exitLink = MaintenanceRoute.List;
  readonly form: MaintenanceWizardForm;

  /**
   * Read while the page is set up, because inject would fail later in leave, which runs after the
   * request was sent.
   */
  private readonly isLandlord = inject(UserService).isLandlordStack();
  private readonly maintenanceApi = inject(MaintenanceApi);
  private readonly maintenanceCategoryService = inject(MaintenanceCategoryService);
  private readonly wayBack = inject(WayBack);
  private readonly wellDoneService = inject(WellDoneService);

  constructor(private readonly section: RoleSection) {
    // The callbacks read fields that are set only after super has returned, so they must not be
    // called during it.
    super({ param: null, load: () => this.maintenanceCategoryService.getCategories(), begin: () => this.ask() });
    this.form = new MaintenanceWizardForm(this.maintenanceCategoryService);
    const breadcrumbService = inject(BreadcrumbService);
    breadcrumbService.addLinkCrumb(maintenanceList.name, maintenanceList.link);
    breadcrumbService.addLinkCrumb($localize`Add request`);
  }

  private ask(): Wizard<MaintenanceRequest> {
    // The type is spelled out because the steps refer to the wizard inside its own initialiser.
    // That works since save runs later, when the constant has its value.
    const wizard: Wizard<MaintenanceRequest> = new Wizard<MaintenanceRequest>({
      categories: {
        [Section.Details]: $localize`Request details`,
        [Section.Property]: this.section.title,
        [Section.Priority]: $localize`Priority`,
      },
      steps: [
        ...this.detailSteps(),
        ...this.section.steps.map((step) => ({ ...step, category: Section.Property })),
        { id: Step.Priority, category: Section.Priority, control: this.form.priority, ...texts[Step.Priority] },
      ].map((step) => ({ ...step, save: () => this.check(step, wizard) })),
      storageKey: 'maintenance',
      // The date is added only on sending, so it is the day of sending and not the day the wizard
      // was opened. Being last, it wins over an answer of the same name.
      send: (answers) =>
        this.maintenanceApi.create({ ...this.requestOf(answers), initiated_at: toDateTime().format(NamedFormats.DBDateString) }),
      sent: ({ id }) => this.leave(id),
    });
    return wizard;
  }

  /**
   * Levels are paired by position: the first id in levelSteps gets levels[0], the second
   * levels[1].
   */
  private detailSteps(): WizardStep[] {
    const { describe, files, levels } = this.form;
    return [
      ...levelSteps.map((id, level) => ({
        id,
        control: levels[level],
        isChoice: true,
        // Asked anew as a function, since the choice above decides: a category with nothing below
        // it gives no options, and the step is passed over.
        when: () => this.form.optionsOf(level).length > 0,
      })),
      { id: Step.DetailsDescribe, control: describe },
      { id: Step.DetailsFiles, control: files },
    ].map((step) => ({ ...step, ...texts[step.id], category: Section.Details }));
  }

  /** A refusal is told where it can be mended: before the section is left. */
  private async check({ id, category }: WizardStep, wizard: Wizard<MaintenanceRequest>): Promise<void> {
    // In a section that ends with describe and files, leaving describe returns here and leaving
    // files goes on to validate. The priority is exempt, being the last section, after which the
    // request is sent anyway.
    if (id !== wizard.category().steps.at(-1)!.id || category === Section.Priority) return;
    await this.maintenanceApi.validate(this.requestOf(wizard.form.value));
  }

  private requestOf(answers: Record<string, unknown>): Partial<MaintenanceForm> {
    // Answers that are plain objects are flattened into the request: a step with { property_id: 5,
    // unit_id: null } adds these two fields. Single values are not taken over by themselves, which
    // is why category, priority and entry_allowed are named. Later objects win, so a group must
    // not use one of these names by accident.
    return Object.assign(
      { category_id: this.form.categoryId, priority: this.form.priority.value, entry_allowed: answers[Step.AuthorisationAsk] },
      ...Object.values(answers).filter(isPlainObject),
    ) as Partial<MaintenanceForm>;
  }

  private leave(id: string): void {
    // Landlords go on to the route for the created request and get no modal from here.
    if (this.isLandlord) return this.wayBack.goOn(MaintenanceRoute.Created(id));
    this.wellDoneService.openAfterNavigate(
      import('./maintenance-well-done-modal.component').then((file) => file.MaintenanceWellDoneModalComponent),
      { id },
    );
    // Comes after the modal has been asked for, because the modal waits for a navigation to open.
    // In the reverse order it could miss this one.
    this.wayBack.goOn(MaintenanceRoute.List);
  }
}
