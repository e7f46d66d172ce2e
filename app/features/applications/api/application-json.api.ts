/*
 * Reads and writes applications through the inherited resource methods, and adds the steps of
 * handing one in: validating, signing and submitting. Each of these has a path of its own below
 * the application. Signing and submitting resolve with the application from the response.
 */
import type { HttpContext } from '@angular/common/http';
import { Injectable } from '@angular/core';
import { withoutNotice } from '@app/core/http/request-context';
import { ResourceApi } from '@app/core/http/resource-api';
import type { SignatureValue } from '@app/features/documents/template/api/signature';
import { firstValueFrom, map } from 'rxjs';
import type { Application, ApplicationRecord } from './application';

type Id = number | string;

export class ApplicationJsonApiConfig {
  static readonly TYPE = 'application';
  static readonly ENDPOINT = '/applications';
  /**
   * Refers to the class by name instead of `this`, so the path functions still work when they are
   * destructured, as `sign` and `submit` do.
   */
  static readonly ITEM = (id: Id) => `${ApplicationJsonApiConfig.ENDPOINT}/${id}`;
  static readonly VALIDATION = (id: Id) => `${ApplicationJsonApiConfig.ITEM(id)}/validation`;
  static readonly SIGNATURE = (id: Id) => `${ApplicationJsonApiConfig.ITEM(id)}/signature`;
  static readonly SUBMISSION = (id: Id) => `${ApplicationJsonApiConfig.ITEM(id)}/submission`;
}

/** Rental applications, for renters and landlords alike. */
@Injectable({ providedIn: 'root' })
export class ApplicationJsonApi extends ResourceApi<ApplicationRecord> {
  protected readonly config = ApplicationJsonApiConfig;
  /**
   * Gives the type for each relation that is written. The seven attachment lists and
   * `filled_documents` share one.
   */
  protected override readonly written = {
    unit: 'units',
    additional_files: 'file',
    bank_statement_files: 'file',
    letter_of_employment_files: 'file',
    pay_stubs_files: 'file',
    photo_id_files: 'file',
    tax_returns_files: 'file',
    verification_income_files: 'file',
    filled_documents: 'file',
  } as const;

  /** Refused with the errors by field, for whoever shows them there. */
  async validate(id: Id): Promise<void> {
    // Success carries no value. A refusal rejects the promise, so the caller has to catch it.
    await firstValueFrom(this.jsonApiService.get(ApplicationJsonApiConfig.VALIDATION(id), { context: withoutNotice() }));
  }

  sign(id: Id, signature: SignatureValue): Promise<Application> {
    const { SIGNATURE } = ApplicationJsonApiConfig;
    return firstValueFrom(this.jsonApiService.put<Application>(SIGNATURE(id), '', signature).pipe(map(({ data }) => data)));
  }

  /**
   * The optional context reaches the request as it is, which lets a caller change how this one
   * call is handled.
   */
  submit(id: Id, context?: HttpContext): Promise<Application> {
    const { SUBMISSION } = ApplicationJsonApiConfig;
    return firstValueFrom(this.jsonApiService.put<Application>(SUBMISSION(id), '', null, { context }).pipe(map(({ data }) => data)));
  }
}
