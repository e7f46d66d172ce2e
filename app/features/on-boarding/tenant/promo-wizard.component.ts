/*
 * Runs the home search wizard: place, kind of home, details. WizardPage loads the saved
 * preferences and passes them to begin(), which builds the three forms and the Wizard around them.
 * Each step saves its own part to the API, so a tenant can leave and resume. The current step is
 * also kept in the URL as categoryId: an effect writes it when the wizard moves, and a transition
 * hook moves the wizard when the browser changes the URL.
 */
import { ChangeDetectionStrategy, Component, DestroyRef, effect, inject } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { NestoraStorageService } from '@app/features/applications/api/nestora-storage.service';
import { NestoraOptionService } from '@app/features/listings/search/api/nestora-option.service';
import { NestoraTenantApi, type SearchPreferences } from '@app/features/listings/search/api/nestora-tenant.api';
import { ControlRadioBoxComponent } from '@app/ui/forms/choices/control-radio-box.component';
import { ControlRadioGroupComponent } from '@app/ui/forms/choices/control-radio-group.component';
import { KsWizardStepDirective, WizardLayoutComponent } from '@app/ui/patterns/wizard/wizard-layout.component';
import { WizardPage } from '@app/ui/patterns/wizard/wizard-page';
import { Wizard } from '@app/ui/wizard/wizard';
import { UIRouter } from '@uirouter/core';
import { OnBoardingStatusService } from '../api/on-boarding-status.service';
import { OnBoardingEndService } from '../end/on-boarding-end.service';
import { OnBoardingLayoutComponent } from '../frame/on-boarding-layout.component';
import { OnBoardingState } from '../on-boarding-state';
import { OnBoardingWizardTracker } from '../on-boarding-wizard-tracker';
import { PromoLocationComponent, locationForm, locationOf } from './promo-location.component';
import { PromoRentalCriteriaComponent, criteriaForm, criteriaOf } from './promo-rental-criteria.component';
import { OnBoardingPromoWizardStep as Step, TenantOnBoardingRoute } from './tenant-on-boarding';

/** What home a tenant looks for, in three steps that save themselves. */
@Component({
  selector: 'on-boarding-promo-wizard',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ControlRadioBoxComponent,
    ControlRadioGroupComponent,
    KsWizardStepDirective,
    OnBoardingLayoutComponent,
    PromoLocationComponent,
    PromoRentalCriteriaComponent,
    ReactiveFormsModule,
    WizardLayoutComponent,
  ],
  templateUrl: './promo-wizard.component.html',
  styles: `
    .kinds {
      display: grid;
      grid-template-columns: repeat(2, minmax(0, 1fr));

      @media (min-width: 768px) {
        grid-template-columns: repeat(3, minmax(0, 1fr));
      }
    }
  `,
  providers: [OnBoardingWizardTracker],
})
export class PromoWizardComponent {
  private readonly destroyRef = inject(DestroyRef);
  private readonly nestoraTenantApi = inject(NestoraTenantApi);
  private readonly nestoraStorageService = inject(NestoraStorageService);
  private readonly onBoardingEndService = inject(OnBoardingEndService);
  private readonly onBoardingStatusService = inject(OnBoardingStatusService);
  private readonly router = inject(UIRouter);

  protected readonly exitLink = TenantOnBoardingRoute.NewPlace;
  protected readonly kinds = inject(NestoraOptionService).getRentalOptions();
  /**
   * Set by begin() along with the next two fields, so they are undefined until the preferences
   * have been loaded.
   */
  protected location!: ReturnType<typeof locationForm>;
  protected rentals!: FormControl<number[]>;
  protected criteria!: ReturnType<typeof criteriaForm>;

  private readonly tracker = inject(OnBoardingWizardTracker);
  /**
   * Stands below the API and the tracker because field initialisers run from top to bottom, and
   * both callbacks use them.
   */
  protected readonly page = new WizardPage({
    param: null,
    load: () => this.nestoraTenantApi.getNestora(),
    begin: (known) => this.tracker.follow(this.begin(known)),
  });

  constructor() {
    inject(BreadcrumbService).addLinkCrumb($localize`Your new home`);
  }

