/*
 * Keeps the loaded site in one store slice, so that whoever selects it reads the same answer. A
 * fetch action asks the host and puts the reply into the slice; a reset action empties it again.
 * Before the first answer the selector gives undefined.
 */
import { Injectable, inject } from '@angular/core';
import { withoutNotice } from '@app/core/http/request-context';
import { Action, Selector, State, type StateContext } from '@ngxs/store';
import { type Observable, tap } from 'rxjs';
import type { Website } from '../api/website';
import { WebsiteApi } from '../api/website.api';

export class FetchWebsite {
  static readonly type = '[Website settings] Fetch';
}

export class ResetWebsite {
  static readonly type = '[Website settings] Reset';
}

interface Model {
  website?: Website;
}

/** The site as the host has it, for all tabs. */
@State<Model>({ name: 'website_settings', defaults: {} })
@Injectable()
export class WebsiteSettingsState {
  private readonly websiteApi = inject(WebsiteApi);

  @Selector()
  static website({ website }: Model): Website | undefined {
    return website;
  }

  /**
   * A second fetch drops the running one, so an older answer can't arrive late and overwrite a
   * newer one.
   */
  @Action(FetchWebsite, { cancelUncompleted: true })
  fetch({ setState }: StateContext<Model>): Observable<Website> {
    // The slice is written when an answer arrives; a failed request leaves the earlier site in
    // place.
    return this.websiteApi.get(withoutNotice()).pipe(tap((website) => setState({ website })));
  }

  @Action(ResetWebsite)
  reset({ setState }: StateContext<Model>): void {
    // The whole slice is replaced, not patched, so no old site stays behind.
    setState({});
  }
}
