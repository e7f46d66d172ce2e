/*
 * Holds the answers of the purchase wizard and turns them into the two requests, one for the price
 * and one for the policy. The constructor fills in what is known from the rental, its policies and
 * the user; the steps then edit the controls. Answers are kept when their step becomes hidden, so
 * the two read methods test the same conditions as the steps and leave out what no longer applies.
 * The purchase also needs a package from the quote, which gives the amount for the chosen plan.
 */
import { FormControl, FormGroup, type ValidatorFn, Validators } from '@angular/forms';
import { Country } from '@app/core/model/country';
import type { User } from '@app/core/user/user';
import type { LeaseLossPayee } from '@app/features/leases/api/lease';
import { UsState, usStateI18n } from '@app/ui/forms/options/us-state.options';
import { FormValidators } from '@app/ui/forms/validation/validators/form-validators';
import { NamedFormats } from '@app/ui/services/dates/date-formats.options';
import { type DateTime, toDateTime } from '@app/ui/services/dates/date-time';
import {
  type AssurantPaymentType,
  type InsurancePackage,
  type LeaseAssurantPurchase,
  type LeaseAssurantQuote,
  RentalInsuranceLossesNumber,
} from '../api/insurance-quote';
import { dwellingTypeOf, earliestStart, hasConstructionType, neededFrom } from '../api/insurance-rules';
import { DwellingType } from '../api/insurance-terms';
import type { InsuredRental } from './insured-rental';

type Address = Partial<Pick<LeaseLossPayee, 'address1' | 'address2' | 'city' | 'state' | 'zip'>>;

/**
 * Missing values become an empty string, so text controls hold no null, and a reset goes back to
 * the first value.
 */
const field = (value: string | null | undefined, ...rules: ValidatorFn[]) =>
  new FormControl(value ?? '', { nonNullable: true, validators: rules });
const required = (value: string | null | undefined, most: number) => field(value, Validators.required, Validators.maxLength(most));
/**
 * Null means not answered yet. The read methods turn it into false with a double negation, so an
 * open question is sent as No.
 */
const answer = (value: boolean | null = null) => new FormControl<boolean | null>(value);

/**
 * Shared by the billing address and the interested party. The rules apply to all but the second
 * line, which is optional in both; an empty list of rules makes the whole address optional while
 * the length limits stay.
 */
const addressFields = (
  { address1, address2, city, state, zip }: Address = {},
  most = 255,
  rules: ValidatorFn[] = [Validators.required],
) => ({
  address1: field(address1, Validators.maxLength(most), ...rules),
  address2: field(address2, Validators.maxLength(32)),
  city: field(city, Validators.maxLength(50), ...rules),
  state: field(state, ...rules),
  zip: field(zip, Validators.maxLength(10), ...rules),
});

export type AddressForm = FormGroup<ReturnType<typeof addressFields>>;

/** What the insurer is told. The answers of steps that are hidden by now are not sent. */
export class InsurancePurchaseForm {
  /**
   * Null when the property has none; the comparisons with single states then fail. It can't change
   * later, which is why texts may be chosen from it once.
   */
  readonly state: string | null;
  /** The first day on which the policy can begin. */
  readonly earliest: DateTime;

  readonly date;
  readonly isMobileHome = answer();
  readonly interestedParty;
  readonly losses = answer();
  /**
   * Both fields are required from the start, even while losses are denied. That matters only where
   * this group's step is shown.
   */
  readonly lossesNumber = new FormGroup({
    numberOfLosses: new FormControl<RentalInsuranceLossesNumber | null>(null, Validators.required),
    dateOfLosses: new FormControl<string | null>(null, Validators.required),
  });
  readonly animalInjury = answer();
  readonly constructionTypeMasonry;
  readonly sewerBackup = answer();

