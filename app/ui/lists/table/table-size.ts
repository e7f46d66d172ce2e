/*
 * Controls how compact tables are, with each table's `sizeValue` signal as the shared state. The
 * host switches its tables together, and the button only calls the host. `*tableSizeIf` renders by
 * that signal, and the storing directive saves its changes, so none of them needs to know who
 * changed the size.
 */
import { Directive, type TemplateRef, booleanAttribute, computed, effect, inject, input, signal, untracked } from '@angular/core';
import { LocalStorageService } from '@app/core/storage/local-storage.service';
import { updateStored } from '@app/core/storage/update-stored';
import { BtnIconDirective } from '../../buttons/btn-icon.directive';
import { DirectiveIfService } from '../../services/viewport/directive-if.service';
import { TABLE, TABLE_HOST, type SizedTable, TableSize } from './table-tokens';

/** Knows the tables inside it. */
@Directive({ selector: '[tableHost]', providers: [{ provide: TABLE_HOST, useExisting: TableHostDirective }] })
export class TableHostDirective {
  readonly tables = signal<readonly SizedTable[]>([]);
  /**
   * One compact table is enough; without tables it is false.
   */
  readonly isSmall = computed(() => this.tables().some((table) => table.sizeValue() === TableSize.SMALL_VIEW_SIZE));

  toggle(): void {
    // If one of two tables is compact, both become roomy first, and the next call makes both
    // compact.
    const size = this.isSmall() ? TableSize.DEFAULT_SIZE : TableSize.SMALL_VIEW_SIZE;
    for (const table of this.tables()) table.sizeValue.set(size);
  }
}

/** Switches between airy and compact rows. */
@Directive({
  selector: 'button[tableToggleSizeBtn]',
  hostDirectives: [BtnIconDirective],
  host: { type: 'button', '[attr.aria-pressed]': 'host.isSmall()', '[attr.title]': 'name', '(click)': 'host.toggle()' },
})
export class TableToggleSizeBtnDirective {
  /**
   * Required: the button fails to be created outside a `[tableHost]`.
   */
  protected readonly host = inject(TableHostDirective);
  protected readonly name = $localize`Compact view`;

  constructor() {
    inject(BtnIconDirective).setOptions({ icon: 'ri-line-height', color: 'neutral', transparent: true });
  }
}

/** Shows one of two variants: `*tableSizeIf="'sm'; else large"`. */
@Directive({ selector: '[tableSizeIf]', providers: [DirectiveIfService] })
export class TableSizeIfDirective {
  readonly tableSizeIf = input.required<TableSize | `${TableSize}`>();
  readonly tableSizeIfAnd = input(true, { transform: booleanAttribute });
  readonly tableSizeIfElse = input<TemplateRef<unknown> | null>(null);

  constructor() {
    // Provided by this directive, so each use has an instance of its own.
    const directiveIf = inject(DirectiveIfService);
    const table = inject(TABLE);
    effect(() => {
      const isShown = table.sizeValue() === this.tableSizeIf();
      // Read out here so that changes to them render again; what `render` itself reads is kept
      // from triggering the effect.
      const conditions = { and: this.tableSizeIfAnd(), else: this.tableSizeIfElse() };
      untracked(() => directiveIf.render(isShown, conditions));
    });
  }
}

interface StoredSize {
  id: string;
  size: TableSize;
}

/** Remembers the size that somebody has chosen, in this browser: `<table table tableStoreSize="invoices">`. */
@Directive({ selector: 'table[tableStoreSize]' })
export class TableStoreSizeDirective {
  private static readonly KEY = '__TableSize__';
  readonly id = input.required<string>({ alias: 'tableStoreSize' });

  private readonly localStorageService = inject(LocalStorageService);
  private readonly sizeValue = inject(TABLE, { self: true }).sizeValue;

  constructor() {
    // Nothing is written before the first read has ended, or a table's starting size would replace
    // the saved one. Being a plain variable, it doesn't run the effect again.
    let isRead = false;
    effect(() => {
      // Both are read before the branch, so either one triggers the effect, whichever way it went
      // before.
      const [id, size] = [this.id(), this.sizeValue()];
      if (isRead) void this.store(id, size);
      else void this.read(id).finally(() => (isRead = true));
    });
  }

  private async read(id: string): Promise<void> {
    // Storage that fails counts as empty, and the table keeps its size.
    const stored = await this.localStorageService.get<StoredSize[]>(TableStoreSizeDirective.KEY).catch(() => null);
    const size = toList(stored).find((entry) => entry.id === id)?.size;
    if (size) this.sizeValue.set(size);
  }

  /** Without room in the browser's storage, the size holds for this visit. */
  private store(id: string, size: TableSize): Promise<unknown> {
    // The new entry goes first and replaces the one with the same id: saving "b" over a, b gives
    // b, a. Other tables' entries stay, as all share one key.
    const update = (stored: StoredSize[] | null) => [{ id, size }, ...toList(stored).filter((entry) => entry.id !== id)];
    return updateStored(this.localStorageService, TableStoreSizeDirective.KEY, update).catch(() => undefined);
  }
}

/**
 * Whatever is stored but isn't an array counts as an empty list.
 */
const toList = (stored: StoredSize[] | null): StoredSize[] => (Array.isArray(stored) ? stored : []);
