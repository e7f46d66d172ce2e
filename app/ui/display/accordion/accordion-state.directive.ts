import { _IdGenerator } from '@angular/cdk/a11y';
import { Directive, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { skip } from 'rxjs';
import { MediaService } from '../../services/viewport/media.service';

/** Makes a component an accordion: it shows its body while `isOpen`, and the toggles inside it open and close it. */
@Directive({ host: { '[class.is-open]': 'isOpen()', '[class.is-closed]': '!isOpen()' } })
export class AccordionStateDirective {
  readonly isOpen = signal(true);
  readonly sectionId = inject(_IdGenerator).getId('accordion-section-');
  readonly toggleId = signal<string | null>(null);

  constructor() {
    // On the other side of the breakpoint the page is another one: nothing of it begins hidden.
    inject(MediaService)
      .mediaMobile$.pipe(skip(1), takeUntilDestroyed())
      .subscribe(() => this.isOpen.set(true));
  }
}
