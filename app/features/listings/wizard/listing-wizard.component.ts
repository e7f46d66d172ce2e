/*
 * Joins the draft, its list of steps and the generic wizard into one screen. A unit_id in the
 * address goes through choose() into the unitId control, and a change of that control restarts the
 * wizard and is written back to the address. The steps save through the draft, and the end runs
 * publish() and then leave(). When the host refuses certain fields, leadTo() goes back to the
 * first step that holds one. The draft is provided here, so it lives as long as this component.
 */
import { ChangeDetectionStrategy, Component, Injector, afterNextRender, computed, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { ReactiveFormsModule } from '@angular/forms';
import { errorBody } from '@app/core/http/error-body';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { WayBack } from '@app/core/router/way-back';
import { PropertyHelper } from '@app/features/properties/api/property.helper';
import { PropertySelectListingCreateDirective } from '@app/features/properties/pickers/property-select-create.directive';
import { UnitGroupedSelectComponent } from '@app/features/properties/pickers/unit-grouped-select.component';
import { ScreeningFaqUrlConfig } from '@app/features/screening/api/screening-faq-url-config';
import { ScreeningPackageSelectComponent } from '@app/features/screening/pickers/screening-package-select.component';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { SupportSiteUrlDirective } from '@app/ui/display/external-link/support-site-url.directive';
import { ValidationFieldDirective } from '@app/ui/forms/validation/validation-field.directive';
import { WellDoneService } from '@app/ui/modal/well-done/well-done.service';
import { KsWizardExtraDirective, KsWizardStepDirective, WizardLayoutComponent } from '@app/ui/patterns/wizard/wizard-layout.component';
import { CurrencyService } from '@app/ui/services/currency/currency.service';
import { Wizard } from '@app/ui/wizard/wizard';
import { type RawParams, UIRouter } from '@uirouter/core';
import { ListingRoute } from '../api/listing-route';
import { ListingSectionComponent } from '../forms/listing-section.component';
import { ListingSyndicationFormComponent } from '../syndication/listing-syndication-form.component';
import { ListingWizardDraft } from './listing-wizard-draft';
import { ListingWizardCategory as Category, ListingWizardStep as Step } from './listing-wizard-step';
import { listingWizardSteps } from './listing-wizard-steps';
import { sectionSteps, wizardSections } from './listing-wizard.form';
import { ListingWizardFeeComponent } from './listing-wizard-fee.component';

/** Puts a home on the market, one question after another. */
@Component({
  selector: 'listing-wizard',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDefaultDirective,
    KsWizardExtraDirective,
    KsWizardStepDirective,
    LinkDirective,
    ListingSectionComponent,
    ListingSyndicationFormComponent,
    ListingWizardFeeComponent,
    PropertySelectListingCreateDirective,
    ReactiveFormsModule,
    ScreeningPackageSelectComponent,
    SupportSiteUrlDirective,
    UnitGroupedSelectComponent,
    ValidationFieldDirective,
    WizardLayoutComponent,
  ],
  templateUrl: './listing-wizard.component.html',
  providers: [ListingWizardDraft],
})
export class ListingWizardComponent {
  /**
   * Comes first among the fields, because form and steps are taken from it while the class is
   * being built.
   */
  protected readonly draft = inject(ListingWizardDraft);
  private readonly currencyService = inject(CurrencyService);
  private readonly injector = inject(Injector);
  private readonly router = inject(UIRouter);
  private readonly wayBack = inject(WayBack);
  private readonly wellDoneService = inject(WellDoneService);

  protected readonly Step = Step;
  protected readonly screeningHelp = ScreeningFaqUrlConfig.HOW_IT_WORKS;
  protected readonly exitLink = ListingRoute.List;
  protected readonly form = this.draft.form;
  protected readonly listable = { listed: false, property: { archived: false } };
  protected readonly sections = wizardSections;
  protected readonly sectionSteps = sectionSteps;
  /**
   * Needs a listing, so it may be read only after begin() has set one. Creating it earlier does no
   * harm, as a computed runs when it is first read.
   */
  protected readonly home = computed(() => {
    const { property, unit } = this.draft.listing()!;
    return PropertyHelper.getName(property, unit!.name);
  });
  /**
   * A price of null or 0 gives an empty text instead of an amount.
   */
  protected readonly rent = computed(() => {
    const { price, property } = this.draft.listing()!;
    return price ? $localize`${this.currencyService.getAmount(price, property!.currency)}:rent: a month` : '';
  });

