import { Directive, computed, contentChildren, inject, input } from '@angular/core';
import { HybridRouter } from '../router/hybrid-router';
import { RouterStateService } from '../router/router-state.service';
import { RouterLinkDirective } from './router-link.directive';

/** Marks the link of the current page, or what holds it, with a class: "disabled" unless another one is named. */
@Directive({
  selector: '[routerLinkActive]',
  host: { '[class]': 'isActive() ? routerLinkActive() : ""', '[attr.aria-current]': 'ownLink && isActive() ? "page" : null' },
})
export class RouterLinkActiveDirective {
  readonly routerLinkActive = input('disabled', { transform: (name: string) => name || 'disabled' });

  private readonly router = inject(HybridRouter);
  private readonly routerState = inject(RouterStateService);
  protected readonly ownLink = inject(RouterLinkDirective, { optional: true, self: true });
  private readonly links = contentChildren(RouterLinkDirective, { descendants: true });

  protected readonly isActive = computed(() => {
    // The path is read again after each navigation.
    this.routerState.lastSuccessfulNavigation();
    const links = this.ownLink ? [this.ownLink] : this.links();
    return links.some((link) => link.link()?.split(/[?#]/)[0] === this.router.path);
  });
}
