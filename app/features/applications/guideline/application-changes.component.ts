/*
 * Lets a user pick an application and try the dialogs that change it, one button for each change.
 * Choosing an entry dispatches a fetch to the store, and the status and buttons are drawn from the
 * application held there. A button runs its change, some of which write their result back to the
 * store through keep(), and make() prints what came back as JSON. Deleting also loads the list
 * again and empties the choice.
 */
import { JsonPipe } from '@angular/common';
import { ChangeDetectionStrategy, Component, computed, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl } from '@angular/forms';
import { ignoreFailedRequest } from '@app/core/http/ignore-failed-request';
import { JsonApiQuery } from '@app/core/http/json-api-query';
import { storeWith } from '@app/core/store-with';
import { UserService } from '@app/core/user/user.service';
import { PropertyHelper } from '@app/features/properties/api/property.helper';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import { TooltipDirective } from '@app/ui/display/tooltip/tooltip.directive';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { firstValueFrom, map, startWith, Subject, switchMap } from 'rxjs';
import type { Application, ApplicationRecord } from '../api/application';
import { ApplicationJsonApi } from '../api/application-json.api';
import { applicationStatusBadge } from '../api/application-labels';
import { ApplicationState, ApplicationStateFetch, ApplicationUpdate } from '../api/application.state';
import { profileSections, recordSections } from '../api/record-section';
import { ApplicationRecordsComponent } from '../records/application-records.component';
import { ApplicationIncomeActionService, ApplicationResidenceActionService } from '../records/record-action.services';
import { ApplicationDenyTextHelper } from '../shared/application-deny-text.helper';
import { SharedApplicationActionService } from '../edit/shared-application-action.service';

interface Change {
  /**
   * The template tracks the buttons by this text, so it has to be unique among the changes.
   */
  label: string;
  /**
   * A non-empty text disables the button and becomes its tooltip. False, null, an empty string or
   * no value leaves it enabled.
   */
  refusal?: string | false | null;
  run: () => Promise<unknown>;
}

/**
 * With as const the names keep their literal types when they are spread into the include of the
 * query below.
 */
const files = ['additional_files', 'bank_statement_files', 'letter_of_employment_files', 'pay_stubs_files', 'photo_id_files'] as const;

/**
 * Asks for what the options need: user_id to filter by, and the property and unit to make up the
 * label.
 */
const listed = new JsonApiQuery<ApplicationRecord>({
  fields: { application: ['user_id', 'status'], property: ['name', 'type'], units: ['name'] },
  include: ['property', 'unit'],
  custom: { take: 100 },
});

/**
 * For the one chosen application, with the relations that the dialogs are handed later, such as
 * the profile and both kinds of documents. Each profile section turns into a path, so a section
 * called x is asked for as profile.x.
 */
const whole = new JsonApiQuery<ApplicationRecord>({
  include: [
    ...files,
    ...(['tax_returns_files', 'verification_income_files', 'blank_documents', 'filled_documents'] as const),
    ...profileSections.map((section) => `profile.${section}` as const),
    'profile.pets.avatar',
    ...(['profile', 'profile.avatar', 'property', 'unit', 'landlord', 'applicants', 'rules', 'screenings'] as const),
  ],
});

/** Changes an application of the user's own, section by section. */
@Component({
  selector: 'application-changes',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ApplicationRecordsComponent, BtnDefaultDirective, EStatusComponent, JsonPipe, PicklineFormsModule, TooltipDirective],
  template: `
    <section>
      <h2>Changing an application</h2>
      <p>These are your own ones, and whatever is saved stays saved.</p>
      <pickline-select label="Application" [formControl]="chosen" [options]="options()" />
      @if (application(); as application) {
        <p><e-status [options]="badges" [status]="application.status" /></p>
        <div class="examples">
          @for (change of changes(); track change.label) {
            <span [tooltip]="change.refusal || null" [tooltipDisabled]="!change.refusal">
              <button btn-default type="button" [disabled]="!!change.refusal" (click)="make(change)">{{ change.label }}</button>
            </span>
          }
        </div>
        @for (section of sections; track section) {
          <h3>{{ section }}</h3>
          <application-records [section]="section" />
        }
      }
      @if (answer() !== undefined) {
        <pre role="status">{{ answer() | json }}</pre>
      }
    </section>
  `,
  styles: `
    h3 {
      margin: var(--space-5) 0 var(--space-2);
    }

    pre {
      max-height: 320px;
      overflow: auto;
      white-space: pre-wrap;
      overflow-wrap: anywhere;
    }
  `,
})
export class ApplicationChangesComponent {
  private readonly applicationApi = inject(ApplicationJsonApi);
  private readonly incomeActionService = inject(ApplicationIncomeActionService);
  private readonly residenceActionService = inject(ApplicationResidenceActionService);
  private readonly sharedApplicationActionService = inject(SharedApplicationActionService);
  private readonly store = storeWith(ApplicationState);
  /**
   * Asked once, at creation; the options and the refusals below both rely on this result.
   */
  private readonly isTenant = inject(UserService).isTenant();
  private readonly reload$ = new Subject<void>();

