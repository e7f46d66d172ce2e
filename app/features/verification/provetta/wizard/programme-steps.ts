/*
 * Builds the programme's wizard steps and sends the answers to the host as each step is saved,
 * except for the checkout, which has no save. load() has to finish before toWizardSteps() is
 * called, because it creates the three forms the steps refer to. The fields saved and type mirror
 * what the host holds, and decide whether a part is posted or patched and whether its step counts
 * as completed. The offer and contractor answers govern which later steps apply, and changing them
 * discards papers already entered.
 */
import { Injectable, inject } from '@angular/core';
import { FormControl, Validators } from '@angular/forms';
import type { Model } from '@app/core/http/api-record';
import { UserService } from '@app/core/user/user.service';
import { ProfessionalType } from '@app/features/professional-categories/api/professional-type';
import { FormValidators } from '@app/ui/forms/validation/validators/form-validators';
import type { WizardStep } from '@app/ui/wizard/wizard-options';
import type { ProvettaOwnRecord } from '../api/provetta';
import { ProvettaStatus } from '../api/provetta-status';
import { ProvettaApi, type ProvettaPart } from '../api/provetta.api';
import { ProgrammeCategory, ProgrammeStep as Step } from '../api/programme-step';
import { ProvettaApplicantForm, changedFields, provettaInsuranceForm, provettaLicenseForm } from './provetta-forms';

/** What the programme asks a service pro. Each step saves itself. */
@Injectable()
export class ProgrammeSteps {
  private readonly provettaApi = inject(ProvettaApi);
  private readonly userService = inject(UserService);
  /** By part, as the host has it. */
  private readonly saved: Partial<Record<ProvettaPart, object>> = {};
  /**
   * Null until the host knows whether this is a contractor or a handyman.
   */
  private type: ProfessionalType | null = null;
  private isOffered = true;

  /** Whether landlords' jobs are wanted: without them there is no programme. */
  readonly offer = new FormControl<boolean | null>(null, Validators.required);
  readonly contractor = new FormControl<boolean | null>(null, Validators.required);
  readonly agreement = new FormControl(false, FormValidators.accepted);
  applicant!: ProvettaApplicantForm;
  license!: ReturnType<typeof provettaLicenseForm>;
  insurance!: ReturnType<typeof provettaInsuranceForm>;

  async load(): Promise<void> {
    const held = await this.provettaApi.getItems({ include: ['applicant', 'license', 'insurance'] });
    this.fill(held);
    const { requested_at, status } = held;
    // Whoever has handed it in once needs no offer any more.
    this.isOffered = !requested_at;
    // A missing or Unverified status leaves the offer at null, so the question stays open. Skipped
    // is read back as no, and any other status, such as InProgress, as yes.
    if (status && status !== ProvettaStatus.Unverified) this.offer.setValue(status !== ProvettaStatus.Skipped);
  }

  get isWanted(): boolean {
    // Where no offer is made, the answer counts as yes. Otherwise null counts as no, so the later
    // steps stay away until yes is chosen.
    return !this.isOffered || !!this.offer.value;
  }

  /**
   * isCompleted is worked out once, at this call, whereas when and save are functions that read
   * the answers at the time they run.
   */
  toWizardSteps(): WizardStep[] {
    const category = ProgrammeCategory.Provetta;
    // Needs both answers: a contractor who then turns the offer down is no longer asked for a
    // license or insurance.
    const isContractor = () => this.isWanted && !!this.contractor.value;
    return [
      {
        id: Step.JobOffer,
        category,
        title: $localize`Do you want to get jobs from landlords?`,
        description: $localize`Landlords offer them to service pros with a background check. Without it, only your identity is verified.`,
        control: this.offer,
        isChoice: true,
        isCompleted: this.offer.value === true,
        when: () => this.isOffered,
        save: () => this.answerOffer(),
      },
      {
        id: Step.Applicant,
        category,
        title: $localize`Background check`,
        description: $localize`Enter your details as they stand in your documents.`,
        control: this.applicant.group,
        isSecret: true,
        isCompleted: !!this.saved.APPLICANT,
        when: () => this.isWanted,
        save: () => this.keep('APPLICANT', this.applicant.read()),
      },
      {
        id: Step.Contractor,
        category,
        title: $localize`Do you have a contractor's license?`,
        description: $localize`Select "Yes" if you are a person or company that performs work on a contract basis or select "No" if you are a handyman.`,
        control: this.contractor,
        isChoice: true,
        isCompleted: !!this.type,
        when: () => this.isWanted,
        save: () => this.answerContractor(),
      },
      {
        id: Step.License,
        category,
        title: $localize`Contractor's license verification.`,
        description: $localize`Please provide the required information below.`,
        control: this.license,
        isCompleted: !!this.saved.LICENSE,
        when: isContractor,
        save: () => this.keep('LICENSE', this.license.getRawValue()),
      },
      {
        id: Step.Insurance,
        category,
        title: $localize`Your insurance information`,
        description: $localize`Please provide the information about the company you are registered under and your liability insurance details.`,
        control: this.insurance,
        isCompleted: !!this.saved.INSURANCE,
        when: isContractor,
        save: () => this.keep('INSURANCE', this.insurance.getRawValue()),
      },
      {
        id: Step.Checkout,
        category: ProgrammeCategory.CreditCard,
        title: $localize`Request your verification`,
        control: this.agreement,
        // The agreement stays in its control: this class neither sends it nor marks the step as
        // completed.
        when: () => this.isWanted,
        nextText: $localize`Pay & request verification`,
      },
    ];
  }

