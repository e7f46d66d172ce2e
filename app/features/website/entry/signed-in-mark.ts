import { Injectable } from '@angular/core';
import { markSignedIn } from '@app/core/auth/signed-in-mark';
import type { StartStep } from '@app/core/portals/start-step';

/** For as long as the session lasts: whatever ends it takes the mark away. */
@Injectable({ providedIn: 'root' })
export class SignedInMark implements StartStep {
  async start(): Promise<void> {
    markSignedIn(true);
  }
}
