import { Injectable, Injector, inject } from '@angular/core';
import type { EntryParams } from '@app/core/auth/entry-params.service';
import { FEATURES, loadsFor } from '@app/core/portals/feature';
import type { User } from '@app/core/user/user';

/** For links that a phone app receives. */
@Injectable({ providedIn: 'root' })
export class DeepLinkService {
  private readonly features = inject(FEATURES);
  private readonly injector = inject(Injector);

  /** The in-app addresses that a link leads to, by its parameters. */
  async addresses(user: User | null, params: EntryParams): Promise<string[]> {
    const found: string[] = [];
    for (const load of this.features.flatMap(({ deepLinks }) => loadsFor(params, deepLinks))) {
      const url = await this.injector.get(await load()).onOpen(user, params);
      if (url) found.push(url);
    }
    return found;
  }
}