  protected readonly badges = applicationStatusBadge;
  protected readonly chosen = new FormControl<number | null>(null);
  /**
   * startWith sets off the first load, and each emission of reload$ another; switchMap drops one
   * that is still running. Tenants get the whole list, others only the applications without a
   * user_id. An id of 12 becomes the key 12, with a label that starts with #12.
   */
  protected readonly options = toSignal(
    this.reload$.pipe(
      startWith(undefined),
      switchMap(() => this.applicationApi.getList(listed)),
      map(({ list }) => list.filter(({ user_id }) => this.isTenant || !user_id)),
      map((list) =>
        list.map(({ id, property, unit }) => ({ key: Number(id), value: `#${id} ${PropertyHelper.getName(property, unit?.name)}` })),
      ),
    ),
    { initialValue: [] },
  );
  protected readonly application = this.store.selectSignal(ApplicationState.application);
  protected readonly sections = recordSections;
  /** What the last dialog has given back. */
  protected readonly answer = signal<unknown>(undefined);

  /**
   * Worked out again when the application in the store changes, so new rules or saved answers turn
   * buttons on or off without further wiring.
   */
  protected readonly changes = computed((): Change[] => {
    const application = this.application();
    if (!application) return [];
    const { id, answers, customization, filled_documents, blank_documents, profile, rules } = application;
    const service = this.sharedApplicationActionService;
    // False while editing is allowed, otherwise the reason why not. Where an entry adds a reason
    // of its own with ||, this one comes first and wins.
    const refusal = !rules.update.allowed && ApplicationDenyTextHelper.getEditDenyText(application);
    return [
      {
        label: 'Applicant',
        refusal,
        // Not passed through keep(), so this component writes nothing to the store afterwards.
        run: () => service.openApplicantFormModal({ application, renterProfile: profile, requiredRules: customization.general.fields }),
      },
      {
        label: 'Property',
        refusal: refusal || (this.isTenant && 'Landlords choose the home of an application.'),
        run: () => this.keep(service.openPropertyFormModal(application)),
      },
      {
        label: 'Attachments',
        refusal,
        run: () =>
          this.keep(
            service.openAttachmentFormModal({
              collection: application,
              applicationID: id,
              requiredRules: customization.attachments.fields,
            }),
          ),
      },
      {
        label: 'Documents',
        refusal: refusal || (!blank_documents.length && 'The landlord has no documents to fill out.'),
        // The dialog gives back the documents alone, so they are wrapped under their key to suit
        // keep(). The && passes an empty result on as it is; wrapping it would make a truthy
        // object and store an undefined value.
        run: () =>
          this.keep(
            service
              .openDocumentToFillFormModal({ applicationID: id, filled_documents, blank_documents })
              .then((saved) => saved && { filled_documents: saved }),
          ),
      },
      {
        label: 'Screening questions',
        refusal: (!rules.update_answers.allowed && refusal) || (!answers.length && 'The landlord has no questions.'),
        // Answers have a right of their own: the edit refusal counts only if update_answers is
        // denied as well. With update denied but update_answers allowed, just an empty list of
        // questions disables the button.
        run: () =>
          this.keep(service.openAnswerFormModal({ collection: answers, applicationID: id }).then((saved) => saved && { answers: saved })),
      },
      { label: 'Residence explanation', refusal, run: () => this.residenceActionService.addExplain() },
      { label: 'Income explanation', refusal, run: () => this.incomeActionService.addExplain() },
      {
        label: 'Delete income explanation',
        refusal: refusal || (!profile.employments_explain && 'There is none.'),
        run: () => this.incomeActionService.deleteExplain(),
      },
      {
        label: 'Application fee',
        refusal: !(this.isTenant && application.fee_amount) && 'There is no fee to pay for you.',
        // The refusal negates the whole test: a tenant with a fee_amount of 25 gets false and can
        // press the button, while a landlord, or a tenant without a fee, gets the text.
        run: () => service.openOfflineFeeModal(),
      },
      {
        label: 'Delete',
        refusal: !rules.delete.allowed && ApplicationDenyTextHelper.getDeleteDenyText(application),
        run: async () => {
          const isDeleted = await service.deleteApplication(id);
          // The options come from a request of their own and not from the store, so they have to
          // be asked for again.
          if (isDeleted) this.reload$.next();
          // Emits null, which the subscription in the constructor skips, so no fetch follows for
          // the deleted id.
          if (isDeleted) this.chosen.reset();
          return isDeleted;
        },
      },
    ];
  });

  constructor() {
    // An emptied choice is null and loads nothing. Nobody waits for the promise, as the result
    // arrives through the store.
    this.chosen.valueChanges.subscribe((id) => id && void this.load(id));
  }

  protected async make({ run }: Change): Promise<void> {
    // The template hides the answer while it is undefined, so a dialog that gives back undefined,
    // false or an empty string is shown as null. If run() rejects, the earlier answer stays.
    this.answer.set((await run()) || null);
  }

  private load(id: number | string): Promise<unknown> {
    // firstValueFrom subscribes and turns a failed dispatch into a rejection, which is then handed
    // to ignoreFailedRequest.
    return firstValueFrom(this.store.dispatch(new ApplicationStateFetch(id, whole, true))).catch(ignoreFailedRequest);
  }

  /**
   * Waits for a dialog that is already open and stores what it saved. An empty string or undefined
   * counts as nothing saved and leaves the store alone; either way the result goes back to make()
   * for display.
   */
  private async keep(saving: Promise<Partial<Application> | '' | undefined>): Promise<unknown> {
    const saved = await saving;
    if (saved) this.store.dispatch(new ApplicationUpdate(saved));
    return saved;
  }
}