  readonly plan = new FormControl<AssurantPaymentType | null>(null, Validators.required);
  readonly holder;
  /** The bills go elsewhere. */
  readonly isOtherAddress = answer(true);
  /**
   * Mail is on at first, so its confirmation must be ticked before the group is valid.
   */
  readonly billing = new FormGroup({
    ...addressFields(),
    eFullfillmentIndicator: new FormControl(true, { nonNullable: true }),
    eFullfillmentIndicatorConfirm: new FormControl(false, { nonNullable: true, validators: FormValidators.accepted }),
  });
  readonly wantsMail = answer();
  /**
   * Consent for the case without a billing form. The value itself isn't read: readOwnAddress
   * derives the confirmation from wantsMail.
   */
  readonly consent = new FormGroup({ eFullfillmentIndicatorConfirm: new FormControl(false, FormValidators.accepted) });
  readonly rhodeIslandIndicator = answer();
  /**
   * Makes the last step valid once it is ticked, but isn't part of what readPurchase returns.
   */
  readonly payment = new FormGroup({ disclosure: new FormControl(false, FormValidators.accepted) });

  constructor(
    private readonly rental: InsuredRental,
    private readonly isRequired: boolean,
    user: User,
  ) {
    const { property, unit, insurance_details: details, rent_from, policies } = rental;
    this.state = property.state ?? null;
    const today = toDateTime().format(NamedFormats.DBDateString);
    this.earliest = toDateTime(earliestStart(policies, today));
    const needed = toDateTime(neededFrom(policies, today));
    // The later of the two days wins: cover needed from 10 March for a rent that starts on 1 April
    // begins on 1 April.
    const start = needed.isBefore(rent_from) ? toDateTime(rent_from) : needed;
    // A dwelling type given with the rental's insurance details counts only where insurance is
    // required. Otherwise, or if it is missing, the type follows from the unit.
    const dwelling = (isRequired && details?.dwellingType) || dwellingTypeOf(unit?.type);
    // With required insurance the tenant can't change the dwelling type. A disabled control is
    // left out of the group's value, so readers must use getRawValue.
    this.date = new FormGroup({
      policyEffectiveDate: new FormControl<string | null>(start.format(NamedFormats.DateString), Validators.required),
      dwellingType: new FormControl<DwellingType | null>({ value: dwelling, disabled: isRequired }, Validators.required),
    });
    // The state is taken out of the party, so that the checked one can be put in its place below.
    const { state, ...party } = details?.lossPayee ?? {};
    // Landlords abroad write their own regions.
    const knownState = state && state in usStateI18n ? state : '';
    // Not every tenant knows where the landlord has an office.
    this.interestedParty = new FormGroup({ name: required(party.name, 50), ...addressFields({ ...party, state: knownState }, 50, []) });
    this.constructionTypeMasonry = answer(details?.constructionTypeMasonry ?? null);
    this.holder = new FormGroup({
      insuredFirstName: required(user.firstName, 50),
      insuredMiddleInitial: field(null, Validators.maxLength(50)),
      insuredLastName: required(user.lastName, 50),
      insuredHomePhone: field(user.phone, Validators.required, FormValidators.phoneNumber()),
      hasAdditional: new FormControl(false, { nonNullable: true }),
      additionalInsuredName: field(null, Validators.maxLength(100)),
    });

    const { eFullfillmentIndicator: mail, eFullfillmentIndicatorConfirm: confirm } = this.billing.controls;
    // A disabled control doesn't count towards validity, so without mail the group is valid with
    // no confirmation. Changes alone trigger this; the starting values already agree, with mail on
    // and the confirmation enabled.
    mail.valueChanges.subscribe((isWanted) => (isWanted ? confirm.enable() : confirm.disable()));
  }

  /** What the offer has asked already, if it can still be had. */
  takeOffered(start: string | undefined, dwellingType: DwellingType | undefined): boolean {
    const day = start ? toDateTime(start) : undefined;
    // Also covers a missing day. The earliest day itself is accepted: if that is 11 March, 10
    // March is refused and 11 March taken. On refusal the form keeps its own proposal.
    if (!day?.isValid || day.isBefore(this.earliest)) return false;
    this.date.patchValue({ policyEffectiveDate: day.format(NamedFormats.DateString) });
    // The type comes from the address, so it is checked against the enum. An unknown one is
    // skipped, yet the day still counts as taken.
    if (!this.isRequired && dwellingType && Object.values(DwellingType).includes(dwellingType)) this.date.patchValue({ dwellingType });
    return true;
  }

