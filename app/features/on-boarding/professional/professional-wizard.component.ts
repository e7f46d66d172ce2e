/*
 * Leads a service pro through profession, landlord and business profile. The page loads progress
 * and profile together and hands them to begin, which fills the forms, marks the steps already
 * done and creates the Wizard. Forms must be set before stepsOf runs, since each step takes its
 * control from them. Steps carry their own conditions and saves, so answers are stored one step at
 * a time, and finishing only closes the on-boarding and goes home.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { HomeRoute } from '@app/core/links/home-route';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { BusinessProfileService, professionalAccountProfileProviders } from '@app/features/business-profile/api/business-profile.service';
import type { ProfessionalProfile } from '@app/features/business-profile/api/professional-profile';
import { ProfessionalCategoriesService } from '@app/features/professional-categories/api/professional-categories.service';
import { ProfessionalCategory } from '@app/features/professional-categories/api/professional-category';
import { AccountProfileApi } from '@app/features/settings/api/account-profile.api';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { GeoComponent } from '@app/ui/forms/address/geo.component';
import { ControlCheckboxComponent } from '@app/ui/forms/checkbox/control-checkbox.component';
import {
  ControlRadioCardDescriptionDirective,
  ControlRadioCardImageComponent,
  ControlRadioCardTitleDirective,
} from '@app/ui/forms/choices/control-radio-card-slots';
import { ControlRadioGroupComponent } from '@app/ui/forms/choices/control-radio-group.component';
import { ControlRadioImageCardComponent } from '@app/ui/forms/choices/control-radio-image-card.component';
import { PicklineInputComponent } from '@app/ui/forms/controls/pickline-input.component';
import { PicklinePhoneComponent } from '@app/ui/forms/phone/pickline-phone.component';
import { ValidationFieldDirective } from '@app/ui/forms/validation/validation-field.directive';
import { KsWizardStepDirective, WizardLayoutComponent } from '@app/ui/patterns/wizard/wizard-layout.component';
import { ImageUrlPipe } from '@app/ui/services/media/image-url.pipe';
import { WizardPage } from '@app/ui/patterns/wizard/wizard-page';
import { Wizard } from '@app/ui/wizard/wizard';
import type { WizardStep } from '@app/ui/wizard/wizard-options';
import { forkJoin, take } from 'rxjs';
import { OnBoardingDataService } from '../api/on-boarding-data.service';
import { OnBoardingStatusService } from '../api/on-boarding-status.service';
import type { OnBoardingProgress } from '../api/on-boarding.api';
import { LandlordInviteService } from '../connect/landlord-invite.service';
import { OnBoardingEmailForm } from '../connect/on-boarding-email-form';
import { OnBoardingEndService } from '../end/on-boarding-end.service';
import { OnBoardingLayoutComponent } from '../frame/on-boarding-layout.component';
import { OnBoardingWizardTracker } from '../on-boarding-wizard-tracker';
import { OnBoardingServicesComponent, servicesForm } from './on-boarding-services.component';
import {
  PROFESSION_CARDS,
  ProfessionalOnBoardingCategory as Category,
  ProfessionalOnBoardingStep as Step,
  getProfessionStepData,
} from './professional-on-boarding';

const { required, email, maxLength, minLength } = Validators;

/**
 * Shared by first and last name: 2 to 32 characters, so "J" fails and "Jo" passes.
 */
const nameRules = [required, minLength(2), maxLength(32)];

/**
 * Creates a new set of forms from the loaded profile. The saved other_text fills both the services
 * form and the form for own words; getProfessionStepData later decides whether it is sent. The
 * answer on having a business profile is not read from the profile, so it starts as null, meaning
 * not answered yet.
 */
const formsOf = (profile: ProfessionalProfile) => ({
  category: new FormControl(profile.category, required),
  services: servicesForm(profile),
  other: new FormControl(profile.other_text, [required, maxLength(127)]),
  connect: new OnBoardingEmailForm().formGroup,
  hasBusinessProfile: new FormControl<boolean | null>(null),
  name: new FormGroup({
    firstName: new FormControl(profile.firstName ?? '', { nonNullable: true, validators: nameRules }),
    lastName: new FormControl(profile.lastName ?? '', { nonNullable: true, validators: nameRules }),
  }),
  contact: new FormGroup({
    company: new FormControl(profile.company),
    email: new FormControl(profile.email, [required, email]),
    phone: new FormControl(profile.phone),
  }),
  address: new FormGroup({
    address: new FormControl(profile.address, required),
    city: new FormControl(profile.city),
    state: new FormControl(profile.state),
    zip: new FormControl(profile.zip),
    country: new FormControl(profile.country),
    show_short_address: new FormControl(profile.show_short_address ?? true, { nonNullable: true }),
  }),
  subdomain: new FormGroup({ subdomain: new FormControl(profile.subdomain, [required, minLength(2)]) }),
});

