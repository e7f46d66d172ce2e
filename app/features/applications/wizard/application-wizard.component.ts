/*
 * Runs the page on which an application is filled in, from the choice of a home to its submission.
 * Without an id it shows a short wizard whose only working step creates the application and then
 * enters the same route with the new id. With an id the draft is loaded and begun, and the full
 * wizard is built from it. A refused submission leads back to the step concerned, a successful one
 * to the view of the application. The draft is provided by the component, so its forms live as
 * long as the page, and closing resets the store.
 */
import { ChangeDetectionStrategy, Component, DestroyRef, type Type, computed, inject } from '@angular/core';
import { closeNotice, errorBody, isRefused } from '@app/core/http/error-body';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { WayBack } from '@app/core/router/way-back';
import { UserService } from '@app/core/user/user.service';
import { PropertyNamePipe } from '@app/features/properties/pickers/property-name.pipe';
import {
  ExplanationMessageComponent,
  ExplanationMessageDescriptionDirective,
} from '@app/ui/display/explanation-message/explanation-message.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import type { ModalBase } from '@app/ui/modal/modal-base';
import { WellDoneService } from '@app/ui/modal/well-done/well-done.service';
import { NotifyService } from '@app/ui/notify/notify.service';
import { KsWizardStepDirective, WizardLayoutComponent } from '@app/ui/patterns/wizard/wizard-layout.component';
import { WizardPage } from '@app/ui/patterns/wizard/wizard-page';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { Wizard } from '@app/ui/wizard/wizard';
import { UIRouter } from '@uirouter/core';
import { EMPTY } from 'rxjs';
import type { Application } from '../api/application';
import { ApplicationRoute } from '../api/application-route';
import { ApplicationStatusHelper } from '../api/application-status';
import { recordSections } from '../api/record-section';
import { ApplicationAnswerSectionComponent } from '../forms/application-answer-section.component';
import { ApplicationAttachmentFormComponent } from '../forms/application-attachment-form.component';
import { ApplicationDocumentToFillFormComponent } from '../forms/application-document-to-fill-form.component';
import { ApplicationMainApplicantFormComponent } from '../forms/application-main-applicant-form.component';
import { ApplicationPropertyFormComponent } from '../forms/application-property-form.component';
import { ApplicationPropertyForm } from '../forms/application-property.form';
import { ApplicationTermsFormComponent } from '../forms/application-terms-form.component';
import { ApplicationRecordsComponent } from '../records/application-records.component';
import { explanationTexts } from '../records/explanation-texts';
import { ApplicationWizardChosenHomeComponent } from './application-wizard-chosen-home.component';
import { ApplicationWizardDraft } from './application-wizard-draft';
import { ApplicationWizardPropertyComponent } from './application-wizard-property.component';
import { Category, Step } from './application-wizard-step';
import { applicationWizardSteps, landlordPropertyStep, stepOf } from './application-wizard-steps';

/** A renter applies for a home, or the landlord fills it in for them. Each step is stored, so that it can be gone on with another day, on another device. */
@Component({
  selector: 'application-wizard',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ApplicationAnswerSectionComponent,
    ApplicationAttachmentFormComponent,
    ApplicationDocumentToFillFormComponent,
    ApplicationMainApplicantFormComponent,
    ApplicationPropertyFormComponent,
    ApplicationRecordsComponent,
    ApplicationTermsFormComponent,
    ApplicationWizardChosenHomeComponent,
    ApplicationWizardPropertyComponent,
    ExplanationMessageComponent,
    ExplanationMessageDescriptionDirective,
    KsWizardStepDirective,
    PicklineFormsModule,
    PropertyNamePipe,
    WizardLayoutComponent,
  ],
  templateUrl: './application-wizard.component.html',
  styles: `
    .questions {
      display: grid;
      gap: var(--space-5);
    }

    explanation-message {
      margin-top: var(--space-5);
    }
  `,
  providers: [ApplicationWizardDraft],
})
export class ApplicationWizardComponent {
  protected readonly draft = inject(ApplicationWizardDraft);
  private readonly dateFormatService = inject(DateFormatService);
  private readonly notifyService = inject(NotifyService);
  private readonly router = inject(UIRouter);
  private readonly wayBack = inject(WayBack);
  private readonly wellDoneService = inject(WellDoneService);

  /**
   * Read once. It decides on the steps, two of the headings and the closing modal.
   */
  protected readonly isLandlord = inject(UserService).isLandlordStack();
  protected readonly sections = recordSections;
  protected readonly explanationTexts = explanationTexts;
  /**
   * Pairs a step with its profile field, because the names can differ: the step incomes_explain
   * edits employments_explain. The const assertion keeps the field names as literals.
   */
  protected readonly explanations = [
    { step: Step.ResidencesExplain, field: 'residences_explain' },
    { step: Step.IncomesExplain, field: 'employments_explain' },
  ] as const;
  protected readonly list = { name: $localize`Applications`, link: ApplicationRoute.List };
  /**
   * Fields are initialised from top to bottom, so the list has to stand above this one and the
   * wizard signal below it.
   */
  protected readonly page = new WizardPage<Application, Application>({
    load: (id) => this.load(id),
    begin: (application) => this.begin(application),
    held: computed(() => this.draft.application() ?? undefined),
    list: this.list,
  });
  /**
   * A form of its own, because those of the draft exist only after begin.
   */
  protected readonly newHome = new ApplicationPropertyForm().formGroup;
  private readonly categories = {
    [Category.Property]: $localize`Property`,
    [Category.Applicant]: $localize`Applicants`,
    [Category.Records]: this.isLandlord ? $localize`About them` : $localize`About you`,
    [Category.Papers]: this.isLandlord ? $localize`Papers` : $localize`Papers and terms`,
  };
  private readonly wizard = this.page.wizard;

