import { ChangeDetectionStrategy, Component, ElementRef, inject, input, output, signal } from '@angular/core';
import { KitControlBase, provideControl } from '../controls/kit-control-base';
import { AutofocusDirective } from '../guard/autofocus.directive';

const LENGTH = 6;

const toBoxes = (digits: string): string[] => Array.from({ length: LENGTH }, (_, index) => digits[index] ?? '');

/** A one-time code, one digit per box. */
@Component({
  selector: 'control-confirm-code',
  changeDetection: ChangeDetectionStrategy.OnPush,
  templateUrl: './control-confirm-code.component.html',
  styleUrl: './control-confirm-code.component.css',
  host: { class: 'pkl-form pkl-keystead' },
  // The page asks for nothing but the code.
  hostDirectives: [AutofocusDirective],
  providers: provideControl(() => ControlConfirmCodeComponent),
})
export class ControlConfirmCodeComponent extends KitControlBase<string> {
  readonly name = input('');
  /** The user has entered the last missing digit, or another complete code. */
  readonly codeComplete = output();

  protected readonly labels = toBoxes('').map((_, index) => $localize`Digit ${index + 1}:number:`);
  protected readonly boxes = signal(toBoxes(''));
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  override writeValue(code: string | null): void {
    const boxes = toBoxes(String(code ?? ''));
    this.boxes.set(boxes);
    // What was typed a moment ago may not have been drawn yet: then nothing seems to change.
    this.host.querySelectorAll('input').forEach((field, index) => (field.value = boxes[index]!));
  }

  protected onInput(event: Event, index: number): void {
    const field = event.target as HTMLInputElement;
    // A new digit replaces the one in the box. What a phone fills in by itself comes without data.
    this.enter((event as InputEvent).data ?? field.value, index);
    // What is no digit leaves the box again.
    field.value = this.boxes()[index]!;
  }

  protected onPaste(event: ClipboardEvent, index: number): void {
    event.preventDefault();
    this.enter(event.clipboardData?.getData('text') ?? '', index);
  }

  protected onKeydown(event: KeyboardEvent, index: number): void {
    if (event.key === 'Backspace' || event.key === 'Delete') {
      // An empty box hands the key on to the one before it.
      const emptied = event.key === 'Backspace' && !this.boxes()[index] ? index - 1 : index;
      this.change(this.boxes().map((digit, at) => (at === emptied ? '' : digit)));
      this.focus(emptied);
    } else if (event.key === 'ArrowLeft') {
      this.focus(index - 1);
    } else if (event.key === 'ArrowRight') {
      this.focus(index + 1);
    } else {
      return;
    }
    event.preventDefault();
  }

  /** A phone fills the whole code into the first box; a whole one starts there wherever it is pasted. */
  private enter(text: string, index: number): void {
    const digits = text.replace(/\D/g, '');
    const start = digits.length < LENGTH ? index : 0;
    if (digits) {
      this.change(this.boxes().map((digit, at) => digits[at - start] ?? digit));
      this.focus(Math.min(start + digits.length, LENGTH - 1));
    }
  }

  private change(boxes: string[]): void {
    const code = boxes.join('');
    if (code !== this.boxes().join('')) {
      this.boxes.set(boxes);
      this.onChange(code);
      this.onTouched();
      if (code.length === LENGTH) {
        this.codeComplete.emit();
      }
    }
  }

  private focus(index: number): void {
    this.host.querySelectorAll('input')[index]?.focus();
  }
}
