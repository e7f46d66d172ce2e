import { NgTemplateOutlet } from '@angular/common';
import {
  ChangeDetectionStrategy,
  ChangeDetectorRef,
  Component,
  DestroyRef,
  ElementRef,
  NgZone,
  type TemplateRef,
  afterRenderEffect,
  computed,
  inject,
  input,
  output,
  untracked,
} from '@angular/core';
import type { SelectOption } from '../options/select-option';
import { type SelectEntry, countOptions } from './select-entries';

/** More rows than any window shows, so that fast scrolling meets no gap. */
const RENDERED = 50;
const STEP = 10;

/** The list of a select. It draws only the rows in sight, whatever their number. */
@Component({
  selector: 'select-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [NgTemplateOutlet],
  templateUrl: './select-list.component.html',
  styleUrl: './select-list.component.css',
  host: {
    role: 'listbox',
    tabindex: '-1',
    '[id]': 'listId()',
    '[attr.aria-activedescendant]': 'count() ? listId() + "-" + active() : null',
    '[attr.aria-multiselectable]': 'isMultiple() || null',
  },
})
export class SelectListComponent {
  readonly listId = input.required<string>();
  readonly entries = input.required<readonly SelectEntry[]>();
  readonly chosen = input.required<ReadonlySet<string>>();
  /** What the entries answer. */
  readonly search = input<string>();
  /** The position of the option on which the keyboard stands. */
  readonly active = input.required<number>();
  readonly itemHeight = input.required<number>();
  readonly isMultiple = input.required<boolean>();
  readonly template = input<TemplateRef<{ $implicit: SelectOption }>>();
  readonly choose = output<number>();
  /** Scrolled so far that further rows will be wanted. */
  readonly nearEnd = output();

  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly view = inject(ChangeDetectorRef);
  private readonly zone = inject(NgZone);
  protected readonly count = computed(() => countOptions(this.entries()));
  private readonly isActive = ({ option, position }: SelectEntry) => !!option && position === this.active();
  private readonly activeKey = computed(() => this.entries().find(this.isActive)?.option?.key);
  protected first = 0;
  /** Those whose end has been told already. */
  private told?: readonly SelectEntry[];

  constructor() {
    // Drawn by hand: a signal would run the whole page at every step.
    const onScroll = () => {
      this.drawRows();
      this.tellEnd();
    };
    this.zone.runOutsideAngular(() => this.host.addEventListener('scroll', onScroll, { passive: true }));
    // Its last one comes when the list has closed.
    inject(DestroyRef).onDestroy(() => this.host.removeEventListener('scroll', onScroll));
    afterRenderEffect(() => {
      // Not when rows are added: whoever scrolls stays where they are.
      this.search();
      this.activeKey();
      untracked(() => this.reveal(this.entries().findIndex(this.isActive)));
    });
  }

  protected get rows(): readonly SelectEntry[] {
    return this.entries().slice(this.first, this.first + RENDERED);
  }

  private drawRows(): void {
    const above = Math.floor(this.host.scrollTop / this.itemHeight()) - (RENDERED - STEP) / 2;
    const first = Math.max(0, Math.ceil(above / STEP) * STEP);
    if (first !== this.first) {
      this.first = first;
      this.view.detectChanges();
    }
  }

  private tellEnd(): void {
    const { scrollTop, clientHeight, scrollHeight } = this.host;
    if (this.told === this.entries() || scrollTop + 3 * clientHeight < scrollHeight) return;
    this.told = this.entries();
    this.zone.run(() => this.nearEnd.emit());
  }

  private reveal(row: number): void {
    const [itemHeight, height, { scrollTop }] = [this.itemHeight(), this.host.clientHeight, this.host];
    // The heading above the first option comes into sight with it.
    const top = row === 1 ? 0 : row * itemHeight;
    const bottom = (row + 1) * itemHeight;
    if (top < scrollTop - height || bottom > scrollTop + 2 * height) {
      this.host.scrollTop = (top + bottom - height) / 2;
    } else {
      this.host.scrollTop = Math.min(top, Math.max(bottom - height, scrollTop));
    }
    this.drawRows();
  }
}
