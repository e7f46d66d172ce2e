/*
 * Checks the account menu in a running screen: when it closes, what holds a navigation back, and
 * which entries it shows to whom. A small made-up feature supplies the settings pages, so that the
 * tests don't depend on a real one. Each test opens the menu through the same helper and then
 * navigates or changes the session.
 */
import { TestBed } from '@angular/core/testing';
import type { Feature } from '@app/core/portals/feature';
import type { User } from '@app/core/user/user';
import { UserRole } from '@app/core/user/user-role';
import { SetAuthData } from '@app/core/user/user.state';
import { ModalService } from '@app/ui/modal/modal.service';
import { ModalHarness } from '@app/ui/modal/testing/modal.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { Store } from '@ngxs/store';
import { UIRouter } from '@uirouter/core';
import { AccountUserComponent } from './account-user.component';

/**
 * The list and one page below it are enough to tell both cases of the settings link apart. The
 * landlord group gives the menu something to lead to.
 */
const settings: Feature = {
  states: {
    everyone: [
      { name: 'settings', abstract: true },
      { name: 'settings.list', url: '/settings' },
      { name: 'settings.list.team', url: '/team' },
    ],
  },
  settings: {
    landlord: [
      { place: 1, icon: '', title: 'Team', description: '', test: 'team', links: [{ label: 'Rights', route: '/team', test: 'rights' }] },
    ],
  },
};

describe('account menu', () => {
  // The page is reached before the menu is opened, since a navigation afterwards would close it
  // again. The linked accounts are answered with an empty list unless nobody asks for them.
  async function open(user: Partial<User> = {}, path = '/') {
    const screen = await openScreen(AccountUserComponent, {
      user: { role: UserRole.Landlord, ...user },
      feature: settings,
      answers: { 'GET /auth/multi-accounts': [] },
    });
    await screen.goTo(path);
    await screen.click(/Ann/);
    return screen;
  }

  it('closes when a navigation starts, and so does every dialog', async () => {
    const screen = await open();
    // Not awaited: the promise waits for an answer to the question, which this test doesn't give.
    void TestBed.inject(ModalService).confirm();
    expect(await screen.texts('account-user-info')).toHaveLength(1);
    expect(await screen.all(ModalHarness)).toHaveLength(1);
    await screen.goTo('/settings');
    expect(await screen.texts('account-user-info')).toEqual([]);
    expect(await screen.all(ModalHarness)).toEqual([]);
  });

  // Here nothing waits for the dialog to appear before the navigation starts. A dialog without
  // changes must not block it, even half opened.
  it('lets a navigation pass while a dialog is being opened', async () => {
    const screen = await open();
    void TestBed.inject(ModalService).confirm();
    await TestBed.inject(UIRouter).stateService.go('settings.list');
    expect(screen.url).toBe('/settings');
  });

  it('says so when staff work as this user', async () => {
    const screen = await open();
    expect(await screen.texts('[data-test=staff-session]')).toEqual([]);
    // Sent while the menu is already open, so the notice has to appear without opening it again.
    TestBed.inject(Store).dispatch(new SetAuthData({ is_admin_session: true }));
    expect((await screen.texts('[data-test=staff-session]'))[0]).toContain('Signed in as this user');
  });

  it('asks before a navigation closes a dialog with unsaved changes', async () => {
    const screen = await open();
    const modalService = TestBed.inject(ModalService);
    // Plays a user who chooses to stay on the page.
    const asked = vi.spyOn(modalService, 'confirmLeave').mockResolvedValue(false);
    void modalService.confirm();
    // The plain question has nothing to lose, so it is made to claim unsaved changes.
    modalService.modals[0]!.holdsChanges = () => true;
    await screen.goTo('/settings');
    expect(asked).toHaveBeenCalledOnce();
    // The dialog survives because the refused navigation never gets to the step that closes
    // dialogs.
    expect(await screen.all(ModalHarness)).toHaveLength(1);
  });

  // The last path covers a page below the list, where the link is left out too.
  it.each([
    ['/', true],
    ['/settings', false],
    ['/settings/team', false],
  ])('leads from %s to the settings: %s', async (path, isLink) => {
    const screen = await open({}, path);
    expect((await screen.texts('[data-test=user-info-settings]')).length > 0).toBe(isLink);
  });

  // The two exceptions have separate causes: suspension is passed in by the parent, while the
  // staff role is read from the user service.
  it.each([
    ['everybody', {}, true],
    ['suspended users', { is_suspended: true }, false],
    ['staff', { role: UserRole.Super }, false],
  ])('shows %s their linked accounts: %s', async (_who, user, isShown) => {
    // For staff and suspended users the list component itself must be absent, not merely empty.
    const screen = await open(user);
    expect((await screen.texts('multi-account-list')).length > 0).toBe(isShown);
  });
});
