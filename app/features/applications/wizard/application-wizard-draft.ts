/*
 * Keeps one application in the store and a snapshot of each form beside it, so that saving a step
 * sends only what differs from the snapshot. Load fills the store, begin builds the forms from it,
 * and the save methods read both, so they have to be called in that order. All form savers but the
 * one for the property go through send, which compares, awaits the request and only then moves the
 * snapshot on. Signing and submitting bypass the snapshots and put the server's reply straight
 * into the store.
 */
import { Injectable, effect, inject } from '@angular/core';
import { FormControl, type FormGroup, Validators } from '@angular/forms';
import { JsonApiQuery } from '@app/core/http/json-api-query';
import { storeWith } from '@app/core/store-with';
import type { SignatureValue } from '@app/features/documents/template/api/signature';
import type { Entered } from '@app/ui/forms/frame/form-frame.directive';
import { changesOf } from '@app/ui/forms/model/form-changes';
import { layRecord } from '@app/ui/forms/model/lay-record';
import { NotifyService } from '@app/ui/notify/notify.service';
import { isSameValue } from '@app/ui/services/is-same-value';
import { firstValueFrom } from 'rxjs';
import { type Application, type ApplicationCompletedSectionType, type ApplicationRecord } from '../api/application';
import { ApplicationAnswerApi } from '../api/application-answer.api';
import { ApplicationAnswerHelper } from '../api/application-answer.helper';
import { ApplicationFeeService } from '../api/application-fee.service';
import { ApplicationJsonApi } from '../api/application-json.api';
import {
  ApplicationCompletedSectionAdd,
  ApplicationState,
  ApplicationStateFetch,
  ApplicationStateReset,
  ApplicationUpdate,
} from '../api/application.state';
import { type ProfileSection, isSectionWhole, profileSections } from '../api/record-section';
import { RenterProfileApi } from '../api/renter-profile.api';
import { SharedApplicationActionService } from '../edit/shared-application-action.service';
import type { Explained } from '../records/explanation-texts';
import { type ApplicationWizardForms, applicationWizardForms } from './application-wizard.forms';

/**
 * Relations that load asks for with the application. The steps read landlord, profile and
 * blank_documents, and the page reads meta when it closes, so a path dropped here can leave them
 * without data. The const assertions keep the paths as literals, which would otherwise widen to
 * string.
 */
const whole = new JsonApiQuery<ApplicationRecord>({
  include: [
    ...(['additional_files', 'bank_statement_files', 'letter_of_employment_files', 'pay_stubs_files'] as const),
    ...(['photo_id_files', 'tax_returns_files', 'verification_income_files', 'blank_documents', 'filled_documents'] as const),
    ...(['profile', 'profile.avatar', 'profile.emergency_contacts', 'profile.references', 'profile.incomes'] as const),
    ...(['profile.residences', 'profile.pets', 'profile.pets.avatar', 'profile.vehicles'] as const),
    ...(['property', 'property.avatar', 'unit', 'unit.avatar', 'landlord', 'applicants', 'screenings', 'rules', 'meta'] as const),
  ],
});

/** The application that is filled in: what is stored of it, and how each step is saved. */
@Injectable()
export class ApplicationWizardDraft {
  private readonly applicationAnswerApi = inject(ApplicationAnswerApi);
  private readonly applicationApi = inject(ApplicationJsonApi);
  private readonly applicationFeeService = inject(ApplicationFeeService);
  private readonly notifyService = inject(NotifyService);
  private readonly renterProfileApi = inject(RenterProfileApi);
  private readonly sharedApplicationActionService = inject(SharedApplicationActionService);
  private readonly store = storeWith(ApplicationState);

  /**
   * Empty until load has finished and again after end. The methods below assert that it is there,
   * so they may run only in between.
   */
  readonly application = this.store.selectSignal(ApplicationState.application);
  private readonly validation = this.store.selectSignal(ApplicationState.validation);
  /**
   * Assigned by begin, not by the constructor. Until then it is undefined, whatever the type says.
   */
  forms!: ApplicationWizardForms;
  /** Of the sections whose records are saved one by one: whether the landlord gets all that they ask for. */
  records!: Record<ProfileSection, FormControl<boolean | null>>;
  /** What is stored of each form. */
  private readonly saved = new Map<FormGroup, unknown>();

  /** What is entered here stays, whatever another tab has changed. */
  async load(id: string): Promise<Application> {
    // Awaited so that the selector already holds the fetched application on the next line.
    await firstValueFrom(this.store.dispatch(new ApplicationStateFetch(id, whole, true)));
    const application = this.application()!;
    // On the first load the map is still empty and nothing happens. On a later one the snapshots
    // take over the fresh record, so the next save compares with what is stored now. The profile
    // is spread last, so its fields win over those of the same name, such as id.
    for (const [form, saved] of this.saved) this.saved.set(form, layRecord(form, saved, { ...application, ...application.profile }));
    return application;
  }

  /** A landlord begins one with its home. From then on it is stored. */
  async create(unit_id: number | null): Promise<string> {
    // Only the id comes back and the store stays as it was. The caller has to load the application
    // by that id.
    return (await this.applicationApi.create({ unit_id })).id;
  }

