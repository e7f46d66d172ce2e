import { DestroyRef, Directive, Injectable, TemplateRef, inject, signal } from '@angular/core';

/** What the open tab of an application offers, at the head of the page: `<ng-template applicationTools>`. */
@Injectable()
export class ApplicationFrame {
  readonly tools = signal<TemplateRef<unknown> | undefined>(undefined);
  private readonly turn = signal(0);
  /** Changes whenever the tabs are to be read again. */
  readonly turns = this.turn.asReadonly();

  /** A report was ordered, or has ended. */
  reloadTabs(): void {
    this.turn.update((turn) => turn + 1);
  }
}

@Directive({ selector: 'ng-template[applicationTools]' })
export class ApplicationToolsDirective {
  constructor() {
    const frame = inject(ApplicationFrame);
    const template = inject(TemplateRef);
    frame.tools.set(template);
    inject(DestroyRef).onDestroy(() => frame.tools() === template && frame.tools.set(undefined));
  }
}
