import {
  ApplicationRef,
  DOCUMENT,
  Injectable,
  Injector,
  NgZone,
  type OnDestroy,
  type Type,
  afterNextRender,
  createComponent,
  inject,
} from '@angular/core';
import { environment } from '@app/core/environment';
import { motion } from '../swipe/motion';
import { NotifyDefaultComponent } from './notify-default.component';
import { type NotifyAction, NotifyRef } from './notify-ref';
import { NotifyType } from './notify-type.options';

export interface NotifyOptions {
  /** How long the notice stays, in milliseconds. */
  delay?: number;
  animationTime?: number;
  /** Stands below the text as a button. */
  action?: NotifyAction;
}

/** A text, shown as it is, or a component that draws the whole notice. */
export type NotifyMessage = string | Type<unknown>;

/** The one way to raise a short notice at the edge of the page. */
@Injectable({ providedIn: 'root' })
export class NotifyService implements OnDestroy {
  private readonly app = inject(ApplicationRef);
  private readonly zone = inject(NgZone);
  private readonly region = this.addRegion(inject(DOCUMENT));
  /** What stands on screen, by what it says. */
  private readonly notices = new Map<NotifyMessage, NotifyRef>();
  private lastId = 0;

  /** In one short, neutral line that covers nothing. */
  hint(message: string): void {
    this.show(NotifyType.Hint, message);
  }

  info(message: NotifyMessage, options?: NotifyOptions): void {
    this.show(NotifyType.Info, message, options);
  }

  question(message: NotifyMessage, options?: NotifyOptions): void {
    this.show(NotifyType.Question, message, options);
  }

  success(message: NotifyMessage, options?: NotifyOptions): void {
    this.show(NotifyType.Success, message, options);
  }

  warning(message: NotifyMessage, options?: NotifyOptions): NotifyRef | undefined {
    return this.show(NotifyType.Warning, message, options);
  }

  error(message: NotifyMessage, options?: NotifyOptions): NotifyRef | undefined {
    return this.show(NotifyType.Error, message, options);
  }

  /** A notice that says the same as one still on screen is left out, or takes its place when it offers something. */
  show(type: NotifyType, message: NotifyMessage, options: NotifyOptions = {}): NotifyRef | undefined {
    if (this.notices.has(message) && !options.action) return undefined;
    this.notices.get(message)?.close();

    const [text, content] = typeof message === 'string' ? [message, NotifyDefaultComponent] : ['', message];
    const animationTime = options.animationTime || environment.notify.animationTime;
    let isSeen = false;
    afterNextRender(() => (isSeen = true), { injector: this.app.injector });
    const close = () => {
      if (this.notices.get(message) !== notice) return;
      this.notices.delete(message);
      if (!isSeen) return component.destroy();
      component.location.nativeElement.classList.add('is-leaving');
      void motion(animationTime).then(() => component.destroy());
    };
    const notice = new NotifyRef(++this.lastId, type, text, animationTime, close, options.action);
    const component = createComponent(content, {
      environmentInjector: this.app.injector,
      elementInjector: Injector.create({ providers: [{ provide: NotifyRef, useValue: notice }] }),
    });
    this.app.attachView(component.hostView);
    this.region.prepend(component.location.nativeElement);
    this.notices.set(message, notice);
    // Inside the zone, the page would not count as settled while a notice is on screen.
    this.zone.runOutsideAngular(() => setTimeout(notice.close, options.delay || environment.notify.delay));
    return notice;
  }

  /** Closes the notice with this id, or all of them. */
  clear(id?: number): void {
    for (const notice of [...this.notices.values()]) {
      if (id === undefined || notice.id === id) notice.close();
    }
  }

  ngOnDestroy(): void {
    this.region.remove();
  }

  /**
   * Stands in the page before the first notice, since screen readers only tell what enters a region that they know.
   * Being live, it also stays readable while a dialog is open.
   */
  private addRegion(document: Document): HTMLElement {
    const region = document.createElement('div');
    region.className = 'l-notify';
    region.setAttribute('aria-live', 'polite');
    return document.body.appendChild(region);
  }
}
