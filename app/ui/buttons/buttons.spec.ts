/*
 * Draws one component with buttons and links and checks what reaches the DOM: disabled state,
 * names and classes. `setUp` returns the elements in the order of the template and the tests pick
 * them by position, so a new one belongs at the end.
 */
import { ChangeDetectionStrategy, Component, Directive, inject, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { BtnIconDirective } from './btn-icon.directive';
import { BtnNoTitleDirective } from './btn-no-title.directive';
import { BtnDirective } from './btn.directive';
import { LinkDirective } from './link.directive';

/**
 * Brings `BtnIconDirective` along as a host directive. None of its inputs are exposed, so a
 * template cannot set the look and `setOptions` has to.
 */
@Directive({ selector: '[testSort]', hostDirectives: [BtnIconDirective] })
class TestSortDirective {
  readonly button = inject(BtnIconDirective);
}

@Component({
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDirective, BtnIconDirective, BtnNoTitleDirective, LinkDirective, TestSortDirective],
  template: `
    <button btn class="mine" color="danger" icon="ri-add-line" size="sm" [disabled]="isDisabled()">Delete</button>
    <a href="#there" link [disabled]="isDisabled()" (click)="follow($event)">There</a>
    <button btn-icon icon="ri-pencil-line" tooltip="Edit"></button>
    <button btn-icon btnNoTitle icon="ri-pencil-line" tooltip="Edit"></button>
    <button testSort></button>
  `,
})
class TestButtonsComponent {
  readonly isDisabled = signal(false);
  readonly followed = vi.fn();

  follow(event: Event): void {
    // Keeps the test page from going to "#there"; the mock then counts the clicks that got
    // through.
    event.preventDefault();
    this.followed();
  }
}

function setUp() {
  const fixture = TestBed.createComponent(TestButtonsComponent);
  fixture.detectChanges();
  const elements = [...(fixture.nativeElement as HTMLElement).querySelectorAll<HTMLElement>('button, a')];
  return { fixture, elements, page: fixture.componentInstance };
}

it('a disabled link is not followed', () => {
  const { fixture, elements, page } = setUp();
  const [button, link] = elements as [HTMLButtonElement, HTMLElement];
  link.click();
  expect(page.followed).toHaveBeenCalledOnce();

  page.isDisabled.set(true);
  fixture.detectChanges();
  link.click();
  // Still one call in all: the capturing listener of `ButtonBaseDirective` stopped the second
  // click before `follow` could hear it.
  expect(page.followed).toHaveBeenCalledOnce();
  // The button has the native `disabled`, while the link can only say so by `aria-disabled`.
  expect([button.disabled, link.getAttribute('aria-disabled')]).toEqual([true, 'true']);
  expect(button.className.split(' ')).toEqual(expect.arrayContaining(['mine', 'm-button', 'danger', 'sm', 'ri-add-line', 'disabled']));
});

it('an icon button has a name, also where a tooltip takes the place of the title', () => {
  // Positions 2 and 3 are the two pencil buttons. Both take their name from the tooltip "Edit",
  // and `btnNoTitle` removes only the title of the second.
  const names = setUp()
    .elements.slice(2, 4)
    .map((button) => [button.getAttribute('title'), button.getAttribute('aria-label')]);
  expect(names).toEqual([
    ['Edit', 'Edit'],
    [null, 'Edit'],
  ]);
});

it('another directive on the element decides about its look', () => {
  const { fixture, elements } = setUp();
  const sort = fixture.debugElement.query((element) => element.nativeElement === elements[4]).injector.get(TestSortDirective);
  sort.button.setOptions({ icon: 'ri-sort-asc', transparent: true });
  fixture.detectChanges();
  // The options become classes: `transparent: true` turns into 'no-background'.
  expect([...elements[4]!.classList]).toEqual(expect.arrayContaining(['m-button-icon', 'ri-sort-asc', 'no-background']));
});
