/*
 * Clicks a real link on a small test page and follows it through the warning modal to a stubbed
 * window.open. Storage is the browser's own, emptied before each test, so that remembering is
 * tested from the checkbox to the next click. A last test calls the service directly to check
 * writes that overlap.
 */
import { TestbedHarnessEnvironment } from '@angular/cdk/testing/testbed';
import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { type ComponentFixture, TestBed } from '@angular/core/testing';
import { LocalStorageService } from '@app/core/storage/local-storage.service';
import type { Company } from '@frontend/global/company/company';
import { ModalHarness } from '../../modal/testing/modal.harness';
import { ExternalHrefDirective } from './external-href.directive';
import { ExternalHrefService, SKIP_EXTERNAL_WARNING_MESSAGE_STORAGE_KEY } from './external-href.service';

@Component({
  selector: 'test-page',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ExternalHrefDirective],
  template: `<a [externalHref]="address()">Terms</a>`,
})
class PageComponent {
  readonly address = signal('https://bank.test/terms');
}

describe('A link to another site', () => {
  let fixture: ComponentFixture<PageComponent>;
  const open = vi.fn();
  const click = () => fixture.nativeElement.querySelector('a').click();
  /** It arrives later than the page. */
  const getWarning = () => vi.waitFor(() => TestbedHarnessEnvironment.documentRootLoader(fixture).getHarness(ModalHarness));
  // Clicks in the order given, so a checkbox has to come before the button that closes the modal.
  // A selector that finds nothing is passed over, and the test then fails at its expectations.
  const answer = async (...selectors: string[]) => {
    for (const selector of selectors) document.querySelector<HTMLElement>(selector)?.click();
    await fixture.whenStable();
  };

  beforeEach(() => {
    localStorage.clear();
    open.mockReset();
    // Both globals are needed before a click: open would otherwise start a real tab, and the modal
    // reads the company's title as soon as it is created.
    vi.stubGlobal('open', open);
    vi.stubGlobal('company', { title: 'Keystead' } as Company);
    fixture = TestBed.createComponent(PageComponent);
    fixture.detectChanges();
  });
  afterEach(() => vi.unstubAllGlobals());

  it('opens once the user has agreed', async () => {
    click();
    expect(await (await getWarning()).getText()).toContain('You are now leaving Keystead.');
    expect(open).not.toHaveBeenCalled();
    await answer('[data-test=confirm]');
    expect(open).toHaveBeenCalledExactlyOnceWith('https://bank.test/terms', '_blank', 'noopener noreferrer');
  });

  it('is remembered even by who cancels, but not its neighbours', async () => {
    click();
    await getWarning();
    await answer('[data-test=dont-ask-again] input', '[data-test=cancel]');
    expect(open).not.toHaveBeenCalled();
    click();
    // The stored list is read asynchronously, so the tab opens some time after the click.
    await vi.waitFor(() => expect(open).toHaveBeenCalledOnce());
    // One added slash makes it another address, since the comparison is exact, and the warning
    // must come back.
    fixture.componentInstance.address.set('https://bank.test/terms/');
    fixture.detectChanges();
    click();
    await getWarning();
    expect(open).toHaveBeenCalledOnce();
  });

  it.each(['javascript:alert(1)', 'JavaScript:alert(1)', 'data:text/html,x', ''])('never opens %o', async (address) => {
    fixture.componentInstance.address.set(address);
    fixture.detectChanges();
    click();
    await fixture.whenStable();
    // A null binding removes the attribute altogether, so the browser has nothing to follow
    // either.
    expect([fixture.nativeElement.querySelector('a').getAttribute('href'), open.mock.calls]).toEqual([null, []]);
  });

  it('warns when the storage can’t be read', async () => {
    vi.spyOn(TestBed.inject(LocalStorageService), 'get').mockRejectedValue(new Error('Forbidden'));
    click();
    expect(await (await getWarning()).getTitle()).toBe('Unsecured external link');
  });
});

it('remembers addresses that are skipped at the same time, each once', async () => {
  localStorage.clear();
  const service = TestBed.inject(ExternalHrefService);
  // If the writes weren't queued, each could read the same empty list and the last would replace
  // the others. In turn they give [a], [a, b] and again [a, b], as the set drops the repeated
  // address.
  await Promise.all(['https://a.test', 'https://b.test', 'https://a.test'].map((href) => service.skipFor(href)));
  expect(JSON.parse(localStorage.getItem(SKIP_EXTERNAL_WARNING_MESSAGE_STORAGE_KEY) ?? '')).toEqual(['https://a.test', 'https://b.test']);
});