  /**
   * Kept beside the wizard because reset() is given entries of this very array, both for a new
   * home and for refused fields.
   */
  private readonly steps = listingWizardSteps(this.draft);
  protected readonly wizard = new Wizard({
    categories: {
      [Category.Home]: $localize`Home`,
      [Category.Photos]: $localize`Photos`,
      [Category.Terms]: $localize`Lease terms`,
      [Category.Applications]: $localize`Applications`,
      [Category.Publishing]: $localize`Publishing`,
    },
    steps: this.steps,
    isBackResetCompleted: false,
    savedBy: 'step',
    finishText: $localize`Submit listing`,
    send: () => this.publish(),
    sent: () => this.leave(),
  });

  constructor() {
    inject(BreadcrumbService).addLinkCrumb($localize`List a home`);
    // Runs for a choice by the user as well as for one set by choose(), and also when the value
    // becomes null.
    this.form.unitId.valueChanges.pipe(takeUntilDestroyed()).subscribe((unit_id) => {
      // What was asked so far is about another home.
      this.wizard.reset(this.steps[0]!);
      // Otherwise home and rent would go on describing the previous home, and a save would reach
      // its listing.
      this.draft.listing.set(undefined);
      // Stays in the same state and replaces the history entry, so that going back doesn't step
      // through every home that was tried.
      void this.router.stateService.go('.', { unit_id }, { location: 'replace' });
    });
    // The router calls the hook for later changes alone, so the parameters of the first visit are
    // passed on by hand.
    this.uiOnParamsChanged(this.router.globals.params);
  }

  /** Another link may lead here while somebody is here already. */
  uiOnParamsChanged({ unit_id }: RawParams): void {
    // The comparison ends the circle: choosing home 5 puts 5 into the address, the hook gets 5
    // back, finds it in the control and asks for nothing.
    if (unit_id && unit_id !== this.form.unitId.value) void this.draft.choose(unit_id);
  }

  /**
   * The value has to be null before submit(), since requireScreening() reads it from the control
   * and then saves that no screening is required. Setting a value in code leaves a control
   * pristine, hence the explicit mark.
   */
  protected skipScreening(): void {
    this.form.screening.setValue(null);
    this.form.screening.markAsDirty();
    this.wizard.submit();
  }

  /**
   * The error is thrown again once the right step is shown, so that the wizard still learns that
   * sending failed. An error without field errors yields an empty list, and the step stays.
   */
  private async publish(): Promise<boolean> {
    try {
      return await this.draft.publish();
    } catch (error) {
      await this.leadTo(Object.keys(errorBody(error).errors ?? {}));
      throw error;
    }
  }

  /** What the host misses has been entered here, and somebody else has changed it since. It is shown, and sent once more. */
  private async leadTo(fields: readonly string[]): Promise<void> {
    // Looks for the fields inside groups; a single control has no children and doesn't match. A
    // refused fee_amount, for example, leads to the fee step.
    const lacking = this.steps.filter(({ control }) => fields.some((field) => control?.get(field)));
    if (!lacking.length) return;
    for (const { control } of lacking) control!.markAsDirty();
    // The filter keeps the order of asking, so this is the earliest of the steps concerned.
    this.wizard.reset(lacking[0]!);
    // The form shows each error at its field.
    await new Promise<void>((resolve) => afterNextRender(resolve, { injector: this.injector }));
  }

  private leave(): void {
    // The status is still the one from before, as publish() renews just the syndication in the
    // signal. The modal can therefore tell a home that was declined earlier from a new one.
    const { id, property, status, unit } = this.draft.listing()!;
    // Has to be arranged before goOn() starts the navigation that it waits for.
    this.wellDoneService.openAfterNavigate(
      import('../actions/listing-well-done-modal.component').then((file) => file.ListingWellDoneModalComponent),
      { id, property: property!, status, unit: unit! },
    );
    this.wayBack.goOn(ListingRoute.List);
  }
}