/** What a new service pro does, for whom, and what customers may know of it. */
@Component({
  selector: 'on-boarding-professional-wizard',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ControlCheckboxComponent,
    ControlRadioCardDescriptionDirective,
    ControlRadioCardImageComponent,
    ControlRadioCardTitleDirective,
    ControlRadioGroupComponent,
    ControlRadioImageCardComponent,
    GeoComponent,
    ImageUrlPipe,
    KsWizardStepDirective,
    LinkDirective,
    OnBoardingLayoutComponent,
    OnBoardingServicesComponent,
    PicklineInputComponent,
    PicklinePhoneComponent,
    ReactiveFormsModule,
    ValidationFieldDirective,
    WizardLayoutComponent,
  ],
  templateUrl: './professional-wizard.component.html',
  styleUrl: './professional-wizard.component.css',
  providers: [OnBoardingWizardTracker, professionalAccountProfileProviders],
})
export class ProfessionalWizardComponent {
  private readonly accountProfileApi = inject(AccountProfileApi);
  private readonly businessProfileService = inject(BusinessProfileService);
  private readonly landlordInviteService = inject(LandlordInviteService);
  private readonly onBoardingEndService = inject(OnBoardingEndService);
  private readonly onBoardingStatusService = inject(OnBoardingStatusService);
  /**
   * forkJoin emits only once all its sources complete, so take(1) ends this one after its first
   * value, even if the stream stays open.
   */
  private readonly progress$ = inject(OnBoardingDataService).onBoardingProgress$.pipe(take(1));

  protected readonly exitLink = HomeRoute.Main;
  protected readonly host = window.company.host;
  /**
   * Adds picture and description to each option by its key. The card is spread last, so its fields
   * win over fields of the same name.
   */
  protected readonly professions = inject(ProfessionalCategoriesService)
    .getMainCategoryOptions()
    .map((option) => ({ ...option, ...PROFESSION_CARDS[option.key as ProfessionalCategory] }));
  /**
   * Has no value until begin has run, so nothing may read it before the page has loaded.
   */
  protected forms!: ReturnType<typeof formsOf>;

  private readonly tracker = inject(OnBoardingWizardTracker);
  /**
   * Placed below the fields its callbacks use, so those are set however early the callbacks run.
   */
  protected readonly page = new WizardPage({
    param: null,
    // Both requests run side by side and begin gets the two results at once. If either fails, the
    // load fails as a whole.
    load: () => forkJoin({ progress: this.progress$, profile: this.accountProfileApi.getProfile<ProfessionalProfile>() }),
    begin: ({ progress, profile }) => this.tracker.follow(this.begin(progress, profile)),
  });

  constructor() {
    inject(BreadcrumbService).addLinkCrumb($localize`Your profession`);
  }

  /**
   * Works out where to resume from the saved step and the profile. The order counts: the forms
   * come first, then the restored answer, then the steps that read them.
   */
  private begin(progress: OnBoardingProgress, profile: ProfessionalProfile): Wizard {
    this.forms = formsOf(profile);
    const { category, services, other, hasBusinessProfile } = this.forms;
    // Remembers the last category, because a control can emit again without a new value. Without
    // the comparison, that would wipe the services just chosen.
    let chosen = category.value;
    category.valueChanges.subscribe((value) => {
      if (value === chosen) return;
      chosen = value;
      // The empty list must be given: this control is nonNullable, so a bare reset would bring
      // back the services loaded from the profile, which belong to the former profession. Emptying
      // it also disables the text through servicesForm's subscription.
      services.reset({ subcategories: [], other_text: null });
      // A nullable control goes back to null, so a bare reset is enough here.
      other.reset();
    });

    const order = Object.values<string>(Step);
    // With 'connect_ll' saved, at index 3, the steps at 0 to 2 are behind, and connect_ll itself
    // is not. An unknown step has index -1, so nothing counts as behind.
    const isBehind = (step: Step) => order.indexOf(step) < order.indexOf(progress.step);
    // Being past this question means it was answered with yes, as the steps after it need that.
    // The answer is put back so their conditions hold again; without it, someone who left at the
    // address step would lose that step.
    if (isBehind(Step.BusinessProfileCreate)) hasBusinessProfile.setValue(true);
    // Being behind is not enough: the control must be valid as well. With 'connect_ll' saved but
    // no services in the profile, the services step stays open.
    const steps = this.stepsOf(!!progress.inviter, isBehind(Step.ConnectLL)).map((step) => ({
      ...step,
      // The profession may be known from elsewhere.
      isCompleted: (isBehind(step.id as Step) || (step.id === Step.ProfessionProfile && !!profile.category)) && !!step.control?.valid,
    }));
    return new Wizard({
      categories: {
        [Category.Profession]: $localize`Profession`,
        [Category.Connect]: $localize`Landlord`,
        [Category.BusinessProfile]: $localize`Business profile`,
      },
      steps,
      isBackResetCompleted: false,
      savedBy: 'step',
      // The answers were saved step by step, so no data is passed here.
      send: () => this.onBoardingStatusService.finish(),
      sent: () =>
        this.onBoardingEndService.goHome({
          text: $localize`You're all set up your Service Pro account.`,
        }),
    });
  }

