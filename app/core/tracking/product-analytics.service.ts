/*
 * Hands the user to the analytics agent on `window`, and later the user's changes and named
 * events. `init` has to run first: until it has found an agent, `update` and `pushEvent` do
 * nothing.
 */
import { Injectable, inject } from '@angular/core';
import type { User } from '../user/user';
import { UserService } from '../user/user.service';
import { reportedRole } from './reported-role';

type Visitor = Record<'id' | 'name' | 'email' | 'country' | 'user_role', string | undefined>;

declare global {
  interface Window {
    /** The agent, where the page brings one and the browser lets it. */
    productAnalytics?: {
      initialize(options: { visitor: Visitor; account: { id: string; name: string } }): void;
      updateOptions(options: { visitor: Visitor }): void;
      track(name: string, data?: Record<string, unknown>): void;
    };
  }
}

/** Shows how landlords use the application, to those who develop it. */
@Injectable({ providedIn: 'root' })
export class ProductAnalyticsService {
  private readonly userService = inject(UserService);
  private isInited = false;

  init(user: User): void {
    const { id, title } = window.company;
    window.productAnalytics?.initialize({ visitor: this.visitor(user), account: { id, name: title } });
    // An agent that turns up later gets nothing until `init` runs again, as it hasn't been told
    // who the visitor is.
    this.isInited = !!window.productAnalytics;
  }

  update(user: User): void {
    if (this.isInited) window.productAnalytics?.updateOptions({ visitor: this.visitor(user) });
  }

  pushEvent(name: string, data?: Record<string, unknown>): void {
    if (this.isInited) window.productAnalytics?.track(name, data);
  }

  /**
   * Only the role looks to the account owner: a property manager's team member counts as
   * "property_manager", but keeps the id, name and email of their own.
   */
  private visitor(user: User): Visitor {
    const { id, name, email, country } = user;
    return { id: String(id), name, email, country, user_role: reportedRole(this.userService.masterOrSelf(user)) };
  }
}
