import { Injectable, inject } from '@angular/core';
import { RecordApi } from '@app/core/http/record-api';
import { type UserRole, UserRoleHelper } from '@app/core/user/user-role';
import { UserService } from '@app/core/user/user.service';
import type { SelectOption } from '@app/ui/forms/options/select-option';
import { type Observable, map } from 'rxjs';
import type { PublicationCommentRecord, PublicationRecord } from './publication';

/** Where a role finds the posts. */
function segmentOf(role: UserRole | undefined): string {
  if (UserRoleHelper.isLandlordStackRole(role)) return 'landlord';
  if (UserRoleHelper.isTenantRole(role)) return 'tenant';
  throw new Error(`Publications api is not supported for role ${role}`);
}

const pathsAt = (endpoint: string) => ({ ENDPOINT: endpoint, ITEM: (id: number | string) => `${endpoint}/${id}` });

@Injectable({ providedIn: 'root' })
export class PublicationApi extends RecordApi<PublicationRecord> {
  private readonly userService = inject(UserService);

  protected get config() {
    return pathsAt(`/${segmentOf(this.userService.user().role)}/publications`);
  }

  getAuthors(): Observable<SelectOption<number>[]> {
    return this.getOptions('authors');
  }

  /** Those that can have a post: archived ones can’t. */
  getProperties(): Observable<SelectOption<number>[]> {
    return this.getOptions('properties');
  }

  private getOptions(name: string): Observable<SelectOption<number>[]> {
    return this.apiService.get<{ list: SelectOption<number>[] }>(`/landlord/publications/${name}`).pipe(map(({ list }) => list));
  }
}

@Injectable({ providedIn: 'root' })
export class PublicationCommentApi extends RecordApi<PublicationCommentRecord> {
  private readonly userService = inject(UserService);

  protected get config() {
    return pathsAt(`/${segmentOf(this.userService.user().role)}/publications/comments`);
  }
}
