/*
 * Opens real modals through ModalService on a small test page and checks what closes them, with
 * which result, and what they do to focus and scrolling. Harnesses start at the document's root,
 * and raw DOM events stand in for what a harness doesn't offer, such as a swipe. Asking for
 * harnesses also waits until Angular is stable, so some tests await that call only to let an exit
 * end before they look at the page.
 */
import { TestKey } from '@angular/cdk/testing';
import { TestbedHarnessEnvironment } from '@angular/cdk/testing/testbed';
import { ChangeDetectionStrategy, Component, type TemplateRef, viewChild } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { firstValueFrom } from 'rxjs';
import { ModalBase } from './modal-base';
import { ModalModule } from './modal.module';
import { ModalService } from './modal.service';
import { ConfirmHarness } from './testing/confirm.harness';
import { ModalHarness } from './testing/modal.harness';

/**
 * Its title is what ModalHarness finds it by, and submitting its form is one more way to close it.
 */
@Component({
  selector: 'test-content',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule],
  template: `<form modal modalFormSubmitClose><modal-title>Keys</modal-title></form>`,
})
class ContentComponent {}

/**
 * Declares both a data type and a result type, so that the compiler can check what open() and
 * close() are given.
 */
@Component({ selector: 'test-key', changeDetection: ChangeDetectionStrategy.OnPush, template: '{{ modalRef.data.name }}' })
class KeyComponent extends ModalBase<{ name: string }, number> {}

/**
 * Has a single plain field, which takes the letters held by holdTyped once it has the focus.
 */
@Component({ selector: 'test-name', changeDetection: ChangeDetectionStrategy.OnPush, template: '<input />' })
class NameComponent {}

/**
 * The button stands outside every modal, so its modalClose has nothing to close. The templates are
 * opened as modals themselves. In the second, two fields that nobody can fill in by sight come
 * before the one that should get the focus.
 */
@Component({
  selector: 'test-page',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule],
  template: `
    <button id="outside" modalClose></button>
    <ng-template #panel><a id="back" modalClose="back">Back</a></ng-template>
    <ng-template #fields>
      <input type="file" />
      <input class="visually-hidden" autocomplete="username" />
      <input id="name" />
    </ng-template>
  `,
})
class PageComponent {
  readonly panel = viewChild.required<TemplateRef<unknown>>('panel');
  readonly fields = viewChild.required<TemplateRef<unknown>>('fields');
}

/**
 * The overlay hangs outside the fixture's element, so a loader that starts at the fixture wouldn't
 * find the modals.
 */
const setUp = () => {
  const fixture = TestBed.createComponent(PageComponent);
  const loader = TestbedHarnessEnvironment.documentRootLoader(fixture);
  return { loader, page: fixture.componentInstance, modals: TestBed.inject(ModalService) };
};
/**
 * Without a second element the press ends where it began. Both events bubble, because ModalRef
 * listens on the overlay's host, above the element that is pressed.
 */
const press = (down: Element | null, up = down) => {
  down?.dispatchEvent(new MouseEvent('mousedown', { bubbles: true }));
  up?.dispatchEvent(new MouseEvent('mouseup', { bubbles: true }));
};
/**
 * One finger goes from x = 0 to x = 200 at the same height, so the move is purely horizontal. The
 * events don't bubble and are therefore sent to the container itself.
 */
const swipe = () => {
  // Nothing moves on the test's page.
  Element.prototype.animate = vi.fn();
  const touch = (type: string, clientX: number) =>
    inside()!.dispatchEvent(Object.assign(new Event(type, { cancelable: true }), { touches: [{ clientX, clientY: 0 }] }));
  touch('touchstart', 0);
  touch('touchmove', 200);
  touch('touchend', 200);
};
const inside = () => document.querySelector('.modal-container');
/**
 * This is the pane with the panel class that open() sets. ModalRef counts a press as outside only
 * if this very element is its target, not something within it.
 */
const outside = () => document.querySelector('.l-dialog');

