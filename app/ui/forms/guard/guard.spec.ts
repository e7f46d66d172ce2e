/*
 * Checks the form directives in small host components, and the positions of overlays as plain
 * values. The control test changes signals and redraws to see what reaches the form control. The
 * focus and scroll tests share draw, which sets up the surroundings, renders the page and waits
 * until the delayed focus has happened. Scrolling is recorded instead of performed, so both its
 * order and its alignment can be compared.
 */
import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { ModalRef } from '../../modal/modal-ref';
import { MediaService } from '../../services/viewport/media.service';
import { AutofocusDirective } from './autofocus.directive';
import { AutoscrollDirective } from './autoscroll.directive';
import { DisableControlDirective } from './disable-control.directive';
import { OverlayPosition } from './overlay-position';
import { RequireControlDirective } from './require-control.directive';

@Component({
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ReactiveFormsModule, RequireControlDirective, DisableControlDirective],
  template: `<input [requireControl]="isRequired()" [disableControl]="isDisabled()" [formControl]="control" />`,
})
class TestControlComponent {
  readonly isRequired = signal(true);
  readonly isDisabled = signal(false);
  readonly control = new FormControl('');
}

// The control is empty throughout, so its validity shows directly whether it is required.
it('a template switches a control between required and not, and disables it silently', () => {
  const fixture = TestBed.createComponent(TestControlComponent);
  const { control, isRequired, isDisabled } = fixture.componentInstance;
  fixture.detectChanges();
  expect(control.valid).toBe(false);

  isRequired.set(false);
  fixture.detectChanges();
  expect(control.valid).toBe(true);

  const told = vi.fn();
  // Subscribed after the switch to optional, so what it hears can come only from the disabling.
  control.events.subscribe(told);
  isDisabled.set(true);
  fixture.detectChanges();
  expect(control.disabled).toBe(true);
  expect(told).not.toHaveBeenCalled();
});

@Component({
  changeDetection: ChangeDetectionStrategy.OnPush,
  hostDirectives: [AutofocusDirective],
  imports: [AutoscrollDirective],
  template: `
    <textarea></textarea><input />
    <p autoscroll="#export" setClass="marked"></p>
    <p autoscroll="#import" setClass="marked"></p>
  `,
})
class TestPageComponent {}

describe('after the first drawing', () => {
  const scrolled = vi.fn();
  const draw = async (isMobile: boolean, providers: object[] = []) => {
    scrolled.mockClear();
    // Records the tag and the alignment of each call, for example P with "start".
    Element.prototype.scrollIntoView = function (options) {
      scrolled(this.tagName, (options as ScrollIntoViewOptions).block);
    };
    vi.stubGlobal('matchMedia', () => ({ matches: false }));
    // Set before the page is created, because the autoscroll directive compares the hash right
    // after the first drawing.
    location.hash = '#export';
    TestBed.configureTestingModule({ providers: [{ provide: MediaService, useValue: { isMobile: () => isMobile } }, ...providers] });
    const fixture = TestBed.createComponent(TestPageComponent);
    // An element can take the focus only while it is part of the document.
    document.body.append(fixture.nativeElement);
    fixture.detectChanges();
    // The autofocus directive sets its own timer during the drawing. This one is queued later, so
    // the focus has moved by the time it fires.
    await new Promise((resolve) => setTimeout(resolve));
    return fixture.nativeElement as HTMLElement;
  };
  afterEach(() => {
    vi.unstubAllGlobals();
    location.hash = '';
  });

  it('the first input has the focus, and the page shows the part that its address names', async () => {
    const page = await draw(false);
    expect(document.activeElement).toBe(page.querySelector('input'));
    // The paragraph comes first because autoscroll acts during the render hook, while autofocus
    // waits for a timer. The input wins although the textarea stands before it in the template.
    expect(scrolled.mock.calls).toEqual([
      ['P', 'start'],
      ['INPUT', 'center'],
    ]);
    expect(page.querySelectorAll('.marked')).toHaveLength(1);
  });

  it('a field in a modal goes to the top', async () => {
    // An empty object is enough, as the directive only asks whether there is a modal.
    await draw(false, [{ provide: ModalRef, useValue: {} }]);
    expect(scrolled).toHaveBeenLastCalledWith('INPUT', 'start');
  });

  it('a phone keeps its keyboard closed', async () => {
    const page = await draw(true);
    expect(document.activeElement).not.toBe(page.querySelector('input'));
  });
});

// "top" replaces only the vertical values and keeps both right edges. "bottom" has no entry in
// SIDES, so it shows the default position with originX overridden.
it.each([
  ['right', {}, ['start', 'center', 'end', 'center']],
  ['left', {}, ['end', 'center', 'start', 'center']],
  ['top', {}, ['end', 'bottom', 'end', 'top']],
  ['bottom', { originX: 'start' as const }, ['end', 'top', 'start', 'bottom']],
])('an overlay stands on the side "%s"', (side, overrides, expected) => {
  const [position] = OverlayPosition.getPosition(side, overrides);
  expect([position!.overlayX, position!.overlayY, position!.originX, position!.originY]).toEqual(expected);
});
