/*
 * Reads, changes, deletes and archives one contact below the path of its role. Role and id
 * together make the path, so the right id with the wrong role asks for another address. A failed
 * request rejects the promise, and handling that is left to the caller.
 */
import type { HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { firstValueFrom } from 'rxjs';
import { ContactItemEndpoints, type ContactRole } from './contact-endpoints';
import type { UserClient } from './user-client';

type Id = number | string;

/** One contact, whatever the role. */
@Injectable({ providedIn: 'root' })
export class ContactItemApi {
  private readonly apiService = inject(ApiService);

  /**
   * The type argument is the caller's word for the shape; nothing checks the response against it
   * at run time.
   */
  getItem<Contact = UserClient>(role: ContactRole, id: Id, context?: HttpContext): Promise<Contact> {
    return firstValueFrom(this.apiService.get<Contact>(ContactItemEndpoints.ITEM(role, id), { context }));
  }

  update<Contact = UserClient>(role: ContactRole, id: Id, body: object): Promise<Contact> {
    return firstValueFrom(this.apiService.put<Contact>(ContactItemEndpoints.ITEM(role, id), body));
  }

  deleteItem(role: ContactRole, id: Id): Promise<unknown> {
    return firstValueFrom(this.apiService.delete(ContactItemEndpoints.ITEM(role, id)));
  }

  archive(role: ContactRole, id: Id): Promise<unknown> {
    return firstValueFrom(this.apiService.post(ContactItemEndpoints.ARCHIVE(role, id)));
  }

  /**
   * Deletes the archive entry below the contact, the one that archive posts, and not the contact
   * itself.
   */
  unarchive(role: ContactRole, id: Id): Promise<unknown> {
    return firstValueFrom(this.apiService.delete(ContactItemEndpoints.ARCHIVE(role, id)));
  }
}
