import type { Transition, TransitionService } from '@uirouter/core';
import { Observable } from 'rxjs';

export class TransitionHookUtil {
  /** All transitions that reach the hook (`transitionService.onSuccess` and its like), for as long as somebody listens. */
  static getHookObservable(register: TransitionService['onFinish']): Observable<Transition> {
    return new Observable((subscriber) => register({}, (transition) => subscriber.next(transition)) as () => void);
  }
}
