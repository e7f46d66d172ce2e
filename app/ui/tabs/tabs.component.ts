import { NgTemplateOutlet } from '@angular/common';
import {
  type AfterContentInit,
  ChangeDetectionStrategy,
  Component,
  Directive,
  TemplateRef,
  ViewEncapsulation,
  afterRenderEffect,
  booleanAttribute,
  computed,
  contentChild,
  contentChildren,
  inject,
  input,
  linkedSignal,
  output,
  viewChildren,
} from '@angular/core';
import type { Permission } from '@app/core/permissions/permission.service';
import { TABS, TabActionBaseDirective, TabActionDirective } from './tab-actions';

let lastTab = 0;

/** A section behind a tab: `<ng-template tab="Profile">`. */
@Directive({ selector: 'ng-template[tab]' })
export class TabDirective {
  readonly label = input.required<string>({ alias: 'tab' });
  readonly isShow = input(true, { alias: 'tabIsShow', transform: booleanAttribute });
  readonly isActive = input(false, { alias: 'tabIsActive', transform: booleanAttribute });
  readonly isDisabled = input(false, { alias: 'tabIsDisabled', transform: booleanAttribute });
  readonly key = input<unknown>(`tab-${++lastTab}`, { alias: 'tabKey' });
  /** Whoever lacks it sees that, instead of the section: nothing of it is asked for. */
  readonly right = input<Permission>(undefined, { alias: 'tabRight' });
  readonly template = inject<TemplateRef<unknown>>(TemplateRef);
}

/** An entry of the page's own with the section behind it. */
@Directive({ selector: 'tab-group, [tabGroup]', host: { class: 'tab-group' } })
export class TabGroupDirective implements AfterContentInit {
  readonly entry = contentChild(TabActionBaseDirective);
  readonly template = contentChild<TemplateRef<unknown>>(TemplateRef);

  ngAfterContentInit(): void {
    if (!this.entry() || !this.template()) throw new Error('[tabGroup]: tab and content should be initialized');
  }
}

/** Switches between views of one subject. The arrow keys walk its entries. */
@Component({
  selector: 'tabs',
  changeDetection: ChangeDetectionStrategy.OnPush,
  // Entries may come from outside.
  encapsulation: ViewEncapsulation.None,
  imports: [NgTemplateOutlet, TabActionDirective],
  templateUrl: './tabs.component.html',
  styleUrl: './tabs.component.css',
  host: { '(keydown)': 'walk($event)' },
  providers: [{ provide: TABS, useExisting: TabsComponent }],
})
export class TabsComponent {
  /** The key of the open section, where the page decides, such as by its address: choosing another one only asks for it. */
  readonly open = input<unknown>();
  readonly tabChange = output<unknown>();

  private readonly projected = contentChildren(TabActionBaseDirective, { descendants: true });
  private readonly drawn = viewChildren(TabActionBaseDirective);
  readonly entries = computed(() => [...this.projected(), ...this.drawn()]);

  private readonly groups = contentChildren(TabGroupDirective);
  private readonly sections = contentChildren(TabDirective);
  protected readonly shown = computed(() => this.sections().filter((section) => section.isShow()));
  /** The key of the section that the user has chosen, or that the page names. */
  protected readonly active = linkedSignal(
    () => this.open() ?? (this.shown().find((section) => section.isActive()) ?? this.shown()[0])?.key(),
  );

  readonly panel = computed(() => {
    const group = this.groups().find(({ entry }) => entry()?.isOn());
    const entry = this.entries().find((each) => each.isOn());
    const template = group?.template() ?? this.shown().find((section) => section.key() === this.active())?.template;
    return template && { template, label: entry?.id };
  });

  constructor() {
    // The strip may be wider than a phone. Measured before the next frame, the browser would lay out the page twice.
    afterRenderEffect((onCleanup) => {
      const entry = this.entries().find((each) => each.isOn())?.element;
      const bar = entry?.closest('.tabs-bar');
      if (!entry || !bar) return;
      const frame = requestAnimationFrame(() => {
        const [inner, outer] = [entry.getBoundingClientRect(), bar.getBoundingClientRect()];
        // In the middle, and a name that is wider than the strip from its beginning.
        bar.scrollLeft += inner.x - outer.x - Math.max(0, (outer.width - inner.width) / 2);
      });
      onCleanup(() => cancelAnimationFrame(frame));
    });
  }

  choose(entry: TabActionBaseDirective): void {
    if (this.open() === undefined) {
      for (const each of this.entries()) each.isOn.set(each === entry);
      this.active.set(entry.key());
    }
    this.tabChange.emit(entry.key());
  }

  protected walk(event: KeyboardEvent): void {
    const entries = this.entries().filter((entry) => !entry.isDisabled());
    const at = entries.findIndex(({ element }) => element === event.target);
    if (at < 0) return;
    const ends: Record<string, number> = { ArrowRight: at + 1, ArrowLeft: at - 1, Home: 0, End: -1 };
    const next = ends[event.key];
    if (next === undefined) return;
    event.preventDefault();
    entries.at(next % entries.length)!.element.focus();
  }
}
