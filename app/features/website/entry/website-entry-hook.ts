import { Injectable } from '@angular/core';
import type { EntryParams } from '@app/core/auth/entry-params.service';
import type { EntryHook, EntryHookResult } from '@app/core/portals/entry-hook';
import type { User } from '@app/core/user/user';

/** A public page of the service, and nothing else: the address comes out of a link. */
export function ownSite(address?: string): string | undefined {
  if (!address || !URL.canParse(address)) return undefined;
  const { host, href, port, protocol } = new URL(address);
  const isOwn = protocol === location.protocol && port === location.port && host.split(':')[0]!.endsWith(`.${window.company.host}`);
  return isOwn ? href : undefined;
}

/** Whoever has signed in on the way from a landlord's site goes back there, where the dialog opens again. */
@Injectable({ providedIn: 'root' })
export class WebsiteEntryHook implements EntryHook {
  onEntry(user: User | null, { website_href, website_modal }: EntryParams): EntryHookResult {
    const href = ownSite(website_href);
    return user && href && !window.isApp ? { href: website_modal ? `${href}#${encodeURIComponent(website_modal)}` : href } : undefined;
  }
}
