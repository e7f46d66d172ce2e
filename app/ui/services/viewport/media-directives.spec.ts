/*
 * Runs the viewport directives and `MediaService` on a fake `MediaMatcher` that knows nothing but
 * a width. A test resizes the fake, which tells its listeners, and then looks at the rendered
 * elements, their classes or the number of views built. One fake serves all the tests and its
 * width carries over, so each test sets the width it needs before it renders or asks.
 */
import { MediaMatcher } from '@angular/cdk/layout';
import { ChangeDetectionStrategy, Component, Directive } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { firstValueFrom } from 'rxjs';
import { BorderSeparatorDirective } from './border-separator.directive';
import { FooterDirective } from './footer.directive';
import { MediaDesktopDirective } from './media-desktop.directive';
import { MediaMaxDirective } from './media-max.directive';
import { MediaMobileDirective } from './media-mobile.directive';
import { MediaService } from './media.service';
import { PanelMainShadowDirective } from './panel-main-shadow.directive';

/** A window of which only the width is known. */
class Viewport {
  private readonly listeners = new Set<() => void>();
  private width = 1280;

  matchMedia(query: string) {
    // Picks the limits out of the query: '(min-width: 768px)' gives the side 'min' and the limit
    // '768'. A query without limits matches, since `every` is true for an empty list.
    const limits = [...query.matchAll(/\((min|max)-width: ([\d.]+)px\)/g)];
    const matches = () => limits.every(([, side, limit]) => (side === 'min' ? this.width >= +limit! : this.width <= +limit!));
    const listen = (listener: (event: object) => void) => this.listeners.add(() => listener({ matches: matches(), media: query }));
    // `matches` is a snapshot of the width at the call; later changes arrive through the
    // listeners. Removing does nothing, so listeners of earlier tests are still told.
    return { matches: matches(), media: query, addListener: listen, removeListener: () => {} };
  }

  async resize(width: number) {
    this.width = width;
    this.listeners.forEach((tell) => tell());
    // Work that the listeners put off to a timer gets its turn before `tick` brings the DOM up to
    // date.
    await new Promise((resolve) => setTimeout(resolve));
    TestBed.tick();
  }
}

/**
 * Shared by all pages, so a test has to reset it before counting.
 */
let built = 0;

@Directive({ selector: '[counted]' })
class CountedDirective {
  constructor() {
    // Runs once for each view built from the `mediaMax` template, which carries this directive.
    built++;
  }
}

@Component({
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    MediaDesktopDirective,
    MediaMobileDirective,
    MediaMaxDirective,
    CountedDirective,
    BorderSeparatorDirective,
    FooterDirective,
    PanelMainShadowDirective,
  ],
  template: `
    <i *mediaDesktop title="desktop"></i><i *mediaMobile title="phone"></i><i *mediaMax="'lg'" counted></i>
    <p borderSeparator></p>
    <p footer [footerMedia]="{ min: 'sm', max: 'lg' }"></p>
    <p panelMainShadow [panelMainShadowMedia]="null" hasHover></p>
  `,
})
class PageComponent {}

describe('viewport', () => {
  const viewport = new Viewport();
  beforeEach(() => TestBed.configureTestingModule({ providers: [{ provide: MediaMatcher, useValue: viewport }] }));

  it.each([
    [767.98, 'phone'],
    [768, 'desktop'],
  ])('at %d pixels is a %s', async (width, name) => {
    await viewport.resize(width);
    const { nativeElement } = TestBed.createComponent(PageComponent);
    TestBed.tick();
    expect([...nativeElement.querySelectorAll('[title]')].map(({ title }) => title)).toEqual([name]);
  });

  // The range named last belongs to `mediaBetween`: 992 has already left md, yet lies between sm
  // and lg.
  it.each([
    ['between sm and lg', 992, (media: MediaService) => media.mediaBetween(['sm', 'lg']), true],
    ['only md', 992, (media: MediaService) => media.mediaOnly('md'), false],
    ['only md', 991.98, (media: MediaService) => media.mediaOnly('md'), true],
    ['only xxl', 1400, (media: MediaService) => media.mediaOnly('xxl'), true],
    ['between xs and md', 768, (media: MediaService) => media.mediaBetween(['xs', 'md']), true],
  ])('is %s at %d pixels', async (_range, width, ask, expected) => {
    await viewport.resize(width);
    // The first value is the state at the width just set, so no further resize is needed.
    expect(await firstValueFrom(ask(TestBed.inject(MediaService)))).toBe(expected);
  });

  it('rebuilds a template only when it shows again', async () => {
    await viewport.resize(600);
    TestBed.createComponent(PageComponent).detectChanges();
    // Drops the view built at 600 from the count.
    built = 0;
    await viewport.resize(700);
    expect(built).toBe(0);
    await viewport.resize(1000);
    await viewport.resize(700);
    // From 600 to 700 the view stays. At 1000 it is dropped, and the return to 700 builds a single
    // new one.
    expect(built).toBe(1);
  });

  it('gives classes within a range: both of its ends count, no range is everywhere, null is nowhere', async () => {
    await viewport.resize(500);
    const page = TestBed.createComponent(PageComponent);
    page.detectChanges();
    // Sorted, so that the order in which the directives add their classes doesn't matter.
    const classes = () =>
      [...page.nativeElement.querySelectorAll('p')].map(({ className }: HTMLElement) => className.split(' ').sort().join(' '));
    expect(classes()).toEqual(['m-border-separator', 'default', 'has-hover lg']);
    await viewport.resize(800);
    // At 800 the separator has left its default range below md, while the footer is within sm to
    // lg; at 1000 the footer is out as well.
    expect(classes()).toEqual(['', 'default m-footer-directive', 'has-hover lg']);
    await viewport.resize(1000);
    expect(classes()).toEqual(['', 'default', 'has-hover lg']);
  });
});
