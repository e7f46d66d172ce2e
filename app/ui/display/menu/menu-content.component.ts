import { CdkTrapFocus } from '@angular/cdk/a11y';
import {
  type AfterContentInit,
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  ViewEncapsulation,
  inject,
  input,
  output,
} from '@angular/core';

export type MenuType = 'default' | 'clean' | 'avatar';

/** A clean menu is made of plain links and buttons. */
export const ENTRY = ':is([role=menuitem], .clean > a, .clean > button)';
/** Links of the current page have the class alone. */
const DISABLED = '.disabled, [aria-disabled=true]';
const KEEPS_OPEN = '.menu-avatar-item, .menu-custom';

/** The panel of a menu: the arrow keys walk its entries, and disabled ones react to nothing. */
@Component({
  selector: 'menu-content',
  changeDetection: ChangeDetectionStrategy.OnPush,
  // The entries belong to the templates that fill it.
  encapsulation: ViewEncapsulation.None,
  hostDirectives: [CdkTrapFocus],
  host: { class: 'menu-content', tabindex: '-1', '[class]': 'type()', '(keydown)': 'onKeydown($event)' },
  template: `<ng-content />`,
  styleUrl: './menu-content.component.css',
})
export class MenuContentComponent implements AfterContentInit {
  readonly type = input<MenuType>('default');
  /** An action is about to run. */
  readonly choose = output<void>();

  private readonly focusTrap = inject(CdkTrapFocus);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  constructor() {
    // Before the entries hear of it.
    this.host.addEventListener('click', (event) => this.onClick(event), true);
    this.host.addEventListener('keydown', (event) => this.stopDisabled(event), true);
  }

  ngAfterContentInit(): void {
    // Free content is no menu to a screen reader, and Tab leads through it instead of away.
    this.focusTrap.enabled = !this.host.querySelector('[role=menuitem]');
    if (!this.focusTrap.enabled) this.host.setAttribute('role', 'menu');
  }

  protected onKeydown(event: KeyboardEvent): void {
    // Shortcuts belong to the browser.
    if (event.ctrlKey || event.metaKey || event.altKey) return;
    const entries = [...this.host.querySelectorAll<HTMLElement>(ENTRY)];
    const at = entries.indexOf(event.target as HTMLElement);
    const entry = entries[at];
    const press = event.key === ' ' || event.key === 'Enter';
    if (press) {
      // The browser turns these into a click by itself.
      if (!entry || entry.matches(event.key === 'Enter' ? 'a[href], button' : 'button')) return;
      entry.click();
    } else {
      const next = findNext(entries, at, event.key);
      if (!next) return;
      next.focus();
    }
    event.preventDefault();
  }

  private onClick(event: Event): void {
    this.stopDisabled(event);
    const target = event.target as Element;
    if (!event.defaultPrevented && target.closest(`a, button, ${ENTRY}`) && !target.closest(KEEPS_OPEN)) this.choose.emit();
  }

  private stopDisabled(event: Event): void {
    const isMove = event instanceof KeyboardEvent && event.key !== ' ' && event.key !== 'Enter';
    if (isMove || !(event.target as Element).closest(DISABLED)) return;
    event.preventDefault();
    event.stopImmediatePropagation();
  }
}

function findNext(entries: HTMLElement[], at: number, key: string): HTMLElement | undefined {
  if (key === 'ArrowDown') return entries[at + 1] ?? entries[0];
  if (key === 'ArrowUp') return entries[at - 1] ?? entries.at(-1);
  if (key === 'Home') return entries[0];
  if (key === 'End') return entries.at(-1);
  // A letter leads to the next entry that begins with it.
  const following = [...entries.slice(at + 1), ...entries.slice(0, at + 1)];
  return key.length === 1 ? following.find((entry) => entry.textContent.trim().toLowerCase().startsWith(key.toLowerCase())) : undefined;
}
