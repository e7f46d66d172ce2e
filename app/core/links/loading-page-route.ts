import { Injectable } from '@angular/core';

/** The stand-alone page that follows an export in a window of its own. */
@Injectable({ providedIn: 'root' })
export class LoadingPageRoute {
  readonly LOADING = '/loading';
}
