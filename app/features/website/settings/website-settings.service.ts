/*
 * Sends changes of the site, its contacts and its locations to the host. Each public method hands
 * change a function that makes the actual request; change calls it with the site's id, waits for
 * it, and then has the site fetched into the store again, from where the sections get it. The site
 * has to be in the store before one of these methods is called.
 */
import { Injectable, inject } from '@angular/core';
import { ignoreFailedRequest } from '@app/core/http/ignore-failed-request';
import type { Written } from '@app/core/http/resource-api';
import { storeWith } from '@app/core/store-with';
import { firstValueFrom } from 'rxjs';
import type { WebsiteContactRecord, WebsiteLocationRecord, WebsiteRecord, WebsiteSocials } from '../api/website';
import { WebsiteApi, WebsiteContactApi, WebsiteLocationApi } from '../api/website.api';
import { FetchWebsite, WebsiteSettingsState } from './website-settings.state';

/**
 * socials may be partial, so a caller can give some of its entries and leave out the rest.
 */
export type WebsiteChanges = Omit<Written<WebsiteRecord>, 'socials'> & { socials?: Partial<WebsiteSocials> };

/** Writes the landlord's site. Whatever has worked is read again, so that all sections show what the host has. */
@Injectable({ providedIn: 'root' })
export class WebsiteSettingsService {
  private readonly store = storeWith(WebsiteSettingsState);
  private readonly websiteApi = inject(WebsiteApi);
  private readonly websiteContactApi = inject(WebsiteContactApi);
  private readonly websiteLocationApi = inject(WebsiteLocationApi);

  /**
   * The cast is there because the API method takes the record's own type, in which socials isn't
   * declared as partial.
   */
  update = (changes: WebsiteChanges) => this.change((id) => this.websiteApi.update(id, changes as Written<WebsiteRecord>));
  activate = () => this.change((id) => this.websiteApi.activate(id));
  deactivate = () => this.change((id) => this.websiteApi.deactivate(id));
  updateSubdomain = (subdomain: string) => this.change((id) => this.websiteApi.updateSubdomain(id, subdomain));

  /**
   * With an id the contact is updated, without one it is created. The site's id isn't passed on;
   * saveLocation works the same way.
   */
  saveContact = (contact: Written<WebsiteContactRecord>, id?: string) =>
    this.change(() => (id ? this.websiteContactApi.update(id, contact) : this.websiteContactApi.create(contact)));

  deleteContact = (id: string) => this.change(() => this.websiteContactApi.delete(id));

  saveLocation = (location: Written<WebsiteLocationRecord>, id?: string) =>
    this.change(() => (id ? this.websiteLocationApi.update(id, location) : this.websiteLocationApi.create(location)));

  deleteLocation = (id: string) => this.change(() => this.websiteLocationApi.delete(id));

  /**
   * If send fails, the error goes to the caller and nothing is read again. If the reading fails,
   * its error goes to ignoreFailedRequest, so that a write that has worked isn't reported as a
   * failed request.
   */
  private async change(send: (id: string) => Promise<unknown>): Promise<void> {
    // The id is read at the moment of the call. Without a site in the store this ends in a
    // rejected promise before send runs, also for contacts and locations, which don't use the id.
    await send(this.store.selectSnapshot(WebsiteSettingsState.website)!.id);
    // It is saved, whether or not this works.
    await firstValueFrom(this.store.dispatch(new FetchWebsite())).catch(ignoreFailedRequest);
  }
}
