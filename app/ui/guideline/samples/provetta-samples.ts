/*
 * Draws the records of a verification: the applicant, the licence, the insurance and the record
 * that can hold all three. Each class fills its fields first and then lays the given values over
 * them, so a given value wins but does not change the fields that were derived from a drawn one.
 * Optional groups of fields hang on their first member, which therefore has to be declared before
 * the others. The setters fill such groups completely or bring the record into a known state.
 */
import { Country } from '@app/core/model/country';
import { ProfessionalType } from '@app/features/professional-categories/api/professional-type';
import { VerificationType } from '@app/features/verification/api/verification-type';
import { ProvettaStatus } from '@app/features/verification/provetta/api/provetta-status';
import { UsState } from '../../forms/options/us-state.options';
import { SampleModel } from './sample-model';
import { SampleRandom } from './sample-random';

/** Who asks to be verified. */
export class VerificationApplicantSample extends SampleModel {
  additional_first_name = this.randomNull(SampleRandom.firstName());
  /**
   * Null whenever there is no additional first name, so a surname never stands alone. With a first
   * name it is still null about half the time.
   */
  additional_last_name = this.additional_first_name && this.randomNull(SampleRandom.lastName());
  additional_middle_name = this.additional_first_name && this.randomNull(SampleRandom.lastName());
  address1 = SampleRandom.street();
  birthday = this.randomDate();
  city = SampleRandom.city();
  country = this.randomEnum(Country);
  first_name = SampleRandom.firstName();
  last_name = SampleRandom.lastName();
  middle_name = SampleRandom.lastName();
  /**
   * Four stars and four digits, such as ****0381; the full number is never made up.
   */
  ssn = SampleRandom.maskedNumber();
  state = this.randomEnum(UsState);
  zip = SampleRandom.zip();
  previous_address1 = this.randomNull(SampleRandom.street());
  /**
   * The rest of the previous address depends on its street: without one, state, city and zip are
   * null as well.
   */
  previous_state = this.previous_address1 && this.randomNull(this.randomEnum(UsState));
  previous_city = this.previous_address1 && this.randomNull(SampleRandom.city());
  previous_zip = this.previous_address1 && this.randomNull(SampleRandom.zip());
  created_at = this.randomDatetimeZone();
  type = this.randomEnum(ProfessionalType);
  user_id = this.randomID();

  constructor(values?: Partial<VerificationApplicantSample>) {
    super();
    this.updateSelf(values);
  }

  /**
   * Fills all three names, where the drawn ones may be null. Use it when a page has to show the
   * additional name.
   */
  setAdditionalName(): this {
    this.additional_first_name = SampleRandom.firstName();
    this.additional_last_name = SampleRandom.lastName();
    this.additional_middle_name = SampleRandom.lastName();
    return this;
  }

  /**
   * Replaces the whole previous address, so that no part of it is null.
   */
  setAdditionalAddress(): this {
    this.previous_address1 = SampleRandom.street();
    this.previous_state = this.randomEnum(UsState);
    this.previous_city = SampleRandom.city();
    this.previous_zip = SampleRandom.zip();
    return this;
  }
}

export class VerificationInsuranceSample extends SampleModel {
  /**
   * Must stay above agent_phone, which reads it and may be null only if an email was drawn here.
   */
  agent_email = this.randomNull(SampleRandom.email());
  agent_name = SampleRandom.firstName();
  /** One way to reach the agent is always there. */
  agent_phone = this.agent_email ? this.randomNull(this.randomPhone()) : this.randomPhone();
  applicant_company_name = SampleRandom.word();
  employer_id = SampleRandom.word();
  insurance_company_name = SampleRandom.word();

  constructor(values?: Partial<VerificationInsuranceSample>) {
    super();
    this.updateSelf(values);
  }
}

export class VerificationLicenseSample extends SampleModel {
  /**
   * A string, so that leading zeros survive, as in 00451207.
   */
  number = SampleRandom.digits(8);
  certification_type = SampleRandom.word();
  expire_date = this.randomDate();
  issuing_state = this.randomEnum(UsState);

  constructor(values?: Partial<VerificationLicenseSample>) {
    super();
    this.updateSelf(values);
  }
}

/** A service pro's record in the verification programme. */
export class ProvettaVerificationSample extends SampleModel {
  /**
   * This reason and the dates below are drawn independently of status, so a plain sample can carry
   * any mix of them. Call a setter or pass values where they have to agree.
   */
  decline_reason = this.randomNull(SampleRandom.words());
  declined_at = this.randomNull(this.randomDatetimeZone());
  id = this.randomID();
  ignored_until = this.randomNull(this.randomDatetimeZone());
  is_reset_available = this.randomBoolean();
  requested_at = this.randomNull(this.randomDatetimeZone());
  status = this.randomEnum(ProvettaStatus);
  verified_at = this.randomNull(this.randomDatetimeZone());
  type = this.randomEnum(VerificationType);
  /**
   * These three stay undefined until setAllValidData or the constructor's values fill them.
   */
  applicant?: VerificationApplicantSample;
  license?: VerificationLicenseSample;
  insurance?: VerificationInsuranceSample;

  constructor(values?: Partial<ProvettaVerificationSample>) {
    super();
    this.updateSelf(values);
  }

  /** Makes it so. */
  isVerified(): this {
    this.status = ProvettaStatus.Verified;
    // Drawn again because the first draw may have been null.
    this.verified_at = this.randomDatetimeZone();
    return this;
  }

  setAllValidData(): this {
    // The type is fixed here, whereas a plain applicant gets any ProfessionalType. Parts set
    // earlier are replaced.
    this.applicant = new VerificationApplicantSample({ type: ProfessionalType.Contractor });
    this.license = new VerificationLicenseSample();
    this.insurance = new VerificationInsuranceSample();
    this.status = ProvettaStatus.InProgress;
    return this;
  }
}
