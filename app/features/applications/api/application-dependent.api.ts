import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { ResourceApi } from '@app/core/http/resource-api';
import { firstValueFrom } from 'rxjs';
import type { ApplicantRecord } from './application';
import { ApplicationJsonApiConfig } from './application-json.api';
import type { RenterProfile } from './renter-profile';

/** An application below another one, told of as the others of the same application are. */
interface DependentRecord {
  type: 'application';
  attributes: ApplicantRecord['attributes'];
  relations: { root?: { type: 'application'; attributes: object } };
  written: Pick<RenterProfile, 'birthday' | 'email' | 'phone'> & {
    name: { first: string | null; last: string | null };
    relation: string | null;
    send_invitation: boolean;
    root: { id: string };
  };
}

class ApplicationDependentApiConfig {
  static readonly TYPE = ApplicationJsonApiConfig.TYPE;
  static readonly ENDPOINT = `${ApplicationJsonApiConfig.ENDPOINT}/dependents`;
  static readonly ITEM = (id: number | string) => `${ApplicationDependentApiConfig.ENDPOINT}/${id}`;
  static readonly INVITATION = (id: number | string) => `${ApplicationJsonApiConfig.ENDPOINT}/invitations/${id}`;
  static readonly UNLINK = (id: number | string) => `${ApplicationJsonApiConfig.ITEM(id)}/unlink`;
}

/** Those who will live with an applicant, or apply together with them. */
@Injectable({ providedIn: 'root' })
export class ApplicationDependentApi extends ResourceApi<DependentRecord> {
  protected readonly config = ApplicationDependentApiConfig;
  protected override readonly written = { root: 'application' } as const;
  private readonly apiService = inject(ApiService);

  /** The link leads nowhere from then on. */
  async cancelInvitation(id: number): Promise<void> {
    await firstValueFrom(this.apiService.delete(ApplicationDependentApiConfig.INVITATION(id)));
  }

  /** Whoever has followed the invitation goes on alone. */
  async unlink(id: string): Promise<void> {
    await firstValueFrom(this.apiService.put(ApplicationDependentApiConfig.UNLINK(id)));
  }
}
