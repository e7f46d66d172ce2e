/*
 * Mounts one page with several kinds of menus and drives them as a user would, by harness where a
 * label is enough and by raw key and mouse events where focus or default behaviour matters. The
 * page writes opening, closing and chosen entries into one log, so a test can compare their order
 * as well as their presence. Each test gets a new page and with it an empty log. Setting the
 * page's signals in the middle of a test changes rules, disabled states and names while a menu may
 * be open.
 */
import { TestbedHarnessEnvironment } from '@angular/cdk/testing/testbed';
import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { type ComponentFixture, TestBed } from '@angular/core/testing';
import type { MobileBridge } from '@app/core/mobile/mobile-bridge';
import { ActionRuleDirective } from '../../permissions/action-rule.directive';
import { AvatarMenuComponent } from '../avatar/avatar-menu.component';
import { MenuContextTriggerDirective } from './menu-context-trigger.directive';
import { MenuModule } from './menu.module';
import { MenuHarness } from './testing/menu.harness';

/** A ready menu, as features have it: the trigger comes from whoever uses it. */
@Component({
  selector: 'record-menu',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [MenuModule],
  template: `<menu>
    <ng-container ngProjectAs="[menuTrigger]"><ng-content /></ng-container><button menuItem>Print</button>
  </menu>`,
})
class RecordMenuComponent {}

/**
 * The form around the first menu logs its submission too. A trigger that submitted it would add a
 * string to the log and break the exact comparisons below.
 */
@Component({
  selector: 'test-page',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ActionRuleDirective, AvatarMenuComponent, MenuContextTriggerDirective, MenuModule, RecordMenuComponent],
  template: `
    <p id="row" [menuContextTrigger]="menu" [menuContextTriggerDisabled]="isDisabled()"></p>
    <form (submit)="log.push('submitted')">
      <menu #menu (isActive)="log.push($event)">
        <button menuBtn></button>
        <button menuItem (click)="log.push('edit')">Edit</button>
        <button *actionRule="rule(); i18n: {}" menuItem (click)="log.push('archive')">Archive</button>
        <menu-item color="danger" [disabled]="isDisabled()" (click)="log.push('delete')">Delete</menu-item>
      </menu>
    </form>
    <record-menu><menu-btn-icon title="More" /></record-menu>
    <menu type="clean"><menu-btn-icon title="Add" /><button>Unit</button><a href="/">Lease</a></menu>
    <input id="field" [menuContextTrigger]="bare" />
    <menu #bare><button menuItem>Rename</button></menu>
    <avatar-menu>
      @for (name of names(); track name) {
        <button menuAvatarItem (click)="log.push(name)">{{ name }}</button>
      }
    </avatar-menu>
  `,
})
class PageComponent {
  readonly rule = signal({ allowed: true, code: '', message: '' });
  readonly isDisabled = signal(false);
  readonly names = signal(['Ann', 'Ben']);
  /**
   * Booleans come from isActive, strings from clicks and the form. They share one array because
   * the order between closing and choosing is part of what is tested.
   */
  readonly log: (string | boolean)[] = [];

  /**
   * Leaves out the booleans, for tests where it doesn't matter how often a menu opened or closed.
   */
  get chosen() {
    return this.log.filter((entry) => typeof entry === 'string');
  }
}