  /** Whoever was invited has a landlord, and is found there. */
  private stepsOf(isInvited: boolean, isConnectBehind: boolean): WizardStep[] {
    const { category, services, other, connect, hasBusinessProfile, name, contact, address, subdomain } = this.forms;
    // A function, not a value, so conditions and saves see the category as it is when they run.
    const isOther = () => category.value === ProfessionalCategory.Other;
    // The profession step has no save of its own. Its category goes out from here, together with
    // the services or the own words of the step that follows.
    const saveProfession = (more: ProfessionalProfile) =>
      this.accountProfileApi.updateProfile(getProfessionStepData({ category: category.value, ...more }));
    // The profession is all that the others ask for.
    const nextText = isInvited ? undefined : $localize`Next`;
    // Common to the four steps of the business profile. It is spread first so that a step can
    // override it, as the last one does by clearing nextText.
    const inProfile = {
      category: Category.BusinessProfile,
      // Compared with true because null means unanswered and false means declined; both leave
      // these steps out.
      when: () => !isInvited && hasBusinessProfile.value === true,
      nextText: $localize`Next`,
    };
    // Listed in the order of the Step enum, which isBehind relies on. An invited pro gets the
    // profession and then either services or own words, as every later condition rules out the
    // invited. Others who want a profile get eight steps in all, or seven once the landlord step
    // is behind.
    return [
      {
        id: Step.ProfessionProfile,
        category: Category.Profession,
        control: category,
        isChoice: true,
        nextText,
        title: $localize`What is your profession?`,
      },
      {
        id: Step.ProfessionProfileServices,
        category: Category.Profession,
        control: services,
        isNextHeld: true,
        nextText,
        title: $localize`Which services do you offer?`,
        description: $localize`Choose all that apply.`,
        // Exactly one of this step and the next applies once a category is chosen, and neither
        // does before.
        when: () => !!category.value && !isOther(),
        // The raw value includes the text even while it is disabled, where value would leave it
        // out. getProfessionStepData then turns it into null unless an "other" service is chosen.
        save: () => saveProfession(services.getRawValue()),
      },
      {
        id: Step.ProfessionOtherProfile,
        category: Category.Profession,
        control: other,
        nextText,
        title: $localize`What do you do?`,
        when: isOther,
        save: () => saveProfession({ other_text: other.value }),
      },
      {
        id: Step.ConnectLL,
        category: Category.Connect,
        control: connect,
        nextText,
        title: $localize`Do you work for a landlord already?`,
        description: $localize`Enter their email, and we'll ask them to connect with you.`,
        // isConnectBehind is worked out once in begin, so the step stays in place during this
        // visit, and is left out on a later one once the saved step is past it.
        when: () => !isInvited && !isConnectBehind,
        save: () => this.landlordInviteService.invite(connect.getRawValue().email),
      },
      {
        id: Step.BusinessProfileCreate,
        category: Category.BusinessProfile,
        control: hasBusinessProfile,
        isChoice: true,
        title: $localize`Would you like to setup a public Business profile?`,
        description: $localize`Create a free website to advertise your business! Share the link to your Business Profile and attract new customers.`,
        // Has no save: the answer only decides, through inProfile, whether the next four steps
        // appear.
        when: () => !isInvited,
      },
      {
        ...inProfile,
        id: Step.BusinessProfileName,
        control: name,
        title: $localize`What is your name?`,
        save: () => this.businessProfileService.saveName(name.value),
      },
      {
        ...inProfile,
        id: Step.BusinessProfileContact,
        control: contact,
        title: $localize`How do customers reach you?`,
        // Sends the three contact fields in one go. Only the email is required, so company and
        // phone may be null.
        save: () => this.accountProfileApi.updateProfile(contact.value),
      },
      {
        ...inProfile,
        id: Step.BusinessProfileAddress,
        control: address,
        title: $localize`Where is your business?`,
        // Only the address line is required. The short address option is on unless the profile
        // says otherwise, since a saved false is kept and null or undefined becomes true.
        save: () => this.accountProfileApi.updateProfile(address.value),
      },
      {
        ...inProfile,
        id: Step.BusinessProfileSubdomain,
        control: subdomain,
        nextText: undefined,
        title: $localize`What should your website be called?`,
        description: $localize`Customers find you under this address.`,
        // Name, contact and address are sent once more along with the subdomain, so opening the
        // page gets the whole profile. The assertion rests on the control's rules: null and empty
        // fail required, and a single character fails minLength(2).
        save: () => this.businessProfileService.open(subdomain.value.subdomain!, { ...name.value, ...contact.value, ...address.value }),
      },
    ];
  }
}