describe('A question before an action', () => {
  // Only the confirm button gives a truthy result. The other ways close with null or with no
  // result, and confirm() turns both into false.
  it.each<[string, boolean, (question: ConfirmHarness) => unknown]>([
    ['Confirm', true, (question) => question.confirm()],
    ['Cancel', false, (question) => question.decline()],
    ['Escape', false, (question) => question.dismiss()],
    ['a click outside', false, () => press(outside())],
    ['a swipe', false, () => swipe()],
    ['the close button', false, () => document.querySelector<HTMLElement>('[data-test=close-modal]')?.click()],
  ])('takes %s for %s', async (_way, expected, answer) => {
    const { loader, modals } = setUp();
    // Not awaited yet: the promise settles only when the question closes, so waiting here would
    // never end.
    const confirmed = modals.confirm();
    const question = await loader.getHarness(ConfirmHarness.with({ title: 'Attention!' }));
    expect(await question.getText()).toBe('Are you sure you want to do this?');
    await answer(question);
    expect(await confirmed).toBe(expected);
  });

  // Both calls use the id 'leave', so the second gets the modal that the first opened. One click
  // then settles both promises.
  it('is asked once, however often somebody wants to leave', async () => {
    const { loader, modals } = setUp();
    const leaving = [modals.confirmLeave(), modals.confirmLeave()];
    await (await loader.getHarness(ConfirmHarness)).confirm();
    expect(await Promise.all(leaving)).toEqual([true, true]);
    expect(modals.modals).toHaveLength(0);
  });

  it('stays while a press began or ended on it, and while Escape is part of a shortcut', async () => {
    const { loader, modals } = setUp();
    const confirmed = modals.confirmLeave({ description: 'The key <b>A&amp;B</b> is not saved.' });
    const question = await loader.getHarness(ConfirmHarness.with({ title: "You're about to leave" }));
    // The first press begins on the content and is dropped at mousedown. The second begins outside
    // but is dropped at mouseup. Shift with Escape fails the check for modifier keys.
    press(inside(), outside());
    press(outside(), inside());
    await (await question.host()).sendKeys({ shift: true }, TestKey.ESCAPE);
    // Reading the text proves that the question is still open, and also that markup in a
    // description is shown as it was written.
    expect(await question.getText()).toBe('The key <b>A&amp;B</b> is not saved.');
    await question.confirm();
    expect(await confirmed).toBe(true);
  });
});

