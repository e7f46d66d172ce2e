/*
 * Runs the mask directives on real fields in the page, and CardFormatHelper on plain strings. All
 * fields but the bare one share a single FormControl, so a value written through one of them shows
 * up in the others too. The tests drive the fields with synthetic key and input events, then
 * compare the value, the control's state and the caret.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { CardFormatHelper } from './card/card-format.helper';
import { CreditCardFormatModule } from './card/credit-card-format.module';
import { EinMaskDirective } from './ein-mask.directive';
import { InputModeMaskDirective } from './input-mode-mask.directive';
import { MaxLengthMaskDirective } from './max-length-mask.directive';
import { SsnMaskDirective } from './ssn-mask.directive';

@Component({
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ReactiveFormsModule,
    CreditCardFormatModule,
    EinMaskDirective,
    InputModeMaskDirective,
    MaxLengthMaskDirective,
    SsnMaskDirective,
  ],
  template: `
    <input id="ssn" [formControl]="control" ssnMask inputModeMask="numeric" />
    <input id="ein" [formControl]="control" einMask />
    <textarea id="short" [formControl]="control" maxLengthMask="6"></textarea>
    <input id="free" [formControl]="control" maxLengthMask />
    <p id="bare" ssnMask><input /></p>
    <input id="number" [formControl]="control" creditCardFormatNumber #card="creditCardFormatNumber" />
    <input id="exp" [formControl]="control" creditCardFormatExp />
    <input id="cvc" [formControl]="control" creditCardFormatCvc />
  `,
})
class TestFieldsComponent {
  readonly control = new FormControl('');
}

describe('masks', () => {
  let page: HTMLElement;
  let control: FormControl<string | null>;

  beforeEach(() => {
    const fixture = TestBed.createComponent(TestFieldsComponent);
    fixture.detectChanges();
    page = fixture.nativeElement;
    // The fields must be in the document: a detached one can't take the focus, and placeCaret
    // leaves a field alone that isn't the active element.
    document.body.append(page);
    control = fixture.componentInstance.control;
  });
  afterEach(() => page.remove());

  // The inner input is tried first because the id "bare" belongs to a paragraph around its field.
  const field = (id: string) => page.querySelector<HTMLInputElement>(`#${id} input`) ?? page.querySelector<HTMLInputElement>(`#${id}`)!;

  /** Presses the keys one after the other, as a browser does. */
  const type = (input: HTMLInputElement, keys: string) => {
    input.focus();
    for (const key of keys) {
      // dispatchEvent gives false when a listener has prevented the default; a browser would then
      // insert nothing, so the character and its input event are skipped.
      if (input.dispatchEvent(new KeyboardEvent('keypress', { key, bubbles: true, cancelable: true }))) {
        input.setRangeText(key, input.selectionStart!, input.selectionEnd!, 'end');
        input.dispatchEvent(new Event('input', { bubbles: true }));
      }
    }
  };

  // A tenth digit in "ssn" makes 123-45-67890, which is cut back to nine digits. In "exp", 13 is
  // no month, so it is read as month 01 and a year that starts with 3.
  it.each([
    ['ssn', '1234567890', '123-45-6789'],
    ['ssn', '123a45', '12345'],
    ['ssn', 'abc', ''],
    ['ein', '123456789', '12-3456789'],
    ['short', '12345678', '123456'],
    ['free', '12345678', '12345678'],
    ['number', '4242424242424242', '4242 4242 4242 4242'],
    ['number', '42424242424242429', '4242 4242 4242 4242'],
    ['number', '378282246310005', '3782 822463 10005'],
    ['number', '99999', '99999'],
    ['exp', '4', '04 / '],
    ['exp', '1', '1'],
    ['exp', '13', '01 / 3'],
    ['exp', '1230', '12 / 30'],
    ['exp', '12302030', '12 / 3020'],
    ['cvc', '12345', '1234'],
    ['cvc', '1a2', '12'],
  ])('%s: typing %s gives %s', (id, keys, value) => {
    type(field(id), keys);
    expect(field(id).value).toBe(value);
    expect([control.value, control.dirty]).toEqual([value, true]);
  });

  // No NgControl sits on the paragraph, so the mask writes straight to the element's value.
  it('shape a field without a form too', () => {
    type(field('bare'), '123456789');
    expect(field('bare').value).toBe('123-45-6789');
  });

  it('leave the caret where the user edits', () => {
    const ssn = field('ssn');
    type(ssn, '123456789');
    ssn.setSelectionRange(2, 3);
    type(ssn, '9');
    expect([ssn.value, ssn.selectionStart]).toEqual(['129-45-6789', 3]);

    // Deleting the 4 leaves 129-5-6789 with the caret at 4. Eight digits get no dashes, and three
    // digits stood before the caret, so it lands at 3.
    ssn.setRangeText('', 4, 5, 'end');
    ssn.dispatchEvent(new Event('input', { bubbles: true }));
    expect([ssn.value, ssn.selectionStart]).toEqual(['12956789', 3]);

    control.setValue('');
    const number = field('number');
    type(number, '42424242');
    // The 9 goes in behind the first group, giving 42429 4242. Regrouped, it opens the second
    // group, and the caret belongs behind it, at 6 and not at 5.
    number.setSelectionRange(4, 4);
    type(number, '9');
    expect([number.value, number.selectionStart]).toEqual(['4242 9424 2', 6]);
  });

  it('take digits of any width', () => {
    for (const [id, value] of [
      ['number', '4242 42'],
      ['exp', '12 / 30'],
      ['cvc', '123'],
    ] as const) {
      // Moves each ASCII digit to its full-width form, so 4 becomes U+FF14; gaps and slashes stay
      // as they are.
      field(id).value = value.replace(/\d/g, (digit) => String.fromCharCode(Number(digit) + 0xff10));
      field(id).dispatchEvent(new Event('input', { bubbles: true }));
      expect(field(id).value).toBe(value);
    }
  });

  it('back-space behind a gap takes the digit in front of it', () => {
    const number = field('number');
    type(number, '42424242');
    // Position 5 is just behind the gap. Deleting the gap alone would change no digit and
    // regrouping would restore it, so the 2 in front has to go.
    number.setSelectionRange(5, 5);
    const backspace = new KeyboardEvent('keydown', { key: 'Backspace', bubbles: true, cancelable: true });
    expect(number.dispatchEvent(backspace)).toBe(false);
    expect([number.value, number.selectionStart]).toEqual(['4244 242', 3]);
  });

  it('mark the field with the scheme of its card', () => {
    const number = field('number');
    type(number, '42');
    expect(number.classList).toContain('visa');
    expect(number.classList).toContain('identified');
    // Emptying the field by script fires no event, so the old classes stay until the next key is
    // handled.
    number.value = '';
    type(number, '37');
    expect(number.classList).toContain('amex');
    expect(number.classList).not.toContain('visa');
    number.value = '';
    number.dispatchEvent(new Event('input', { bubbles: true }));
    expect(number.classList).toContain('unknown');
    expect(number.classList).not.toContain('identified');
  });

  it('open the keyboard of the field', () => {
    expect(field('ssn').getAttribute('inputmode')).toBe('numeric');
  });
});

describe('CardFormatHelper', () => {
  // "12 /" is what a back-space leaves of "12 / ". Completing it again would undo the key, so the
  // digit in front goes as well.
  it.each([
    ['12/2025', '12 / 2025'],
    ['12 /', '1'],
    ['1/', '1 / '],
    ['x', ''],
  ])('shapes the expiry %o: %o', (typed, shaped) => {
    expect(CardFormatHelper.formatExpiry(typed)).toBe(shaped);
  });
});
