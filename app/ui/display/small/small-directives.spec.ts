/*
 * Tests the click directives and the copying button together on one small page in the real
 * document. Clicks are dispatched as DOM events, and the clipboard and the notifications are
 * replaced by mocks. The copy service itself is real, so its fallback and its error message are
 * tested along.
 */
import { Clipboard } from '@angular/cdk/clipboard';
import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { type ComponentFixture, TestBed } from '@angular/core/testing';
import { ClickAnywhereButHereDirective } from './click-anywhere-but-here.directive';
import { ClickPreventDefaultDirective } from './click-prevent-default.directive';
import { CopyToClipboardBtnComponent } from './copy-to-clipboard-btn.component';
import { CopyToClipboardDirective } from './copy-to-clipboard.directive';
import { KIT_CONFIG } from './kit-config';

/**
 * The three i elements cover the ways to set clickPreventDefault: without a value, as the text
 * "false", and as a bound false. The u removes itself when clicked, so that the target has left
 * the page before the document hears of the click.
 */
@Component({
  selector: 'test-page',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ClickAnywhereButHereDirective, ClickPreventDefaultDirective, CopyToClipboardBtnComponent, CopyToClipboardDirective],
  template: `
    <button id="copy" [copyToClipboard]="'a link'" [copyToClipboardOptions]="options()"></button>
    <copy-to-clipboard-btn text="a text" />
    <i clickPreventDefault></i><i clickPreventDefault="false"></i><i [clickPreventDefault]="false"></i>
    <b id="opener" (click)="isOpen.set(true)"></b>
    @if (isOpen()) {
      <div (clickAnywhereButHere)="outside = outside + 1"><u (click)="$any($event.target).remove()"></u></div>
    }
  `,
})
class PageComponent {
  readonly options = signal({});
  readonly isOpen = signal(false);
  /**
   * A plain number will do, as the tests read it from the instance and the template never displays
   * it.
   */
  outside = 0;
}

describe('A click', () => {
  const notify = { success: vi.fn(), error: vi.fn() };
  const copy = vi.fn();
  let fixture: ComponentFixture<PageComponent>;
  // Resolves to what dispatchEvent returns: false if a listener prevented the default, otherwise
  // true. The event must bubble to reach the listener on the document, and be cancelable for
  // preventDefault to count.
  const click = async (selector: string) => {
    const element: HTMLElement = fixture.nativeElement.querySelector(selector);
    const isDefault = element.dispatchEvent(new MouseEvent('click', { bubbles: true, cancelable: true }));
    // Copying is asynchronous, so its outcome is awaited before the view is refreshed and looked
    // at.
    await fixture.whenStable();
    fixture.detectChanges();
    return isDefault;
  };

  beforeEach(() => {
    // Also drops the return values set by an earlier test; until a test sets one, copy returns
    // undefined, which counts as a failure.
    vi.resetAllMocks();
    TestBed.configureTestingModule({
      providers: [
        { provide: Clipboard, useValue: { copy } },
        { provide: KIT_CONFIG, useValue: { notify } },
      ],
    });
    fixture = TestBed.createComponent(PageComponent);
    // Outside the document, clicks would not bubble up to the listener that clickAnywhereButHere
    // adds there.
    document.body.append(fixture.nativeElement);
    fixture.detectChanges();
  });

  it('copies a text, and tells how it went', async () => {
    copy.mockReturnValue(true);
    await click('#copy');
    fixture.componentInstance.options.set({ message: 'Invitation copied' });
    fixture.detectChanges();
    await click('#copy');
    fixture.componentInstance.options.set({ hideNotify: true });
    fixture.detectChanges();
    await click('#copy');
    // These calls reach the mock because the service falls back to the CDK clipboard when
    // navigator.clipboard is absent or refuses.
    expect(copy.mock.calls).toEqual([['a link'], ['a link'], ['a link']]);
    expect(notify.success.mock.calls).toEqual([['Link copied to clipboard'], ['Invitation copied']]);

    copy.mockReturnValue(false);
    await click('#copy');
    // hideNotify is still set here, yet the failure is told: successes stay at 2 and errors rise
    // to 1.
    expect([notify.success.mock.calls.length, notify.error.mock.calls.length]).toEqual([2, 1]);
  });

  it('on the copying button counts as copied only when it was', async () => {
    const labels = [];
    // The failure comes first, so that "Copy" cannot be confused with a label left from a success.
    for (const isCopied of [false, true]) {
      copy.mockReturnValue(isCopied);
      await click('.clipboard-btn');
      labels.push(fixture.nativeElement.querySelector('.clipboard-btn').getAttribute('aria-label'));
    }
    expect([labels, notify.error.mock.calls.length]).toEqual([['Copy', 'Copied'], 1]);
  });

  it('keeps its default unless that is prevented', async () => {
    expect([await click('i'), await click('i:nth-of-type(2)'), await click('i:nth-of-type(3)')]).toEqual([false, true, true]);
  });

  it('outside an element is told, but neither the one that showed it nor one on what it removes', async () => {
    const page = fixture.componentInstance;
    // This click creates the div and then reaches the document, but its time stamp is earlier than
    // the directive's creation, so it is ignored.
    await click('#opener');
    // The path of an event is fixed at dispatch, so it still contains the div although the u is
    // gone, and the click counts as inside.
    await click('u');
    expect(page.outside).toBe(0);
    await click('#copy');
    expect(page.outside).toBe(1);
    page.isOpen.set(false);
    fixture.detectChanges();
    // The second emission comes from destroying the directive, without a click.
    expect(page.outside).toBe(2);
  });
});
