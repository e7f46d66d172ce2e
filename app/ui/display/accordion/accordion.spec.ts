/*
 * Checks the accordion through a real page with three groups: a button toggle, a header toggle
 * around an input, and an icon toggle that starts closed. Each test gets a fresh page from
 * `beforeEach`, acts on it through events, its signal or the phone layout stream, and then reads
 * the state back from the DOM.
 */
import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { BehaviorSubject } from 'rxjs';
import { MediaService } from '../../services/viewport/media.service';
import { AccordionModule } from './accordion.module';

@Component({
  selector: 'test-page',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AccordionModule],
  template: `
    <accordion-group accordionMain>
      <button accordion class="button" [isOpen]="isOpen()" (accordionChange)="changes.push($event)"></button>
      <accordion-content>Content</accordion-content>
    </accordion-group>
    <accordion-group>
      <accordion-header accordion class="header"><input /></accordion-header>
      <accordion-content>Content</accordion-content>
    </accordion-group>
    <accordion-group>
      <accordion-icon [isOpen]="false" />
      <accordion-content class="hidden">Content</accordion-content>
    </accordion-group>
  `,
})
class PageComponent {
  readonly isOpen = signal(true);
  readonly changes: boolean[] = [];
}

describe('An accordion', () => {
  // Created once for all the tests, so a value that one test emits is what the next page starts
  // with.
  const mobile$ = new BehaviorSubject(true);
  let page: PageComponent;
  const element = (selector: string) => document.querySelector<HTMLElement>(selector)!;
  // Renders pending changes first, then reads `aria-expanded`. Each call also checks that the
  // group holds its content exactly while the toggle says it is expanded.
  const isOpen = (toggle: string) => {
    TestBed.tick();
    const isExpanded = element(toggle).ariaExpanded === 'true';
    expect(!!element(toggle).closest('.accordion-group')?.querySelector('.accordion-content')).toBe(isExpanded);
    return isExpanded;
  };

  beforeEach(() => {
    TestBed.configureTestingModule({ providers: [{ provide: MediaService, useValue: { mediaMobile$: mobile$ } }] });
    page = TestBed.createComponent(PageComponent).componentInstance;
  });

  // Only the last event bubbles: the header hears a space typed into its input, and has to stay
  // open.
  it.each([
    ['.button', 'click', false, new MouseEvent('click')],
    // The browser itself makes a click of it.
    ['.button', 'Space', true, new KeyboardEvent('keydown', { key: ' ' })],
    ['.header', 'click', false, new MouseEvent('click')],
    ['.header', 'Space', false, new KeyboardEvent('keydown', { key: ' ' })],
    ['.header', 'Enter', false, new KeyboardEvent('keydown', { key: 'Enter' })],
    ['.header input', 'Space', true, new KeyboardEvent('keydown', { key: ' ', bubbles: true })],
  ])('whose %s gets %s: stays open is %s', (target, _name, expected, event) => {
    // For `.header input` the event goes to the input, while the state is read from `.header`.
    const toggle = target.split(' ')[0]!;
    expect(isOpen(toggle)).toBe(true);
    element(target).dispatchEvent(event);
    expect(isOpen(toggle)).toBe(expected);
  });

  it('follows its page, and opens when the page changes to or from its phone layout', () => {
    page.isOpen.set(false);
    expect(isOpen('.button')).toBe(false);
    mobile$.next(false);
    expect(isOpen('.button')).toBe(true);
    // The initial `true` isn't reported. The second entry comes from the layout change, though
    // `isOpen` of the page is still false.
    expect(page.changes).toEqual([false, true]);
  });

  it('that its arrow closes doesn’t show its content at first', () => {
    const observer = new MutationObserver(() => {});
    observer.observe(document, { childList: true, subtree: true });
    TestBed.tick();
    // Takes the records at once, without waiting for the callback. Content that was added and
    // removed again within the tick would still be among them.
    const added = observer.takeRecords().flatMap(({ addedNodes }) => [...addedNodes]);
    expect(added.filter((node) => node instanceof Element && node.querySelector('.hidden'))).toEqual([]);
  });
});
