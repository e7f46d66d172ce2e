/*
 * Runs the tag manager service against a real user store and reads the entries back from
 * `window.dataLayer`, then drives the script loader through failure and success by dispatching the
 * events that a browser would. No script has to arrive for that.
 */
import { TestBed } from '@angular/core/testing';
import { Store, provideStore } from '@ngxs/store';
import { UIRouter } from '@uirouter/core';
import type { User } from '../user/user';
import { UserLandlordMode, UserRole } from '../user/user-role';
import { SetUser, UserState } from '../user/user.state';
import { ScriptLoadState, loadScript } from './load-script';
import { TagManagerService } from './tag-manager.service';

const manager = { id: 1, role: UserRole.Landlord, mode: UserLandlordMode.PM };
const member = { id: 2, role: UserRole.LandlordAdmin };

// Each row ends with the role expected from `initUser` and the one from `pushEventWithUser`. They
// differ for the team member alone, where the first is taken from `master`.
it.each([
  ['a landlord', { id: 1, role: UserRole.Landlord, mode: UserLandlordMode.Landlord }, 'admin', 'admin'],
  ['a property manager', manager, 'property_manager', 'property_manager'],
  ["a property manager's team member", { ...member, master: manager }, 'property_manager', 'landlord_admin'],
])('tells the tag manager who %s is: %o', (_who, user, identified, inEvents) => {
  // The queue is global, so each case starts with a new one.
  window.dataLayer = [];
  // An empty router will do: it is read only when the address changes inside the phone apps.
  TestBed.configureTestingModule({ providers: [provideStore([UserState]), { provide: UIRouter, useValue: {} }] });
  TestBed.inject(Store).dispatch(new SetUser(user as User));
  const tags = TestBed.inject(TagManagerService);

  tags.initUser(user as User);
  tags.pushEvent('opened');
  tags.pushEventWithUser({ event: 'paid' });
  expect(window.dataLayer).toEqual([
    { userid: user.id },
    { userRole: identified },
    { platform: 'web' },
    { event: 'DataCollected' },
    { event: 'opened' },
    { event: 'paid', user_id: user.id, role: inEvents },
  ]);
});

it("adds another service's script once, and again after a failure", async () => {
  const address = 'https://sdk.test/client.js';
  const scripts = () => [...document.head.querySelectorAll<HTMLScriptElement>(`script[src="${address}"]`)];
  // Both calls share one promise and one element, so a single error event rejects both.
  const failing = Promise.all([loadScript(address), loadScript(address)]);
  expect(scripts()).toHaveLength(1);
  // The error handler forgets the address and removes the element, so the first script found below
  // is the new one.
  scripts()[0]!.dispatchEvent(new Event('error'));
  await expect(failing).rejects.toThrow(address);

  const loading = [loadScript(address), loadScript(address)];
  scripts()[0]!.dispatchEvent(new Event('load'));
  // The third call comes after the load event: it gets the promise already kept and adds no
  // element.
  await Promise.all([...loading, loadScript(address)]);
  expect(scripts().map((script) => script.getAttribute('load-state'))).toEqual([ScriptLoadState.Loaded]);
});
