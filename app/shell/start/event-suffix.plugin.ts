/*
 * A name that ends in a plugin's suffix is registered again under its first part, with a handler
 * that first applies the plugin's action to the event and then calls the template's.
 */
import { DOCUMENT, Injectable, type ListenerOptions, inject } from '@angular/core';
import { EventManagerPlugin } from '@angular/platform-browser';

/** Lets templates say `(submit.prevent)` or `(click.stop)`: the first part names the event, the last what else happens to it. */
abstract class EventSuffixPlugin extends EventManagerPlugin {
  protected abstract readonly suffix: string;

  constructor() {
    super(inject(DOCUMENT));
  }

  override supports(name: string): boolean {
    return name.endsWith(`.${this.suffix}`);
  }

  override addEventListener(element: HTMLElement, name: string, handler: (event: Event) => void, options?: ListenerOptions): () => void {
    // From click.prevent this takes click, which has no suffix left, so the manager hands it to
    // another plugin and not back to this one.
    const [event = ''] = name.split('.');
    return this.manager.addEventListener(
      element,
      event,
      (fired: Event) => {
        // Comes first, so that the event is prevented or stopped even if the handler throws.
        this.apply(fired);
        handler(fired);
      },
      options,
    ) as () => void;
  }

  protected abstract apply(event: Event): void;
}

@Injectable()
export class PreventEventPlugin extends EventSuffixPlugin {
  protected override readonly suffix = 'prevent';

  protected override apply(event: Event): void {
    event.preventDefault();
  }
}

@Injectable()
export class StopEventPlugin extends EventSuffixPlugin {
  protected override readonly suffix = 'stop';

  protected override apply(event: Event): void {
    event.stopPropagation();
  }
}
