import { _IdGenerator } from '@angular/cdk/a11y';
import {
  Directive,
  ElementRef,
  InjectionToken,
  type Signal,
  booleanAttribute,
  computed,
  effect,
  inject,
  input,
  linkedSignal,
  untracked,
} from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { HybridRouter } from '@app/core/router/hybrid-router';
import { RouterStateService } from '@app/core/router/router-state.service';

/** The bar around its entries. */
export const TABS = new InjectionToken<{
  readonly entries: Signal<readonly TabActionBaseDirective[]>;
  /** The section that is open, and the entry that it belongs to. Not every bar has sections. */
  readonly panel: Signal<{ label?: string } | undefined>;
  choose(entry: TabActionBaseDirective): void;
}>('TABS');

/** What all entries of a tab bar share. */
@Directive({
  selector: '[tabActionBase]',
  host: {
    role: 'tab',
    class: 'tab-action',
    '[id]': 'id',
    '[class.is-active]': 'isOn()',
    '[class.is-disabled]': 'isDisabled()',
    '[attr.aria-controls]': 'tabs?.panel()?.label === id ? `${id}-panel` : null',
    '[attr.aria-disabled]': 'isDisabled()',
    '[attr.aria-posinset]': 'position() + 1',
    '[attr.aria-selected]': 'isOn()',
    '[attr.aria-setsize]': 'tabs?.entries()?.length',
    '[attr.tabindex]': 'isFirstStop() ? 0 : -1',
  },
})
export class TabActionBaseDirective {
  readonly id = inject(_IdGenerator).getId('tab-');
  /** By which the page knows it. */
  readonly key = input<unknown>(this.id);
  readonly isActive = input(false, { transform: booleanAttribute });
  readonly isDisabled = input(false, { transform: booleanAttribute });

  /** The page's own word, until the user chooses. */
  readonly isOn = linkedSignal(() => this.isActive());
  readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  protected readonly tabs = inject(TABS, { optional: true });
  protected readonly position = computed(() => this.tabs?.entries().indexOf(this) ?? 0);
  /** From there, the arrow keys lead to the others. */
  protected readonly isFirstStop: Signal<boolean> = computed(() => {
    const entries = this.tabs?.entries() ?? [this];
    return (entries.find((entry) => entry.isOn()) ?? entries[0]) === this;
  });

  choose(): void {
    if (!this.isDisabled()) this.tabs?.choose(this);
  }
}

/** A button of the bar. */
@Directive({
  selector: '[tabAction]',
  hostDirectives: [{ directive: TabActionBaseDirective, inputs: ['key', 'isActive', 'isDisabled'] }],
  host: { '(click)': 'base.choose()', '(keydown.space)': '$event.preventDefault(); base.choose()' },
})
export class TabActionDirective {
  protected readonly base = inject(TabActionBaseDirective);
}

/** A link of the bar, active while its page is open. */
@Directive({
  selector: '[tabLink]',
  hostDirectives: [
    { directive: RouterLinkDirective, inputs: ['routerLink: tabLink', 'queryParams'] },
    { directive: TabActionBaseDirective, inputs: ['key', 'isDisabled'] },
  ],
})
export class TabLinkDirective {
  /** Off: also active for the pages below its own. */
  readonly exact = input(true, { transform: booleanAttribute });

  constructor() {
    const [base, link, router] = [inject(TabActionBaseDirective), inject(RouterLinkDirective), inject(HybridRouter)];
    const routerState = inject(RouterStateService);
    effect(() => {
      routerState.lastSuccessfulNavigation();
      const path = link.link()?.split(/[?#]/)[0];
      const isOpen = router.path === path || (!this.exact() && router.path.startsWith(`${path}/`));
      untracked(() => {
        if (isOpen && !base.isOn()) base.choose();
        base.isOn.set(isOpen);
      });
    });
  }
}
