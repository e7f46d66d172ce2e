import { Injectable, inject } from '@angular/core';
import { safeAddress } from '@app/core/http/safe-address';
import { NavigationService } from '@app/shell/sidebar/navigation.service';

/** Where a link of the feed leads: to a page that is there, or outside. */
@Injectable({ providedIn: 'root' })
export class FeedLinkService {
  private readonly navigation = inject(NavigationService);

  inside(link: string | null | undefined): string | null {
    return link?.startsWith('/') && this.navigation.isOpen({ route: link.split('?')[0]! }) ? link : null;
  }

  outside(link: unknown): string | undefined {
    return typeof link === 'string' && !link.startsWith('/') ? safeAddress(link) : undefined;
  }
}