  /**
   * Needs a loaded application, and an injection context because effect asks for one.
   */
  begin(): void {
    this.forms = applicationWizardForms(this.application()!);
    // Terms get no snapshot, because the signature is stored by sign. Questions and explanations
    // are taken apart because they hold their form groups one level deeper than the rest.
    const { explanations, questions, terms: _unsaved, ...forms } = this.forms;
    for (const form of [questions.formGroup, ...Object.values(explanations), ...Object.values(forms)])
      this.saved.set(form, form.getRawValue());
    // Angular marks a control dirty before it emits a value entered in the view, so clearing the
    // mark in the subscription is late enough.
    const { signature } = this.forms.terms.controls;
    // It is stored before it stands there.
    signature.valueChanges.subscribe(() => signature.markAsPristine());
    // With requiredTrue the control is valid only while its value is true, so a section that lacks
    // something shows up as an invalid control.
    const controls = profileSections.map((section) => [section, new FormControl(this.isWhole(section), Validators.requiredTrue)] as const);
    this.records = Object.fromEntries(controls) as typeof this.records;
    // Runs again whenever the application or its validation changes, since isWhole reads both
    // signals. The check is needed because end empties the store while isWhole asserts an
    // application.
    effect(() => {
      if (this.application()) for (const [section, control] of controls) control.setValue(this.isWhole(section));
    });
  }

  isWhole(section: ProfileSection): boolean {
    const { customization, profile } = this.application()!;
    return isSectionWhole(customization, profile, this.validation(), section);
  }

  complete(section: ApplicationCompletedSectionType): Promise<void> {
    return firstValueFrom(this.store.dispatch(new ApplicationCompletedSectionAdd(section)));
  }

  /**
   * Compares with the store instead of a snapshot. After a change everything is loaded again,
   * because the property and unit in the store still belong to the former home.
   */
  async saveProperty(): Promise<void> {
    const { id, unit_id } = this.application()!;
    const chosen = this.forms.property.controls.unit_id.value;
    if (chosen === unit_id) return;
    await this.applicationApi.update(id, { unit_id: chosen });
    await this.load(id);
  }

  /**
   * One form feeds two records: the date belongs to the application, the rest to the profile. If
   * only the date changed, person is {} and its key count 0, so a single request goes out. If
   * either request fails, the snapshot stays and both parts are sent again next time.
   */
  saveApplicant(): Promise<void> {
    const { id, profile } = this.application()!;
    return this.send(this.forms.applicant, async ({ preferred_move_in_date, ...person }) => {
      await Promise.all([
        preferred_move_in_date !== undefined && this.applicationApi.update(id, { preferred_move_in_date }),
        Object.keys(person).length && this.renterProfileApi.update(profile.id, person),
      ]);
    });
  }

  saveExplanation(field: Explained): Promise<void> {
    return this.send(this.forms.explanations[field], (explanation) =>
      this.renterProfileApi.update(this.application()!.profile.id, explanation),
    );
  }

  /**
   * The changes found by send only decide whether to go on. Answers are paired by index, so the
   * updated list must keep the order of the stored one. With three answers of which the second
   * changed, one is sent, but the store gets all three.
   */
  saveAnswers(): Promise<void> {
    const { id, answers } = this.application()!;
    const { questions } = this.forms;
    return this.send(questions.formGroup, async () => {
      const given = ApplicationAnswerHelper.getUpdatedAnswers(answers, questions.entered);
      await this.applicationAnswerApi.update({ id, answers: given.filter((answer, index) => !isSameValue(answer, answers[index])) });
      this.store.dispatch(new ApplicationUpdate({ answers: given }));
      this.notifyService.success($localize`Answers has been updated`);
    });
  }

  saveAttachments(): Promise<void> {
    return this.send(this.forms.attachments, (files) => this.applicationApi.update(this.application()!.id, files));
  }

  saveDocuments(): Promise<void> {
    return this.send(this.forms.documents, async (files) => {
      await this.applicationApi.update(this.application()!.id, files);
      this.notifyService.success($localize`Documents has been updated`);
    });
  }

  /**
   * An arrow function in a field, so that it can be handed on as a callback without losing this.
   */
  readonly sign = async (signature: SignatureValue): Promise<void> => {
    const { tenantSignature } = await this.applicationApi.sign(this.application()!.id, signature);
    this.store.dispatch(new ApplicationUpdate({ tenantSignature }));
  };

  /** False when the renter has thought better of it. */
  async submit(): Promise<Application | false> {
    // With no fee, or a fee of 0, nothing is asked. With a fee of 50 and no online payment for
    // this landlord and currency, the modal opens first, and declining it ends here without a
    // request.
    const { id, fee_amount, landlord_id, property } = this.application()!;
    const isPaidByHand = !!fee_amount && !this.applicationFeeService.isOnlineFeeEnabled(landlord_id, property!.currency);
    if (isPaidByHand && !(await this.sharedApplicationActionService.openOfflineFeeModal())) return false;
    const submitted = await this.applicationApi.submit(id);
    // The page checks the status in the store when it closes, so the reply has to be there by
    // then.
    this.store.dispatch(new ApplicationUpdate(submitted));
    return submitted;
  }

  /** Whoever opens another application must not see this one. */
  end(): void {
    this.store.dispatch(new ApplicationStateReset());
  }

  /** What was changed since the last time, if anything was. */
  private async send<Form extends FormGroup>(form: Form, send: (changes: Entered<Form>) => Promise<unknown>): Promise<void> {
    // Read before the request, so that whatever is typed while it runs still differs from the
    // snapshot and goes out with the next save.
    const value: unknown = form.getRawValue();
    const changes = changesOf(form, this.saved.get(form));
    // A rejection leaves before the snapshot is set, so the same changes are found again on the
    // next try.
    if (changes) await send(changes as Entered<Form>);
    this.saved.set(form, value);
  }
}