  private fill({ applicant, license, insurance }: Partial<Model<ProvettaOwnRecord, number>>): void {
    const user = this.userService.user();
    // A record never begun comes as an empty object, so its parts are undefined and are turned
    // into null for the forms.
    this.applicant = new ProvettaApplicantForm(applicant ?? null, user);
    this.license = provettaLicenseForm(license ?? null);
    this.insurance = provettaInsuranceForm(insurance ?? null, user);
    // Only parts the host has get a key here. A missing key is what makes keep() post the whole
    // part.
    if (applicant) this.saved.APPLICANT = applicant;
    if (license) this.saved.LICENSE = license;
    if (insurance) this.saved.INSURANCE = insurance;
    this.type = applicant?.type ?? null;
    // Without a type the control gets null, which leaves the question open. Contractor gives true
    // and Handyman false.
    this.contractor.setValue(this.type && this.type === ProfessionalType.Contractor);
  }

  private async answerOffer(): Promise<void> {
    const status = this.offer.value ? ProvettaStatus.InProgress : ProvettaStatus.Skipped;
    // The host is told first. If this fails, the local state stays as it was and the answer can be
    // saved again.
    await this.provettaApi.create({ status });
    if (this.offer.value) return;
    // The host has dropped what was entered.
    delete this.saved.APPLICANT;
    // The type has to go with the answer. If it stayed, choosing the same answer after a later yes
    // would return early in answerContractor(), and the host would never learn it.
    this.type = null;
    this.contractor.reset();
    this.forgetPapers();
  }

  private async answerContractor(): Promise<void> {
    const type = this.contractor.value ? ProfessionalType.Contractor : ProfessionalType.Handyman;
    // The same answer again sends nothing and keeps the license and insurance.
    if (type === this.type) return;
    // The type is a field of the applicant, so that part has to be posted first; the order of the
    // steps sees to it.
    await this.provettaApi.update('APPLICANT', { type });
    // Set only after the host has taken it, or a retry after a failure would pass for an unchanged
    // answer.
    this.type = type;
    this.forgetPapers();
  }

  private forgetPapers(): void {
    // Without these marks, keep() posts both papers afresh instead of patching records that
    // belonged to the former answer.
    delete this.saved.LICENSE;
    delete this.saved.INSURANCE;
    this.license.reset();
    // Takes the values of a form built from the user with no insurance held, so the starting
    // values come back and not those of the earlier record.
    this.insurance.reset(provettaInsuranceForm(null, this.userService.user()).getRawValue());
  }

  /** Sends all of it once, and later what has changed since it was last saved. */
  private async keep(part: ProvettaPart, entered: object): Promise<void> {
    const saved = this.saved[part];
    // With nothing saved, this compares against an empty object and the result isn't used, since
    // all that was entered is posted.
    const changes = changedFields(saved ?? {}, entered);
    if (!saved) await this.provettaApi.add(part, entered);
    else if (Object.keys(changes).length) await this.provettaApi.update(part, changes);
    // Reached only if the request succeeded or none was needed, so after a failure the next save
    // tries the same again. Entered values win, and fields the form doesn't have are carried over.
    this.saved[part] = { ...saved, ...entered };
  }
}
