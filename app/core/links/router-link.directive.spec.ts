/*
 * Renders links on anchors, a button, a div and within a list item, and checks what becomes of
 * clicks, keys and addresses. `UrlService` is replaced by a spy, so a link that is followed within
 * the page shows as a call of `url`, and the router always reports `/tenants` as the current path.
 * The `click` helper tells besides whether the browser's own action was prevented.
 */
import { ChangeDetectionStrategy, Component, EnvironmentInjector, createComponent, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { HybridRouter } from '../router/hybrid-router';
import { UrlService } from '../router/url.service';
import { RouterLinkActiveDirective } from './router-link-active.directive';
import { RouterLinkComponent } from './router-link.component';
import { RouterLinkDirective } from './router-link.directive';

@Component({
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [RouterLinkDirective, RouterLinkActiveDirective],
  template: `
    <a [routerLink]="path()" [queryParams]="{ open: true, all: false, status: ['a', 'b'], q: null }" fragment="top" routerLinkActive i18n
      >Link</a
    >
    <a routerLink="/tenants" target="_blank" i18n>New tab</a>
    <button type="button" routerLink="/tenants" i18n>Button</button>
    <div routerLink="/tenants"></div>
    <ul>
      <li routerLinkActive="active"><a routerLink="/users" i18n>Users</a></li>
    </ul>
  `,
})
class LinksComponent {
  /**
   * A signal, so that a test can change the address after the page was rendered.
   */
  readonly path = signal<string | null>('/tenants');
}

describe('routerLink', () => {
  const url = vi.fn();
  const router = { path: '/tenants' };
  let page: HTMLElement;
  let path: LinksComponent['path'];
  const click = (selector: string, options: MouseEventInit = {}) => {
    // It must bubble to reach the listener on the page, and be cancelable for `preventDefault` to
    // leave a trace.
    const event = new MouseEvent('click', { bubbles: true, cancelable: true, ...options });
    // The test's page can't leave for another one.
    page.addEventListener('click', (last) => (wasPrevented = last.defaultPrevented) || last.preventDefault(), { once: true });
    let wasPrevented = false;
    page.querySelector(selector)!.dispatchEvent(event);
    return wasPrevented;
  };

  beforeEach(async () => {
    // The spy is shared by all tests here, so earlier calls would be counted again.
    url.mockClear();
    TestBed.configureTestingModule({
      providers: [
        { provide: UrlService, useValue: { url } },
        { provide: HybridRouter, useValue: router },
      ],
    });
    const fixture = TestBed.createComponent(LinksComponent);
    page = fixture.nativeElement;
    path = fixture.componentInstance.path;
    await fixture.whenStable();
  });

  it('stays in the page on a plain click', () => {
    // True and false become 1 and 0, a list repeats its name, null is left out, and the fragment
    // comes last.
    const href = '/tenants?open=1&all=0&status=a&status=b#top';
    expect(page.querySelector('a')!.getAttribute('href')).toBe(href);
    expect(click('a')).toBe(true);
    expect(url).toHaveBeenCalledExactlyOnceWith(href);
  });

  it.each([
    ['with ctrl held', 'a', { ctrlKey: true }],
    ['with shift held', 'a', { shiftKey: true }],
    ['with the middle button', 'a', { button: 1 }],
    ['on a link for a new tab', '[target=_blank]', {}],
  ])('leaves a click %s to the browser', (_how, selector, options) => {
    // Both halves count: a link that called `url` as well would move this page while the browser
    // opens another.
    expect(click(selector, options)).toBe(false);
    expect(url).not.toHaveBeenCalled();
  });

  it('works on elements that are no anchors, by keyboard too', () => {
    expect(page.querySelector('button')!.getAttribute('tabindex')).toBe('0');
    // Only an anchor has its default action prevented. The button's link is followed all the same,
    // which is the first of the two calls below.
    expect(click('button')).toBe(false);
    // A div gets no click from the Enter key by itself, so the directive makes one. That is the
    // second call.
    page.querySelector('div')!.dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter' }));
    expect(url.mock.calls).toEqual([['/tenants'], ['/tenants']]);
  });

  it('leaves an element of a legacy template its own place in the tab order', () => {
    // The tab index has to be set before the component is created, because the directive reads it
    // once, while it is constructed.
    const hostElement = Object.assign(document.createElement('button'), { tabIndex: -1 });
    const link = createComponent(RouterLinkComponent, { environmentInjector: TestBed.inject(EnvironmentInjector), hostElement });
    link.setInput('routerLink', '/tenants');
    link.changeDetectorRef.detectChanges();
    expect(hostElement.getAttribute('tabindex')).toBe('-1');
  });

  it.each([null, 'javascript:alert(1)', '//elsewhere.test/x', 'https://elsewhere.test'])('makes no link of %s', (address) => {
    path.set(address);
    // Renders the new address first, otherwise the old `href` would still be there.
    TestBed.tick();
    expect(page.querySelector('a')!.hasAttribute('href')).toBe(false);
    click('a');
    expect(url).not.toHaveBeenCalled();
  });

  it('marks the link of the current page, or what holds it', () => {
    const marked = () => [...page.querySelectorAll('.disabled, .active')].map((element) => element.tagName);
    // The anchor matches although its `href` has a query and a fragment, as these are cut off
    // before comparing. The list item holds a link to `/users` and stays unmarked.
    expect(marked()).toEqual(['A']);
    expect(page.querySelector('a')!.getAttribute('aria-current')).toBe('page');
  });
});
