/*
 * Drives tooltips on a small page through real DOM events and a fake clock. Each test gets a new
 * page, sends events to its hosts, lets the opening delay pass and then reads the panel from the
 * document, where the overlay puts it outside the component. The tests cover pointer, touch and
 * keyboard, content as text, template and component, and an action that is held back by its
 * wrapper.
 */
import { ChangeDetectionStrategy, Component, inject, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { TooltipData } from './tooltip-content';
import { TooltipWrapperComponent } from './tooltip-wrapper.component';
import { TooltipDirective } from './tooltip.directive';

@Component({ selector: 'test-content', changeDetection: ChangeDetectionStrategy.OnPush, template: '{{ data }}' })
class ContentComponent {
  protected readonly data = inject(TooltipData).data;
}

@Component({
  selector: 'test-page',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [TooltipDirective, TooltipWrapperComponent],
  template: `
    <span id="text" [tooltip]="text()" [tooltipDisabled]="isDisabled()"></span>
    <span id="component" [tooltip]="component"></span>
    <button id="on" tooltip="What it does" type="button"></button>
    <button aria-disabled="true" id="off" tooltip="Why not" type="button"></button>
    <ng-template #links><a id="first" href="/">One</a><a id="last" href="/">Two</a></ng-template>
    <span id="links" tabindex="0" [tooltip]="links"></span>
    <ng-template #action><button id="action" (click)="clicks = clicks + 1"></button></ng-template>
    <tooltip-wrapper tooltip="Not allowed" [templateRef]="action" [(tooltipDisabled)]="isAllowed" />
  `,
})
class PageComponent {
  readonly text = signal('One');
  /**
   * Starts disabled, so that the first test can see a mouseenter go without effect.
   */
  readonly isDisabled = signal(true);
  readonly isAllowed = signal(false);
  readonly component = { component: ContentComponent, data: 'given' };
  clicks = 0;
}

describe('A tooltip', () => {
  let page: PageComponent;
  // Moves the clock by 200 ms, past the 120 ms that the directive waits, and then renders what has
  // changed. Gives undefined when no panel is there.
  const shown = () => {
    vi.advanceTimersByTime(200);
    TestBed.tick();
    return document.querySelector('tooltip-panel')?.textContent.trim();
  };
  const move = (type: 'mouseenter' | 'mouseleave', selector: string) => {
    document.querySelector(selector)?.dispatchEvent(new MouseEvent(type));
    return shown();
  };

  beforeEach(() => {
    // Comes before the page is made, so that every timer of the directive runs on the fake clock.
    vi.useFakeTimers();
    page = TestBed.createComponent(PageComponent).componentInstance;
    TestBed.tick();
  });
  afterEach(() => vi.useRealTimers());

  it('shows while the pointer is there, unless it is disabled, and follows its text', () => {
    expect(move('mouseenter', '#text')).toBeUndefined();
    page.isDisabled.set(false);
    TestBed.tick();
    expect(move('mouseenter', '#text')).toBe('One');
    // No new pointer event follows: the open panel has to take up the text by itself.
    page.text.set('Two');
    expect(shown()).toBe('Two');
    expect(document.querySelector('#text')?.getAttribute('aria-describedby')).toBe(document.querySelector('tooltip-panel')?.id);
    expect(move('mouseleave', '#text')).toBeUndefined();
  });

  it('hands a component its data', () => {
    expect(move('mouseenter', '#component')).toBe('given');
  });

  it('tells on touch screens why a button is off, and leaves taps on others to these', () => {
    // Answers every media query with a match, so "(hover: none)" holds and the directive takes the
    // screen for a touch screen.
    vi.stubGlobal('matchMedia', () => ({ matches: true }));
    onTestFinished(() => void vi.unstubAllGlobals());
    expect(['#on', '#off'].map((button) => move('mouseenter', button))).toEqual([undefined, 'Why not']);
  });

  it('can be walked with the keyboard, from its host and back', () => {
    const focused = () => document.activeElement?.id;
    // dispatchEvent gives false when a listener has called preventDefault, so [false, 'first']
    // means that the tooltip moved the focus itself. True leaves the key to the browser. The event
    // has to be cancelable for this, and has to bubble to reach the overlay's listener.
    const press = (key: string, shiftKey = false) => {
      const event = new KeyboardEvent('keydown', { key, shiftKey, bubbles: true, cancelable: true });
      return [document.activeElement?.dispatchEvent(event), focused()];
    };
    const host = document.querySelector<HTMLElement>('#links');
    host?.focus();
    move('mouseenter', '#links');
    expect([press('Tab'), press('Tab'), press('Tab', true), press('Tab', true)]).toEqual(
      ['first', 'last', 'first', 'links'].map((id) => [false, id]),
    );
    // Two steps lead from the host to the last link. The focus within the panel then keeps it open
    // while the clock runs.
    press('Tab');
    press('Tab');
    expect(shown()).toBe('OneTwo');
    // From there the browser leads on.
    expect(press('Tab')).toEqual([true, 'links']);
    press('Tab');
    // Escape gives the focus back to the host, and the panel must still be gone 200 ms later,
    // though that focus could have opened it again.
    expect([press('Escape')[1], shown()]).toEqual(['links', undefined]);
    // With the panel closed nobody handles the key. A made-up keydown moves no focus, so it stays
    // on the host.
    expect(press('Tab')).toEqual([true, 'links']);
  });

  it('explains an action that is not allowed, and keeps it from being used', () => {
    const action = document.querySelector<HTMLElement>('#action');
    action?.click();
    expect([page.clicks, action?.className]).toEqual([0, 'disabled']);
    expect(move('mouseenter', 'tooltip-wrapper span')).toBe('Not allowed');
    page.isAllowed.set(true);
    // The pointer has not left: allowing the action disables the tooltip, and that alone closes
    // it.
    expect(shown()).toBeUndefined();
    action?.click();
    expect([page.clicks, action?.className]).toEqual([1, '']);
  });
});