  constructor() {
    inject(BreadcrumbService).addLinkCrumb($localize`Application`);
    // Runs when the user leaves in any way, also after submitting; close tells the cases apart.
    inject(DestroyRef).onDestroy(() => this.close());
    if (!this.page.id()) this.beginAnew();
  }

  /** What else is asked for is known once there is an application. */
  private beginAnew(): void {
    const later = [Category.Applicant, Category.Records, Category.Papers].map((category) => ({ id: category, category }));
    const step = { ...landlordPropertyStep, control: this.newHome, nextText: $localize`Next`, save: () => this.create() };
    // Nothing is submitted from this wizard, so send is a stream that completes without a value.
    this.wizard.set(
      new Wizard<Application>({ categories: this.categories, steps: [step, ...later], send: () => EMPTY, sent: () => undefined }),
    );
  }

  private async create(): Promise<false> {
    const id = await this.draft.create(this.newHome.controls.unit_id.value);
    // The choice is stored by now, so the form mustn't count as changed when the route does.
    this.newHome.markAsPristine();
    // Takes the short wizard away before the id changes, so that it doesn't linger while the
    // application loads.
    this.wizard.set(undefined);
    // The dot stays in the current state and changes only the id. Replacing the history entry
    // keeps Back from returning to the empty start, where a second application could be created.
    await this.router.stateService.go('.', { id }, { location: 'replace' });
    return false;
  }

  /**
   * Gives the application only while it is a draft. One that has already been submitted leads to
   * its view instead.
   */
  private async load(id: string): Promise<Application | void> {
    const application = await this.draft.load(id);
    if (!ApplicationStatusHelper.isDraft(application.status)) {
      // On the first load there is no wizard yet, on a reload there may be one. It is set to
      // completed before the page is left.
      this.wizard()?.isCompleted.set(true);
      return this.wayBack.goOn(ApplicationRoute.View(id));
    }
    return application;
  }

  private begin(application: Application): Wizard<Application> {
    // Has to come before the steps are built, because they read the forms and record controls that
    // this creates.
    this.draft.begin();
    return new Wizard<Application>({
      categories: this.categories,
      steps: applicationWizardSteps(application, this.draft, this.isLandlord),
      finishText: $localize`Submit`,
      isBackResetCompleted: false,
      savedBy: 'step',
      send: () => this.submit(),
      // Gets the application as returned by submit, so only when it wasn't called off or refused.
      sent: ({ id }) => this.proposeNext(id),
    });
  }

  /** What the host still misses is shown where it can be added. Another tab may have taken it away. */
  private async submit(): Promise<Application | false> {
    try {
      // The await is needed here: without it a rejection would pass by the catch below.
      return await this.draft.submit();
    } catch (error) {
      // Only a refusal by the server can be mended in a step. Other errors go on to the caller.
      if (!isRefused(error)) throw error;
      this.page.reload();
      // Errors for "profile.pets.2.name" and "answers.0.explain" become the steps for pets and
      // background questions. The search below follows the order of the wizard, so pets come
      // first. Without errors in the body the set is empty.
      const missing = new Set<string>(Object.keys(errorBody(error).errors ?? {}).map(stepOf));
      const wizard = this.wizard()!;
      const step = wizard.steps().find(({ id }) => missing.has(id));
      // A field may belong to a step that this wizard doesn't have, as terms for a landlord. The
      // error is then thrown before its notice is closed.
      if (!step) throw error;
      closeNotice(error);
      // Makes the messages show on fields that nobody has visited yet. Some steps have no control.
      step.control?.markAllAsTouched();
      wizard.goTo(step);
      this.notifyService.warning($localize`This landlord asks for more information. Please complete this step.`);
      return false;
    }
  }

  /** What can be done next is known from now on. */
  private async proposeNext(id: string): Promise<void> {
    // Fetches the application anew with its relations, so that the modal gets its state after
    // submission.
    const application = await this.draft.load(id);
    // Only the modal that fits the user is fetched. The promise is handed on without waiting for
    // it.
    const component: Promise<Type<ModalBase<Application>>> = this.isLandlord
      ? import('./landlord-application-well-done-modal.component').then((file) => file.LandlordApplicationWellDoneModalComponent)
      : import('./application-well-done-modal.component').then((file) => file.ApplicationWellDoneModalComponent);
    // Registered before the navigation starts, because the modal is to open after it.
    this.wellDoneService.openAfterNavigate(component, application);
    this.wayBack.goOn(ApplicationRoute.View(id));
  }

  private close(): void {
    // Read before end, which empties the store. After a submission the status is no longer that of
    // a draft and no hint appears; if nothing was ever loaded, the status is undefined.
    const application = this.draft.application();
    this.draft.end();
    if (!ApplicationStatusHelper.isDraft(application?.status)) return;
    // Without a deletion date the hint leaves out the day.
    const end = application!.meta.draft_deletion_at;
    // Those of landlords stay.
    this.notifyService.hint(
      end ? $localize`Saved as a draft until ${this.dateFormatService.format(end, 'shortdate')}:day:` : $localize`Saved as a draft`,
    );
  }
}
