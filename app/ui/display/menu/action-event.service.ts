import { Injectable } from '@angular/core';
import { Subject } from 'rxjs';

/** What an action has done: "reload" and "delete" are common, features add their own. */
export interface ActionEvent {
  type: string;
  item?: unknown;
  data?: unknown;
}

/** Leads from menus and buttons, once their action has succeeded, to the list or view around them. That one provides it. */
@Injectable()
export class ActionEventService {
  readonly action$ = new Subject<ActionEvent>();
}

/** For an owner that is told of an action which it does not know. */
export class ActionError extends Error {
  override readonly name = 'ActionError';

  constructor(readonly type: string) {
    super(`[ActionError] add logic for handle action with type "${type}"`);
  }
}
