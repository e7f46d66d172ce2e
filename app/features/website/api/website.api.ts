/*
 * Loads and changes the landlord's site, its contact persons and its offices, each through a
 * resource class with a config of its own. The site is read whole, with its contacts and locations
 * included, while those two are written through their own endpoints below the site's. Switching
 * the site on or off and renaming its subdomain are separate calls beside the generic ones.
 */
import type { HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { ResourceApi } from '@app/core/http/resource-api';
import { type Observable, firstValueFrom, map } from 'rxjs';
import type { Website, WebsiteContactRecord, WebsiteLocationRecord, WebsiteRecord } from './website';

type Id = number | string;

export class WebsiteApiConfig {
  static readonly TYPE = 'listing_website';
  static readonly ENDPOINT = '/listing_website';
  /**
   * ITEM(7) gives /listing_website/7, and the three paths below add one word each to it.
   */
  static readonly ITEM = (id: Id) => `${WebsiteApiConfig.ENDPOINT}/${id}`;
  static readonly ACTIVATE = (id: Id) => `${WebsiteApiConfig.ITEM(id)}/activate`;
  static readonly DEACTIVATE = (id: Id) => `${WebsiteApiConfig.ITEM(id)}/deactivate`;
  static readonly SUBDOMAIN = (id: Id) => `${WebsiteApiConfig.ITEM(id)}/subdomain`;
}

/** The landlord's own site. */
@Injectable({ providedIn: 'root' })
export class WebsiteApi extends ResourceApi<WebsiteRecord> {
  protected readonly config = WebsiteApiConfig;
  /**
   * Contacts and locations are not named here; they have their own classes further down.
   */
  protected override readonly written = { logo: 'file', cover: 'file', gallery: 'file', team_members: 'user' } as const;
  private readonly apiService = inject(ApiService);

  /**
   * Counts on the list holding a site: with an empty list, reading team_members throws and the
   * observable fails. Members are sorted by numeric id, so 9 comes before 10, which a comparison
   * of strings would turn round. The array is copied first because sort works in place and would
   * change the received one.
   */
  get(context?: HttpContext): Observable<Website> {
    return this.getList(
      {
        include: ['logo', 'cover', 'gallery', 'locations', 'team_members', 'contacts', 'contacts.avatar'],
        fields: { user: [] },
      },
      context,
    ).pipe(
      map(({ list: [website] }) => ({
        ...website!,
        team_members: [...website!.team_members].sort((one, other) => Number(one.id) - Number(other.id)),
      })),
    );
  }

  async activate(id: Id): Promise<void> {
    await firstValueFrom(this.apiService.put(WebsiteApiConfig.ACTIVATE(id)));
  }

  /** All homes are unlisted with it. */
  async deactivate(id: Id): Promise<void> {
    await firstValueFrom(this.apiService.put(WebsiteApiConfig.DEACTIVATE(id)));
  }

  async updateSubdomain(id: Id, subdomain: string): Promise<void> {
    // Sends the subdomain alone, so no other setting of the site is touched by this request's
    // body.
    await firstValueFrom(this.apiService.put(WebsiteApiConfig.SUBDOMAIN(id), { subdomain }));
  }
}

export class WebsiteContactApiConfig {
  static readonly TYPE = 'listing_website_contact';
  /**
   * Built from the site's endpoint, without a site id: /listing_website/contacts.
   */
  static readonly ENDPOINT = `${WebsiteApiConfig.ENDPOINT}/contacts`;
  static readonly ITEM = (id: Id) => `${WebsiteContactApiConfig.ENDPOINT}/${id}`;
}

@Injectable({ providedIn: 'root' })
export class WebsiteContactApi extends ResourceApi<WebsiteContactRecord> {
  protected readonly config = WebsiteContactApiConfig;
  protected override readonly written = { avatar: 'file' } as const;
}

export class WebsiteLocationApiConfig {
  static readonly TYPE = 'listing_website_location';
  static readonly ENDPOINT = `${WebsiteApiConfig.ENDPOINT}/locations`;
  static readonly ITEM = (id: Id) => `${WebsiteLocationApiConfig.ENDPOINT}/${id}`;
}

@Injectable({ providedIn: 'root' })
export class WebsiteLocationApi extends ResourceApi<WebsiteLocationRecord> {
  protected readonly config = WebsiteLocationApiConfig;
}
