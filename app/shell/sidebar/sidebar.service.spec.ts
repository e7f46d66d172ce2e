/*
 * Drives the real service and reads what it changes: isOpen, the classes of the body and the
 * stored pin. MediaService is replaced by a subject, so that a test decides whether there is room
 * for a pinned sidebar. Body, subject and storage outlive a test, which is why open and beforeEach
 * set them anew.
 */
import { TestBed } from '@angular/core/testing';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { BehaviorSubject } from 'rxjs';
import { SidebarService } from './sidebar.service';

describe('SidebarService', () => {
  const { body } = document;
  // A BehaviorSubject, as the service needs a value while it subscribes.
  const isWide = new BehaviorSubject(true);
  let sidebar: SidebarService;

  // The class and the width have to be set before inject, since the service reads both as it is
  // created. The tick runs its effects.
  function open(stored: boolean, isWideScreen: boolean): void {
    body.className = stored ? 'menu-pin' : '';
    isWide.next(isWideScreen);
    TestBed.configureTestingModule({ providers: [{ provide: MediaService, useValue: { mediaMin: () => isWide } }] });
    sidebar = TestBed.inject(SidebarService);
    TestBed.tick();
  }
  const resize = (isWideScreen: boolean) => {
    isWide.next(isWideScreen);
    TestBed.tick();
  };
  const state = () => [sidebar.isOpen() && 'open', ...body.classList].filter(Boolean).join(' ');

  beforeEach(() => localStorage.clear());

  it('opens and closes with the pointer, and keeps nothing of it', () => {
    open(false, true);
    sidebar.openSidebar();
    expect(state()).toBe('open menu-open');
    sidebar.closeSidebar();
    expect(state()).toBe('');
    expect(localStorage.length).toBe(0);
  });

  it('stays where it is pinned, whatever the pointer does, until it is unpinned', () => {
    open(true, true);
    expect(state()).toBe('open menu-pin');
    sidebar.closeSidebar();
    expect(state()).toBe('open menu-pin');
    sidebar.togglePinSidebar();
    expect([state(), localStorage.getItem('menu-pin')]).toEqual(['', 'false']);
  });

  it('lies over a page that has no room beside it, and takes its pinned place again when there is', () => {
    open(true, false);
    expect(state()).toBe('menu-pin');
    sidebar.openSidebar();
    sidebar.closeSidebar();
    expect(state()).toBe('menu-pin');
    resize(true);
    expect([state(), localStorage.getItem('menu-pin')]).toEqual(['open menu-pin', 'true']);
    // Shrinking doesn't close it: the effect for a narrow screen calls openSidebar, which adds
    // menu-open to the pin.
    resize(false);
    expect(state()).toBe('open menu-pin menu-open');
  });

  it.each([
    ['is still in the sidebar', false, 'open menu-open'],
    ['has left it', true, ''],
  ])('is held open by a popup; after that the pointer decides, which %s', (_where, hasLeft, expected) => {
    open(false, true);
    sidebar.openSidebar();
    sidebar.preserveOpenSidebar();
    // Under the popup this clears just the wish to be open, so isOpen stays true;
    // closePreservedSidebar finds that wish gone and closes.
    if (hasLeft) sidebar.closeSidebar();
    expect(sidebar.isOpen()).toBe(true);
    sidebar.closePreservedSidebar();
    // A page below a closed sidebar has to scroll.
    expect(state()).toBe(expected);
  });
});
