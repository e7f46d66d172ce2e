/*
 * Tests the tab bar through the DOM: which section shows after clicks and after one goes, where an
 * arrow key leads, and that a group without a template throws. The first two tests share Page,
 * whose signals steer the Owners section and whose chosen list records each tabChange in order.
 */
import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { TabActionDirective } from './tab-actions';
import { TabDirective, TabGroupDirective, TabsComponent } from './tabs.component';

@Component({
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [TabDirective, TabsComponent],
  template: `<tabs (tabChange)="chosen.push($event)">
    <ng-template tab="Profile" tabKey="profile">About</ng-template>
    <ng-template tab="Owners" tabKey="owners" [tabIsActive]="isActive()" [tabIsShow]="isShown()">Grace</ng-template>
    <ng-template tab="Fees" tabIsDisabled tabKey="fees">None</ng-template>
  </tabs>`,
})
class Page {
  readonly chosen: unknown[] = [];
  readonly isShown = signal(true);
  readonly isActive = signal(true);
}

it('shows the chosen section alone, and the first one when it goes', () => {
  const fixture = TestBed.createComponent(Page);
  fixture.detectChanges();
  const host: HTMLElement = fixture.nativeElement;
  // Queried anew on each call, since the bar loses an entry later in the test.
  const tabs = () => [...host.querySelectorAll<HTMLElement>('[role=tab]')];
  const shown = () => host.querySelector('[role=tabpanel]')!.textContent.trim();
  expect(shown()).toBe('Grace');

  for (const tab of tabs()) tab.click();
  fixture.detectChanges();
  // The last one is disabled.
  expect([shown(), ...fixture.componentInstance.chosen]).toEqual(['Grace', 'profile', 'owners']);
  expect(tabs().map((tab) => [tab.getAttribute('aria-selected'), tab.tabIndex])).toEqual([
    ['false', -1],
    ['true', 0],
    ['false', -1],
  ]);

  // A change of shown() makes active compute again, which drops the user's 'owners'. No remaining
  // section is marked active, so the first one, 'profile', opens.
  fixture.componentInstance.isShown.set(false);
  fixture.detectChanges();
  expect([tabs().length, shown()]).toEqual([2, 'About']);
});

it('is walked with the arrow keys', () => {
  const fixture = TestBed.createComponent(Page);
  // Focus works only on elements that are in the document.
  document.body.append(fixture.nativeElement);
  fixture.detectChanges();
  const [profile, owners] = fixture.nativeElement.querySelectorAll('[role=tab]');
  owners.focus();
  // Owners is at 1 of the two enabled entries, so ArrowRight gives 2 % 2 = 0, which is Profile;
  // the disabled Fees is passed over.
  owners.dispatchEvent(new KeyboardEvent('keydown', { key: 'ArrowRight', bubbles: true }));
  expect(document.activeElement).toBe(profile);
});

it('refuses an entry without a section', () => {
  @Component({
    changeDetection: ChangeDetectionStrategy.OnPush,
    imports: [TabActionDirective, TabGroupDirective, TabsComponent],
    template: `<tabs
      ><tab-group><button tabAction>Draw</button></tab-group></tabs
    >`,
  })
  class Faulty {}
  // The check runs in ngAfterContentInit, so the error comes with detectChanges().
  expect(() => TestBed.createComponent(Faulty).detectChanges()).toThrow('[tabGroup]: tab and content should be initialized');
});
