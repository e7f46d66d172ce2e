import { NgTemplateOutlet } from '@angular/common';
import {
  ChangeDetectionStrategy,
  Component,
  Directive,
  ElementRef,
  Injector,
  TemplateRef,
  ViewEncapsulation,
  afterNextRender,
  booleanAttribute,
  computed,
  contentChild,
  inject,
  input,
} from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import type { AbstractControl } from '@angular/forms';
import { isPlainObject } from '@app/core/model/object.helper';
import { distinctUntilChanged, map, startWith, switchMap } from 'rxjs';
import { BtnIconDirective } from '../../buttons/btn-icon.directive';
import { LinkAddDirective } from '../../buttons/link-add.directive';
import type { FormRows } from '../../forms/model/form-rows';

/** The fields of one entry: `<ng-template [formListItem]="form.controls.units" let-unit>`. */
@Directive({ selector: 'ng-template[formListItem]' })
export class FormListItemDirective<Entry extends AbstractControl> {
  readonly array = input.required<FormRows<Entry>>({ alias: 'formListItem' });
  readonly template = inject<TemplateRef<{ $implicit: Entry; index: number }>>(TemplateRef);

  static ngTemplateContextGuard<Entry extends AbstractControl>(
    _directive: FormListItemDirective<Entry>,
    _context: unknown,
  ): _context is { $implicit: Entry; index: number } {
    return true;
  }
}

/** Entries of one kind in a form, such as units or loans: numbered, to be added, copied and removed. */
@Component({
  selector: 'form-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnIconDirective, LinkAddDirective, NgTemplateOutlet],
  templateUrl: './form-list.component.html',
  // The labels in its rows belong to the fields of the template that fills it.
  encapsulation: ViewEncapsulation.None,
  styleUrl: './form-list.component.css',
  host: { class: 'form-list', '[class.has-rows]': 'hasRows()' },
})
export class FormListComponent<Entry extends AbstractControl> {
  /** "Unit" */
  readonly name = input.required<string>();
  /** "Add unit" */
  readonly addText = input.required<string>();
  readonly least = input(0);
  readonly most = input(Infinity);
  readonly isCopyable = input(false, { transform: booleanAttribute });
  /** Puts the fields of an entry beside each other where there is room, as in a table. */
  readonly hasRows = input(false, { transform: booleanAttribute });
  /** For the `data-test` of its buttons: "add-unit". */
  readonly test = input('entry');
  /** What every new entry begins with, also one that is copied. */
  readonly fresh = input<() => object>();

  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly injector = inject(Injector);
  protected readonly item = contentChild.required<FormListItemDirective<Entry>>(FormListItemDirective);
  protected readonly entries = toSignal(
    toObservable(computed(() => this.item().array())).pipe(
      switchMap((array) =>
        array.valueChanges.pipe(
          startWith(undefined),
          map(() => [...array.controls] as Entry[]),
        ),
      ),
      // Whoever types changes no entry.
      distinctUntilChanged(
        (entries, others) => entries.length === others.length && entries.every((entry, index) => entry === others[index]),
      ),
    ),
  );

  protected get array(): FormRows<Entry> {
    return this.item().array();
  }

  protected add(): void {
    this.insert(this.array.create(this.fresh()?.() as never), this.array.length);
  }

  protected copy(index: number): void {
    const copy = this.array.create();
    const value: unknown = this.array.at(index).getRawValue();
    copy.reset(isPlainObject(value) ? { ...value, ...this.fresh()?.() } : value);
    this.insert(copy, index + 1);
  }

  protected remove(index: number): void {
    this.array.removeAt(index);
    this.array.markAsDirty();
    this.focus(Math.min(index, this.array.length - 1), '.entry-buttons > button:enabled');
  }

  private insert(entry: Entry, index: number): void {
    this.array.insert(index, entry);
    this.array.markAsDirty();
    this.focus(index, 'input, textarea, [tabindex="0"]');
  }

  /** Whoever works by keyboard goes on in the new entry, or where the removed one was. */
  private focus(index: number, target: string): void {
    afterNextRender(() => this.host.querySelectorAll(':scope > .entry')[index]?.querySelector<HTMLElement>(target)?.focus(), {
      injector: this.injector,
    });
  }
}