  /**
   * An arrow function held in a field, like the next two, so that it can be handed over as a
   * step's condition without losing its form.
   */
  readonly asksForMobileHome = () => !this.isRequired && this.date.controls.dwellingType.value === DwellingType.SingleFamily;
  readonly asksForConstruction = () => hasConstructionType(this.state);
  /**
   * Needs the Yes as well, because the number stays in its control after the answer goes back to
   * No.
   */
  readonly hasManyLosses = () =>
    !!this.losses.value && this.lossesNumber.controls.numberOfLosses.value === RentalInsuranceLossesNumber.ThreeOrMore;

  readQuote(): LeaseAssurantQuote & { coverageSewerBackup: boolean } {
    const { policyEffectiveDate, dwellingType } = this.date.getRawValue();
    const { numberOfLosses, dateOfLosses } = this.lossesNumber.getRawValue();
    const { lossPayee } = this.rental.insurance_details ?? {};
    // Spreading false adds no keys, so a condition that fails drops its fields altogether. After a
    // change from Yes to No, losses is sent as false, and the number and date still in the form
    // are not sent.
    return {
      policyEffectiveDate: policyEffectiveDate!,
      ...(!this.isRequired && { dwellingType: dwellingType! }),
      lossPayee: { country: lossPayee?.country ?? Country.USA, ...this.interestedParty.getRawValue() },
      ...(this.asksForMobileHome() && { isMobileHome: !!this.isMobileHome.value }),
      losses: !!this.losses.value,
      ...(this.losses.value && { numberOfLosses: numberOfLosses!, dateOfLosses: dateOfLosses! }),
      animalInjury: !!this.animalInjury.value,
      ...(this.asksForConstruction() && { constructionTypeMasonry: !!this.constructionTypeMasonry.value }),
      coverageSewerBackup: !!this.sewerBackup.value,
    };
  }

  readPurchase({ paymentSchedules }: InsurancePackage): Omit<LeaseAssurantPurchase, 'credit_card'> {
    // The chosen plan must be among the package's schedules; the lines below rely on a match.
    const schedule = paymentSchedules.schedules.find(({ numberOfPayments }) => numberOfPayments === this.plan.value)!;
    const { hasAdditional, additionalInsuredName, insuredMiddleInitial, ...holder } = this.holder.getRawValue();
    // The amount is the down payment of the schedule, kept as the text that came with the quote.
    // An empty middle initial becomes null, and a second insured person is named only if the box
    // is ticked and the name isn't blank.
    return {
      numberOfPayments: schedule.numberOfPayments,
      amount: schedule.downPaymentAmount,
      ...holder,
      insuredMiddleInitial: insuredMiddleInitial || null,
      ...(hasAdditional && additionalInsuredName.trim() && { additionalInsuredName }),
      ...(this.isOtherAddress.value ? this.readBilling() : this.readOwnAddress()),
      ...(this.state === UsState.RhodeIsland && { rhodeIslandIndicator: !!this.rhodeIslandIndicator.value }),
    };
  }

  private readBilling() {
    // The second address line is taken out so that a blank one can be left out instead of being
    // sent as spaces.
    const { address2, eFullfillmentIndicator, ...billing } = this.billing.getRawValue();
    // The confirmation from the form is overwritten after the spread: true with mail, null without
    // it, but not false.
    return {
      sameBillingAddress: false,
      ...billing,
      ...(address2.trim() && { address2 }),
      eFullfillmentIndicator,
      eFullfillmentIndicatorConfirm: eFullfillmentIndicator || null,
    };
  }

  /**
   * Used when the bills go to the rented home. Missing parts of its address are sent as empty
   * strings, and the mail answer serves as its own confirmation.
   */
  private readOwnAddress() {
    const { address1, city, state, zip } = this.rental.property;
    const wantsMail = !!this.wantsMail.value;
    const address = { address1: address1 ?? '', city: city ?? '', state: state ?? '', zip: zip ?? '' };
    return { sameBillingAddress: true, ...address, eFullfillmentIndicator: wantsMail, eFullfillmentIndicatorConfirm: wantsMail || null };
  }
}
