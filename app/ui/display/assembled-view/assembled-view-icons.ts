import { Directive, input } from '@angular/core';
// Directives have no styles of their own.
import './assembled-view-icons.css';

/** Turns while something is under way. */
@Directive({
  selector: 'assembled-view-loader, [assembledViewLoader]',
  host: { class: 'assembled-view-loader', role: 'status', '[attr.aria-label]': 'label', '[class]': 'color()' },
})
export class AssembledViewLoaderDirective {
  readonly color = input('primary');

  protected readonly label = $localize`Loading...`;
}

/** Says what the view is about. */
@Directive({
  selector: 'assembled-view-icon, [assembledViewIcon]',
  host: { class: 'assembled-view-icon', '[class]': 'color() + " " + icon()' },
})
export class AssembledViewIconDirective {
  readonly color = input('primary');
  readonly icon = input('');
}

/** Stands before one of several sections. */
@Directive({
  selector: 'assembled-view-section-icon, [assembledViewSectionIcon]',
  host: { class: 'assembled-view-section-icon', '[class]': 'icon()' },
})
export class AssembledViewSectionIconDirective {
  readonly icon = input('ri-checkbox-circle-fill');
}