describe('A menu', () => {
  let fixture: ComponentFixture<PageComponent>;
  let page: PageComponent;
  const find = (trigger: string) => TestbedHarnessEnvironment.loader(fixture).getHarness(MenuHarness.with({ trigger }));
  // Goes to whatever has the focus at that moment, so each press depends on where the last one
  // led. The events are cancelable, and the result is false once a listener has prevented the
  // default.
  const press = (key: string, options?: KeyboardEventInit) =>
    document.activeElement?.dispatchEvent(new KeyboardEvent('keydown', { key, bubbles: true, cancelable: true, ...options }));

  beforeEach(() => {
    fixture = TestBed.createComponent(PageComponent);
    page = fixture.componentInstance;
    document.body.append(fixture.nativeElement);
    fixture.detectChanges();
  });

  it('closes before it runs what is chosen, so that a dialog finds the focus on the trigger', async () => {
    const menu = await find('Actions');
    await menu.choose('Delete');
    // Opening logs true, detaching the panel logs false, and only then does the click of the entry
    // log its own word.
    expect([page.log, await menu.isOpen()]).toEqual([[true, false, 'delete'], false]);
  });

  it('is walked with the keyboard, and gives the focus back', async () => {
    await (await find('Actions')).open();
    // Opening has put the focus on Edit, the first of three entries. The third ArrowDown wraps
    // from Delete to Edit, ArrowUp wraps back to Delete, and the letter finds Archive by its
    // beginning.
    const walk = ['ArrowDown', 'ArrowDown', 'ArrowDown', 'ArrowUp', 'Home', 'End', 'a'].map((key) => {
      press(key);
      return document.activeElement?.textContent;
    });
    expect(walk).toEqual(['Archive', 'Delete', 'Edit', 'Delete', 'Edit', 'Delete', 'Archive']);
    // True means that nobody prevented the default: a letter held with Ctrl stays with the
    // browser.
    expect(press('d', { ctrlKey: true })).toBe(true);
    press('d');
    // A dispatched Enter doesn't make a browser click a button, so the choice here comes from the
    // menu's own key handling.
    press('Enter');
    expect([page.chosen, document.activeElement?.textContent]).toEqual([['delete'], 'Actions']);
    await (await find('Actions')).open();
    press('Escape');
    expect(document.activeElement?.textContent).toBe('Actions');

    // The entries of this menu are a plain button and a link without menuItem, and the arrow keys
    // still reach them.
    await (await find('Add')).open();
    press('ArrowDown');
    expect(document.activeElement?.textContent).toBe('Lease');
  });

  it('without a trigger gives the focus back to where it was', () => {
    const field: HTMLElement = fixture.nativeElement.querySelector('#field');
    field.focus();
    // Nothing has to be awaited: without a native menu, open() gets to openPanel in the same run,
    // and the focus has moved when the event returns. The field had it before and is what
    // openPanel remembers.
    field.dispatchEvent(new MouseEvent('contextmenu'));
    expect(document.activeElement?.textContent).toBe('Rename');
    press('Escape');
    expect(document.activeElement).toBe(field);
  });

  it('leaves an entry alone that is disabled, or forbidden by a rule', async () => {
    const menu = await find('Actions');
    page.rule.set({ allowed: false, code: 'late', message: 'Not now' });
    // Reading the entries closes the menu again, which is why it is opened once more before the
    // loop.
    expect(await menu.entries({ isEnabled: true })).toEqual(['Edit', 'Delete']);
    page.isDisabled.set(true);
    expect(await menu.entries({ isEnabled: true })).toEqual(['Edit']);

    await menu.open();
    // Two entries are disabled by now, Archive by its rule and Delete by its input. They can still
    // be focused by script, but keys and clicks must neither log anything nor close the menu.
    for (const entry of document.querySelectorAll<HTMLElement>('[role=menuitem][aria-disabled=true]')) {
      entry.focus();
      press('Enter');
      press(' ');
      entry.click();
      expect(entry.tabIndex).toBe(-1);
    }
    expect([page.chosen, await menu.isOpen()]).toEqual([[], true]);

    page.isDisabled.set(false);
    page.rule.set({ allowed: true, code: '', message: '' });
    expect(await menu.entries({ isEnabled: true })).toEqual(['Edit', 'Archive', 'Delete']);
  });

  it('is gone with its page', async () => {
    await (await find('Actions')).open();
    fixture.destroy();
    // The panel lies in the overlay container, not inside the page's element, so it goes only
    // because ngOnDestroy disposes the overlay. That detaches it first, which still reports false.
    expect([document.querySelector('.menu-content'), page.log]).toEqual([null, [true, false]]);
  });

  it('takes its trigger from the outside', async () => {
    expect(await (await find('More')).entries()).toEqual(['Print']);
  });

  it('opens with a right click too, until that is disabled', async () => {
    const menu = await find('Actions');
    const click = () => fixture.nativeElement.querySelector('#row').dispatchEvent(new MouseEvent('contextmenu', { cancelable: true }));
    // The first false says that the browser's own context menu was prevented. Once disabled, the
    // open menu closes, and the next click returns true because it is left to the browser.
    expect([click(), await menu.isOpen()]).toEqual([false, true]);
    page.isDisabled.set(true);
    expect(await menu.isOpen()).toBe(false);
    expect([click(), await menu.isOpen()]).toEqual([true, false]);
  });

  it('of avatars counts them, stays open for more, and is disabled without any', async () => {
    const menu = await find('+2');
    // Both choices happen in the same open panel, as the harness clicks the trigger only if the
    // menu is closed.
    await menu.choose('Ann');
    await menu.choose('Ben');
    expect([page.chosen, await menu.isOpen()]).toEqual([['Ann', 'Ben'], true]);
    page.names.set([]);
    expect(await menu.isOpen()).toBe(false);
    await menu.open();
    expect(await menu.isOpen()).toBe(false);
  });

  it('is the action sheet of the phone inside its apps', async () => {
    // The first sheet answers with the key of its second entry, the next one without a key, which
    // chooses nothing.
    const open = vi.fn().mockResolvedValueOnce('1').mockResolvedValue(undefined);
    vi.stubGlobal('isApp', true);
    vi.stubGlobal('mobile', { actionSheet: { open } } as unknown as MobileBridge);
    page.rule.set({ allowed: false, code: 'late', message: 'Not now' });
    const menu = await find('Actions');
    await menu.open();
    // Clicks the trigger again, because no panel was opened and aria-expanded has stayed false.
    await menu.open();
    // Comes before the comparison, so that a failing one doesn't leave the globals to other tests.
    vi.unstubAllGlobals();
    // Keys count only what can be chosen. Archive is forbidden and left out, so Delete has key 1
    // instead of 2, and the answer 1 clicks Delete.
    const entries = [
      { key: '0', value: 'Edit' },
      { key: '1', value: 'Delete' },
    ];
    expect([open.mock.calls, page.chosen]).toEqual([[[entries], [entries]], ['delete']]);
  });
});
