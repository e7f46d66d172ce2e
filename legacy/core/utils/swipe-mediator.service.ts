export type SwipeDirection = 'left' | 'right';

export interface SwipeHandler {
  id: number;
  /** It takes part while an element of the page matches. */
  selector: string;
  /** Answers swipes of the whole page. */
  global: boolean;
  /** -1 switches it off. */
  priority: number;
  direction: SwipeDirection[];
  onSwipe?: (event: TouchEvent) => void;
}

/** Decides which of several screens answers a swipe. */
export class SwipeMediatorService {
  private handlers: SwipeHandler[] = [];
  private lastId = 0;

  register(settings: Partial<Omit<SwipeHandler, 'id'>>): number {
    const defaults = { selector: '.js-dashboard-container', global: true, priority: 1, direction: ['left', 'right'] as SwipeDirection[] };
    const id = ++this.lastId;
    this.handlers.push({ ...defaults, ...settings, id });
    return id;
  }

  unregister(id: number): void {
    this.handlers = this.handlers.filter((handler) => handler.id !== id);
  }

  findActive(): SwipeHandler[] {
    return this.handlers.filter(({ selector }) => document.querySelector(selector));
  }

  /** Those with the highest priority. One that is not global keeps the page's swipes to itself. */
  getGlobalActive(direction?: SwipeDirection): SwipeHandler[] {
    const active = this.findActive().filter((handler) => handler.priority !== -1 && (!direction || handler.direction.includes(direction)));
    const highest = Math.max(...active.map(({ priority }) => priority));
    return active.filter(({ global, priority }) => global && priority === highest);
  }
}