  /**
   * Needs an injection context, since effect() below is called without an injector. The forms come
   * first: the steps and isPassed() refer to them.
   */
  private begin(known: SearchPreferences): Wizard {
    this.location = locationForm(known);
    this.rentals = new FormControl(known.rentals ?? [], { nonNullable: true });
    this.criteria = criteriaForm(known);
    // The enum's order of declaration, which is location, rental_type, rental_criteria. Resuming
    // and the browser history both compare positions in this list, so moving an enum member
    // changes them.
    const order = Object.values(Step);
    // A missing or unknown categoryId gives -1, and then no step counts as passed.
    const reached = order.indexOf(this.router.globals.params['categoryId']);
    // With 'rental_criteria' in the URL, reached is 2, so the steps at 0 and 1 start as completed.
    // With 'rental_type' it is 1, and just the location does. Without a valid location neither
    // does, so a URL that points further ahead can't mark the first step as done.
    const isPassed = (step: Step) => order.indexOf(step) < reached && this.location.valid;
    // Sends just the fields of one step, so a step doesn't carry along values from forms the
    // tenant has not reached.
    const save = (changes: SearchPreferences) => this.nestoraTenantApi.updateNestora(changes);

    const wizard = new Wizard({
      categories: {
        [Step.Location]: $localize`Location`,
        [Step.RentalType]: $localize`Kind of home`,
        [Step.RentalCriteria]: $localize`Details`,
      },
      steps: [
        {
          id: Step.Location,
          category: Step.Location,
          control: this.location,
          isCompleted: isPassed(Step.Location),
          isNextHeld: true,
          title: $localize`Where would you like to live?`,
          description: $localize`We look for homes around this place.`,
          save: () => save(locationOf(this.location)),
        },
        {
          id: Step.RentalType,
          category: Step.RentalType,
          control: this.rentals,
          isCompleted: isPassed(Step.RentalType),
          title: $localize`What kind of home do you look for?`,
          description: $localize`Choose all that suit you.`,
          save: () => save({ rentals: this.rentals.value }),
        },
        {
          id: Step.RentalCriteria,
          category: Step.RentalCriteria,
          control: this.criteria,
          title: $localize`What should it be like?`,
          description: $localize`Leave out what doesn't matter.`,
          // The API comes first: if it fails, the step's save rejects and the storage isn't
          // touched. A failing merge is ignored, because the preferences are already on the server
          // by then.
          save: async () => {
            // Mapped once, so the API and the storage get the same values even if the form changes
            // during the wait.
            const criteria = criteriaOf(this.criteria);
            await save(criteria);
            await this.nestoraStorageService.merge(criteria).catch(() => undefined);
          },
        },
      ],
      isBackResetCompleted: false,
      savedBy: 'step',
      // Carries no preferences, as the steps have their own saves; it just finishes the onboarding
      // status.
      send: () => this.onBoardingStatusService.finish(),
      sent: () =>
        this.onBoardingEndService.goHome({
          text: $localize`You have successfully set up your perfect home search preferences.`,
          searchPath: '/applications/listings/search',
        }),
    });
    const { globals, stateService, transitionService } = this.router;
    // Reacts to the wizard, not to the URL: globals.params is a plain object that the effect reads
    // but can't track.
    effect(() => {
      const categoryId = wizard.category().id;
      // The position that the URL shows now, or -1 when it names no known step.
      const shown = order.indexOf(globals.params['categoryId']);
      // Only a move forward from a known step earns its own history entry. From 0 to 1 adds one,
      // so "Back" returns to the location. From 2 to 1 replaces the entry, and so does the first
      // write to a URL without a step; otherwise "Back" would lead to the bare URL and be sent
      // forward again.
      const isNext = shown >= 0 && order.indexOf(categoryId as Step) > shown;
      // '.' stays in the current state and changes just the parameter. After completion the URL is
      // left alone, so this can't interfere with the way out.
      if (!wizard.isCompleted()) void stateService.go('.', { categoryId }, { location: isNext || 'replace' });
    });
    // The browser's "Back" is the wizard's.
    const release = transitionService.onSuccess({ to: OnBoardingState.Wizard, from: OnBoardingState.Wizard }, (transition) => {
      const { categoryId } = transition.params();
      // The source is 'url' for the browser's own moves, not for the effect's go(), so the wizard
      // isn't steered by its own updates. A category it already shows needs no move.
      if (transition.options().source === 'url' && categoryId !== wizard.category().id) wizard.goToCategory(categoryId);
    });
    // The hook sits on the application's transition service and would outlive the component: each
    // visit would leave one more behind, steering a wizard that is gone.
    this.destroyRef.onDestroy(() => release());
    return wizard;
  }
}