describe('Modals', () => {
  it('open once for an id, and again as soon as the first has begun to close', async () => {
    const { loader, modals } = setUp();
    const first = modals.open(ContentComponent, { id: 'keys' });
    expect(modals.open(ContentComponent, { id: 'keys' })).toBe(first);
    // This sets isClosing at once, while the exit may still play. The next open() therefore
    // doesn't return this modal but finishes it and opens a new one, which leaves one in the list.
    first.close();
    expect(modals.open(ContentComponent, { id: 'keys' })).not.toBe(first);
    expect(await loader.getAllHarnesses(ModalHarness)).toHaveLength(1);
    expect(modals.modals).toHaveLength(1);
  });

  it('get the letters that were typed while they were on their way', async () => {
    const { modals } = setUp();
    // The promise runs its callback immediately, so this is assigned before it is used below.
    let arrive!: (content: typeof NameComponent) => void;
    void modals.ask(new Promise<typeof NameComponent>((resolve) => (arrive = resolve)), undefined as never);
    // The target is the body, not a field, so the letters are held. 'Shift' is longer than one
    // character and is skipped, which leaves 'B' + 'o' + 'b'.
    for (const key of ['B', 'Shift', 'o', 'b']) document.body.dispatchEvent(new KeyboardEvent('keydown', { key, bubbles: true }));
    arrive(NameComponent);
    await vi.waitFor(() => expect(document.querySelector<HTMLInputElement>('test-name input')?.value).toBe('Bob'));
  });

  it('close the newest first, and let the page scroll with the last', async () => {
    const { loader, modals } = setUp();
    const closed: unknown[] = [];
    for (const name of ['1', '2', '3']) {
      const modal = modals.open(KeyComponent, { data: { name } });
      modal.afterClosed$.subscribe((result) => closed.push(modal.data.name, result));
    }
    // Modal 1 goes first, and the page stays blocked because 2 and 3 still hold it. closeAll()
    // then walks the rest backwards: 3, then 2. Each adds its name and an undefined result to the
    // list.
    modals.modals[0]!.close();
    await loader.getAllHarnesses(ModalHarness);
    expect(document.documentElement.className).toBe('global-scrollblock');
    modals.closeAll();
    await loader.getAllHarnesses(ModalHarness);
    expect(closed).toEqual(['1', undefined, '3', undefined, '2', undefined]);
    expect(document.documentElement.className).toBe('');
  });

  // A bar of 15 pixels makes clientWidth smaller than innerWidth, so its gutter is kept. With 0
  // the two are equal and the style stays empty.
  it.each([
    ['keep the place of the scroll bar behind them', 15, 'stable'],
    ['leave a page without one as wide as it is', 0, ''],
  ])('%s', async (_what, width, gutter) => {
    // Must come before open(), which measures the page while it blocks the scrolling.
    vi.spyOn(document.documentElement, 'clientWidth', 'get').mockReturnValue(innerWidth - width);
    const { loader, modals } = setUp();
    const { style } = document.documentElement;
    modals.open(ContentComponent);
    // The fallback covers a DOM that doesn't know this property and gives undefined for it.
    expect(style.scrollbarGutter ?? '').toBe(gutter);
    modals.closeAll();
    await loader.getAllHarnesses(ModalHarness);
    expect(style.scrollbarGutter ?? '').toBe('');
  });

  // Compares the order in the document, which the Tab key follows as long as no tabindex changes
  // it.
  it('lead by keyboard to their content first, and to the close button last', async () => {
    const { loader, modals } = setUp();
    void modals.confirm();
    await loader.getHarness(ConfirmHarness);
    const buttons = Array.from(document.querySelectorAll<HTMLElement>('.m-modal button'), (button) => button.dataset['test']);
    expect(buttons).toEqual(['cancel', 'confirm', 'close-modal']);
  });

  it('begin in the first field that one can see, and end where they were opened', async () => {
    const { loader, modals, page } = setUp();
    const opener = document.querySelector<HTMLElement>('#outside')!;
    // The modal can give the focus back only to an element that had it before the opening.
    opener.focus();
    const modal = modals.open(page.fields());
    await loader.getHarness(ModalHarness);
    expect(document.activeElement?.id).toBe('name');
    modal.close();
    // At once: whoever presses a key doesn't wait for the exit.
    expect(document.activeElement).toBe(opener);
  });

  // Mostly a test of types: an expected error that doesn't occur fails the compilation. The
  // functions after void are never called, so their bodies are only type-checked.
  it('take the data that their content declares, and give its result', async () => {
    const { modals } = setUp();
    // @ts-expect-error The name is missing.
    modals.open(KeyComponent, { id: 'wrong', data: {} }).close();
    // @ts-expect-error So is all of it.
    void (() => modals.open(KeyComponent));
    // @ts-expect-error This content takes none.
    modals.open(ContentComponent, { data: { name: '' } }).close();
    const modal = modals.open(KeyComponent, { data: { name: 'Front door' } });
    // Subscribes before the modal closes, or the result would be missed.
    const closed = firstValueFrom(modal.afterClosed$);
    // @ts-expect-error The result is a number.
    void (() => modal.close('1'));
    modal.close(1);
    // Adding 1 compiles only if the result is typed as a number: 1 + 1 is 2.
    expect(((await closed) ?? 0) + 1).toBe(2);
  });

  it('leave closing to their content when told so', async () => {
    const { loader, modals } = setUp();
    const intentional: boolean[] = [];
    // Collects into a list, so that a second closing or a wrong flag would both show.
    modals.open(ContentComponent, { disableClose: true }).afterIntentionalClosed$.subscribe((value) => intentional.push(value));
    const modal = await loader.getHarness(ModalHarness.with({ title: 'Keys' }));
    await modal.dismiss();
    press(outside());
    swipe();
    expect(await loader.getAllHarnesses(ModalHarness)).toHaveLength(1);
    // The close button works despite disableClose, and counts as closed by the user.
    document.querySelector<HTMLElement>('[data-test=close-modal]')?.click();
    expect(await loader.getAllHarnesses(ModalHarness)).toHaveLength(0);
    expect(intentional).toEqual([true]);
  });

  it('close by a button of the page that was put into them, and by no button outside', async () => {
    const { loader, modals, page } = setUp();
    const results: unknown[] = [];
    modals.open(ContentComponent);
    modals.open(page.panel()).afterClosed$.subscribe((result) => results.push(result));
    await loader.getAllHarnesses(ModalHarness);
    // Leaves both modals open. The link after it was declared in the page's template too, but it
    // closes the modal it is shown in, with 'back' as the result.
    document.querySelector<HTMLElement>('#outside')?.click();
    document.querySelector<HTMLElement>('#back')?.click();
    expect(await loader.getAllHarnesses(ModalHarness)).toHaveLength(1);
    expect(results).toEqual(['back']);
    // Only the first modal is left now, and its form closes it on submit.
    document.querySelector('form')?.dispatchEvent(new Event('submit', { cancelable: true }));
    expect(await loader.getAllHarnesses(ModalHarness)).toHaveLength(0);
  });
});
